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
}
