namespace MySkel;

public enum TimelineType
{
    Rotate,
    Translate,
    Scale,
    Shear,
    Attachment,
    Color,
    Deform,
    Event,
    DrawOrder,
    IkConstraint,
    TransformConstraint,
    PathConstraintPosition,
    PathConstraintSpacing,
    PathConstraintMix,
}

/// <summary>One property of a skeleton over time.</summary>
public interface Timeline
{
    /// <summary>Tells the keyed property: two timelines with the same number write the same one.</summary>
    int PropertyId { get; }

    /// <summary>
    /// Writes the property's value at a time into the skeleton, or mixes it in by a share. From the set-up pose it is mixed
    /// when nothing below wrote the property, else from the current one. Events since the last time go into the list, if one is given.
    /// </summary>
    void Apply(Skeleton skeleton, float lastTime, float time, ExposedList<Event>? events, float alpha, bool setupPose, bool mixingOut);
}
