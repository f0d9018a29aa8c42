namespace Velvet.BoardCore;

/// <summary>The frame around the playing cells and around the gaps between them, and the ground that shows between the floor tiles.</summary>
public sealed partial class Border : Component
{
    // In hundredths of a unit.
    private const float BlockPixel = MatchDefine.BoardWidth * 100;
    private const float Round = 14;
    private const float LineWidth = 27;

    /// <summary>The texture is the same all along the line.</summary>
    private const float LineUVScale = 1;

    /// <summary>What shows the line: its rings, and the lip below them.</summary>
    public required IReadOnlyList<MeshRenderer> Lines { get; init; }
    public required MeshRenderer Ground { get; init; }
    public required BoardCloth Cloth { get; init; }

    public void SetBorderMesh(List<Point> data)
    {
        var (line, ground) = MeshesOf(data);
        foreach (var renderer in Lines) renderer.Mesh = line;
        Ground.Mesh = ground;
        Ground.Mesh.Colors = [.. Ground.Mesh.Vertices.Select(corner => Cloth.At(corner.Y / (MatchDefine.BoardHeight * MatchDefine.MaxY)))];
    }

    internal static (Mesh Line, Mesh Ground) MeshesOf(List<Point> data)
    {
        var line = CreateBorderMesh(data, BlockPixel / 100, Round / 100, LineWidth / 100, LineUVScale);
        return (line, Join([line, .. data.Select(CellAt)]));
    }

    /// <summary>A cell with the inner side of the line's texture.</summary>
    private static Mesh CellAt(Point cell)
    {
        Vector3 Corner(float x, float y) => new((cell.x + x) * MatchDefine.BoardWidth, (cell.y + y) * MatchDefine.BoardHeight, 0);
        return NewMesh(
            [Corner(-0.5f, -0.5f), Corner(0.5f, -0.5f), Corner(0.5f, 0.5f), Corner(-0.5f, 0.5f)],
            [.. Enumerable.Repeat(new Vector2(0, 1), 4)],
            [0, 1, 2, 0, 2, 3]);
    }
}
