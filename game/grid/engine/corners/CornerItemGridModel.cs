using System.Numerics;

namespace Velvet.GridCore;

/// <summary>
/// What lies around each corner of the cells. A corner (row, col) is the lower left one of its cell; its id has a bit for each of the four cells
/// around it: 1 upper left, 2 upper right, 4 lower left, 8 lower right.
/// </summary>
public sealed class CornerItemGridModel(CornerItemChecker checker)
{
    /// <summary>From a corner to the cells around it, in the order of the bits.</summary>
    private static readonly (int Row, int Col)[] Around = [(0, -1), (0, 0), (-1, -1), (-1, 0)];

    private readonly Dictionary<GridPosition, int> cornerItemID = [];

    public CornerItemChecker itemChecker { get; } = checker;

    public int GetItemID(GridPosition pos) => cornerItemID.GetValueOrDefault(pos);

    /// <summary>At most one cell lies at the corner.</summary>
    public static bool isIdAngle(int id) => BitOperations.PopCount((uint)id) <= 1;

    public void Refresh(GridRange range)
    {
        foreach (var corner in CornersOf(range))
        {
            var id = IdAt(corner);
            if (id == 0) cornerItemID.Remove(corner);
            else cornerItemID[corner] = id;
        }
    }

    /// <summary>The corners of all cells of a range, those on its far edges too.</summary>
    public static IEnumerable<GridPosition> CornersOf(GridRange range) =>
        from row in Enumerable.Range(range.minRow, range.rowSpan + 1)
        from col in Enumerable.Range(range.minCol, range.colSpan + 1)
        select new GridPosition(row, col);

    private int IdAt(GridPosition corner)
    {
        var id = 0;
        for (var bit = 0; bit < Around.Length; bit++)
        {
            if (itemChecker.VerifyCornerItem(corner.row + Around[bit].Row, corner.col + Around[bit].Col)) id |= 1 << bit;
        }
        return id;
    }
}
