namespace Velvet.GridCore;

/// <summary>What an attempt keeps of the area around the point.</summary>
public sealed partial class GridCameraPointConfig
{
    /// <summary>Its place on the way of the camera.</summary>
    public int index { get; set; }

    /// <summary>The tour before the level stops here.</summary>
    public bool keyPointStop { get; set; }
    public GridRange cellRangeBelongToThisPoint { get; private set; }

    /// <summary>The lowest and the highest row with cells.</summary>
    public int waterMinLevel { get; private set; }
    public int waterMaxLevel { get; private set; }

    /// <summary>Rows below it are under water.</summary>
    public int waterLevel { get; set; }

    /// <summary>The cells that the camera shows from here.</summary>
    public void InitRange(GridConfig grid)
    {
        var seen = new GridRange(
            (int)(pos.Y - grid.cameraRowCount / 2f + 0.5f), (int)(pos.X - grid.cameraColCount / 2f + 0.5f), grid.cameraRowCount, grid.cameraColCount);
        cellRangeBelongToThisPoint = seen.intersection(new(grid.startRow, grid.startCol, grid.rowSpan, grid.colSpan));
    }

    public void InitWaterRange(GridModel grid)
    {
        var area = cellRangeBelongToThisPoint;
        (waterMinLevel, waterMaxLevel) = (area.maxRow, area.minRow);
        for (var row = area.minRow; row <= area.maxRow; row++)
        {
            if (!HasCells(grid, row)) continue;
            waterMinLevel = System.Math.Min(waterMinLevel, row);
            waterMaxLevel = System.Math.Max(waterMaxLevel, row);
        }
        waterLevel = 0;
        if (waterLevelConf < 0) return;
        RecoverWaterLevel();
        if (waterMaxLevel - waterMinLevel < waterLevelConf - 2)
            JxDebug.LogError($"[InitWaterRange] erroe waterMaxLevel = {waterMaxLevel}, waterMinLevel = {waterMinLevel}, waterLevelConf = {waterLevelConf}");
    }

    public void RecoverWaterLevel() => waterLevel = waterLevelConf + waterMinLevel;

    private bool HasCells(GridModel grid, int row)
    {
        for (var col = cellRangeBelongToThisPoint.minCol; col <= cellRangeBelongToThisPoint.maxCol; col++)
        {
            if (grid.GetCellAt(row, col) != null) return true;
        }
        return false;
    }
}
