namespace Velvet.GridCore;

/// <summary>Something begins to fly to a goal's picture.</summary>
public sealed class TargetModelInstantChangeInfo(TargetModel targetModel, int changeValue, bool showAnim, Vector2 flySource)
    : TargetModelChangeInfo(targetModel, changeValue, showAnim)
{
    public Vector2 flySource { get; } = flySource;
}
