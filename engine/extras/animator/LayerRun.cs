/*
 * Plays one layer for its Animator and tells the listeners of its states. Advance first takes at
 * most one change, then reports the present state and moves the mix on. Enter switches the state
 * at once and leaves the fade to the mix, so the state before is kept to be shown as State until
 * the fade ends.
 */
namespace VelvetEngine;

/// <summary>One layer of an animator at work.</summary>
internal sealed class LayerRun
{
    private readonly Dictionary<Clip, ClipRun> runs = [];
    private readonly ClipMix mix = new();
    private readonly Animator animator;
    private readonly int number;
    private AnimatorState? before;
    private AnimatorState? present;

    /// <summary>The present state has not told its listener yet.</summary>
    private bool isNew;

    public LayerRun(Animator animator, AnimatorLayer layer, int number)
    {
        (this.animator, Layer, this.number) = (animator, layer, number);
        Reset();
    }

    public AnimatorLayer Layer { get; }
    public AnimatorState? State => mix.IsFading ? before : present;
    public AnimatorState? Next => mix.IsFading ? present : null;

    /// <summary>Back to the first state, without a word to the listeners.</summary>
    public void Reset()
    {
        // With no present state, Enter finds nobody to send OnExit to.
        present = null;
        mix.Clear();
        if (Layer.States.Count > 0) Enter(Layer.States[0], 0);
    }

    public void Enter(AnimatorState state, float fade)
    {
        // A state that is replaced before its first Advance has had no OnEnter, so it gets no
        // OnExit either.
        if (!isNew) present?.Listener?.OnExit(animator, present, number);
        (before, present, isNew) = (present, state, true);
        mix.Play(RunOf(state.Clip), fade);
    }

    public void Advance(float seconds)
    {
        TakeChange();
        if (present is not { } state) return;
        if (isNew)
        {
            // Cleared before OnEnter, so that a listener which plays another state from there
            // makes this one hear OnExit.
            isNew = false;
            state.Listener?.OnEnter(animator, state, number);
        }
        state.Listener?.OnUpdate(animator, state, number);
        mix.Advance(seconds * state.Speed);
        state.Listener?.OnMove(animator, state, number);
        state.Listener?.OnInverseKinematics(animator, state, number);
    }

    private void TakeChange()
    {
        foreach (var change in Layer.Changes)
        {
            if (change.From != "" && change.From != present?.Name) continue;
            if (change.From == "" && change.To == present?.Name && !animator.IsTriggered(change)) continue;
            // Allows comes last because it marks a trigger as used; while the clip still runs,
            // this change must not use it up. Without a current clip, AtEnd holds nothing back.
            if (change.AtEnd && mix.Current is { HasRunThrough: false } || !animator.Allows(change)) continue;
            if (Layer.Find(change.To) is { } next) Enter(next, change.Fade);
            else Log.Warning($"The layer \"{Layer.Name}\" has no state \"{change.To}\"");
            return;
        }
    }

    private ClipRun? RunOf(Clip? clip)
    {
        if (clip is null) return null;
        if (!runs.TryGetValue(clip, out var run)) runs[clip] = run = new(clip, animator.Owner);
        return run;
    }
}
