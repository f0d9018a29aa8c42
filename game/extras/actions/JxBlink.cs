/*
 * Blinks by splitting the run into equal slices, hidden in the first half of each and shown in the
 * second.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Hides and shows the target's renderer a number of times, and leaves it as it was.</summary>
public sealed class JxBlink(float duration, uint numOfBlinks) : JxFiniteTimeAction(duration)
{
    public uint Times { get; set; } = numOfBlinks;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxBlink(Duration, Times);

    private sealed class State(JxBlink action, SceneObject target) : JxTargetState(action, target)
    {
        private readonly bool wasVisible = target.getVisible();
        private readonly float slice = 1f / action.Times;

        protected override void Show(SceneObject item, float t)
        {
            // Two blinks make slices of 0.5: t = 0.1 hides, t = 0.3 shows. The end is left to
            // Stop, as t = 1 leaves no remainder here and would hide.
            if (!IsDone) item.setVisible(t % slice > slice / 2);
        }

        public override void Stop()
        {
            Target.setVisible(wasVisible);
            base.Stop();
        }
    }
}
