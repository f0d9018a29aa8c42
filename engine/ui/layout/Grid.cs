/*
 * Lays out equal cells for LayoutGroup, which calls Measure for the wanted size and Arrange once
 * for each direction. Both rest on PerRow, so size and places agree on the number of columns. With
 * Columns at 0 that number follows from the present width, so the width must be settled before the
 * height is right.
 */
namespace VelvetEngine;

/// <summary>Children in cells of one size, row after row from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    private Vector2 cellSize = new(100, 100);
    private Vector2 spacing;
    private int columns;
    private bool centersRest;

    public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Cells in a row; 0 means as many as the width holds.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    /// <summary>A last row that is not full stands in the middle.</summary>
    public bool CentersRest { get => centersRest; set => Change(ref centersRest, value); }

    private protected override Vector2 Measure(List<RectTransform> cells) => SizeOf(cells.Count);

    private protected override void Arrange(List<RectTransform> cells, bool across)
    {
        var inner = Inner;
        var perRow = PerRow(cells.Count);
        var free = inner.Size - SizeOf(cells.Count);
        var share = Align.Share();
        // Inner counts down from the top, so the vertical share is turned round.
        var start = new Vector2(inner.X + free.X * share.X, inner.Y + free.Y * (1 - share.Y));
        var rest = centersRest ? cells.Count % Math.Max(1, perRow) : 0;
        // Half the width of the empty places: 7 cells of 100 with spacing 10, three in a row,
        // leave 1, which moves by 2 * 110 / 2 = 110.
        var indent = rest == 0 ? 0 : (perRow - rest) * (cellSize.X + spacing.X) / 2;
        for (var i = 0; i < cells.Count; i++)
        {
            if (across) Put(cells[i], true, start.X + i % perRow * (cellSize.X + spacing.X) + (i < cells.Count - rest ? 0 : indent), cellSize.X);
            else Put(cells[i], false, start.Y + i / perRow * (cellSize.Y + spacing.Y), cellSize.Y);
        }
    }

    private Vector2 SizeOf(int count)
    {
        if (count == 0) return Vector2.Zero;
        var perRow = PerRow(count);
        // Rows are rounded up, (7 + 2) / 3 = 3, and the spacing after the last cell is taken off:
        // 3 * 110 - 10 = 320.
        return new Vector2(perRow, (count + perRow - 1) / perRow) * (cellSize + spacing) - spacing;
    }

    private int PerRow(int count)
    {
        // One spacing is added because the last cell needs none: 320 wide gives 330 / 110 = 3. The
        // small extra keeps rounding from losing a column.
        var most = columns > 0 ? columns : Math.Max(1, (int)((Inner.Width + spacing.X + 0.001f) / (cellSize.X + spacing.X)));
        return Math.Min(most, count);
    }
}
