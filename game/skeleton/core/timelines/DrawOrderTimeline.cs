namespace MySkel;

/// <summary>The order in which slots are drawn.</summary>
public sealed class DrawOrderTimeline(int frameCount) : Timeline
{
    public float[] Frames { get; set; } = new float[CurveTimeline_N.Checked(frameCount)];

    /// <summary>For each key the slots from back to front by their places in the file; none means the order of the file.</summary>
    public int[]?[] DrawOrders { get; } = new int[frameCount][];
    public int PropertyId => (int)TimelineType.DrawOrder << 24;

    public void SetFrame(int frameIndex, float time, int[]? drawOrder) => (Frames[frameIndex], DrawOrders[frameIndex]) = (time, drawOrder);

    public void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        if (setupPose && (mixingOut || time < Frames[0])) skeleton.ResetDrawOrder();
        else if (time >= Frames[0]) Order(skeleton, DrawOrders[Animation.FrameAt(Frames, time)]);
    }

    private static void Order(Skeleton skeleton, int[]? order)
    {
        if (order is null) skeleton.ResetDrawOrder();
        else for (var i = 0; i < order.Length; i++) skeleton.drawOrder.Items[i] = skeleton.slots.Items[order[i]];
    }
}
