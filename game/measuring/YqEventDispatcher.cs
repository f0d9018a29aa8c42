namespace Velvet.Measuring;

/// <summary>Tells those who wait for a service, at once and in order of registration.</summary>
public static class YqEventDispatcher
{
    private static EventDispatcher<YqEventId> Table => EventDispatcher<YqEventId>.Instance;

    public static void Register(YqEventId eventId, Action<object?> callback) => Table.RegisterEvent(eventId, callback);
    public static void Remove(YqEventId eventId, Action<object?> callback) => Table.RemoveEvent(eventId, callback);
    public static void Clears() => Table.ClearEvent();

    public static void Notify(YqEventId eventId, object? param = null)
    {
        Logger.Info($"{eventId}");
        Table.NotifyEvent(eventId, param);
    }
}
