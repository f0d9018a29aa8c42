/*
 * Hands out the events whose time lies after lastTime and up to time, so that consecutive calls
 * don't repeat an event on their shared border.
 */
namespace MySkel;

/// <summary>Events that are told when their time has come.</summary>
public sealed class EventTimeline(int frameCount) : Timeline
{
    public float[] Frames { get; set; } = new float[CurveTimeline_N.Checked(frameCount)];
    public Event[] Events { get; } = new Event[frameCount];
    public int PropertyId => (int)TimelineType.Event << 24;

    public void SetFrame(int frameIndex, Event keyed) => (Frames[frameIndex], Events[frameIndex]) = (keyed.time, keyed);

    public void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        if (events is null) return;
        // Time running backwards means a loop: from 0.9 to 0.2, a key at 0.95 is collected first,
        // then those at 0 and 0.1. Starting again from -1 lets a key at 0 count.
        if (time < lastTime)
        {
            Collect(events, lastTime, float.MaxValue);
            lastTime = -1;
        }
        Collect(events, lastTime, time);
    }

    private void Collect(ExposedList<Event> events, float after, float upTo)
    {
        foreach (var keyed in Events.AsSpan())
            if (keyed.time > after && keyed.time <= upTo) events.Add(keyed);
    }
}
