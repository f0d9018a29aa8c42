namespace MySkel;

/// <summary>The two mixes of a path constraint.</summary>
public sealed class PathConstraintMixTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 3;
    private const int PREV_ROTATE = -2, PREV_TRANSLATE = -1, ROTATE = 1, TRANSLATE = 2;

    public int PathConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.PathConstraintMix, PathConstraintIndex);

    public void SetFrame(int frameIndex, float time, float rotateMix, float translateMix)
    {
        var at = frameIndex * ENTRIES;
        (Frames[at], Frames[at + ROTATE], Frames[at + TRANSLATE]) = (time, rotateMix, translateMix);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.pathConstraints.Items[PathConstraintIndex];
        if (setupPose) (constraint.rotateMix, constraint.translateMix) = (constraint.data.rotateMix, constraint.data.translateMix);
        if (IsBefore(time)) return;
        var frame = Find(time);
        constraint.rotateMix += (frame.Value(PREV_ROTATE, ROTATE) - constraint.rotateMix) * alpha;
        constraint.translateMix += (frame.Value(PREV_TRANSLATE, TRANSLATE) - constraint.translateMix) * alpha;
    }
}
