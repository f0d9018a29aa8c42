namespace Velvet.GridCore;

/// <summary>Wants what goals still lack.</summary>
public abstract class GoalFinder : TargetFinder
{
    private const int LargestExtra = 99;

    private readonly LevelModel levelModel;
    private readonly bool dynamicPriority;

    protected GoalFinder(LevelModel levelModel, bool dynamicPriority) =>
        (this.levelModel, this.dynamicPriority, Priority) = (levelModel, dynamicPriority, COLLECT_TARGET);

    /// <summary>How many of a kind are still missing; 0 or less when none are, or when it is no goal.</summary>
    protected int Missing(ItemType_N kind, int type, ElementColor color) => levelModel.CheckThenGetRemainNumOfTarget(kind, type, color);

    /// <summary>In some levels the goal that lacks most comes first.</summary>
    protected int Rate(int missing) => missing <= 0 ? NoTarget : dynamicPriority ? Priority + Math.Min(missing, LargestExtra) : Priority;
}
