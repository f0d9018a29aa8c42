namespace MySkel;

/// <summary>The four mixes of a transform constraint.</summary>
public sealed class TransformConstraintTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 5;
    private const int PREV_ROTATE = -4, PREV_TRANSLATE = -3, PREV_SCALE = -2, PREV_SHEAR = -1, ROTATE = 1, TRANSLATE = 2, SCALE = 3, SHEAR = 4;

    public int TransformConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.TransformConstraint, TransformConstraintIndex);

    public void SetFrame(int frameIndex, float time, float rotateMix, float translateMix, float scaleMix, float shearMix)
    {
        var at = frameIndex * ENTRIES;
        Frames[at] = time;
        (Frames[at + ROTATE], Frames[at + TRANSLATE], Frames[at + SCALE], Frames[at + SHEAR]) = (rotateMix, translateMix, scaleMix, shearMix);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.transformConstraints.Items[TransformConstraintIndex];
        if (setupPose) constraint.SetToSetupPose();
        if (IsBefore(time)) return;
        var frame = Find(time);
        constraint.rotateMix += (frame.Value(PREV_ROTATE, ROTATE) - constraint.rotateMix) * alpha;
        constraint.translateMix += (frame.Value(PREV_TRANSLATE, TRANSLATE) - constraint.translateMix) * alpha;
        constraint.scaleMix += (frame.Value(PREV_SCALE, SCALE) - constraint.scaleMix) * alpha;
        constraint.shearMix += (frame.Value(PREV_SHEAR, SHEAR) - constraint.shearMix) * alpha;
    }
}
