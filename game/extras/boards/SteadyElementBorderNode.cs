namespace Velvet.Extras;

/// <summary>One tile of an outline.</summary>
public sealed class SteadyElementBorderNode
{
    /// <summary>The picture of all tiles has four in a column, counted from below, each with a free edge around it.</summary>
    private const int TilesInColumn = 4, Columns = 5;
    private const float TileSize = 100, Step = 102, Edge = 1;

    /// <summary>Tiles reach a little into their neighbours, so that no seam shows.</summary>
    private const float Scale = 1.01f;

    private SteadyElementBorderNode(int assetId, Sprite texture, Material material)
    {
        this.assetId = assetId;
        Owner = new SceneObject("Border", new Transform { LocalScale = new(Scale, Scale, 1) })
        {
            new SpriteRenderer { Sprite = TileOf(assetId, texture), SharedMaterial = material },
        };
    }

    public int assetId { get; }
    public SceneObject Owner { get; }

    public static SteadyElementBorderNode GetNode(int assetId, Sprite texture, Material material) => new(assetId, texture, material);

    /// <summary>The empty edges of the whole picture may have been cut off: what is left of a tile keeps its place.</summary>
    private static Sprite TileOf(int code, Sprite sheet)
    {
        var scale = sheet.FullSize.X / (Columns * Step);
        var start = new Vector2(code / TilesInColumn * Step + Edge, code % TilesInColumn * Step + Edge) * scale;
        var size = new Vector2(TileSize, TileSize) * scale;
        var low = new Vector2(MathF.Max(start.X, sheet.Trim.X), MathF.Max(start.Y, sheet.Trim.Y));
        var high = new Vector2(
            MathF.Max(low.X, MathF.Min(start.X + size.X, sheet.Trim.X + sheet.Area.Width)),
            MathF.Max(low.Y, MathF.Min(start.Y + size.Y, sheet.Trim.Y + sheet.Area.Height)));
        var area = new Rect(sheet.Area.X + low.X - sheet.Trim.X, sheet.Area.Y + low.Y - sheet.Trim.Y, high.X - low.X, high.Y - low.Y);
        return new(sheet.Name + code, sheet.Texture, area) { FullSize = size, Trim = low - start, PixelsPerUnit = size.X };
    }
}
