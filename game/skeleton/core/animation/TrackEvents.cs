namespace MySkel;

public delegate void TrackEntryDelegate(TrackEntry trackEntry);
public delegate void TrackEntryEventDelegate(TrackEntry trackEntry, Event e);

/// <summary>What can be heard of animations while they play: of a single entry, or of all entries of a state.</summary>
public abstract class TrackEvents
{
    public event TrackEntryDelegate? Start, Interrupt, End, Dispose, Complete;
    public event TrackEntryEventDelegate? Event;

    internal TrackEntryEventDelegate? EventHandlers => Event;

    internal TrackEntryDelegate? HandlersOf(EventType type) => type switch
    {
        EventType.Start => Start,
        EventType.Interrupt => Interrupt,
        EventType.End => End,
        EventType.Dispose => Dispose,
        EventType.Complete => Complete,
        _ => null,
    };

    protected void ForgetComplete() => Complete = null;

    protected void ForgetAll()
    {
        Start = Interrupt = End = Dispose = Complete = null;
        Event = null;
    }
}
