using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Moves a rectangle of the UI to a place from its anchors.</summary>
public sealed class JxUIAnchorPositionChangeTo(float duration, Vector2 position) : JxFiniteTimeAction(duration)
{
    public Vector2 Position { get; set; } = position;

    public override JxActionState? StartAction(SceneObject target) =>
        new JxRectState(this, target, static rect => rect.AnchoredPosition, static (rect, value) => rect.AnchoredPosition = value, Position);

    public override JxFiniteTimeAction? Reverse() => null;
}
