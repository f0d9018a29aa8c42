namespace Velvet.GridCore;

/// <summary>
/// A tile of the board's outline, which lies over the meeting point of four cells. Its code says which of them there are:
/// 1 upper left, 2 upper right, 4 lower left, 8 lower right.
/// </summary>
public sealed class GridBorderNode
{
    public const int Codes = 16;

    /// <summary>The drawings reach a little into their neighbours, so that no seam shows.</summary>
    internal const float Width = 1.03f;

    private static readonly Material Clipped = new("GridBorderMaterial", "outline");
    private static readonly Rect Whole = new(0, 0, 1, 1);

    private readonly SpriteRenderer renderer = new();
    private readonly MaterialValues values = new();

    private GridBorderNode(int assetId)
    {
        this.assetId = assetId;
        var picture = Resources.Picture("grid/rim-" + assetId);
        renderer.Sprite = picture with { PixelsPerUnit = picture.FullSize.X / Width };
        Owner = new SceneObject { renderer };
    }

    public int assetId { get; }
    public SceneObject Owner { get; }

    /// <summary>The part that is shown, in shares of the tile.</summary>
    public Rect clipRect
    {
        set
        {
            renderer.SharedMaterial = value == Whole ? Material.Sprite : Clipped;
            renderer.SetValues(value == Whole ? null : ValuesOf(value));
        }
    }

    /// <summary>Tiles that are not shown, by their code.</summary>
    internal sealed class Pool
    {
        private readonly Stack<GridBorderNode>[] free = new Stack<GridBorderNode>[Codes];

        public GridBorderNode GetNode(int assetId) => free[assetId] is { Count: > 0 } spare ? spare.Pop() : new(assetId);

        public void PutNode(GridBorderNode node)
        {
            node.Owner.Active = false;
            (free[node.assetId] ??= []).Push(node);
        }
    }

    /// <summary>The shader counts in shares of the texture, from the tile's lower left corner.</summary>
    private MaterialValues ValuesOf(Rect part)
    {
        var picture = renderer.Sprite!;
        var (width, height) = (picture.FullSize.X / picture.Texture.Width, picture.FullSize.Y / picture.Texture.Height);
        values.Set("_TextureX", picture.Uv.X - picture.Trim.X / picture.Texture.Width);
        values.Set("_TextureY", picture.Uv.Y - picture.Trim.Y / picture.Texture.Height);
        values.Set("_ClipRectX", part.X * width);
        values.Set("_ClipRectY", part.Y * height);
        values.Set("_ClipRectW", part.Width * width);
        values.Set("_ClipRectH", part.Height * height);
        return values;
    }
}
