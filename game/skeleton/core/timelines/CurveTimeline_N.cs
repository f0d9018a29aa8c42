namespace MySkel;

/// <summary>
/// A timeline whose values run from key to key, along a straight line, a curve or in steps.
/// Keys lie in one array, a fixed number of values each, the time first.
/// </summary>
public abstract class CurveTimeline_N : Timeline
{
    protected const float LINEAR = 0, STEPPED = 1, BEZIER = 2;

    /// <summary>Numbers kept for the gap between two keys: its kind and nine points of its curve.</summary>
    protected const int BEZIER_SIZE = 19;

    private readonly int entries;
    private readonly float[] curves;

    protected CurveTimeline_N(int frameCount, int entries)
    {
        this.entries = entries;
        curves = new float[(Checked(frameCount) - 1) * BEZIER_SIZE];
        Frames = new float[frameCount * entries];
    }

    public abstract int PropertyId { get; }
    public int FrameCount => curves.Length / BEZIER_SIZE + 1;
    public float[] Frames { get; set; }

    public void SetLinear(int frameIndex) => curves[frameIndex * BEZIER_SIZE] = LINEAR;
    public void SetStepped(int frameIndex) => curves[frameIndex * BEZIER_SIZE] = STEPPED;

    /// <summary>Lets the gap after a key follow the curve from (0, 0) to (1, 1) with these control points.</summary>
    public void SetCurve(int frameIndex, float cx1, float cy1, float cx2, float cy2)
    {
        var at = frameIndex * BEZIER_SIZE;
        curves[at] = BEZIER;
        Sample(at + 1, cx1, cx2);
        Sample(at + 2, cy1, cy2);
    }

    public float GetCurveType(int frameIndex) => curves[frameIndex * BEZIER_SIZE];

    /// <summary>How far the value has come when the time has come so far, both from 0 to 1.</summary>
    public float GetCurvePercent(int frameIndex, float percent)
    {
        percent = Math.Clamp(percent, 0, 1);
        var at = frameIndex * BEZIER_SIZE;
        var type = curves[at];
        if (type == LINEAR) return percent;
        if (type == STEPPED) return 0;
        var (lastX, lastY) = (0f, 0f);
        var end = at + BEZIER_SIZE;
        for (at++; at < end; at += 2)
        {
            var (x, y) = (curves[at], curves[at + 1]);
            if (x >= percent) return Between(lastX, lastY, x, y);
            (lastX, lastY) = (x, y);
        }
        return Between(lastX, lastY, 1, 1);

        float Between(float fromX, float fromY, float toX, float toY) =>
            toX == fromX ? toY : fromY + (toY - fromY) * (percent - fromX) / (toX - fromX);
    }

    public abstract void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut);

    protected static int Property(TimelineType type, int index) => ((int)type << 24) + index;

    protected bool IsBefore(float time) => time < Frames[0];

    /// <summary>
    /// Where the key after a time begins, and how far its value has been reached.
    /// From the last key on that is the end of the array, and the last key's values stand.
    /// </summary>
    internal Frame Find(float time)
    {
        if (time >= Frames[^entries]) return new(Frames, Frames.Length, 0);
        var next = Animation.BinarySearch(Frames, time, entries);
        var (before, after) = (Frames[next - entries], Frames[next]);
        return new(Frames, next, GetCurvePercent(next / entries - 1, 1 - (time - after) / (before - after)));
    }

    /// <summary>A timeline has at least one key.</summary>
    internal static int Checked(int frameCount) =>
        frameCount > 0 ? frameCount : throw new ArgumentException($"frameCount must be > 0: {frameCount}", nameof(frameCount));

    private void Sample(int at, float c1, float c2)
    {
        var bend = (-2 * c1 + c2) * 0.03f;
        var third = ((c1 - c2) * 3 + 1) * 0.006f;
        var second = 2 * bend + third;
        var first = 0.3f * c1 + bend + third * 0.16666667f;
        var value = first;
        for (var i = 0; i < 9; i++, at += 2)
        {
            curves[at] = value;
            first += second;
            second += third;
            value += first;
        }
    }

    /// <summary>A moment between two keys.</summary>
    internal readonly struct Frame(float[] frames, int next, float percent)
    {
        public float Percent => percent;
        public int Next => next;
        public bool IsLast => next == frames.Length;

        /// <summary>A value by its place before the next key's start, and after it.</summary>
        public float Value(int before, int after)
        {
            var from = frames[next + before];
            return IsLast ? from : from + (frames[next + after] - from) * percent;
        }

        /// <summary>The value of the key in effect.</summary>
        public float Stepped(int before) => frames[next + before];
    }
}
