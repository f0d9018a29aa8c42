namespace MySkel;

/// <summary>A movement of a skeleton: its timelines and how long they last.</summary>
public sealed class Animation(string name, ExposedList<Timeline> timelines, float duration)
{
    public readonly ExposedList<Timeline> timelines = timelines;
    public readonly float duration = duration;
    public readonly string name = name;

    public string Name => name;

    /// <summary>Its length in seconds.</summary>
    public float Duration => duration;
    public ExposedList<Timeline> Timelines => timelines;

    /// <summary>Poses a skeleton as the animation has it at a time, or mixes that in by a share.</summary>
    public void Apply(Skeleton skeleton, float lastTime, float time, bool loop, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        SkeletonData.ThrowIfNull(skeleton, nameof(skeleton));
        if (loop && duration != 0)
        {
            time %= duration;
            if (lastTime > 0) lastTime %= duration;
        }
        for (var i = 0; i < timelines.Count; i++) timelines.Items[i].Apply(skeleton, lastTime, time, events, alpha, setupPose, mixingOut);
    }

    /// <summary>The place of the first key that comes after a time; keys take so many values each, their time first.</summary>
    public static int BinarySearch(float[] values, float target, int step)
    {
        var (low, high) = (0, values.Length / step - 2);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (values[(middle + 1) * step] <= target) low = middle + 1;
            else high = middle;
        }
        return (low + 1) * step;
    }

    public static int BinarySearch(float[] values, float target) => BinarySearch(values, target, 1);

    /// <summary>The key in effect at a time that is not before the first one.</summary>
    internal static int FrameAt(ReadOnlySpan<float> times, float time)
    {
        var frame = times.Length - 1;
        while (times[frame] > time && frame > 0) frame--;
        return frame;
    }
}
