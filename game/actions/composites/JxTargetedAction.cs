/*
 * Runs an inner action on a fixed object while the surrounding run belongs to another, for
 * instance to move a second object within a JxSequence.
 */
namespace Velvet.Actions;

/// <summary>An action on another object than the one it is run on.</summary>
public sealed class JxTargetedAction(SceneObject target, JxFiniteTimeAction action) : JxFiniteTimeAction(action.Duration)
{
    public JxFiniteTimeAction TargetedAction { get; } = action;
    public SceneObject ForcedTarget { get; } = target;

    /// <summary>
    /// The target given here reaches only the base state; the inner run is started on ForcedTarget.
    /// </summary>
    public override JxActionState? StartAction(SceneObject target) => new JxTargetedActionState(this, target);
    public override JxFiniteTimeAction Reverse() => new JxTargetedAction(ForcedTarget, TargetedAction.Reversed);
}

public sealed class JxTargetedActionState(JxTargetedAction action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    private readonly JxActionState? state = action.TargetedAction.StartAction(action.ForcedTarget);

    public override void Update(float t) => state?.Update(t);
    public override void Stop() => state?.Stop();
}
