/*
 * Removes a scene object as a step of an action: starting it only makes a run, and the destruction
 * happens when that run is updated, whatever progress it is given. Reversing gives another
 * removal, not a restoration.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Destroys the target, never giving it back to a pool.</summary>
public sealed class JxRemoveSelf(bool isNeedCleanUp = true) : JxActionInstant
{
    public bool IsNeedCleanUp { get; } = isNeedCleanUp;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxRemoveSelf(IsNeedCleanUp);

    private sealed class State(JxRemoveSelf action, SceneObject target) : JxActionInstantState(action, target)
    {
        public override void Update(float t) => World.Destroy(Target);
    }
}
