namespace VelvetEngine;

/// <summary>A text in the world, around its object's place; it follows the object's place, turn and scale and is sorted like a sprite.</summary>
public sealed class WorldLabel : Renderer
{
    private TextBlock? block;

    public string Text { get; set; } = "";

    [RestoredByPools]
    public Color Color { get; set; } = Color.White;

    /// <summary>The font; none means the one for words.</summary>
    public Font? Font { get; set; }

    /// <summary>In world units.</summary>
    public float Size { get; set; } = 0.4f;

    public TextStyle Style { get; set; }

    /// <summary>Follows colour tags.</summary>
    public bool IsRich { get; set; }

    /// <summary>Which part of the text stands at the object's place.</summary>
    public Alignment Align { get; set; } = Alignment.Center;

    /// <summary>Lines that are wider are broken; 0 leaves them as they are.</summary>
    public float MaxWidth { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>In world units; 0 switches it off.</summary>
    public float OutlineWidth { get; set; }

    public Color ShadowColor { get; set; } = new(0, 0, 0, 0.5f);

    /// <summary>In world units; zero switches it off.</summary>
    public Vector2 ShadowOffset { get; set; }

    public override Bounds Bounds
    {
        get
        {
            var area = Area;
            var place = Transform.ToWorld;
            var (a, b) = (place.Point(area.Position), place.Point(new(area.Right, area.Top)));
            var (c, d) = (place.Point(new(area.X, area.Top)), place.Point(new(area.Right, area.Y)));
            return Bounds.Around(Bounds.Around(new(a, Vector3.Zero), new(b, Vector3.Zero)), Bounds.Around(new(c, Vector3.Zero), new(d, Vector3.Zero)));
        }
    }

    protected internal override void Draw(DrawBatch batch)
    {
        if (Text.Length == 0) return;
        var (settings, area) = (Settings, Area);
        Block.Fit(settings, area.Size);
        var tint = ((Color32)Color).Premultiplied;
        Block.Writer.Draw(
            batch,
            Block,
            settings,
            new(OutlineColor, OutlineWidth, ShadowColor, ShadowOffset),
            new(Transform.ToWorld, area, Align, tint, WithOwnValues(SharedMaterial)));
    }

    /// <summary>Made when the text is first measured or drawn: copies of templates stay light.</summary>
    private TextBlock Block => block ??= new();

    private Rect Area
    {
        get
        {
            var size = Block.Measure(Settings, MaxWidth);
            var share = Align.Share();
            return new(-size.X * share.X, -size.Y * share.Y, size.X, size.Y);
        }
    }

    private TextSettings Settings => new(Text, Font ?? Fonts.Text, Size) { Style = Style, IsRich = IsRich, Wraps = MaxWidth > 0 };
}
