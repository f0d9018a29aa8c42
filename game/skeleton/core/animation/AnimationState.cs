namespace MySkel;

/// <summary>
/// Plays the animations of one skeleton on numbered tracks, higher tracks over lower ones. Each track has a current entry,
/// a queue of those that follow, and a chain of those that still fade out.
/// </summary>
public sealed partial class AnimationState : TrackEvents
{
    /// <summary>After a change skeleton components run for at least so many frames.</summary>
    public const int LateCheckEnableFrameCount = 3;

    public static readonly Animation EmptyAnimation = new("<empty>", new(), 0);

    private readonly AnimationStateData data;
    private readonly ExposedList<TrackEntry?> tracks = new();
    private readonly HashSet<int> propertyIDs = [];
    private readonly ExposedList<Event> events = new();
    private readonly EventQueue queue;
    private readonly Pool<TrackEntry> trackEntryPool = new();
    private bool animationsChanged;

    /// <summary>The speed of all tracks.</summary>
    public float timeScale = 1;

    /// <summary>A state that tells whenever an entry starts (true), is interrupted or completes (false).</summary>
    public AnimationState(AnimationStateData data, Action<bool>? trackStateChanged = null)
    {
        SkeletonData.ThrowIfNull(data, nameof(data));
        this.data = data;
        queue = new(this, trackEntryPool, trackStateChanged);
        queue.AnimationsChanged += () => animationsChanged = true;
    }

    public AnimationStateData Data => data;
    public ExposedList<TrackEntry?> Tracks => tracks;
    public float TimeScale { get => timeScale; set => timeScale = value; }

    /// <summary>Something loops, has not ended yet, has a follower or still fades in.</summary>
    public bool HasActiveTrack
    {
        get
        {
            for (var i = 0; i < tracks.Count; i++)
                if (tracks.Items[i] is { } entry && (entry.loop || !entry.IsComplete || entry.next is not null || entry.mixingFrom is not null)) return true;
            return false;
        }
    }

    /// <summary>Something fades into another. Nobody is told when that ends.</summary>
    public bool IsFading
    {
        get
        {
            for (var i = 0; i < tracks.Count; i++)
                if (tracks.Items[i]?.mixingFrom is not null) return true;
            return false;
        }
    }

    /// <summary>Drops all handlers of <see cref="TrackEvents.Complete"/>, so that those of a former use of the skeleton stay silent.</summary>
    public void ResetComplete() => ForgetComplete();

    /// <summary>The track's current entry; none when it is empty.</summary>
    public TrackEntry? GetCurrent(int trackIndex) => trackIndex < tracks.Count ? tracks.Items[trackIndex] : null;

    /// <summary>Lets an animation take the place of everything on the track. An unknown name is an error.</summary>
    public TrackEntry SetAnimation(int trackIndex, [Names<Animation>] string animationName, bool loop) =>
        SetAnimation(trackIndex, data.Find(animationName), loop);

    public TrackEntry SetAnimation(int trackIndex, Animation animation, bool loop)
    {
        SkeletonData.ThrowIfNull(animation, nameof(animation));
        var interrupt = true;
        var current = ExpandToIndex(trackIndex);
        if (current is not null)
        {
            if (current.nextTrackLast == TrackEntry.NotYet)
            {
                // It was never seen: fade from what it was fading from.
                tracks.Items[trackIndex] = current.mixingFrom;
                queue.Interrupt(current);
                queue.End(current);
                DisposeNext(current);
                current = current.mixingFrom;
                interrupt = false;
            }
            else DisposeNext(current);
        }
        var entry = NewTrackEntry(trackIndex, animation, loop, current);
        SetCurrent(trackIndex, entry, interrupt);
        queue.Drain();
        return entry;
    }

    /// <summary>
    /// Queues an animation after the last one of the track. A delay above 0 counts from the last one's start;
    /// otherwise it is the distance to the end of the loop in which the last one will be.
    /// </summary>
    public TrackEntry AddAnimation(int trackIndex, [Names<Animation>] string animationName, bool loop, float delay) =>
        AddAnimation(trackIndex, data.Find(animationName), loop, delay);

