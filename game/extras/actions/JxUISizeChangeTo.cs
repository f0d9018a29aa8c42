using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Changes the size that a rectangle of the UI has beyond its anchors.</summary>
public sealed class JxUISizeChangeTo(float duration, Vector2 size) : JxFiniteTimeAction(duration)
{
    public Vector2 Size { get; set; } = size;

    public override JxActionState? StartAction(SceneObject target) =>
        new JxRectState(this, target, static rect => rect.SizeDelta, static (rect, value) => rect.SizeDelta = value, Size);

    public override JxFiniteTimeAction? Reverse() => null;
}
