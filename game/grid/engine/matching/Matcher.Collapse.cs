/*
 * Finds all matches in a range in two passes. GetCollapseMatchCellsInRange first notes for each
 * cell how long its lines are and whether it is in a square, which serves only to choose and rank
 * candidates. GetCollapseMatchInfos then asks GetMatchAt for the real match at each candidate,
 * heaviest first. Cells already used go into collapseMatchCellModels, which IsCellValidForMatch
 * consults, so the set must be empty before and after a search.
 */
namespace Velvet.GridCore;

public sealed partial class Matcher
{
    /// <summary>All matches in a part of the board. They share no piece; the cells where most lines and squares meet choose first.</summary>
    public List<MatchInfo>? GetCollapseMatchInfos(GridModel grid, GridRange range)
    {
        var found = GetCollapseMatchCellsInRange(grid, range);
        if (found.Count == 0) return null;

        var infos = new List<MatchInfo>();
        collapseMatchCellModels.Clear();
        // The sort is stable, so cells of equal weight keep the order of the board.
        foreach (var counts in found.OrderByDescending(static counts => counts.matchWeight))
        {
            if (GetMatchAt(grid, grid.GetActiveCellAt(counts.row, counts.col)!, GridPosition.invalid) is not { } info) continue;
            collapseMatchCellModels.UnionWith(info.matchCells);
            infos.Add(info);
        }
        collapseMatchCellModels.Clear();
        return infos.Count > 0 ? infos : null;
    }

    /// <summary>The cells that are part of a line or a square, in the order of the board.</summary>
    private static List<CellMatchInfo> GetCollapseMatchCellsInRange(GridModel grid, GridRange range)
    {
        var counts = new CellMatchInfo[range.rowSpan * range.colSpan];
        // Row by row: with 4 columns from row 2, column 1, index 6 is row 3, column 3. CountsOf
        // goes the other way: (3 - 2) * 4 + 3 - 1 = 6.
        for (var i = 0; i < counts.Length; i++) counts[i] = new(range.minRow + i / range.colSpan, range.minCol + i % range.colSpan);
        foreach (var start in counts)
        {
            if (grid.GetActiveCellAt(start.row, start.col) is not { matchable: true } cell) continue;
            // A cell already counted in a line starts no second one in that direction. This works
            // because the counts written through CountsOf belong to the same objects the loop
            // visits later.
            var across = start.hMatchCount == 0 ? GetCollpaseMatchCellsFromStart(grid, cell, 0, 1) : [];
            var down = start.vMatchCount == 0 ? GetCollpaseMatchCellsFromStart(grid, cell, 1, 0) : [];
            foreach (var part in across) CountsOf(part).hMatchCount = across.Count;
            foreach (var part in down) CountsOf(part).vMatchCount = down.Count;
            if (start.fMatchCount > 0 || !CanMatchFourSquare(across.Count, down.Count)) continue;
            foreach (var part in SquareFrom(grid, cell)) CountsOf(part).fMatchCount = 2;
        }
        return [.. counts.Where(static cell => cell.matchWeight > 0)];

        CellMatchInfo CountsOf(CellModel cell) => counts[(cell.row - range.minRow) * range.colSpan + cell.col - range.minCol];
    }

    /// <summary>The cell and up to four that match it in one direction; none when it is no line.</summary>
    private static List<CellModel> GetCollpaseMatchCellsFromStart(GridModel grid, CellModel start, int rowStep, int colStep)
    {
        var cells = new List<CellModel> { start };
        // The number of cells found is also the distance to the next one: with two found, the cell
        // two steps from the start is tried.
        while (cells.Count < MAX_MATCH_COUNT && grid.GetActiveCellAt(start.row + cells.Count * rowStep, start.col + cells.Count * colStep) is { } next
            && Matches(next, start)) cells.Add(next);
        return cells.Count >= MIN_MATCH_COUNT ? cells : [];
    }

    /// <summary>
    /// A square counts only where at most one line was found from this cell, and a short one.
    /// </summary>
    private static bool CanMatchFourSquare(int across, int down) =>
        GameConfig.MATCH_FOURSQUARE && (across == 0 || down == 0) && across < SPECIAL_MATCH_COUNT && down < SPECIAL_MATCH_COUNT;

    private static List<CellModel> SquareFrom(GridModel grid, CellModel start)
    {
        // An inactive cell comes back as null and spoils the square; the empty list then marks
        // nothing.
        var square = CellsOf(grid, GridRange.Get(start.row, start.col, GridSize.foursquare));
        return square.TrueForAll(part => part is not null && Matches(part, start)) ? [.. square.OfType<CellModel>()] : [];
    }

    /// <summary>
    /// Needs a start with an element, which the matchable test before the search ensures.
    /// </summary>
    private static bool Matches(CellModel cell, CellModel start) => cell.CanMatch(start.element!.type, start.element.color);
}
