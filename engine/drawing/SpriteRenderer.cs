using System;

namespace VelvetEngine;

/// <summary>Shows a sprite at its object's place, turned and scaled with it; seen mirrored from behind.</summary>
public sealed class SpriteRenderer : Renderer
{
    [RestoredByPools]
    public Sprite? Sprite { get; set; }

    /// <summary>Multiplied with the picture.</summary>
    [RestoredByPools]
    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null) return new(Transform.Position, Vector3.Zero);
            var place = Transform.ToWorld;
            var (low, high) = Corners(Sprite);
            var middle = place.Point((low + high) * 0.5f);
            var (x, y) = (place.X * ((high.X - low.X) / 2), place.Y * ((high.Y - low.Y) / 2));
            return new(middle, new Vector3(
                MathF.Abs(x.X) + MathF.Abs(y.X), MathF.Abs(x.Y) + MathF.Abs(y.Y), MathF.Abs(x.Z) + MathF.Abs(y.Z)) * 2);
        }
    }

    protected internal override void Draw(DrawBatch batch)
    {
        if (Sprite is null) return;
        var place = Transform.ToWorld;
        var (low, high) = Corners(Sprite);
        var tint = ((Color32)Color).Premultiplied;
        var start = place.Point(low);
        var (right, up) = (place.X * (high.X - low.X), place.Y * (high.Y - low.Y));
        var uv = Sprite.Uv;
        batch.Quad(Sprite.Texture, SharedMaterial,
            new(start, tint, new(uv.X, uv.Y)),
            new(start + up, tint, new(uv.X, uv.Top)),
            new(start + up + right, tint, new(uv.Right, uv.Top)),
            new(start + right, tint, new(uv.Right, uv.Y)));
    }

    /// <summary>The drawn part of the picture around its pivot; mirrored when flipped.</summary>
    private (Vector2 Low, Vector2 High) Corners(Sprite sprite)
    {
        var (low, high) = (sprite.Low, sprite.High);
        if (FlipX) (low, high) = (new(-low.X, low.Y), new(-high.X, high.Y));
        if (FlipY) (low, high) = (new(low.X, -low.Y), new(high.X, -high.Y));
        return (low, high);
    }
}
