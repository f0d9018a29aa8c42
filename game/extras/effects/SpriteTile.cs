namespace Velvet.Extras;

/// <summary>Repeats a picture over its object instead of stretching it. The renderer needs a repeating material.</summary>
public sealed class SpriteTile : ReusedComponent
{
    /// <summary>Pixels that one repetition takes at scale 1; 0 means one repetition for each unit of scale.</summary>
    public int PrimitiveSizeX;
    public int PrimitiveSizeY;

    /// <summary>Where the first repetition begins, in shares of it.</summary>
    public Vector2 Offset;

    protected override void Begin()
    {
        if (Owner.Get<SpriteRenderer>() is not { Sprite: { } sprite } renderer) return;
        var times = Transform.LocalScale.XY;
        if (PrimitiveSizeX * PrimitiveSizeY != 0) times *= new Vector2(sprite.FullSize.X / PrimitiveSizeX, sprite.FullSize.Y / PrimitiveSizeY);
        var material = renderer.OwnMaterial;
        material.Set("RepeatX", times.X);
        material.Set("RepeatY", times.Y);
        material.Set("OffsetX", Offset.X);
        material.Set("OffsetY", Offset.Y);
    }
}
