using System.Runtime.CompilerServices;

namespace VelvetEngine;

/// <summary>A part of a texture with a pivot (0 to 1), pixels per unit, and borders for nine-slicing (left, bottom, right, top in pixels).</summary>
public sealed record Sprite(string Name, Texture Texture, Rect Area)
{
    private SpriteOutline? outline;

    /// <summary>Where the picture lies in the content; empty for one made in play.</summary>
    public string Path { get; init; } = "";

    public Vector2 Pivot { get; init; } = Vector2.Half;
    public float PixelsPerUnit { get; init; } = 100;
    public Vector4 Border { get; init; }

    /// <summary>Size in pixels before empty edges were cut, and what was cut at the left and at the bottom.</summary>
    public Vector2 FullSize { get; init; } = Area.Size;

    public Vector2 Trim { get; init; }

    /// <summary>Size in world units.</summary>
    public Vector2 Size => FullSize / PixelsPerUnit;

    /// <summary>The area in texture coordinates.</summary>
    public Rect Uv => Outline.Uv;

    /// <summary>The lower left corner of what is left of the picture, in units from the pivot.</summary>
    public Vector2 Low => Outline.Low;

    /// <summary>The upper right corner, in units from the pivot.</summary>
    public Vector2 High => Outline.High;

    /// <summary>Worked out once. A copy made by "with" takes the outline of the first sprite along, and has to work out its own.</summary>
    private SpriteOutline Outline => outline is { } known && ReferenceEquals(known.Sprite, this) ? known : outline = new(this);

    /// <summary>Sprites are compared by identity, as textures are.</summary>
    public bool Equals(Sprite? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    /// <summary>Writes the picture as it stands at a place of the world, mirrored about its pivot if wanted.</summary>
    /// <remarks>Inlined into its callers, it would not leave the compiler room to inline the arithmetic in it.</remarks>
    [MethodImpl(MethodImplOptions.NoInlining)]
    internal void Draw(DrawBatch batch, in Matrix place, Color32 tint, Material material, bool flipX = false, bool flipY = false)
    {
        var shape = Outline;
        var (low, high, uv) = (shape.Low, shape.High, shape.Uv);
        if (flipX) (low, high) = (new(-low.X, low.Y), new(-high.X, high.Y));
        if (flipY) (low, high) = (new(low.X, -low.Y), new(high.X, -high.Y));
        var start = place.Point(low);
        var (right, up) = (place.X * (high.X - low.X), place.Y * (high.Y - low.Y));
        batch.Reserve(Texture, material, 4, 6, out var corners, out var indices, out var first);
        corners[3].Set(start + right, tint, uv.Right, uv.Y);
        corners[2].Set(start + up + right, tint, uv.Right, uv.Top);
        corners[1].Set(start + up, tint, uv.X, uv.Top);
        corners[0].Set(start, tint, uv.X, uv.Y);
        DrawBatch.Join(indices, first);
    }

    private sealed class SpriteOutline(Sprite sprite)
    {
        public readonly Sprite Sprite = sprite;
        public readonly Vector2 Low = (sprite.Trim - sprite.FullSize * sprite.Pivot) / sprite.PixelsPerUnit;
        public readonly Vector2 High = (sprite.Trim - sprite.FullSize * sprite.Pivot + sprite.Area.Size) / sprite.PixelsPerUnit;
        public readonly Rect Uv = new(
            sprite.Area.X / sprite.Texture.Width, sprite.Area.Y / sprite.Texture.Height,
            sprite.Area.Width / sprite.Texture.Width, sprite.Area.Height / sprite.Texture.Height);
    }
}
