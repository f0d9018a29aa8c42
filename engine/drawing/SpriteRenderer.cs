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

    /// <summary>The height that the picture takes in units of its object, its width following; 0 leaves it at its own size.</summary>
    [RestoredByPools]
    public float Height { get; set; }

    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null) return new(Transform.Position, Vector3.Zero);
            var (low, high) = (Sprite.Low, Sprite.High);
            if (FlipX) (low, high) = (new(-high.X, low.Y), new(-low.X, high.Y));
            if (FlipY) (low, high) = (new(low.X, -high.Y), new(high.X, -low.Y));
            return Bounds.Between(low, high).PlacedBy(Place);
        }
    }

    private Matrix Place
    {
        get
        {
            if (Height <= 0 || Sprite is null) return Transform.ToWorld;
            var scale = Height / Sprite.Size.Y;
            return Transform.ToWorld * Matrix.Place(Vector3.Zero, Quaternion.Identity, new(scale, scale, 1));
        }
    }

    protected internal override void ForgetPictures() => Sprite = null;

    protected internal override void Draw(DrawBatch batch) =>
        Sprite?.Draw(batch, Place, Color.Premultiplied, SpriteMask.Hold(WithOwnValues(SharedMaterial, Sprite), MaskUse, batch), FlipX, FlipY);
}
