namespace Velvet.GridCore;

/// <summary>Wants rolls of red carpet, a little less once some carpet lies.</summary>
public sealed class RedCarpetRollsFinder : TargetFinder
{
    private const int RedCarpetRollsPriority = 900;
    private const int LessWithCarpet = 10;

    private int redCarpetCount;

    /// <summary>Counts the carpet that lies. The priority is set here, too: before, it is 0.</summary>
    public override void Setup()
    {
        Priority = RedCarpetRollsPriority;
        redCarpetCount = LevelController.Current?.level?.currGrid is { } grid ? Engine.GetActiveCells(grid, RedCarpetModel.VerifyFilter, false, int.MaxValue)?.Length ?? 0 : 0;
    }

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        !ElementModel.VerifyRedCarpetRollsFilter(cell) ? NoTarget : redCarpetCount > 0 ? Priority - LessWithCarpet : Priority;
}
