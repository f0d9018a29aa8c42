/*
 * Runs actions side by side as one that lasts as long as the longest. The constructor pads the
 * shorter ones, since the state hands the same t to all its children.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Any number of actions at the same time. The given array is kept, its shorter actions are lengthened in place.</summary>
public sealed class JxParallel : JxFiniteTimeAction
{
    /// <summary>
    /// The added 0 gives an empty list a duration of 0, where Max alone would throw.
    /// </summary>
    public JxParallel(params JxFiniteTimeAction[] actions) : base(actions.Select(action => action.Duration).Append(0).Max())
    {
        Actions = actions;
        for (var i = 0; i < actions.Length; i++)
        {
            var missing = Duration - actions[i].Duration;
            // Durations 1 and 3: the first becomes a sequence of itself and a delay of 2.
            if (missing > 0) actions[i] = new JxSequence(actions[i], new JxDelayTime(missing));
        }
    }

    public JxFiniteTimeAction[] Actions { get; }

    public override JxActionState? StartAction(SceneObject target) => new JxParallelState(this, target);
    public override JxFiniteTimeAction Reverse() => new JxParallel(Array.ConvertAll(Actions, action => action.Reversed));
}

public sealed class JxParallelState(JxParallel action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    /// <summary>
    /// The children start here, in their order, when the state is made; one that gives no state is
    /// skipped later.
    /// </summary>
    public JxActionState?[] ActionStates { get; } = Array.ConvertAll(action.Actions, child => child.StartAction(target));

    public override void Update(float t)
    {
        foreach (var state in ActionStates) state?.Update(t);
    }

    public override void Stop()
    {
        foreach (var state in ActionStates) state?.Stop();
        base.Stop();
    }
}
