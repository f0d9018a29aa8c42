/*
 * Moves the anchored position of a target's RectTransform in a straight line from its place at the
 * start to Position; both ends are read once, when the run is made.
 */
using VelvetEngine;

namespace Velvet.Actions;

/// <summary>Moves a rectangle of the UI to a place from its anchors.</summary>
public sealed class JxUIAnchorPositionChangeTo(float duration, Vector2 position) : JxFiniteTimeAction(duration)
{
    public Vector2 Position { get; set; } = position;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction? Reverse() => null;

    private sealed class State(JxUIAnchorPositionChangeTo action, SceneObject target) : JxTargetState(action, target)
    {
        private readonly RectTransform? rect = target.Transform as RectTransform;
        private readonly Vector2 start = (target.Transform as RectTransform)?.AnchoredPosition ?? default;
        private readonly Vector2 end = action.Position;

        protected override void Show(SceneObject item, float t)
        {
            // Without a RectTransform the run goes on but moves nothing. From 10 to 30, t = 0.25
            // gives 15.
            if (rect is not null) rect.AnchoredPosition = start + (end - start) * t;
        }
    }
}
