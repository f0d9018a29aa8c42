namespace VelvetEngine;

/// <summary>
/// A sprite in a rectangle, or a plain one without a sprite. A sprite with borders is nine-sliced:
/// its corners keep their size, and filling it shortens the whole shape.
/// </summary>
public sealed class Image : Graphic
{
    private float fill = 1;

    [RestoredByPools]
    public Sprite? Sprite { get; set; }

    /// <summary>The name of the picture without its folder. Another name shows the picture beside it.</summary>
    public string SpriteName
    {
        get => Sprite?.Name ?? "";
        set
        {
            if (Sprite is not null && value != SpriteName) Sprite = Resources.Picture(Sprite.Path[..(Sprite.Path.LastIndexOf('/') + 1)] + value);
        }
    }

    /// <summary>Nine-slices a sprite that has borders; otherwise it is stretched.</summary>
    public bool IsSliced { get; set; } = true;

    /// <summary>The shown part from the left, from 0 to 1.</summary>
    public float Fill { get => fill; set => fill = Numbers.Clamp01(value); }

    /// <summary>Fills from the right instead.</summary>
    public bool FillsFromRight { get; set; }

    /// <summary>Multiplies the sprite's density: at 2 the corners of a nine-sliced picture are half as large.</summary>
    public float PixelsPerUnit { get; set; } = 1;

    /// <summary>Fits the whole picture into the rectangle instead of stretching it.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>The size at which one pixel of the sprite takes one unit of a canvas with the usual density.</summary>
    public Vector2 NativeSize => Sprite is null ? Rect.Size : Sprite.FullSize * UnitsPerPixel(Sprite);

    public void SetNativeSize() => Rect.Size = NativeSize;

    protected internal override void ForgetPictures() => Sprite = null;

    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (fill <= 0) return;
        var area = Rect.Rect;
        var quads = new QuadWriter(batch, Rect.ToWorld, tint, material);
        if (Sprite is null) quads.Plain(Filled(area));
        else if (IsSliced && Sprite.Border != Vector4.Zero) quads.Sliced(Sprite, Filled(area), UnitsPerPixel(Sprite));
        else quads.Stretched(Sprite, KeepsAspect ? Fit(Sprite, area) : area, fill, FillsFromRight);
    }

    private Rect Filled(Rect area)
    {
        var width = area.Width * fill;
        return new(FillsFromRight ? area.Right - width : area.X, area.Y, width, area.Height);
    }

    private static Rect Fit(Sprite sprite, Rect area)
    {
        var scale = MathF.Min(area.Width / sprite.FullSize.X, area.Height / sprite.FullSize.Y);
        var size = sprite.FullSize * scale;
        return new(area.Center.X - size.X / 2, area.Center.Y - size.Y / 2, size.X, size.Y);
    }

    private float UnitsPerPixel(Sprite sprite) => (Canvas?.ReferencePixelsPerUnit ?? 100) / (sprite.PixelsPerUnit * PixelsPerUnit);
}
