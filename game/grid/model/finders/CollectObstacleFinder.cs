/*
 * Asks Missing about the type of a cell's obstacle, without a colour, and lets Rate turn the
 * answer into a priority.
 */
namespace Velvet.GridCore;

/// <summary>Wants obstacles that are a goal.</summary>
public sealed class CollectObstacleFinder(LevelModel levelModel, bool dynamicPriority) : GoalFinder(levelModel, dynamicPriority)
{
    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.obstacle is { } obstacle ? Rate(Missing(ItemType_N.Obstacle, (int)obstacle.type, ElementColor.None)) : NoTarget;
}
