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

    /// <summary>Whether masks in the world show or hide it.</summary>
    [RestoredByPools]
    public MaskUse MaskUse { get; set; }

    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null) return new(Transform.Position, Vector3.Zero);
            var place = Transform.ToWorld;
            var (low, high) = (Sprite.Low, Sprite.High);
            if (FlipX) (low, high) = (new(-high.X, low.Y), new(-low.X, high.Y));
            if (FlipY) (low, high) = (new(low.X, -high.Y), new(high.X, -low.Y));
            var middle = place.Point((low + high) * 0.5f);
            var (x, y) = (place.X * ((high.X - low.X) / 2), place.Y * ((high.Y - low.Y) / 2));
            return new(middle, new Vector3(
                MathF.Abs(x.X) + MathF.Abs(y.X), MathF.Abs(x.Y) + MathF.Abs(y.Y), MathF.Abs(x.Z) + MathF.Abs(y.Z)) * 2);
        }
    }

    protected internal override void Draw(DrawBatch batch) =>
        Sprite?.Draw(batch, Transform.ToWorld, Color.Premultiplied, SpriteMask.Reader(WithOwnValues(SharedMaterial, Sprite), MaskUse), FlipX, FlipY);
}
