namespace Velvet.GridCore;

/// <summary>Wants layers that are a goal, where no obstacle covers them.</summary>
public sealed class CollectAdditionFinder(LevelModel levelModel, bool dynamicPriority) : GoalFinder(levelModel, dynamicPriority)
{
    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell is { obstacle: null, addition: { } addition } ? Rate(Missing(ItemType_N.Addition, (int)addition.type, ElementColor.None)) : NoTarget;
}
