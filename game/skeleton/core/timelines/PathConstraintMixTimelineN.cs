/*
 * Interpolates the rotate and translate mixes together and moves the constraint's current ones
 * towards them by alpha.
 */
namespace MySkel;

/// <summary>The two mixes of a path constraint.</summary>
public sealed class PathConstraintMixTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 3;
    /// <summary>
    /// A key is time, rotate, translate. With the next key at 6, PrevRotate reads place 4 and
    /// Rotate place 7.
    /// </summary>
    private const int PrevRotate = -2, PrevTranslate = -1, Rotate = 1, Translate = 2;

    public int PathConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.PathConstraintMix, PathConstraintIndex);

    public void SetFrame(int frameIndex, float time, float rotateMix, float translateMix)
    {
        var at = frameIndex * ENTRIES;
        (Frames[at], Frames[at + Rotate], Frames[at + Translate]) = (time, rotateMix, translateMix);
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.pathConstraints.Items[PathConstraintIndex];
        // Resetting first makes one formula serve both cases: a set-up mix of 1, a key of 0 and
        // alpha 0.25 give 0.75, and without the reset the current value takes the place of that 1.
        if (setupPose) (constraint.rotateMix, constraint.translateMix) = (constraint.data.rotateMix, constraint.data.translateMix);
        if (IsBefore(time)) return;
        var frame = Find(time);
        constraint.rotateMix += (frame.Value(PrevRotate, Rotate) - constraint.rotateMix) * alpha;
        constraint.translateMix += (frame.Value(PrevTranslate, Translate) - constraint.translateMix) * alpha;
    }
}
