/*
 * Builds a flat grid of corners once and bends it anew each frame. Build keeps the corners at rest
 * in cachedVertices, and Animate works out vertices from them and t alone, so no error adds up and
 * t may jump or run back. Set width and height before the first frame: Animate reads width again,
 * while the corners stay as built.
 */
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A picture that slides in from the left like a waving cloth. A clip moves <see cref="t"/> from 0 on.</summary>
public sealed class TextMeshAnimationController : Component
{
    private readonly Mesh mesh = new("cloth");
    private Vector3[] cachedVertices = [];
    private Vector3[] vertices = [];

    public Curve scaleCurve = Curve.Through((0, 1), (0.5f, 1.5f), (1, 1));
    public Curve translateCurve = Curve.Through((0, 0), (1, 1));

    /// <summary>Cells across and down.</summary>
    public int width = 30;
    public int height = 10;

    /// <summary>How far the wave has come, in widths of the picture.</summary>
    public float t;

    /// <summary>How steep the wave is before and behind its top.</summary>
    public float leftScale = 1;
    public float rightScale = 1;
    public float delay;
    public string sortingLayerName = "Default";
    public int sortingOrder = 1;

    public void Animate(float t)
    {
        for (var i = 0; i < vertices.Length; i++)
        {
            var (x, y) = (cachedVertices[i].X, cachedVertices[i].Y);
            var across = x / width;
            // The top of the wave is where across equals t. With a factor of 1 its slopes end half
            // a picture away, with 2 a quarter.
            var fromTop = across - t;
            fromTop *= fromTop < 0 ? leftScale : rightScale;
            // At share 0 a corner lies midway between its rest and the right edge, at share 1 at
            // rest. With width 30, t = 0.5 and no delay, the left edge is at 15 + (0 - 15) * 0.5 =
            // 7.5.
            var squeezed = 0.5f * (x + width);
            var share = translateCurve.At(Numbers.Clamp01(t - across + delay));
            vertices[i] = new(squeezed + (x - squeezed) * share, y * scaleCurve.At(Numbers.Clamp01(fromTop + 0.5f)));
        }
    }

    protected override void OnFirstFrame()
    {
        Build();
        var renderer = Owner.GetOrAdd<MeshRenderer>();
        (renderer.Mesh, renderer.SortingLayer, renderer.SortingOrder) = (mesh, SortingLayers.Find(sortingLayerName), sortingOrder);
    }

    protected override void OnFrame() => Animate(t);

    private void Build()
    {
        var columns = width + 1;
        cachedVertices = new Vector3[columns * (height + 1)];
        vertices = new Vector3[cachedVertices.Length];
        var uvs = new Vector2[cachedVertices.Length];
        for (var i = 0; i < cachedVertices.Length; i++)
        {
            var (column, row) = (i % columns, i / columns);
            // Ten cells give rows from -5 to 5, so scaling y swells the cloth from its middle.
            cachedVertices[i] = new(column, row - height / 2);
            uvs[i] = new((float)column / width, (float)row / height);
        }
        var triangles = new int[width * height * 6];
        for (var cell = 0; cell < width * height; cell++)
        {
            // A row has one corner more than cells: with width 30, cell 30 starts at corner 31, as
            // corner 30 is the right end of the first row.
            var corner = cell % width + cell / width * columns;
            int[] two = [corner, corner + columns, corner + columns + 1, corner, corner + columns + 1, corner + 1];
            two.CopyTo(triangles, cell * 6);
        }
        (mesh.Vertices, mesh.Uvs, mesh.PartCount) = (vertices, uvs, 1);
        mesh.SetTriangles(0, triangles);
        mesh.Bounds = new(new(width / 2f, 0), new(width, height, 0));
    }
}
