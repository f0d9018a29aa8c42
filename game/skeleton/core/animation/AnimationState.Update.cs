namespace MySkel;

/// <summary>How time passes on the tracks.</summary>
public sealed partial class AnimationState
{
    private const float Hair = 0.001f;

    /// <summary>Moves all tracks on by so many seconds.</summary>
    public void Update(float delta)
    {
        delta *= timeScale;
        for (int i = 0, count = tracks.Count; i < count; i++)
            if (GetCurrent(i) is { } current) Update(i, current, delta);
        queue.Drain();
    }

    private void Update(int index, TrackEntry current, float delta)
    {
        current.animationLast = current.nextAnimationLast;
        current.trackLast = current.nextTrackLast;
        var currentDelta = delta * current.timeScale;
        if (current.delay > 0)
        {
            current.delay -= currentDelta;
            if (current.delay > 0) return;
            currentDelta = -current.delay;
            current.delay = 0;
            animationsChanged = true;
        }

        if (current.next is { } next)
        {
            var nextTime = current.trackLast - next.delay;
            if (nextTime >= 0)
            {
                next.delay = 0;
                next.trackTime = nextTime + delta * next.timeScale;
                // What still fades out below it goes on too, or it would end twice or not at all.
                UpdateMixingFrom(current, delta);
                current.trackTime += currentDelta;
                SetCurrent(index, next, true);
                next.mixTime += currentDelta;
                return;
            }
        }
        else if (current.trackLast >= current.trackEnd && current.mixingFrom is null)
        {
            tracks.Items[index] = null;
            queue.End(current);
            return;
        }
        UpdateMixingFrom(current, delta);
        current.trackTime += currentDelta;
    }

    /// <summary>Rounding can leave an animation a hair before its end in the step in which the fade to the next one is over.</summary>
    private static bool EndsShort(TrackEntry entry) =>
        !entry.loop && entry.nextAnimationLast < entry.animationEnd && entry.animationEnd - entry.nextAnimationLast < Hair;

    private void UpdateMixingFrom(TrackEntry entry, float delta)
    {
        if (entry.mixingFrom is not { } from) return;
        UpdateMixingFrom(from, delta);
        if (entry.mixTime >= entry.mixDuration && entry.mixTime > 0 && from.mixingFrom is null)
        {
            entry.mixingFrom = null;
            if (EndsShort(from)) queue.Complete(from);
            queue.End(from);
            return;
        }
        from.animationLast = from.nextAnimationLast;
        from.trackLast = from.nextTrackLast;
        from.trackTime += delta * from.timeScale;
        entry.mixTime += delta * entry.timeScale;
    }
}
