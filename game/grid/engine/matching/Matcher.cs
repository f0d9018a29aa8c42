namespace Velvet.GridCore;

/// <summary>Finds pieces of one colour that burst together, lines of three to five and squares, and the special piece that they form.</summary>
public sealed partial class Matcher
{
    public const int MIN_MATCH_COUNT = 3;
    public const int SPECIAL_MATCH_COUNT = 4;
    public const int MAX_MATCH_COUNT = 5;

    /// <summary>A shuffle prepares at most so many moves.</summary>
    public const int MAX_SHUFFLE_MATCH_CHECK = 4;

    /// <summary>Taken by an earlier match of the same search.</summary>
    private readonly HashSet<CellModel> collapseMatchCellModels = [];

    /// <summary>The match around a cell.</summary>
    /// <param name="targetPos">Where a special piece should form, or the invalid position where it does not matter.</param>
    public MatchInfo? GetMatchAt(GridModel grid, CellModel cell, GridPosition targetPos)
    {
        var models = GetMatchModelAt(grid, cell);
        if (models.Count == 0) return null;

        var shape = new MatchShape(models.OrderByDescending(static model => model.count).ThenBy(static model => model.type));
        if (shape.IsSquareAndOneMore && TryFindExtraElimCellForFiveSquareMatches(grid, shape.Cells) is { } sixth) shape.Cells.Add(sixth);
        if (shape.Cells.Count < SPECIAL_MATCH_COUNT) return new(shape.Cells);

        if (targetPos == GridPosition.invalid) targetPos = CalculateTargetPosition(shape.Direction, shape.Range);
        if (CheckPosToFormComplex(shape.Cells, targetPos) is not { } fixedCell) return new(shape.Cells);
        if (shape.FormComplex(models[0].color) is not { } complex) return null;
        complex.SetPosition(fixedCell.row, fixedCell.col);
        return new(shape.Cells, complex, grid.GetCellAt(targetPos), fixedCell);
    }

    /// <summary>A square and a piece beside it grow into two by three when the sixth has the colour too.</summary>
    private CellModel? TryFindExtraElimCellForFiveSquareMatches(GridModel grid, List<CellModel> cells)
    {
        var (minCol, maxCol) = (cells.Min(static cell => cell.col), cells.Max(static cell => cell.col));
        CellModel? missing = null;
        foreach (var row in (int[])[cells.Min(static cell => cell.row), cells.Max(static cell => cell.row)])
        {
            var col = cells.Exists(cell => cell.row == row && cell.col == minCol) ? maxCol : minCol;
            if (!cells.Exists(cell => cell.row == row && cell.col == col)) missing = grid.GetActiveCellAt(row, col);
        }
        return missing is { matchable: true } && missing.showedColor == cells[0].showedColor && !collapseMatchCellModels.Contains(missing) ? missing : null;
    }

    /// <summary>
    /// Where a match that comes about by itself forms its special piece: at the end to which its pieces fall. On the other axis the place is drawn, without the
    /// last cell.
    /// </summary>
    private static GridPosition CalculateTargetPosition(Vector2 direction, GridRange range) =>
        new(Along(range.minRow, range.maxRow, direction.Y), Along(range.minCol, range.maxCol, direction.X));

    private static int Along(int min, int max, float step) => (max - min, step) switch
    {
        (0, _) => min,
        (_, > 0) => max,
        (_, < 0) => min,
        _ => RandomSource.Range(min, max),
    };

    /// <summary>The cell asked for if it can become a special piece, else the last one that can, else one that can once its bomb has exploded.</summary>
    private static CellModel? CheckPosToFormComplex(List<CellModel> cells, GridPosition targetPos)
    {
        CellModel? forming = null;
        CellModel? formingLater = null;
        foreach (var cell in cells)
        {
            if (cell.CanCellFormComplex()) forming = cell;
            if (cell.CanDelayFormComplex()) formingLater = cell;
            if (forming?.pos == targetPos) break;
        }
        return forming ?? formingLater;
    }
}
