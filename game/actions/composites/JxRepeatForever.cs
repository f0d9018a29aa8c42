/*
 * Restarts an inner action whenever its run is done; the state drives that run by frame time
 * through Step and never counts as done itself.
 */
namespace Velvet.Actions;

/// <summary>The same action without end.</summary>
public sealed class JxRepeatForever(JxFiniteTimeAction action) : JxFiniteTimeAction
{
    /// <summary>
    /// An empty list throws in JxSequence. A single action binds to the primary constructor, which
    /// needs no params array, so it is not wrapped.
    /// </summary>
    public JxRepeatForever(params JxFiniteTimeAction[] actions) : this(new JxSequence(actions)) { }

    public JxFiniteTimeAction InnerAction { get; } = action;

    public override JxActionState? StartAction(SceneObject target) => new JxRepeatForeverState(this, target);
    public override JxFiniteTimeAction Reverse() => new JxRepeatForever(InnerAction.Reversed);
}

/// <summary>Lives by frame time only: time left over at the end of a round counts for the next one.</summary>
public sealed class JxRepeatForeverState(JxRepeatForever action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    private readonly JxFiniteTimeAction inner = action.InnerAction;

    public JxActionState? InnerActionState { get; private set; } = action.InnerAction.StartAction(target);

    public override bool IsDone => false;

    public override void Step(float dt)
    {
        if (InnerActionState is not JxFiniteTimeActionState run) return;
        run.Step(dt);
        if (!run.IsDone) return;
        // With a duration of 1 and 1.25 elapsed, 0.25 is handed to the new run. One call starts at
        // most one new round.
        var overshoot = run.Elapsed - run.Duration;
        InnerActionState = inner.StartAction(Target!);
        InnerActionState?.Step(0);
        InnerActionState?.Step(overshoot);
    }
}
