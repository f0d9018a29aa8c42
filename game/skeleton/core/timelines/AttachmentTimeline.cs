/*
 * Switches a slot's attachment to the one named by the key in effect, or back to the set-up one;
 * nothing is blended, so alpha plays no part.
 */
namespace MySkel;

/// <summary>What a slot shows, by name.</summary>
public sealed class AttachmentTimeline(int frameCount) : Timeline
{
    /// <summary>
    /// Initializers run from top to bottom, so the count is checked here before Frames is sized
    /// with it.
    /// </summary>
    private readonly string?[] attachmentNames = new string?[CurveTimeline_N.Checked(frameCount)];

    public int SlotIndex { get; set; }
    public float[] Frames { get; set; } = new float[frameCount];
    public string?[] AttachmentNames => attachmentNames;
    public int PropertyId => ((int)TimelineType.Attachment << 24) + SlotIndex;

    public void SetFrame(int frameIndex, float time, string? attachmentName) =>
        (Frames[frameIndex], attachmentNames[frameIndex]) = (time, attachmentName);

    public void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var slot = skeleton.slots.Items[SlotIndex];
        // Before the first key and without setupPose neither branch runs, and the slot keeps what
        // it shows.
        if (setupPose && (mixingOut || time < Frames[0])) Show(skeleton, slot, slot.data.attachmentName);
        else if (time >= Frames[0]) Show(skeleton, slot, attachmentNames[Animation.FrameAt(Frames, time)]);
    }

    private static void Show(Skeleton skeleton, Slot slot, string? name) =>
        slot.Attachment = name is null ? null : skeleton.GetAttachment(slot.data.index, name);
}
