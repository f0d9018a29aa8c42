/*
 * Finds the lines and squares that run through one given cell. GetMatchModelAt measures the line
 * in both directions with GetMatchCellsAt, keeps those long enough and, where both are short, lets
 * AddSquares look for squares. Cells are compared by the colour they show, and each must pass
 * IsCellValidForMatch.
 */
namespace Velvet.GridCore;

public sealed partial class Matcher
{
    /// <summary>
    /// The set holds cells of matches that GetCollapseMatchInfos has already taken, so that no
    /// piece bursts in two of them.
    /// </summary>
    private bool IsCellValidForMatch(CellModel cell) => cell is { isAvailable: true, isElimByMatch: true } && !collapseMatchCellModels.Contains(cell);

    /// <summary>The lines and squares around a cell. A line of five leaves out the one that crosses it.</summary>
    private List<MatchModel> GetMatchModelAt(GridModel grid, CellModel? cell)
    {
        var models = new List<MatchModel>();
        if (cell is null || !IsCellValidForMatch(cell)) return models;

        var color = cell.showedColor;
        var across = GetMatchCellsAt(grid, cell, color, MatchType.Horizontal);
        var down = GetMatchCellsAt(grid, cell, color, MatchType.Vertical);
        // With five across and three down, only the line across is kept: 3 is below the maximum, 5
        // is not.
        if (across.Count >= MIN_MATCH_COUNT && down.Count < MAX_MATCH_COUNT) models.Add(new(MatchType.Horizontal, color, across));
        if (down.Count >= MIN_MATCH_COUNT && across.Count < MAX_MATCH_COUNT) models.Add(new(MatchType.Vertical, color, down));
        // A square needs a neighbour of the same colour in both directions, hence at least 2 each.
        // Two crossing lines or a line of four rule squares out.
        if (GameConfig.MATCH_FOURSQUARE && models.Count < 2 && across.Count is 2 or 3 && down.Count is 2 or 3) AddSquares(grid, cell, color, models);
        return models;
    }

    private void AddSquares(GridModel grid, CellModel cell, ElementColor color, List<MatchModel> models)
    {
        // Each diagonal neighbour spans one of the four squares that contain the cell, so several
        // can be added.
        foreach (var diagonal in Engine.DIAGONAL_DIRECTIONS)
        {
            if (grid.GetActiveCellByDirection(cell.row, cell.col, diagonal) is not { isAvailable: true } corner) continue;
            var square = CellsOf(grid, GridRange.Get(cell.pos, corner.pos));
            if (square.TrueForAll(part => part is not null && IsCellValidForMatch(part) && part.showedColor == color))
                models.Add(new(MatchType.Foursquare, color, square!));
        }
    }

    /// <summary>
    /// Row by row, so the first and last cells are opposite corners, from which MatchModel.range is
    /// built. Inactive cells stay as null for the callers to reject.
    /// </summary>
    private static List<CellModel?> CellsOf(GridModel grid, GridRange range) =>
    [
        .. from row in Enumerable.Range(range.minRow, range.rowSpan)
        from col in Enumerable.Range(range.minCol, range.colSpan)
        select grid.GetActiveCellAt(row, col),
    ];

    /// <summary>The line through a cell from one end to the other; of a longer one the five cells nearest to it. Only the cell when it stands alone.</summary>
    private List<CellModel> GetMatchCellsAt(GridModel grid, CellModel cell, ElementColor color, MatchType type)
    {
        var line = new List<CellModel> { cell };
        if (color == ElementColor.None) return line;
        var step = type == MatchType.Horizontal ? Vector2.Right : Vector2.Up;
        var (goesBack, goesOn) = (true, true);
        // Grows by one step each way per turn, and a side that fails once is closed, so no gap is
        // jumped. In seven equal cells 0 to 6, cell 3 gives 1 to 5, while cell 1 gives 0 to 4.
        for (var distance = 1; distance < MAX_MATCH_COUNT && (goesBack || goesOn); distance++)
        {
            goesBack = goesBack && Accept(-distance, 0);
            goesOn = goesOn && Accept(distance, line.Count);
        }
        return line;

        bool Accept(int distance, int index)
        {
            if (line.Count == MAX_MATCH_COUNT || grid.GetActiveCellByDirection(cell.row, cell.col, step * distance) is not { } next) return false;
            if (next.showedColor != color || !IsCellValidForMatch(next)) return false;
            // Inserting at the front or the end keeps the cells in order from one end to the
            // other.
            line.Insert(index, next);
            return true;
        }
    }
}
