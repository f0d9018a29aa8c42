/*
 * Runs two actions side by side by feeding both the same share of time. That works only while both
 * last equally long, so the constructors pad the shorter one with a delay. Longer lists are nested
 * in pairs, and the state passes Update and Stop on to both parts.
 */
namespace Velvet.Actions;

/// <summary>Two actions at the same time; the shorter one waits for the longer.</summary>
public sealed class JxSpawn : JxFiniteTimeAction
{
    public JxSpawn(JxFiniteTimeAction first, JxFiniteTimeAction second) : base(MathF.Max(first.Duration, second.Duration)) =>
        (ActionOne, ActionTwo) = Pad(first, second);

    public JxSpawn(params JxFiniteTimeAction[] actions)
    {
        if (actions.Length == 0) throw new ArgumentException("A spawn needs an action", nameof(actions));
        var first = actions[0];
        for (var i = 1; i < actions.Length - 1; i++) first = new JxSpawn(first, actions[i]);
        var second = actions.Length == 1 ? new JxExtraAction() : actions[^1];
        Duration = MathF.Max(first.Duration, second.Duration);
        (ActionOne, ActionTwo) = Pad(first, second);
    }

    public JxFiniteTimeAction ActionOne { get; }
    public JxFiniteTimeAction ActionTwo { get; }

    public override JxActionState? StartAction(SceneObject target) => new JxSpawnState(this, target);
    /// <summary>
    /// JxSequence swaps its parts on reversal, so an action that was padded to end early now begins
    /// late.
    /// </summary>
    public override JxFiniteTimeAction Reverse() => new JxSpawn(ActionOne.Reversed, ActionTwo.Reversed);

    private static (JxFiniteTimeAction First, JxFiniteTimeAction Second) Pad(JxFiniteTimeAction first, JxFiniteTimeAction second)
    {
        var (d1, d2) = (first.Duration, second.Duration);
        // With 3 and 1 seconds, the second becomes a sequence of itself and a delay of 2.
        if (d1 > d2) return (first, new JxSequence(second, new JxDelayTime(d1 - d2)));
        if (d1 < d2) return (new JxSequence(first, new JxDelayTime(d2 - d1)), second);
        return (first, second);
    }
}

public sealed class JxSpawnState(JxSpawn action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    public JxActionState? ActionStateOne { get; } = action.ActionOne.StartAction(target);
    public JxActionState? ActionStateTwo { get; } = action.ActionTwo.StartAction(target);

    public override void Update(float t)
    {
        ActionStateOne?.Update(t);
        // The second part is updated last, so its value stays when both set the same property.
        ActionStateTwo?.Update(t);
    }

    public override void Stop()
    {
        ActionStateOne?.Stop();
        ActionStateTwo?.Stop();
        base.Stop();
    }
}
