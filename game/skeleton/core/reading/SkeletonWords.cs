namespace MySkel;

/// <summary>The fixed words of skeleton files. The binary form writes a word as its place in the list.</summary>
public static class SkeletonWords
{
    public static readonly string[] TransformModes = ["normal", "onlyTranslation", "noRotationOrReflection", "noScale", "noScaleOrReflection"];
    public static readonly string[] BlendModes = ["normal", "additive", "multiply", "screen"];
    public static readonly string[] PositionModes = ["fixed", "percent"];
    public static readonly string[] SpacingModes = ["length", "fixed", "percent"];
    public static readonly string[] RotateModes = ["tangent", "chain", "chainScale"];
    public static readonly string[] AttachmentTypes = ["region", "mesh", "linkedmesh", "boundingbox", "path"];
}
