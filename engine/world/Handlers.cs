using System.Collections;

namespace VelvetEngine;

/// <summary>
/// Operations that a control calls. Those added while a template or scene is built belong to it: they survive copying and "remove all".
/// The same operation added twice is called twice.
/// </summary>
public abstract class HandlerList : IEnumerable
{
    /// <summary>Lets initialisers list the handlers.</summary>
    public abstract IEnumerator GetEnumerator();

    internal abstract void TakeBound(HandlerList source);
    internal abstract HandlerList CopyBound();
}

public abstract class HandlerList<TOperation> : HandlerList where TOperation : Delegate
{
    private TOperation[] bound = [];
    private TOperation[] added = [];

    public int Count => bound.Length + added.Length;

    public override IEnumerator GetEnumerator()
    {
        foreach (var operation in bound) yield return operation;
        foreach (var operation in added) yield return operation;
    }

    public void Add(TOperation operation)
    {
        if (Templates.IsBuilding) bound = [.. bound, operation];
        else added = [.. added, operation];
    }

    public void Remove(TOperation operation)
    {
        var index = Array.IndexOf(added, operation);
        if (index >= 0) added = [.. added[..index], .. added[(index + 1)..]];
    }

    /// <summary>Removes what code added and leaves what the template bound.</summary>
    public void RemoveAll() => added = [];

    /// <summary>The handlers at this moment; they may change the list while they run.</summary>
    private protected (TOperation[] Bound, TOperation[] Added) Now => (bound, added);

    internal override void TakeBound(HandlerList source) => bound = Array.ConvertAll(((HandlerList<TOperation>)source).bound, Copying.Handler);

    internal override HandlerList CopyBound()
    {
        var copy = (HandlerList<TOperation>)Activator.CreateInstance(GetType())!;
        copy.TakeBound(this);
        return copy;
    }
}

/// <summary>Handlers without an argument.</summary>
public sealed class Handlers : HandlerList<Action>
{
    public void Call()
    {
        var (bound, added) = Now;
        foreach (var operation in bound) Guarded.Call(operation);
        foreach (var operation in added) Guarded.Call(operation);
    }
}

/// <summary>Handlers that are told something.</summary>
public sealed class Handlers<T> : HandlerList<Action<T>>
{
    public void Call(T told)
    {
        var (bound, added) = Now;
        foreach (var operation in bound) Guarded.Call(operation, told);
        foreach (var operation in added) Guarded.Call(operation, told);
    }
}
