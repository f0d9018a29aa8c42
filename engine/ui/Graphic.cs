namespace VelvetEngine;

/// <summary>Something seen inside a canvas, in its rectangle. Later siblings draw on top.</summary>
public abstract class Graphic : Component
{
    private Canvas? canvas;
    private int canvasVersion = -1;

    [RestoredByPools]
    public Color Color { get; set; } = Color.White;

    /// <summary>The material; none means the plain one.</summary>
    [RestoredByPools]
    public Material? Material { get; set; }

    /// <summary>Stops the pointer.</summary>
    public bool TakesTouches { get; set; } = true;

    /// <summary>The share of its size to which a finger squeezes it, with all that is on it. What the finger has pressed lies under it until it is lifted, also at the rim.</summary>
    [Fresh] public float Squeeze { get; set; } = 1;

    /// <summary>The place in the drawing order of a canvas that sorts by depth: larger ones are drawn later.</summary>
    public int Depth { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Nothing of it was inside the clipping rectangles above when the canvas was drawn last.</summary>
    public bool IsClippedAway { get; internal set; }

    /// <summary>The nearest canvas above.</summary>
    public Canvas? Canvas
    {
        get
        {
            if (canvasVersion == World.TreeVersion) return canvas;
            canvasVersion = World.TreeVersion;
            return canvas = Owner.GetAbove<Canvas>();
        }
    }

    /// <summary>The canvas that the drawing order knows.</summary>
    internal Renderer? DrawnBy => Canvas?.Sorted;

    /// <summary>Nothing shines through a picture without holes that fills the whole canvas.</summary>
    private protected bool IsSolid =>
        Color.A >= 1 && Material is null
            && Canvas is { IsOn: true, Root: { IsOn: true, Place: not CanvasPlace.InWorld }, Sorted.IsOn: true }
            && FadeGroup.AlphaOf(Transform) >= 1
            && Owner.GetAbove<Mask>() is null
            && Owner.GetAbove<ClipArea>() is null;

    /// <summary>A shape of its own may let the pointer through inside its rectangle; the point is local.</summary>
    protected internal virtual bool Contains(Vector2 point) => Rect.Rect.Contains(point);

    /// <summary>Writes its triangles in world space; the tint holds its own colour and the opacity of the groups above, premultiplied.</summary>
    protected internal abstract void Draw(DrawBatch batch, Color32 tint, Material material);
}
