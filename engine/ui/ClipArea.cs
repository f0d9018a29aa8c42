namespace VelvetEngine;

/// <summary>Cuts everything below it off at its rectangle.</summary>
public sealed class ClipArea : Component
{
    public RectTransform Rect => (RectTransform)Transform;
}
