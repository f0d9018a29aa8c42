/*
 * Finds the keyed turn for a time, adds it to the bone's set-up rotation and mixes the result in
 * by alpha.
 */
namespace MySkel;

/// <summary>A bone's rotation, added to the set-up pose; it turns the short way from key to key.</summary>
public sealed class RotateTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 2;
    internal const int PREV_TIME = -2, PREV_ROTATION = -1, ROTATION = 1;

    public int BoneIndex { get; set; }
    public override int PropertyId => Property(TimelineType.Rotate, BoneIndex);

    public void SetFrame(int frameIndex, float time, float degrees)
    {
        Frames[frameIndex * ENTRIES] = time;
        Frames[frameIndex * ENTRIES + ROTATION] = degrees;
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var bone = skeleton.bones.Items[BoneIndex];
        if (IsBefore(time))
        {
            if (setupPose) bone.rotation = bone.data.rotation;
            return;
        }
        var frame = Find(time);
        var turn = TurnAt(frame);
        // From the current pose the remaining difference is wrapped, so the bone takes the short
        // way to its goal. From the set-up pose the turn itself is scaled, and the last key's turn
        // is used as it was keyed, unwrapped.
        if (!setupPose) bone.rotation += MathUtils.WrapDegrees(bone.data.rotation + turn - bone.rotation) * alpha;
        else bone.rotation = bone.data.rotation + (frame.IsLast ? turn : MathUtils.WrapDegrees(turn)) * alpha;
    }

    /// <summary>The keyed rotation at a moment.</summary>
    internal float TurnAt(in Frame frame)
    {
        // The difference is wrapped, not the keys: from 170 to -170 it is 20 rather than -340, so
        // halfway gives 180.
        var turn = frame.Stepped(PREV_ROTATION);
        return frame.IsLast ? turn : turn + MathUtils.WrapDegrees(Frames[frame.Next + ROTATION] - turn) * frame.Percent;
    }
}