    public TrackEntry AddAnimation(int trackIndex, Animation animation, bool loop, float delay)
    {
        SkeletonData.ThrowIfNull(animation, nameof(animation));
        var last = ExpandToIndex(trackIndex);
        while (last?.next is { } next) last = next;
        var entry = NewTrackEntry(trackIndex, animation, loop, last);
        if (last is null)
        {
            SetCurrent(trackIndex, entry, true);
            queue.Drain();
        }
        else
        {
            last.next = entry;
            if (delay <= 0)
                delay = last.Length == 0 ? 0 : delay + last.Length * (1 + (int)(last.trackTime / last.Length)) - data.GetMix(last.animation, animation);
        }
        entry.delay = delay;
        return entry;
    }

    /// <summary>Fades the track out.</summary>
    public TrackEntry SetEmptyAnimation(int trackIndex, float mixDuration)
    {
        var entry = SetAnimation(trackIndex, EmptyAnimation, false);
        entry.mixDuration = entry.trackEnd = mixDuration;
        return entry;
    }

    /// <summary>Fades the track out after its last animation.</summary>
    public TrackEntry AddEmptyAnimation(int trackIndex, float mixDuration, float delay)
    {
        if (delay <= 0) delay -= mixDuration;
        var entry = AddAnimation(trackIndex, EmptyAnimation, false, delay);
        entry.mixDuration = entry.trackEnd = mixDuration;
        return entry;
    }

    public void SetEmptyAnimations(float mixDuration)
    {
        var held = queue.Hold();
        for (int i = 0, count = tracks.Count; i < count; i++)
            if (tracks.Items[i] is not null) SetEmptyAnimation(i, mixDuration);
        queue.Release(held);
    }

    /// <summary>Removes everything from a track; the pose stays as it is.</summary>
    public void ClearTrack(int trackIndex)
    {
        if (GetCurrent(trackIndex) is not { } current) return;
        queue.End(current);
        DisposeNext(current);
        for (var entry = current; entry.mixingFrom is { } from; entry = from)
        {
            queue.End(from);
            entry.mixingFrom = null;
        }
        tracks.Items[trackIndex] = null;
        queue.Drain();
    }

    public void ClearTracks()
    {
        var held = queue.Hold();
        for (int i = 0, count = tracks.Count; i < count; i++) ClearTrack(i);
        tracks.Clear();
        queue.Release(held);
    }

    private TrackEntry NewTrackEntry(int trackIndex, Animation animation, bool loop, TrackEntry? last)
    {
        var entry = trackEntryPool.Obtain();
        entry.trackIndex = trackIndex;
        entry.animation = animation;
        entry.loop = loop;
        entry.eventThreshold = entry.attachmentThreshold = entry.drawOrderThreshold = 0;
        entry.animationStart = 0;
        entry.animationEnd = animation.duration;
        entry.animationLast = entry.nextAnimationLast = TrackEntry.NotYet;
        entry.delay = entry.trackTime = 0;
        entry.trackLast = entry.nextTrackLast = TrackEntry.NotYet;
        entry.trackEnd = float.MaxValue;
        entry.timeScale = entry.alpha = entry.mixAlpha = 1;
        entry.mixTime = 0;
        entry.mixDuration = last is null ? 0 : data.GetMix(last.animation, animation);
        return entry;
    }

    /// <summary>The track's entry; tracks up to this one come into being.</summary>
    private TrackEntry? ExpandToIndex(int index)
    {
        while (tracks.Count <= index) tracks.Add(null);
        return tracks.Items[index];
    }

    private void SetCurrent(int index, TrackEntry current, bool interrupt)
    {
        var from = ExpandToIndex(index);
        tracks.Items[index] = current;
        if (from is not null)
        {
            if (interrupt) queue.Interrupt(from);
            current.mixingFrom = from;
            current.mixTime = 0;
            from.timelinesRotation.Clear(false);
            // A fade that is cut short goes on from the share that it had reached.
            if (from.mixingFrom is not null && from.mixDuration > 0) current.mixAlpha *= MathF.Min(from.mixTime / from.mixDuration, 1);
        }
        queue.Start(current);
    }

    private void DisposeNext(TrackEntry entry)
    {
        for (var next = entry.next; next is not null; next = next.next) queue.Dispose(next);
        entry.next = null;
    }
}
