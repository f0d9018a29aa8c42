namespace Velvet.GridCore;

/// <summary>Wants the cells between music notes and the exits, so that the way becomes free.</summary>
public sealed class ExitMusicNoteFinder : TargetFinder
{
    private const int Budget = 10000;

    private readonly Dictionary<CellModel, bool> cellsBetweenMusicNotesAndExits = [];
    private readonly GridModel? grid = LevelController.Current?.level?.currGrid;

    /// <summary>The first cell on the way of the first note that holds something to hit: it comes before the others.</summary>
    private CellModel? firstCellUnderMusicNote;

    /// <summary>Steps that the search may still take: streams could lead round in circles.</summary>
    private int infiniteLoop;

    public ExitMusicNoteFinder() => Priority = CELL_TOWARDS_MUSICNOTE_EXIT;

    public override void Setup()
    {
        cellsBetweenMusicNotesAndExits.Clear();
        if (grid is null || Engine.GetActiveCells(grid, ElementType.MusicNote, ElementColor.None, true, int.MaxValue) is not { } notes) return;
        (infiniteLoop, firstCellUnderMusicNote) = (Budget, null);
        foreach (var note in notes) CacheEligibleCellsFromMusicNoteToExit(grid, note, firstCellUnderMusicNote is null);
    }

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (!cellsBetweenMusicNotesAndExits.GetValueOrDefault(cell)) return NoTarget;
        return cell == firstCellUnderMusicNote ? Priority + 1 : Priority;
    }

    /// <summary>Whether a note in a cell can still reach an exit.</summary>
    private bool CacheEligibleCellsFromMusicNoteToExit(GridModel grid, CellModel cell, bool help)
    {
        if (--infiniteLoop < 0)
        {
            JxDebug.LogError("infiniteLoop found on musicNoteFinder!!!!");
            return false;
        }
        if (cellsBetweenMusicNotesAndExits.TryGetValue(cell, out var known)) return known;
        if (cell.isExit) return cellsBetweenMusicNotesAndExits[cell] = true;

        foreach (var next in Engine.Instance!.GetNextCellsForMusicNote(cell))
        {
            if (grid.IsBorderBlock(cell, next) || !CacheEligibleCellsFromMusicNoteToExit(grid, next, help)) continue;
            if (help && ElimFireWorkCmd.VerifyFireWorkTargetFilter(next)) firstCellUnderMusicNote = next;
            return cellsBetweenMusicNotesAndExits[cell] = true;
        }
        return cellsBetweenMusicNotesAndExits[cell] = false;
    }
}
