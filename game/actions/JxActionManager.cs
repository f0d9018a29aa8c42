using JxCore;

namespace Velvet.Actions;

/// <summary>
/// The one scheduler of all action runs: targets in the order in which they got their first run, the runs of each in the order in which
/// they were added. Game code called by a step may stop any run, also its own, and start new ones. What is stopped is never stepped again.
/// </summary>
public sealed class JxActionManager : Singleton_N<JxActionManager>
{
    private readonly Dictionary<SceneObject, HashElement> targets = [];

    /// <summary>The same in order. An entry that was deleted meanwhile stays until the update has ended.</summary>
    private readonly List<HashElement> ordered = [];
    private HashElement? currentTarget;

    /// <summary>Adds a run to a target. The pause flag counts only for a target that has no runs yet.</summary>
    public JxActionState? AddAction(JxAction action, SceneObject? target, bool paused)
    {
        if (target is null) return null;
        if (!targets.TryGetValue(target, out var element))
        {
            element = new() { Target = target, Paused = paused };
            targets.Add(target, element);
            ordered.Add(element);
        }
        var state = action.StartAction(target);
        if (state is not null) element.ActionStates.Add(state);
        return state;
    }

    public void RemoveAction(JxActionState? actionState)
    {
        if (actionState is null || actionState.OriginalTarget == null) return;
        if (EntryOf(actionState.OriginalTarget) is { } element) Remove(element, actionState);
    }

    /// <summary>Removes the first run with a tag.</summary>
    public void RemoveAction(int tag, SceneObject? target) => RemoveFirst(target, action => action.Tag == tag);

    /// <summary>Removes the first run of an action.</summary>
    public void RemoveAction(JxAction? action, SceneObject? target)
    {
        if (action is not null && target != null) RemoveFirst(target, candidate => candidate == action);
    }

    /// <summary>Removes all runs of a target, also from within one of them: what is added to it afterwards waits for the next frame.</summary>
    public void RemoveAllActionsFromTarget(SceneObject? target)
    {
        if (target != null && EntryOf(target) is { } element) Delete(element);
    }

    public void RemoveAllActions()
    {
        foreach (var element in ordered) RemoveAllActionsFromTarget(element.Target);
    }

    public JxAction? GetAction(int tag, SceneObject? target) => GetActionState(tag, target)?.Action;

    public JxActionState? GetActionState(int tag, SceneObject? target) => EntryOf(target)?.ActionStates.Find(state => state.Action.Tag == tag);

    public int NumberOfRunningActionsInTarget(SceneObject? target) => EntryOf(target)?.ActionStates.Count ?? 0;

    public void PauseTarget(SceneObject? target) => SetPaused(target, true);
    public void ResumeTarget(SceneObject? target) => SetPaused(target, false);

    /// <summary>Pauses every target and tells which ones were not paused before.</summary>
    public List<SceneObject> PauseAllRunningActions()
    {
        var paused = new List<SceneObject>();
        foreach (var element in ordered)
        {
            if (element.Paused || element.Target is not { } target) continue;
            element.Paused = true;
            paused.Add(target);
        }
        return paused;
    }

    public void ResumeTargets(List<SceneObject> paused)
    {
        foreach (var target in paused) ResumeTarget(target);
    }

    /// <summary>Runs actions on the scheduler's own object, for callbacks that belong to nothing in the scene.</summary>
    public static JxActionState? RunActions(params JxFiniteTimeAction[] actions) => Instance?.Owner.RunActions(actions);

    public static void StopAction(JxActionState? state) => Instance?.RemoveAction(state);

    protected override void OnFrame()
    {
        // What comes meanwhile is stepped from the next frame on.
        var count = ordered.Count;
        for (var i = 0; i < count; i++)
        {
            var element = currentTarget = ordered[i];
            if (!element.Paused) StepRuns(element, Clock.Delta);
            if (element.ActionStates.Count == 0 || element.Target == null) Delete(element);
        }
        currentTarget = null;
        DropDeleted();
    }

    /// <summary>Lets go of the objects of an old scene, which would otherwise stay in memory.</summary>
    protected override void OnSceneUnloaded(Scene scene)
    {
        foreach (var element in ordered)
            if (element.Target == null) Delete(element);
        DropDeleted();
    }

    protected override void OnDestroyed()
    {
        RemoveAllActions();
        base.OnDestroyed();
    }

    private void StepRuns(HashElement element, float dt)
    {
        for (element.ActionIndex = 0; element.ActionIndex < element.ActionStates.Count; element.ActionIndex++)
            StepRun(element, element.ActionStates[element.ActionIndex], dt);
    }

    /// <summary>Steps one run. A run whose callback fails is logged and dropped; all others go on.</summary>
    private void StepRun(HashElement element, JxActionState state, float dt)
    {
        element.CurrentActionState = state;
        try
        {
            state.Step(dt);
            if (element.CurrentActionState is null || !state.IsDone) return;
            state.Stop();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        Remove(element, state);
    }

    private void RemoveFirst(SceneObject? target, Predicate<JxAction> matches)
    {
        if (EntryOf(target) is not { } element) return;
        if (element.ActionStates.Find(state => matches(state.Action) && state.OriginalTarget == target) is { } found) Remove(element, found);
    }

    private void Remove(HashElement element, JxActionState state)
    {
        var index = element.ActionStates.IndexOf(state);
        if (index < 0) return;
        if (state == element.CurrentActionState) element.CurrentActionState = null;
        element.ActionStates.RemoveAt(index);
        if (element.ActionIndex >= index) element.ActionIndex--;
        if (element.ActionStates.Count == 0 && element != currentTarget) Delete(element);
    }

    private void Delete(HashElement element)
    {
        if (element.Target is not { } target) return;
        element.ActionStates.Clear();
        element.CurrentActionState = null;
        element.Target = null;
        targets.Remove(target);
    }

    private void DropDeleted() => ordered.RemoveAll(static element => element.Target is null);

    private void SetPaused(SceneObject? target, bool paused)
    {
        if (EntryOf(target) is { } element) element.Paused = paused;
    }

    private HashElement? EntryOf(SceneObject? target) => target is null ? null : targets.GetValueOrDefault(target);

    /// <summary>The runs of one target, in the order in which they were added.</summary>
    private sealed class HashElement
    {
        public readonly List<JxActionState> ActionStates = [];

        /// <summary>The run that is stepped now; none once it was removed.</summary>
        public JxActionState? CurrentActionState;
        public int ActionIndex;
        public bool Paused;

        /// <summary>None once the entry was deleted.</summary>
        public SceneObject? Target;
    }
}
