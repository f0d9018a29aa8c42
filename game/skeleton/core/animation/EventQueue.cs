using System;
using VelvetEngine;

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

    /// <summary>A faulty handler ends only its own call: the others still have to hear what happened.</summary>
    private void Tell(EventType type, TrackEntry entry, Event? e)
    {
        try
        {
            entry.Tell(type, e);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        try
        {
            state.Tell(type, entry, e);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
