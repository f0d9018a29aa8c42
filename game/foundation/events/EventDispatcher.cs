/*
 * Holds one combined delegate for each value, which registering extends, removing shortens and
 * notifying calls as a whole.
 */
namespace Velvet.Foundation;

/// <summary>Callbacks with one untyped parameter by the values of an enumeration; one dispatcher an enumeration.</summary>
public sealed class EventDispatcher<T> : Singleton<EventDispatcher<T>> where T : struct, Enum
{
    private readonly Dictionary<T, Action<object?>?> allCallbacks = [];

    /// <summary>
    /// The same callback registered twice is called twice.
    /// </summary>
    public void RegisterEvent(T eventId, Action<object?> callback) => allCallbacks[eventId] = allCallbacks.GetValueOrDefault(eventId) + callback;

    public void RemoveEvent(T eventId, Action<object?> callback)
    {
        // After the last callback is gone, null stays under the key, which NotifyEvent passes
        // over.
        if (allCallbacks.TryGetValue(eventId, out var callbacks)) allCallbacks[eventId] = callbacks - callback;
    }

    public void NotifyEvent(T eventId, object? param = null) => allCallbacks.GetValueOrDefault(eventId)?.Invoke(param);

    public void ClearEvent() => allCallbacks.Clear();
}
