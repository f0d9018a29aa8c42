namespace Velvet.GridCore;

/// <summary>The cells that the camera shows. While it is between two places, one row or column more than its size is seen.</summary>
public sealed class GridViewport
{
    private static readonly Vector2[] Angles = [new(1, 1), new(-1, 1), new(1, -1), new(-1, -1)];

    private readonly IReadOnlyList<GridModel> grids = Level.grids;

    /// <summary>A window over all boards of the level.</summary>
    public GridViewport(GridSize size) : this(size, Level.grids) => SetOffset(0, 0);

    /// <summary>A window that reaches as far as one board, and shows what the others have there, too.</summary>
    public GridViewport(GridModel grid, GridSize size, float offsetX, float offsetY, int cameraRowCount, int cameraColCount) : this(size, [grid]) =>
        SetOffset(offsetX, offsetY, cameraRowCount, cameraColCount);

    private GridViewport(GridSize size, IReadOnlyList<GridModel> reaching)
    {
        this.size = size;
        var (rows, columns) = (0, 0);
        foreach (var grid in reaching) (rows, columns) = (Math.Max(rows, grid.range.maxRow), Math.Max(columns, grid.range.maxCol));
        totalSize = new(rows + 1, columns + 1);
    }

    /// <summary>How far the boards reach.</summary>
    public GridSize totalSize { get; }
    public GridSize size { get; }

    /// <summary>The column and the row of the first cell's middle.</summary>
    public float offsetX { get; private set; }
    public float offsetY { get; private set; }

    public float centerX { get; private set; }
    public float centerY { get; private set; }

    /// <summary>The first row and column, and those behind the last.</summary>
    public GridPosition start { get; private set; }
    public GridPosition end { get; private set; }

    private static LevelModel Level => LevelController.current!.level;

    public void SetOffset(float offsetX, float offsetY) => SetOffset(offsetX, offsetY, Level.currGrid.cameraRowCount, Level.currGrid.cameraColCount);

    public void SetOffset(float offsetX, float offsetY, int cameraRowCount, int cameraColCount)
    {
        (this.offsetX, this.offsetY) = (MathF.Round(offsetX * 100) / 100, MathF.Round(offsetY * 100) / 100);
        centerX = cameraColCount * 0.5f + this.offsetX - 0.5f;
        centerY = cameraRowCount * 0.5f + this.offsetY - 0.5f;
        start = new((int)MathF.Floor(this.offsetY), (int)MathF.Floor(this.offsetX));
        end = new(size.rowSpan + (int)MathF.Ceiling(this.offsetY), size.colSpan + (int)MathF.Ceiling(this.offsetX));
    }

    public bool IsIn(int row, int col) => row >= start.row && row < end.row && col >= start.col && col < end.col;
    public bool IsIn(int row, int col, Vector2 dir) => IsIn(row + (int)dir.Y, col + (int)dir.X);
    public bool IsIn(GridRange range) => IsIn(range.minRow, range.minCol) && IsIn(range.maxRow, range.maxCol);

    /// <summary>It is seen, and a board has a cell there.</summary>
    public bool IsCellValid(int row, int col)
    {
        if (!IsIn(row, col)) return false;
        foreach (var grid in grids)
            if (grid.GetCellAt(row, col) is { isShaft: false }) return true;
        return false;
    }

    /// <summary>Both ends of a step are seen, and a board goes on there.</summary>
    public bool IsVisableAt(int row, int col, Vector2 dir)
    {
        if (!IsIn(row, col) || !IsIn(row, col, dir)) return false;
        foreach (var grid in grids)
            if (grid.IsVisibleAt(row, col, dir)) return true;
        return false;
    }

    public bool HasVisableAngle(int row, int col)
    {
        foreach (var angle in Angles)
            if (IsVisableAt(row, col, angle)) return true;
        return false;
    }
}
