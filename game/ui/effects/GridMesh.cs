namespace Velvet.Ui;

/// <summary>A picture on a grid of cells, each corner of which moves by itself. The picture is the material's own.</summary>
public abstract class GridMesh(string name) : Component
{
    private readonly Mesh mesh = new(name);

    /// <summary>Cells across and down.</summary>
    public int width = 30;
    public int height = 10;

    public string sortingLayerName = "Default";
    public int sortingOrder = 1;

    /// <summary>Where the corners lie at rest, and where they are seen.</summary>
    protected Vector3[] cachedVertices { get; private set; } = [];
    protected Vector3[] vertices { get; private set; } = [];

    /// <summary>The point of the grid that lies at the place of the object, from the lower left corner.</summary>
    protected abstract Vector2 Origin { get; }

    protected override void OnFirstFrame()
    {
        Build();
        var renderer = Owner.GetOrAdd<MeshRenderer>();
        (renderer.Mesh, renderer.SortingLayer, renderer.SortingOrder) = (mesh, SortingLayers.Find(sortingLayerName), sortingOrder);
    }

    private void Build()
    {
        var columns = width + 1;
        cachedVertices = new Vector3[columns * (height + 1)];
        vertices = new Vector3[cachedVertices.Length];
        var uvs = new Vector2[cachedVertices.Length];
        for (var i = 0; i < cachedVertices.Length; i++)
        {
            var (column, row) = (i % columns, i / columns);
            cachedVertices[i] = new(column - Origin.X, row - Origin.Y);
            uvs[i] = new((float)column / width, (float)row / height);
        }
        var triangles = new int[width * height * 6];
        for (var cell = 0; cell < width * height; cell++)
        {
            var corner = cell % width + cell / width * columns;
            int[] two = [corner, corner + columns, corner + columns + 1, corner, corner + columns + 1, corner + 1];
            two.CopyTo(triangles, cell * 6);
        }
        (mesh.Vertices, mesh.Uvs, mesh.PartCount) = (vertices, uvs, 1);
        mesh.SetTriangles(0, triangles);
        mesh.Bounds = new((Vector3)(new Vector2(width, height) / 2 - Origin), new(width, height, 0));
    }
}
