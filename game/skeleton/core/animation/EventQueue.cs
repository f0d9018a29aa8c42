namespace MySkel;

public enum EventType { Start, Interrupt, End, Dispose, Complete, Event }

/// <summary>Holds what happens while a state changes and tells it afterwards, in order.</summary>
internal sealed class EventQueue(AnimationState state, Pool<TrackEntry> trackEntryPool, Action<bool>? trackStateChanged)
{
    private readonly ExposedList<(EventType Type, TrackEntry Entry, Event? Event)> eventQueueEntries = new();

    /// <summary>Nothing is told now; what is queued waits.</summary>
    private bool drainDisabled;

    /// <summary>Entries have come or gone.</summary>
    public event Action? AnimationsChanged;

    public void Start(TrackEntry entry)
    {
        eventQueueEntries.Add((EventType.Start, entry, null));
        AnimationsChanged?.Invoke();
        trackStateChanged?.Invoke(true);
    }

    public void Interrupt(TrackEntry entry)
    {
        eventQueueEntries.Add((EventType.Interrupt, entry, null));
        trackStateChanged?.Invoke(false);
    }

    public void End(TrackEntry entry)
    {
        eventQueueEntries.Add((EventType.End, entry, null));
        AnimationsChanged?.Invoke();
    }

    public void Dispose(TrackEntry entry) => eventQueueEntries.Add((EventType.Dispose, entry, null));

    public void Complete(TrackEntry entry)
    {
        eventQueueEntries.Add((EventType.Complete, entry, null));
        trackStateChanged?.Invoke(false);
    }

    public void Event(TrackEntry entry, Event e) => eventQueueEntries.Add((EventType.Event, entry, e));

    /// <summary>Holds everything back until it is released; tells whether it was held already, as it is inside a handler.</summary>
    public bool Hold()
    {
        var held = drainDisabled;
        drainDisabled = true;
        return held;
    }

    public void Release(bool held)
    {
        drainDisabled = held;
        Drain();
    }

    /// <summary>Tells everything, also what handlers cause meanwhile.</summary>
    public void Drain()
    {
        if (drainDisabled) return;
        drainDisabled = true;
        for (var i = 0; i < eventQueueEntries.Count; i++)
        {
            var (type, entry, e) = eventQueueEntries.Items[i];
            Tell(type, entry, e);
            if (type == EventType.End) Tell(type = EventType.Dispose, entry, null);
            if (type == EventType.Dispose) trackEntryPool.Free(entry);
        }
        Clear();
        drainDisabled = false;
    }

    public void Clear() => eventQueueEntries.Clear();

    private void Tell(EventType type, TrackEntry entry, Event? e)
    {
        if (type == EventType.Event)
        {
            Tell(entry.EventHandlers, entry, e!);
            Tell(state.EventHandlers, entry, e!);
            return;
        }
        Tell(entry.HandlersOf(type), entry);
        Tell(state.HandlersOf(type), entry);
    }

    /// <summary>A faulty handler ends only its own call: the others still have to hear what happened.</summary>
    private static void Tell(TrackEntryDelegate? handlers, TrackEntry entry)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(entry);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    private static void Tell(TrackEntryEventDelegate? handlers, TrackEntry entry, Event e)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(entry, e);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
