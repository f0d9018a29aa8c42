namespace Velvet.GridCore;

/// <summary>The walls between cells. A cell stands at its doubled row and column, a wall between two of them.</summary>
public sealed partial class GridModel
{
    public Dictionary<int, Dictionary<int, BorderModel>> borders { get; } = [];

    /// <summary>The wall on one of the four sides of a cell.</summary>
    public BorderModel? GetBorder(int row, int col, Direction dir)
    {
        if (dir is < Direction.Up or > Direction.Right) return null;
        var side = DirectionUtil.dirToV2(dir);
        return GetBorder(2 * row + (int)side.Y, 2 * col + (int)side.X);
    }

    public BorderModel? GetBorder(int key1, int key2) => borders.TryGetValue(key1, out var inner) ? inner.GetValueOrDefault(key2) : null;

    /// <summary>Tells whether another wall stood there.</summary>
    public bool SetBorder(int key1, int key2, BorderModel model)
    {
        if (!borders.TryGetValue(key1, out var inner)) borders[key1] = inner = [];
        var replaces = inner.ContainsKey(key2);
        inner[key2] = model;
        return replaces;
    }

    public bool RemoveBorder(int key1, int key2)
    {
        if (!borders.TryGetValue(key1, out var inner) || !inner.Remove(key2)) return false;
        if (inner.Count == 0) borders.Remove(key1);
        return true;
    }

    /// <summary>The walls within a rectangle, first those beside cells, then those above and below; with its outer ones if asked for.</summary>
    public List<BorderModel> GetRectBorders(int minRow, int maxRow, int minCol, int maxCol, bool hasOutSide)
    {
        var found = new List<BorderModel>();
        var outside = hasOutSide ? 1 : 0;
        for (var row = minRow; row <= maxRow; row++)
        {
            for (var key = 2 * (minCol - outside) + 1; key < 2 * (maxCol + outside); key += 2) Add(2 * row, key);
        }
        for (var col = minCol; col <= maxCol; col++)
        {
            for (var key = 2 * (minRow - outside) + 1; key < 2 * (maxRow + outside); key += 2) Add(key, 2 * col);
        }
        return found;

        void Add(int key1, int key2)
        {
            if (GetBorder(key1, key2) is { } border) found.Add(border);
        }
    }

    /// <summary>The walls of the rectangle around some cells.</summary>
    public List<BorderModel> GetRectBorders(List<CellModel>? around, bool hasOutSide)
    {
        if (around is not { Count: > 1 }) return [];
        var (low, high) = (around[0].pos, around[0].pos);
        foreach (var cell in around)
        {
            low = new(Math.Min(low.row, cell.row), Math.Min(low.col, cell.col));
            high = new(Math.Max(high.row, cell.row), Math.Max(high.col, cell.col));
        }
        return GetRectBorders(low.row, high.row, low.col, high.col, hasOutSide);
    }

    /// <summary>Whether walls stand in the way of a step. A slanted one can go round two corners, and both have to be closed.</summary>
    public bool IsBorderBlock(int baseRow, int baseCol, int dRow, int dCol)
    {
        if (Math.Abs(dRow) == 1 && Math.Abs(dCol) == 1)
        {
            var overRow = IsWall(baseRow, baseCol, dRow, 0) || IsWall(baseRow + dRow, baseCol, 0, dCol);
            return overRow && (IsWall(baseRow, baseCol, 0, dCol) || IsWall(baseRow, baseCol + dCol, dRow, 0));
        }
        if (Math.Abs(dRow) == 1) return IsWall(baseRow, baseCol, dRow, 0);
        return Math.Abs(dCol) == 1 && IsWall(baseRow, baseCol, 0, dCol);
    }

    public bool IsBorderBlock(int baseRow, int baseCol, Direction dir)
    {
        var step = DirectionUtil.dirToV2(dir);
        return IsBorderBlock(baseRow, baseCol, (int)step.Y, (int)step.X);
    }

    public bool IsBorderBlock(CellModel? cell, int dRow, int dCol) => cell != null && IsBorderBlock(cell.row, cell.col, dRow, dCol);

    /// <summary>Whether a wall stands on the side to which pieces fall from the cell, or on the one from which they come.</summary>
    public bool IsBorderBlock(CellModel? cell, bool forward)
    {
        if (cell is null) return false;
        var way = forward ? cell.direction : -cell.direction;
        return IsBorderBlock(cell, (int)way.Y, (int)way.X);
    }

    /// <summary>Between two neighbours, or the ends of a portal: where pieces fall down, a wall below its entrance or above its exit closes it.</summary>
    public bool IsBorderBlock(CellModel? cell1, CellModel? cell2)
    {
        if (cell1 is null || cell2 is null) return false;
        if (TwoCellLinkedByPortal(cell1, cell2)) return IsBorderBlock(cell1, cell1.isInTeleporter) || IsBorderBlock(cell2, cell2.isInTeleporter);
        return IsBorderBlock(cell1, cell2.row - cell1.row, cell2.col - cell1.col);
    }

    private bool IsWall(int row, int col, int dRow, int dCol) => GetBorder(2 * row + dRow, 2 * col + dCol) != null;
}
