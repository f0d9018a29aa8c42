/*
 * Keeps five numbers a key, time and four mixes, and moves each of the constraint's mixes towards
 * its interpolated value by alpha.
 */
namespace MySkel;

/// <summary>The four mixes of a transform constraint.</summary>
public sealed class TransformConstraintTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 5;
    /// <summary>
    /// Places counted from the start of the next key. With that key at 10, PrevRotate reads place
    /// 6, the rotate mix of the key that starts at 5, and Rotate reads place 11.
    /// </summary>
    private const int PrevRotate = -4, PrevTranslate = -3, PrevScale = -2, PrevShear = -1, Rotate = 1, Translate = 2, Scale = 3, Shear = 4;

    public int TransformConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.TransformConstraint, TransformConstraintIndex);

    public void SetFrame(int frameIndex, float time, float rotateMix, float translateMix, float scaleMix, float shearMix)
    {
        var at = frameIndex * ENTRIES;
        Frames[at] = time;
        (Frames[at + Rotate], Frames[at + Translate], Frames[at + Scale], Frames[at + Shear]) = (rotateMix, translateMix, scaleMix, shearMix);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.transformConstraints.Items[TransformConstraintIndex];
        // This runs before the time check, so a time before the first key still leaves the set-up
        // mixes. After it, the formulas below start from those instead of from the current values.
        if (setupPose) constraint.SetToSetupPose();
        if (IsBefore(time)) return;
        var frame = Find(time);
        constraint.rotateMix += (frame.Value(PrevRotate, Rotate) - constraint.rotateMix) * alpha;
        constraint.translateMix += (frame.Value(PrevTranslate, Translate) - constraint.translateMix) * alpha;
        constraint.scaleMix += (frame.Value(PrevScale, Scale) - constraint.scaleMix) * alpha;
        constraint.shearMix += (frame.Value(PrevShear, Shear) - constraint.shearMix) * alpha;
    }
}
