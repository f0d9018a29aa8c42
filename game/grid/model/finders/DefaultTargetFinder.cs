/*
 * Rates at DEFAULT_TARGET a cell with a pretzel obstacle, or with an element that is neither a
 * jelly nor a firework.
 */
namespace Velvet.GridCore;

/// <summary>Anything but plain jellies.</summary>
public sealed class DefaultTargetFinder : TargetFinder
{
    public DefaultTargetFinder() => Priority = DEFAULT_TARGET;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.obstacle?.type is ObstacleType.Pretzel || cell.element is { isJelly: false, type: not ElementType.FireWork } ? Priority : NoTarget;
}
