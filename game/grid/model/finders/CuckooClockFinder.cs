namespace Velvet.GridCore;

/// <summary>Wants cuckoo clocks that are a goal, first those that are about to break.</summary>
public sealed class CuckooClockFinder : TargetFinder
{
    private readonly LevelModel levelModel;

    public CuckooClockFinder(LevelModel levelModel) => (this.levelModel, Priority) = (levelModel, COLLECT_TARGET);

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell is not { obstacle: null, element: { type: ElementType.CuckooClock, hp: 1 or 2 } clock }) return NoTarget;
        if (levelModel.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)clock.type, clock.color) <= 0) return NoTarget;
        return clock.hp == 1 ? Priority + 1 : Priority;
    }
}
