namespace MySkel;

/// <summary>One play of an animation on a track. After its disposal it is used again for another: do not keep it.</summary>
public sealed class TrackEntry : TrackEvents, IPoolable
{
    /// <summary>The time of an entry that was not applied yet.</summary>
    internal const float NotYet = -1;

    internal Animation animation = AnimationState.EmptyAnimation;
    internal TrackEntry? next, mixingFrom;
    internal int trackIndex;
    public bool loop;

    /// <summary>A fading entry fires events, changes attachments and changes the drawing order only below these shares of the fade.</summary>
    public float eventThreshold, attachmentThreshold, drawOrderThreshold;

    /// <summary>The played part of the animation, in seconds.</summary>
    public float animationStart, animationEnd;
    internal float animationLast, nextAnimationLast;

    /// <summary>Seconds until a queued entry starts.</summary>
    public float delay;

    /// <summary>Seconds since the start, at the entry's own speed.</summary>
    public float trackTime;
    internal float trackLast, nextTrackLast;
    public float trackEnd;
    public float timeScale = 1;

    /// <summary>How much of the pose comes from this entry.</summary>
    public float alpha = 1;
    public float mixTime, mixDuration;
    internal float mixAlpha;

    /// <summary>For each timeline whether nothing below writes the same property.</summary>
    internal readonly ExposedList<bool> timelinesFirst = new();

    /// <summary>For each timeline the turn so far and its last difference, so that a fade does not change its direction half-way.</summary>
    internal readonly ExposedList<float> timelinesRotation = new();

    public Animation Animation => animation;
    public TrackEntry? Next => next;
    public TrackEntry? MixingFrom => mixingFrom;
    public int TrackIndex => trackIndex;
    public bool Loop { get => loop; set => loop = value; }
    public float Delay { get => delay; set => delay = value; }
    public float TrackTime { get => trackTime; set => trackTime = value; }
    public float TrackEnd { get => trackEnd; set => trackEnd = value; }
    public float TimeScale { get => timeScale; set => timeScale = value; }
    public float Alpha { get => alpha; set => alpha = value; }
    public float MixTime { get => mixTime; set => mixTime = value; }
    public float MixDuration { get => mixDuration; set => mixDuration = value; }
    public float AnimationStart { get => animationStart; set => animationStart = value; }
    public float AnimationEnd { get => animationEnd; set => animationEnd = value; }

    /// <summary>The time within the animation.</summary>
    public float AnimationTime => loop
        ? MathUtils.Remainder(trackTime, Length) + animationStart
        : MathF.Min(trackTime + animationStart, animationEnd);

    /// <summary>Played to its end at least once.</summary>
    public bool IsComplete => trackTime >= Length;

    internal float Length => animationEnd - animationStart;

    /// <summary>Lets the next fade choose its way round anew.</summary>
    public void ResetRotationDirections() => timelinesRotation.Clear(false);

    void IPoolable.Reset()
    {
        animation = AnimationState.EmptyAnimation;
        next = mixingFrom = null;
        timelinesFirst.Clear(false);
        timelinesRotation.Clear(false);
        ForgetAll();
    }
}
