namespace Velvet.GridCore;

/// <summary>A rectangle of cells; its last row and column belong to it.</summary>
public record struct GridRange(int minRow, int minCol, int rowSpan, int colSpan)
{
    /// <summary>A real rectangle beside the board: only comparing with this value tells it apart.</summary>
    public static readonly GridRange invalid = new(-1, -1, 2, 2);

    public int maxRow
    {
        readonly get => minRow + rowSpan - 1;
        set => rowSpan = value - minRow + 1;
    }

    public int maxCol
    {
        readonly get => minCol + colSpan - 1;
        set => colSpan = value - minCol + 1;
    }

    /// <summary>The range with these first and last rows and columns.</summary>
    public static GridRange Get(int minR, int minC, int maxR, int maxC) => new(minR, minC, maxR - minR + 1, maxC - minC + 1);

    public static GridRange Get(int minR, int minC, GridSize size) => new(minR, minC, size.rowSpan, size.colSpan);

    /// <summary>The smallest range that holds both cells.</summary>
    public static GridRange Get(GridPosition pos1, GridPosition pos2) => new(
        Math.Min(pos1.row, pos2.row), Math.Min(pos1.col, pos2.col), Math.Abs(pos2.row - pos1.row) + 1, Math.Abs(pos2.col - pos1.col) + 1);

    public readonly bool Contains(int row, int col) => row >= minRow && row <= maxRow && col >= minCol && col <= maxCol;
    public readonly bool Contains(GridPosition position) => Contains(position.row, position.col);
    public readonly bool Contains(GridRange other) =>
        other.minRow >= minRow && other.maxRow <= maxRow && other.minCol >= minCol && other.maxCol <= maxCol;

    /// <summary>What both ranges hold; <see cref="invalid"/> when they share no cell.</summary>
    public readonly GridRange intersection(GridRange other)
    {
        var shared = Get(Math.Max(minRow, other.minRow), Math.Max(minCol, other.minCol), Math.Min(maxRow, other.maxRow), Math.Min(maxCol, other.maxCol));
        return shared.rowSpan > 0 && shared.colSpan > 0 ? shared : invalid;
    }

    public readonly bool isValid() => this != invalid;

    public override readonly string ToString() => $"[GridRange:({minRow},{minCol}), ({maxRow},{maxCol})]";
    public override readonly int GetHashCode() => minRow ^ (rowSpan << 2) ^ (minCol >> 2) ^ (colSpan >> 1);
}
