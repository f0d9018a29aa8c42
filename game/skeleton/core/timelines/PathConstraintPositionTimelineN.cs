/*
 * Keys a single number of a path constraint, its position or, in the derived class, its spacing.
 * Both public Apply methods pick the field and its set-up value and leave the mixing to the shared
 * protected one.
 */
namespace MySkel;

/// <summary>How far along its path a path constraint begins.</summary>
public class PathConstraintPositionTimelineN(int frameCount) : CurveTimeline_N(frameCount, ENTRIES)
{
    public const int ENTRIES = 2;
    private const int PrevValue = -1, Value = 1;

    public int PathConstraintIndex { get; set; }
    public override int PropertyId => Property(TimelineType.PathConstraintPosition, PathConstraintIndex);

    public void SetFrame(int frameIndex, float time, float value)
    {
        Frames[frameIndex * ENTRIES] = time;
        Frames[frameIndex * ENTRIES + Value] = value;
    }

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.pathConstraints.Items[PathConstraintIndex];
        Apply(ref constraint.position, constraint.data.position, time, alpha, setupPose);
    }

    /// <summary>
    /// Works on the field itself through the reference. Before the first key it at most resets the
    /// value; later a set-up of 10, a key of 20 and alpha 0.5 give 15.
    /// </summary>
    protected void Apply(ref float value, float setup, float time, float alpha, bool setupPose)
    {
        if (setupPose) value = setup;
        if (!IsBefore(time)) value += (Find(time).Value(PrevValue, Value) - value) * alpha;
    }
}

/// <summary>The way between the bones of a path constraint.</summary>
public sealed class PathConstraintSpacingTimelineN(int frameCount) : PathConstraintPositionTimelineN(frameCount)
{
    /// <summary>
    /// A number of its own keeps spacing apart from position, though both use the same constraint
    /// index and key layout.
    /// </summary>
    public override int PropertyId => Property(TimelineType.PathConstraintSpacing, PathConstraintIndex);

    public override void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut)
    {
        var constraint = skeleton.pathConstraints.Items[PathConstraintIndex];
        Apply(ref constraint.spacing, constraint.data.spacing, time, alpha, setupPose);
    }
}
