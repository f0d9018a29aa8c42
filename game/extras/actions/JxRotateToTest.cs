using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Turns each angle below the parent evenly to another one, without looking for the short way.</summary>
public sealed class JxRotateToTest(float duration, Vector3 angles) : JxFiniteTimeAction(duration)
{
    public Vector3 Angles { get; set; } = angles;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State(JxRotateToTest action, SceneObject target) : JxOwnClockState(action, target)
    {
        private readonly Vector3 from = target.Transform.LocalAngles;
        private readonly Vector3 to = action.Angles;

        protected override void Show(Transform place, float share) => place.LocalAngles = Vector3.Lerp(from, to, share);
    }
}
