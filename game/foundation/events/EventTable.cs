/*
 * Keeps handlers as combined delegates in two separate stores: one dictionary by name alone, and
 * one dictionary for each owner object. The typed overloads only turn their Action into a
 * Delegate; registering then ends in Add, unregistering in Remove, and raising goes through
 * GetDelegate and Exactly. Raising a name without handlers, or with handlers of another signature,
 * does nothing. A world reset empties both stores.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Foundation;

/// <summary>
/// A table of events by name. Raising one calls, in order of registration, the handlers that take exactly the given arguments;
/// who registers or unregisters meanwhile changes later raises only. Each class that derives from it has a table of its own.
/// </summary>
public abstract class EventTable<TTable> where TTable : EventTable<TTable>
{
    /// <summary>
    /// A name whose last handler was removed keeps its key with null, which counts the same as no
    /// entry.
    /// </summary>
    private static readonly Dictionary<string, Delegate?> GlobalEventTable = new(StringComparer.Ordinal);
    /// <summary>
    /// Owners are told apart by reference and held weakly: an entry does not keep its owner alive,
    /// even if the handlers refer back to it. A null owner throws.
    /// </summary>
    private static readonly ConditionalWeakTable<object, Dictionary<string, Delegate?>> Tables = [];

    static EventTable() => World.OnReset(() =>
    {
        GlobalEventTable.Clear();
        Tables.Clear();
    });

    /// <summary>Registers a handler; a name holds the same one only once.</summary>
    public static void RegisterEvent(string eventName, Delegate handler)
    {
        // Handlers are the same when they have the same method and the same target. A repeated one
        // keeps its first place in the order.
        var handlers = GlobalEventTable.GetValueOrDefault(eventName);
        if (handlers is null || Array.IndexOf(handlers.GetInvocationList(), handler) < 0) Add(GlobalEventTable, eventName, handler);
    }

    /// <summary>
    /// The cast picks the overload that takes a Delegate; without it the method would call itself
    /// without end. The same holds for the typed overloads below.
    /// </summary>
    public static void RegisterEvent(string eventName, Action handler) => RegisterEvent(eventName, (Delegate)handler);
    public static void RegisterEvent<T>(string eventName, Action<T> handler) => RegisterEvent(eventName, (Delegate)handler);
    public static void RegisterEvent<T, U>(string eventName, Action<T, U> handler) => RegisterEvent(eventName, (Delegate)handler);
    public static void RegisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => RegisterEvent(eventName, (Delegate)handler);
    public static void RegisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) => RegisterEvent(eventName, (Delegate)handler);

    /// <summary>Registers a handler under an owner; the same one twice is called twice.</summary>
    public static void RegisterEvent(object obj, string eventName, Delegate handler) => Add(Tables.GetOrCreateValue(obj), eventName, handler);

    public static void RegisterEvent(object obj, string eventName, Action handler) => RegisterEvent(obj, eventName, (Delegate)handler);
    public static void RegisterEvent<T>(object obj, string eventName, Action<T> handler) => RegisterEvent(obj, eventName, (Delegate)handler);
    public static void RegisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) => RegisterEvent(obj, eventName, (Delegate)handler);
    public static void RegisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) => RegisterEvent(obj, eventName, (Delegate)handler);
    public static void RegisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) => RegisterEvent(obj, eventName, (Delegate)handler);

    /// <summary>
    /// Needs a delegate equal to the registered one, so whoever registers a lambda should keep it
    /// for this call.
    /// </summary>
    public static void UnregisterEvent(string eventName, Delegate handler) => Remove(GlobalEventTable, eventName, handler);
    public static void UnregisterEvent(string eventName, Action handler) => UnregisterEvent(eventName, (Delegate)handler);
    public static void UnregisterEvent<T>(string eventName, Action<T> handler) => UnregisterEvent(eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U>(string eventName, Action<T, U> handler) => UnregisterEvent(eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U, V>(string eventName, Action<T, U, V> handler) => UnregisterEvent(eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U, V, W>(string eventName, Action<T, U, V, W> handler) => UnregisterEvent(eventName, (Delegate)handler);

    public static void UnregisterEvent(object obj, string eventName, Delegate handler)
    {
        // Only looks the owner up, so unregistering creates no table for an unknown one.
        if (Tables.TryGetValue(obj, out var table)) Remove(table, eventName, handler);
    }

    public static void UnregisterEvent(object obj, string eventName, Action handler) => UnregisterEvent(obj, eventName, (Delegate)handler);
    public static void UnregisterEvent<T>(object obj, string eventName, Action<T> handler) => UnregisterEvent(obj, eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U>(object obj, string eventName, Action<T, U> handler) => UnregisterEvent(obj, eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U, V>(object obj, string eventName, Action<T, U, V> handler) => UnregisterEvent(obj, eventName, (Delegate)handler);
    public static void UnregisterEvent<T, U, V, W>(object obj, string eventName, Action<T, U, V, W> handler) =>
        UnregisterEvent(obj, eventName, (Delegate)handler);

    /// <summary>
    /// Delegates do not change once made: a handler that registers another stores a new delegate,
    /// while this call runs through the old one. An exception from a handler skips those after it
    /// and reaches the caller.
    /// </summary>
    public static void ExecuteEvent(string eventName) => Exactly<Action>(GetDelegate(eventName))?.Invoke();
    /// <summary>
    /// T comes from the declared type of the argument, not from its value: for handlers that take
    /// object, a string must be raised as ExecuteEvent&lt;object&gt;.
    /// </summary>
    public static void ExecuteEvent<T>(string eventName, T arg1) => Exactly<Action<T>>(GetDelegate(eventName))?.Invoke(arg1);
    public static void ExecuteEvent<T, U>(string eventName, T arg1, U arg2) => Exactly<Action<T, U>>(GetDelegate(eventName))?.Invoke(arg1, arg2);
    public static void ExecuteEvent<T, U, V>(string eventName, T arg1, U arg2, V arg3) =>
        Exactly<Action<T, U, V>>(GetDelegate(eventName))?.Invoke(arg1, arg2, arg3);
    public static void ExecuteEvent<T, U, V, W>(string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Exactly<Action<T, U, V, W>>(GetDelegate(eventName))?.Invoke(arg1, arg2, arg3, arg4);

    /// <summary>
    /// An owner declared as string would pick the overload without an owner, since string fits
    /// better than object: ExecuteEvent("a", "b") raises "a" with the argument "b".
    /// </summary>
    public static void ExecuteEvent(object obj, string eventName) => Exactly<Action>(GetDelegate(obj, eventName))?.Invoke();
    public static void ExecuteEvent<T>(object obj, string eventName, T arg1) => Exactly<Action<T>>(GetDelegate(obj, eventName))?.Invoke(arg1);
    public static void ExecuteEvent<T, U>(object obj, string eventName, T arg1, U arg2) =>
        Exactly<Action<T, U>>(GetDelegate(obj, eventName))?.Invoke(arg1, arg2);
    public static void ExecuteEvent<T, U, V>(object obj, string eventName, T arg1, U arg2, V arg3) =>
        Exactly<Action<T, U, V>>(GetDelegate(obj, eventName))?.Invoke(arg1, arg2, arg3);
    public static void ExecuteEvent<T, U, V, W>(object obj, string eventName, T arg1, U arg2, V arg3, W arg4) =>
        Exactly<Action<T, U, V, W>>(GetDelegate(obj, eventName))?.Invoke(arg1, arg2, arg3, arg4);

    /// <summary>All handlers of a name as one; none when there is none.</summary>
    public static Delegate? GetDelegate(string eventName) => GlobalEventTable.GetValueOrDefault(eventName);

    /// <summary>
    /// An owner without a table gives null, and none is made for it.
    /// </summary>
    public static Delegate? GetDelegate(object obj, string eventName) =>
        Tables.TryGetValue(obj, out var table) ? table.GetValueOrDefault(eventName) : null;

    /// <summary>A handler of a base type would fit too, but only equal arguments count.</summary>
    private static T? Exactly<T>(Delegate? handlers) where T : Delegate => handlers?.GetType() == typeof(T) ? (T)handlers : null;

    /// <summary>
    /// Combine puts the handler last and throws if its delegate type differs from that of the
    /// handlers already there. The first handler thus fixes the signature of a name until the last
    /// one is removed.
    /// </summary>
    private static void Add(Dictionary<string, Delegate?> table, string eventName, Delegate handler) =>
        table[eventName] = Delegate.Combine(table.GetValueOrDefault(eventName), handler);

    private static void Remove(Dictionary<string, Delegate?> table, string eventName, Delegate handler)
    {
        // Takes away only the last equal handler: one registered twice under an owner is still
        // called once afterwards. A handler that is not there changes nothing, but one of another
        // delegate type throws while the name has handlers.
        if (table.TryGetValue(eventName, out var handlers)) table[eventName] = Delegate.Remove(handlers, handler);
    }
}
