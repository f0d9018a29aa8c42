/*
 * Interpolates whole arrays of corner values between keys and writes them into the slot's
 * attachmentVertices. The base class finds the moment from Frames, which holds times alone, while
 * the values lie in Vertices under the same key number. What a partial alpha mixes from depends on
 * the set-up flag and on whether the shown mesh has weights.
 */
namespace MySkel;

/// <summary>The corners of a mesh.</summary>
public sealed class DeformTimelineN(int frameCount, VertexAttachment attachment) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 1;

    public int SlotIndex { get; set; }
    public VertexAttachment Attachment { get; set; } = attachment;

    /// <summary>For each key the corners' places, or with weights their differences to the set-up pose.</summary>
    public float[][] Vertices { get; } = new float[Checked(frameCount)][];
    public override int PropertyId => Property(TimelineType.Deform, SlotIndex);

    public void SetFrame(int frameIndex, float time, float[] vertices) => (Frames[frameIndex], Vertices[frameIndex]) = (time, vertices);

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var slot = skeleton.slots.Items[SlotIndex];
        // The slot may show something else by now; its vertices are then left alone.
        if (slot.Attachment is not VertexAttachment shown || !shown.ApplyDeform(Attachment)) return;
        var corners = slot.attachmentVertices;
        if (IsBefore(time))
        {
            if (setupPose) corners.Clear(false);
            return;
        }
        // The first key sets the length for the whole timeline, so no other key may be shorter.
        var count = Vertices[0].Length;
        // What stands there now belongs to no pose of this mesh: nothing to mix from.
        if (corners.Count != count) alpha = 1;
        corners.Resize(count);

        var frame = Find(time);
        // With one entry a key, Next is a key number as well as an array place. After the last key
        // it equals the key count, so Next - 1 is the last key.
        var from = Vertices[frame.Next - 1];
        var to = frame.IsLast ? from : Vertices[frame.Next];
        var into = corners.Items.AsSpan(0, count);
        // Weighted vertices are differences, so from the set-up pose they are simply scaled by
        // alpha, as if mixed from 0.
        if (alpha == 1)
            for (var i = 0; i < into.Length; i++) into[i] = from[i] + (to[i] - from[i]) * frame.Percent;
        else if (setupPose && shown.bones is null) Mix(shown.vertices, into, from, to, frame.Percent, alpha);
        else if (setupPose)
            for (var i = 0; i < into.Length; i++) into[i] = (from[i] + (to[i] - from[i]) * frame.Percent) * alpha;
        else Mix(into, into, from, to, frame.Percent, alpha);
    }

    /// <summary>
    /// start and into may be the same span, since each element is read before it is overwritten.
    /// </summary>
    private static void Mix(ReadOnlySpan<float> start, Span<float> into, float[] from, float[] to, float percent, float alpha)
    {
        for (var i = 0; i < into.Length; i++)
        {
            var value = from[i] + (to[i] - from[i]) * percent;
            into[i] = start[i] + (value - start[i]) * alpha;
        }
    }
}
