/*
 * Runs a finite action on a scaled clock: the time of each step is multiplied by Speed before the
 * inner run gets it, so at speed 2 a step of 0.1 counts as 0.2. The inner run alone decides when
 * the whole is done.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Another action at another speed.</summary>
public sealed class JxSpeed(JxFiniteTimeAction action, float speed) : JxAction
{
    public JxFiniteTimeAction InnerAction { get; } = action;
    public float Speed { get; } = speed;

    public override JxActionState? StartAction(SceneObject target) => new JxSpeedState(this, target);
    public JxAction Reverse() => new JxSpeed(InnerAction.Reversed, Speed);
}

public sealed class JxSpeedState(JxSpeed action, SceneObject target) : JxActionState(action, target)
{
    private readonly JxActionState? inner = action.InnerAction.StartAction(target);

    /// <summary>Can be changed while it runs.</summary>
    public float Speed { get; set; } = action.Speed;

    /// <summary>
    /// Without an inner run there is nothing to wait for, so it counts as done at once.
    /// </summary>
    public override bool IsDone => inner is null || inner.IsDone;
    public override void Step(float dt) => inner?.Step(Speed * dt);

    public override void Stop()
    {
        inner?.Stop();
        base.Stop();
    }
}
