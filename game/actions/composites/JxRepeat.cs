namespace Velvet.Actions;

/// <summary>The same action a number of times.</summary>
public sealed class JxRepeat(JxFiniteTimeAction action, uint times) : JxFiniteTimeAction(action.Duration * times)
{
    public JxFiniteTimeAction InnerAction { get; } = action;
    public uint Times { get; } = times;
    public bool ActionInstant { get; } = action is JxActionInstant;

    public override JxActionState? StartAction(SceneObject target) =>
        ActionInstant ? new JxRepeatInstantState(this, target) : new JxRepeatState(this, target);

    public override JxFiniteTimeAction Reverse() => new JxRepeat(InnerAction.Reversed, Times);
}

/// <summary>
/// Repeats an action that takes time. The rounds before the last end at their boundaries, the last one with the run itself,
/// so that rounding can neither add a round nor lose the end.
/// </summary>
public sealed class JxRepeatState : JxFiniteTimeActionState
{
    private readonly JxFiniteTimeAction inner;
    private readonly float round;
    private JxActionState? innerState;
    private float nextDt;

    public JxRepeatState(JxRepeat action, SceneObject target) : base(action, target)
    {
        inner = action.InnerAction;
        Times = action.Times;
        nextDt = round = inner.Duration / Duration;
        innerState = inner.StartAction(target);
    }

    public uint Times { get; }

    /// <summary>Finished rounds.</summary>
    public uint Total { get; private set; }

    public override bool IsDone => Total == Times;

    public override void Update(float t)
    {
        if (IsDone) return;
        if (t >= 1)
        {
            while (Total < Times - 1) NextRound();
            Total = Times;
            innerState?.Update(1);
            innerState?.Stop();
            return;
        }
        while (t > nextDt && Total < Times - 1) NextRound();
        innerState?.Update((t - (nextDt - round)) / round);
    }

    public override void Stop()
    {
        innerState?.Stop();
        base.Stop();
    }

    private void NextRound()
    {
        innerState?.Update(1);
        innerState?.Stop();
        Total++;
        innerState = inner.StartAction(Target!);
        nextDt = round * (Total + 1);
    }
}

/// <summary>Repeats an action that is done in one step: each round is a fresh run that is updated once.</summary>
public sealed class JxRepeatInstantState : JxFiniteTimeActionState
{
    private readonly JxFiniteTimeAction inner;
    private JxActionState? first;

    public JxRepeatInstantState(JxRepeat action, SceneObject target) : base(action, target)
    {
        inner = action.InnerAction;
        Times = action.Times;
        if (Times > 0) first = inner.StartAction(target);
    }

    public uint Times { get; }
    public uint Total { get; private set; }

    public override bool IsDone => Total == Times;

    public override void Update(float t)
    {
        while (Total < Times && t >= (float)Total / Times)
        {
            var run = first ?? inner.StartAction(Target!);
            first = null;
            Total++;
            run?.Update(1);
            run?.Stop();
        }
    }
}
