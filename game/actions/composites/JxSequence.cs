/*
 * Plays actions in order by nesting pairs, so that a state only has to choose between two parts.
 * Update turns the share of the whole into a share of one part, ends the part it leaves and starts
 * the part it enters. Step goes around that once an endless part is running and hands it the frame
 * time.
 */
namespace Velvet.Actions;

/// <summary>One action after another, kept as a pair: the first part is itself a sequence when there are more than two.</summary>
public sealed class JxSequence : JxFiniteTimeAction
{
    public JxSequence(JxFiniteTimeAction first, JxFiniteTimeAction second) : base(first.Duration + second.Duration) =>
        Actions = [first, second];

    public JxSequence(params JxFiniteTimeAction[] actions)
    {
        if (actions.Length == 0) throw new ArgumentException("A sequence needs an action", nameof(actions));
        var first = actions[0];
        // Actions a, b, c become ((a, b), c). A single action is paired with a JxExtraAction, so
        // Actions has two entries here too.
        for (var i = 1; i < actions.Length - 1; i++) first = new JxSequence(first, actions[i]);
        var second = actions.Length == 1 ? new JxExtraAction() : actions[^1];
        // Summed up in another order, the first part could come out longer than the whole, and the second would never begin.
        Duration = first.Duration + second.Duration;
        Actions = [first, second];
    }

    public JxFiniteTimeAction[] Actions { get; }

    public override JxActionState? StartAction(SceneObject target) => new JxSequenceState(this, target);
    public override JxFiniteTimeAction Reverse() => new JxSequence(Actions[1].Reversed, Actions[0].Reversed);
}

/// <summary>Starts each part when its time comes. A part without end takes over the frame time.</summary>
public sealed class JxSequenceState : JxFiniteTimeActionState
{
    private readonly JxFiniteTimeAction[] actionSequences;
    private readonly JxActionState?[] actionStates = new JxActionState?[2];
    private readonly float split;
    private readonly bool hasInfiniteAction;
    /// <summary>
    /// Index of the part that was updated last, or -1 before the first Update.
    /// </summary>
    private int last = -1;

    public JxSequenceState(JxSequence action, SceneObject target) : base(action, target)
    {
        actionSequences = action.Actions;
        split = actionSequences[0].Duration / Duration;
        hasInfiniteAction = actionSequences[0] is JxRepeatForever || actionSequences[1] is JxRepeatForever;
    }

    public override bool IsDone => !(hasInfiniteAction && RunsForever) && base.IsDone;

    private bool RunsForever => last >= 0 && actionSequences[last] is JxRepeatForever;

    public JxFiniteTimeAction? Actions(int index) => index is 0 or 1 ? actionSequences[index] : null;
    public JxActionState? ActionStates(int index) => index is 0 or 1 ? actionStates[index] : null;

    public override void Stop()
    {
        if (last >= 0) actionStates[last]?.Stop();
    }

    public override void Step(float dt)
    {
        if (RunsForever) actionStates[last]?.Step(dt);
        else base.Step(dt);
    }

    public override void Update(float t)
    {
        var found = t < split ? 0 : 1;
        // With parts of 1 and 3 seconds split is 0.25, so t = 0.625 shows the second part at 0.5.
        // The checks for 0 and 1 avoid dividing by a part without length.
        var inner = found == 0
            ? split == 0 ? 1 : t / split
            : split == 1 ? 1 : (t - split) / (1 - split);
        // Under an ease such as JxEaseBounceOut t can go back, so the second part is returned to
        // its beginning before the first starts anew.
        if (found == 0 && last == 1) Finish(1, 0);
        // A long frame can skip the first part. It is started here because Finish does nothing to
        // a part without a state.
        if (found == 1 && last == -1) actionStates[0] = actionSequences[0].StartAction(Target!);
        if (found == 1 && last != 1) Finish(0, 1);
        if (found == last && actionStates[found] is { IsDone: true }) return;
        if (found != last) actionStates[found] = actionSequences[found].StartAction(Target!);
        actionStates[found]?.Update(inner);
        last = found;
    }

    private void Finish(int part, float at)
    {
        actionStates[part]?.Update(at);
        actionStates[part]?.Stop();
    }
}
