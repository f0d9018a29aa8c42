namespace VelvetEngine;

/// <summary>Something seen inside a canvas, in its rectangle. Later siblings draw on top.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>The material; none means the plain one.</summary>
    public Material? Material { get; set; }

    /// <summary>Stops the pointer.</summary>
    public bool TakesTouches { get; set; } = true;

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Writes its triangles in world space; the tint holds its own colour and the opacity of the groups above, premultiplied.</summary>
    protected internal abstract void Draw(DrawBatch batch, Color32 tint, Material material);
}
