/*
 * Runs game callbacks as steps of an action. Step leads through Update to Execute, which each kind
 * of run overrides to invoke its own delegate with its own arguments. The action keeps the
 * delegate for good, while a run copies it at the start and uses up only that copy, so an action
 * that is started again calls back again.
 */
namespace Velvet.Actions;

/// <summary>Calls back once a run, however often a composite shows it.</summary>
public class JxCallFunc(Action? callFunction = null) : JxActionInstant
{
    public Action? CallFunction { get; } = callFunction;
    public string? ScriptFuncName { get; } = callFunction is null ? "" : null;

    public override JxActionState? StartAction(SceneObject target) => new JxCallFuncState(this, target);
}

public class JxCallFuncState(JxCallFunc action, SceneObject target) : JxActionInstantState(action, target)
{
    private Action? callFunction = action.CallFunction;

    public string? ScriptFuncName { get; } = action.ScriptFuncName;

    /// <summary>
    /// The share is ignored, so the first Update fires the callback even at 0. Variants change
    /// Execute instead, because this method is sealed.
    /// </summary>
    public sealed override void Update(float t) => Execute();

    public virtual void Execute() => Take(ref callFunction)?.Invoke();

    /// <summary>Hands the callback out and forgets it.</summary>
    protected static T? Take<T>(ref T? callback) where T : class
    {
        // The field is emptied before the caller invokes the delegate, so a callback that leads
        // back into Execute finds null and is not called twice.
        var taken = callback;
        callback = null;
        return taken;
    }
}

/// <summary>Calls back with the target; after the target was destroyed still with the destroyed object.</summary>
public class JxCallFuncN(Action<SceneObject>? callFunction = null) : JxCallFunc
{
    public Action<SceneObject>? CallFunctionN { get; } = callFunction;

    public override JxActionState? StartAction(SceneObject target) => new JxCallFuncNState(this, target);
}

public class JxCallFuncNState(JxCallFuncN action, SceneObject target) : JxCallFuncState(action, target)
{
    /// <summary>
    /// Separate from the private field of the same name in the base run, which is null here because
    /// JxCallFuncN hands no callback to JxCallFunc.
    /// </summary>
    private Action<SceneObject>? callFunction = action.CallFunctionN;

    /// <summary>
    /// Stop clears Target, so this must run before it; afterwards the callback would receive null
    /// in spite of the non-null mark.
    /// </summary>
    public override void Execute() => Take(ref callFunction)?.Invoke(Target!);
}

/// <summary>Calls back with the target and a value.</summary>
public sealed class JxCallFuncND(Action<SceneObject, object?> callFunction, object? data) : JxCallFuncN
{
    public Action<SceneObject, object?> CallFunctionND { get; } = callFunction;
    public object? Data { get; } = data;

    public override JxActionState? StartAction(SceneObject target) => new JxCallFuncNDState(this, target);
}

public sealed class JxCallFuncNDState(JxCallFuncND action, SceneObject target) : JxCallFuncNState(action, target)
{
    private Action<SceneObject, object?>? callFunction = action.CallFunctionND;

    /// <summary>
    /// Data is read from the action and handed over as it is, null included.
    /// </summary>
    public override void Execute() => Take(ref callFunction)?.Invoke(Target!, action.Data);
}

/// <summary>Calls back with a value.</summary>
public sealed class JxCallFuncO(Action<object?>? callFunction = null, object? value = null) : JxCallFunc
{
    public Action<object?>? CallFunctionO { get; } = callFunction;
    public object? Object { get; } = value;

    public override JxActionState? StartAction(SceneObject target) => new JxCallFuncOState(this, target);
}

public sealed class JxCallFuncOState(JxCallFuncO action, SceneObject target) : JxCallFuncState(action, target)
{
    private Action<object?>? callFunction = action.CallFunctionO;

    public override void Execute() => Take(ref callFunction)?.Invoke(action.Object);
}
