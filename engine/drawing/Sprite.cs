namespace VelvetEngine;

/// <summary>A part of a texture with a pivot (0 to 1), pixels per unit, and borders for nine-slicing (left, bottom, right, top in pixels).</summary>
public sealed record Sprite(string Name, Texture Texture, Rect Area)
{
    public Vector2 Pivot { get; init; } = Vector2.Half;
    public float PixelsPerUnit { get; init; } = 100;
    public Vector4 Border { get; init; }

    /// <summary>Size in pixels before empty edges were cut, and what was cut at the left and at the bottom.</summary>
    public Vector2 FullSize { get; init; } = Area.Size;

    public Vector2 Trim { get; init; }

    /// <summary>Size in world units.</summary>
    public Vector2 Size => FullSize / PixelsPerUnit;

    /// <summary>The area in texture coordinates.</summary>
    public Rect Uv => new(Area.X / Texture.Width, Area.Y / Texture.Height, Area.Width / Texture.Width, Area.Height / Texture.Height);

    /// <summary>The lower left corner of what is left of the picture, in units from the pivot.</summary>
    public Vector2 Low => (Trim - FullSize * Pivot) / PixelsPerUnit;

    /// <summary>The upper right corner, in units from the pivot.</summary>
    public Vector2 High => Low + Area.Size / PixelsPerUnit;

    /// <summary>Writes the picture as it stands at a place of the world, mirrored about its pivot if wanted.</summary>
    internal void Draw(DrawBatch batch, in Matrix place, Color32 tint, Material material, bool flipX = false, bool flipY = false)
    {
        var (low, high) = (Low, High);
        if (flipX) (low, high) = (new(-low.X, low.Y), new(-high.X, high.Y));
        if (flipY) (low, high) = (new(low.X, -low.Y), new(high.X, -high.Y));
        var start = place.Point(low);
        var (right, up) = (place.X * (high.X - low.X), place.Y * (high.Y - low.Y));
        var uv = Uv;
        batch.Quad(Texture, material,
            new(start, tint, new(uv.X, uv.Y)),
            new(start + up, tint, new(uv.X, uv.Top)),
            new(start + up + right, tint, new(uv.Right, uv.Top)),
            new(start + right, tint, new(uv.Right, uv.Y)));
    }
}
