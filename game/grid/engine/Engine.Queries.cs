namespace Velvet.GridCore;

/// <summary>What others ask about the board and its colours.</summary>
public sealed partial class Engine
{
    /// <summary>How often each colour comes, by its number.</summary>
    public static int[] GetDefaultColorWeights()
    {
        var weights = new int[Enum.GetValues<ElementColor>().Length];
        foreach (var (color, weight) in ColorWeights()) weights[(int)color] = weight;
        return weights;
    }

    public static List<int> GetAllUsedColorTypes() => [.. ColorWeights().Where(static entry => entry.Weight >= 1).Select(static entry => (int)entry.Color)];

    /// <summary>Pieces of a kind that the camera does not show yet; none instead of an empty array. <see cref="ElementColor.None"/> means any.</summary>
    public ElementModel[]? GetUnActiveCells(GridModel grid, ElementType type, ElementColor color, bool randomOrder, int amount)
    {
        var found = new List<ElementModel>();
        for (var row = grid.range.minRow; row <= grid.range.maxRow; row++)
        {
            for (var col = grid.range.minCol; col <= grid.range.maxCol; col++)
            {
                if (grid.activeRange.Contains(row, col) || grid.GetCellAt(row, col)?.element is not { } piece || piece.type != type) continue;
                if ((color == ElementColor.None || piece.color == color) && piece.row == row && piece.col == col) found.Add(piece);
            }
        }
        if (randomOrder) DataUtil.ShuffleList(found);
        return found.Count == 0 || amount < 1 ? null : [.. found.Take(amount)];
    }

    /// <summary>Where a music note on a cell can get to next: on along its stream, or obliquely.</summary>
    public List<CellModel> GetNextCellsForMusicNote(CellModel targetCell)
    {
        var (row, col, direction) = (targetCell.row, targetCell.col, targetCell.direction);
        if (targetCell.isFill) return board.GetActiveCellByDirection(row, col, -direction) is { } above ? [above] : [];

        var cells = new List<CellModel>();
        if (targetCell.next is { } next) cells.Add(next);
        else if (board.GetActiveCellByDirection(row, col, direction) is { isFill: true } water) cells.Add(water);
        var side = new Vector2(MathF.Abs(direction.Y), MathF.Abs(direction.X));
        if (board.GetActiveCellByDirection(row, col, direction - side) is { isFill: false } first) cells.Add(first);
        if (board.GetActiveCellByDirection(row, col, direction + side) is { isFill: false } second) cells.Add(second);
        return cells;
    }

    /// <summary>The level's own colours for its first board, else those that its generators make.</summary>
    private static IEnumerable<(ElementColor Color, int Weight)> ColorWeights()
    {
        var level = LevelController.Current!.level;
        var weights = level.confUnmatchColors ?? level.itemGeneratorManager?.GetAvailableElementColors();
        return weights?.Select(static entry => (entry.Key, entry.Value))
            ?? level.levelGeneratorModels.levelColorWeight.Select(static (weight, i) => ((ElementColor)(i + 1), weight));
    }
}
