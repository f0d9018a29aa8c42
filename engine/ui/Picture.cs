namespace VelvetEngine;

/// <summary>Any texture in a rectangle, one that a camera draws into included.</summary>
public sealed class Picture : Graphic
{
    /// <summary>The texture; none means a plain rectangle.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The shown part of the texture in shares of its size; beyond 0 to 1 a repeating texture goes on.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    public void SetNativeSize()
    {
        if (Texture is not null) Rect.Size = new(Texture.Width * Part.Width, Texture.Height * Part.Height);
    }

    protected internal override void ForgetPictures() => Texture = null;

    protected internal override void Draw(DrawBatch batch, Color32 tint, Material material) =>
        new QuadWriter(batch, Rect.ToWorld, tint, material).Quad(Texture ?? Texture.White, Rect.Rect, Part);
}
