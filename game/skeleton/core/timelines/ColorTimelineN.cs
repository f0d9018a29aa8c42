/*
 * Keeps five numbers a key, time and four channels, and mixes the interpolated tint into the slot
 * by alpha.
 */
namespace MySkel;

/// <summary>A slot's tint.</summary>
public sealed class ColorTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 5;
    /// <summary>
    /// Places relative to the start of the next key. Past the last key that start is the array's
    /// end, where the negative places still reach the last key's values.
    /// </summary>
    private const int PrevR = -4, PrevG = -3, PrevB = -2, PrevA = -1, R = 1, G = 2, B = 3, A = 4;

    public int SlotIndex { get; set; }
    public override int PropertyId => Property(TimelineType.Color, SlotIndex);

    public void SetFrame(int frameIndex, float time, float r, float g, float b, float a)
    {
        var at = frameIndex * ENTRIES;
        Frames[at] = time;
        (Frames[at + R], Frames[at + G], Frames[at + B], Frames[at + A]) = (r, g, b, a);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var slot = skeleton.slots.Items[SlotIndex];
        var data = slot.data;
        // A partial mix starts from the set-up tint: set-up 1, key 0.5 and alpha 0.5 give 0.75. At
        // alpha 1 Mix overwrites the channels, so the reset is needed just before the first key.
        if (setupPose && (alpha != 1 || IsBefore(time))) (slot.r, slot.g, slot.b, slot.a) = (data.r, data.g, data.b, data.a);
        if (IsBefore(time)) return;

        var frame = Find(time);
        Mix(ref slot.r, frame.Value(PrevR, R), alpha);
        Mix(ref slot.g, frame.Value(PrevG, G), alpha);
        Mix(ref slot.b, frame.Value(PrevB, B), alpha);
        Mix(ref slot.a, frame.Value(PrevA, A), alpha);
    }

    private static void Mix(ref float channel, float to, float alpha) => channel = alpha == 1 ? to : channel + (to - channel) * alpha;
}
