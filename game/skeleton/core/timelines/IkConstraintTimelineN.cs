/*
 * Mixes the constraint's mix towards its interpolated key, while the bend direction jumps from key
 * to key.
 */
namespace MySkel;

/// <summary>The mix and the bend of an IK constraint.</summary>
public sealed class IkConstraintTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 3;
    private const int PrevMix = -2, PrevBendDirection = -1, MIX = 1, BendDirection = 2;

    public int IkConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.IkConstraint, IkConstraintIndex);

    public void SetFrame(int frameIndex, float time, float mix, int bendDirection)
    {
        var at = frameIndex * ENTRIES;
        (Frames[at], Frames[at + MIX], Frames[at + BendDirection]) = (time, mix, bendDirection);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.ikConstraints.Items[IkConstraintIndex];
        // The reset comes first, so that it also holds before the first key and is what the mix
        // below starts from.
        if (setupPose) constraint.SetToSetupPose();
        if (IsBefore(time)) return;
        var frame = Find(time);
        constraint.mix += (frame.Value(PrevMix, MIX) - constraint.mix) * alpha;
        // The direction is taken from the key in effect, as halfway between 1 and -1 it would be
        // 0. While mixing out it stays as it is.
        if (!mixingOut) constraint.bendDirection = (int)frame.Stepped(PrevBendDirection);
    }
}
