namespace Velvet.Actions;

/// <summary>How the game runs actions: on an object, or on the object of a component. Without a scheduler nothing happens.</summary>
public static partial class JxActionExtension
{
    /// <summary>The target exists: what is added to one that does not is paused.</summary>
    public static bool IsRunning(this SceneObject? target) => target != null;

    public static void AddAction(this SceneObject? target, JxAction action, bool paused) =>
        JxActionManager.Instance?.AddAction(action, target, paused);

    public static void AddActions(this SceneObject? target, bool paused, params JxFiniteTimeAction[] actions)
    {
        if (actions.Length > 0) JxActionManager.Instance?.AddAction(new JxSequence(actions), target, paused);
    }

    public static JxActionState? RunAction(this SceneObject? target, JxAction action) =>
        target is null ? null : JxActionManager.Instance?.AddAction(action, target, !target.IsRunning());

    public static JxActionState? RunAction(this Component? behaviour, JxAction action) => behaviour?.Owner.RunAction(action);

    /// <summary>Runs one action, or several one after another.</summary>
    public static JxActionState? RunActions(this SceneObject? target, params JxFiniteTimeAction[] actions) => actions.Length switch
    {
        0 => null,
        1 => target.RunAction(actions[0]),
        _ => target.RunAction(new JxSequence(actions)),
    };

    public static JxActionState? RunActions(this Component? behaviour, params JxFiniteTimeAction[] actions) =>
        behaviour == null ? null : behaviour.Owner.RunActions(actions);

    /// <summary>Runs several actions one after another, a number of times.</summary>
    public static JxActionState? Repeat(this SceneObject? target, uint times, params JxFiniteTimeAction[] actions) =>
        actions.Length == 0 ? null : target.RunAction(new JxRepeat(new JxSequence(actions), times));

    public static JxActionState? Repeat(this SceneObject? target, uint times, JxFiniteTimeAction action) =>
        target.RunAction(new JxRepeat(action, times));

    /// <summary>Runs several actions one after another, without end.</summary>
    public static JxActionState? RepeatForever(this SceneObject? target, params JxFiniteTimeAction[] actions) =>
        actions.Length == 0 ? null : target.RunAction(new JxRepeatForever(actions));

    public static JxActionState? RepeatForever(this SceneObject? target, JxFiniteTimeAction action) =>
        target.RunAction(new JxRepeatForever(action) { Tag = action.Tag });

    public static void StopAllActions(this SceneObject? target) => JxActionManager.Instance?.RemoveAllActionsFromTarget(target);
    public static void StopAllActions(this Component? behaviour) => behaviour?.Owner.StopAllActions();

    /// <summary>Stops a run; it is found under the object it was started on.</summary>
    public static void StopAction(this SceneObject? target, JxActionState? state) => JxActionManager.StopAction(state);

    public static void StopAction(this Component? behaviour, JxActionState? state) => JxActionManager.StopAction(state);
    public static void StopAction(this SceneObject? target, int tag) => JxActionManager.Instance?.RemoveAction(tag, target);
    public static void StopAction(this Component? behaviour, int tag) => behaviour?.Owner.StopAction(tag);

    public static JxAction? GetAction(this SceneObject? target, int tag) => JxActionManager.Instance?.GetAction(tag, target);
    public static JxActionState? GetActionState(this SceneObject? target, int tag) => JxActionManager.Instance?.GetActionState(tag, target);
}
