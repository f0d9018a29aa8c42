/*
 * Rates a jelly when no obstacle lies in its cell and the current grid has a lawnmower of the same
 * colour; without a grid the answer is NoTarget.
 */
namespace Velvet.GridCore;

/// <summary>Wants jellies for which a lawnmower waits.</summary>
public sealed class LawnmowerJellyFinder : TargetFinder
{
    private readonly LevelModel levelModel;

    public LawnmowerJellyFinder(LevelModel lModel) => (levelModel, Priority) = (lModel, LAWNMOWER_JELLY);

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.obstacle is null && cell.element is { IsJellyOrMarkedJelly: true } jelly && levelModel.currGrid?.HasSpecifiedLawnmower(jelly.color) == true
            ? Priority
            : NoTarget;
}
