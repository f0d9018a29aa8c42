namespace Velvet.GridCore;

/// <summary>A place of a board that the camera looks at, with the area around it.</summary>
public sealed partial class GridCameraPointConfig(int predefinedId, int row, int col, int offset, int waterLevelConf)
{
    /// <summary>The offset codes of a board whose rows or columns have no middle one.</summary>
    private const int BetweenRows = (int)Direction.Up;
    private const int BetweenColumns = (int)Direction.Right;
    private const int BetweenBoth = (int)Direction.RightUp;

    private const float SamePlace = 0.00001f;

    public int predefinedId { get; } = predefinedId;
    public int row { get; } = row;
    public int col { get; } = col;

    /// <summary>The direction in which it lies half a cell off its cell, as a number.</summary>
    public int offset { get; } = offset;

    /// <summary>How high the water stands above the lowest row; -1 for an area without water.</summary>
    public int waterLevelConf { get; } = waterLevelConf;

    /// <summary>The middle of the picture, x along columns and y along rows.</summary>
    public Vector2 pos { get; } = new Vector2(col, row) + DirectionUtil.intToV2(offset) * 0.5f;

    public Vector2 posScaledWithBoard => pos * (LevelController.current?.boardScale ?? 1);

    /// <summary>The one point of a board that names none.</summary>
    public static GridCameraPointConfig Centre(GridConfig grid)
    {
        var (evenRows, evenCols) = (grid.rowSpan % 2 == 0, grid.colSpan % 2 == 0);
        var offset = evenRows && evenCols ? BetweenBoth : evenRows ? BetweenRows : evenCols ? BetweenColumns : 0;
        return new(0, (grid.rowSpan - 1) / 2 + grid.startRow, (grid.colSpan - 1) / 2 + grid.startCol, offset, -1);
    }

    /// <summary>Two points are the same one when they lie at one place.</summary>
    public override bool Equals(object? other) => other is GridCameraPointConfig point && (pos - point.pos).Length < SamePlace;

    /// <summary>Points lie at whole and half cells.</summary>
    public override int GetHashCode() => HashCode.Combine(MathF.Round(2 * pos.X), MathF.Round(2 * pos.Y));

    public override string ToString() => $"GridCameraPointConfig:{pos} {row}:{col}";
}
