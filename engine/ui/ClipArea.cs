namespace VelvetEngine;

/// <summary>Cuts everything below it off at its rectangle.</summary>
public sealed class ClipArea : Component
{
    /// <summary>How far from its sides, and from its lower and upper end, contents begin to fade.</summary>
    public Vector2 Softness { get; set; }

    public RectTransform Rect => (RectTransform)Transform;
}
