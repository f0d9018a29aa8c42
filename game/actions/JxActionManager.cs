using System;
using System.Collections.Generic;
using System.Linq;
using JxCore;
using VelvetEngine;

namespace Velvet.Actions;

/// <summary>
/// The one scheduler of all action runs. Game code called by a step may stop any run and start new ones:
/// a removal that touches the run or the target being stepped is marked salvaged, and what is salvaged is never stepped or removed again.
/// </summary>
public sealed class JxActionManager : Singleton_N<JxActionManager>
{
    private static readonly List<SceneObject> tmpKeysArray = new(128);

    private readonly Dictionary<SceneObject, HashElement> targets = [];
    private HashElement? currentTarget;
    private bool currentTargetSalvaged;
    private bool targetsAvailable;

    /// <summary>Adds a run to a target. The pause flag counts only for a target that has no runs yet.</summary>
    public JxActionState? AddAction(JxAction action, SceneObject target, bool paused)
    {
        if (!targets.TryGetValue(target, out var element))
        {
            element = new() { Target = target, Paused = paused };
            targets.Add(target, element);
            targetsAvailable = true;
        }
        var state = action.StartAction(target);
        if (state is not null) element.ActionStates.Add(state);
        return state;
    }

    public void RemoveAction(JxActionState? actionState)
    {
        if (actionState is null || actionState.OriginalTarget == null) return;
        if (!targets.TryGetValue(actionState.OriginalTarget, out var element)) return;
        var index = element.ActionStates.IndexOf(actionState);
        if (index >= 0) RemoveAt(index, element);
    }

    /// <summary>Removes the first run with a tag.</summary>
    public void RemoveAction(int tag, SceneObject target) => RemoveFirst(target, action => action.Tag == tag);

    /// <summary>Removes the first run of an action.</summary>
    public void RemoveAction(JxAction? action, SceneObject? target)
    {
        if (action is not null && target != null) RemoveFirst(target, candidate => candidate == action);
    }

    public void RemoveAllActionsFromTarget(SceneObject? target)
    {
        if (target == null || !targets.TryGetValue(target, out var element)) return;
        if (element.CurrentActionState is { } current && element.ActionStates.Contains(current)) element.CurrentActionSalvaged = true;
        element.ActionStates.Clear();
        DeleteOrSalvage(element);
    }

    public void RemoveAllActions()
    {
        // The reused list of keys may be in use: a step can end in this call.
        foreach (var target in targets.Keys.ToArray()) RemoveAllActionsFromTarget(target);
    }

    public JxAction? GetAction(int tag, SceneObject target) => GetActionState(tag, target)?.Action;

    public JxActionState? GetActionState(int tag, SceneObject target) =>
        targets.TryGetValue(target, out var element) ? element.ActionStates.Find(state => state.Action.Tag == tag) : null;

    public int NumberOfRunningActionsInTarget(SceneObject target) =>
        targets.TryGetValue(target, out var element) ? element.ActionStates.Count : 0;

    public void PauseTarget(SceneObject target) => SetPaused(target, true);
    public void ResumeTarget(SceneObject target) => SetPaused(target, false);

    /// <summary>Pauses every target and tells which ones were not paused before.</summary>
    public List<SceneObject> PauseAllRunningActions()
    {
        var paused = new List<SceneObject>();
        foreach (var (target, element) in targets)
        {
            if (element.Paused) continue;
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

    protected override void OnDestroyed()
    {
        RemoveAllActions();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        if (!targetsAvailable) return;
        var dt = Clock.Delta;
        var count = TakeKeys();
        for (var i = 0; i < count; i++)
        {
            var target = tmpKeysArray[i];
            if (!targets.TryGetValue(target, out var element)) continue;
            currentTargetSalvaged = false;
            currentTarget = element;
            if (!element.Paused) StepRuns(element, dt);
            if (target == null) Delete(element);
        }
        currentTarget = null;
    }

    private void StepRuns(HashElement element, float dt)
    {
        for (element.ActionIndex = 0; element.ActionIndex < element.ActionStates.Count; element.ActionIndex++)
        {
            var state = element.CurrentActionState = element.ActionStates[element.ActionIndex];
            element.CurrentActionSalvaged = false;
            StepRun(element, state, dt);
            element.CurrentActionState = null;
        }
        if (currentTargetSalvaged && element.ActionStates.Count == 0) Delete(element);
    }

    /// <summary>Steps one run. A run whose callback fails is logged and dropped; all others go on.</summary>
    private void StepRun(HashElement element, JxActionState state, float dt)
    {
        try
        {
            state.Step(dt);
            if (element.CurrentActionSalvaged || !state.IsDone) return;
            state.Stop();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        if (element.CurrentActionSalvaged) return;
        element.CurrentActionState = null;
        Remove(element, state);
    }

    /// <summary>Removes a run by its own entry: its target may have been destroyed by the step.</summary>
    private void Remove(HashElement element, JxActionState state)
    {
        var index = element.ActionStates.IndexOf(state);
        if (index >= 0) RemoveAt(index, element);
    }

    private void RemoveFirst(SceneObject target, Predicate<JxAction> matches)
    {
        if (!targets.TryGetValue(target, out var element)) return;
        var index = element.ActionStates.FindIndex(state => matches(state.Action) && state.OriginalTarget == target);
        if (index >= 0) RemoveAt(index, element);
    }

    private void RemoveAt(int index, HashElement element)
    {
        if (element.ActionStates[index] == element.CurrentActionState) element.CurrentActionSalvaged = true;
        element.ActionStates.RemoveAt(index);
        if (element.ActionIndex >= index) element.ActionIndex--;
        if (element.ActionStates.Count == 0) DeleteOrSalvage(element);
    }

    private void DeleteOrSalvage(HashElement element)
    {
        if (element == currentTarget) currentTargetSalvaged = true;
        else Delete(element);
    }

    private void Delete(HashElement element)
    {
        if (element.Target is not { } target) return;
        element.ActionStates.Clear();
        element.Target = null;
        targets.Remove(target);
        targetsAvailable = targets.Count > 0;
    }

    private void SetPaused(SceneObject target, bool paused)
    {
        if (targets.TryGetValue(target, out var element)) element.Paused = paused;
    }

    private int TakeKeys()
    {
        tmpKeysArray.Clear();
        foreach (var target in targets.Keys) tmpKeysArray.Add(target);
        return tmpKeysArray.Count;
    }

    /// <summary>The runs of one target, in the order in which they were added.</summary>
    private sealed class HashElement
    {
        public int ActionIndex;
        public readonly List<JxActionState> ActionStates = [];
        public JxActionState? CurrentActionState;
        public bool CurrentActionSalvaged;
        public bool Paused;
        public SceneObject? Target;
    }
}
