namespace Velvet.GridCore;

/// <summary>Below the water level pieces rise instead of falling.</summary>
public sealed partial class GridModel
{
    public bool HasWater => !cameraInfo.IsScrollType && cameraTargets.Values.Any(static point => point.waterLevelConf >= 0);

    /// <summary>The water of the area that the camera came to stands as high as its record says.</summary>
    public void UpdateWater()
    {
        if (!HasWater || !cameraTargets.TryGetValue(cameraInfo.curCameraTarget, out var point)) return;
        if (point.waterLevelConf >= 0) point.RecoverWaterLevel();
        water.ResetWaterOffset(0);
        water.SetWaterLevel(point.waterLevel);
        UpdateWaterLevel();
    }

    /// <summary>The water sinks by a row for each water pot that has gone since it last sank. False when it stays.</summary>
    public bool LetWaterSink()
    {
        if (!HasWater || water.WaterOffset == 0 || !cameraTargets.TryGetValue(cameraInfo.curCameraTarget, out var point)) return false;
        var level = Math.Max(point.waterMinLevel, water.CurrentWaterLevel + water.WaterOffset);
        water.ResetWaterOffset(0);
        if (level == water.CurrentWaterLevel) return false;
        water.SetWaterLevel(level);
        UpdateWaterLevel();
        return true;
    }

    /// <summary>The water of the area that is played on has risen or sunk.</summary>
    public void UpdateWaterLevel()
    {
        if (!HasWater || !cameraTargets.TryGetValue(cameraInfo.curCameraTarget, out var point)) return;
        cameraInfo.UpdateWaterLevel(point.index, water.CurrentWaterLevel);
        UpdateCellIsFill(point.predefinedId);
        ResetStreams(point.cellRangeBelongToThisPoint);
        LevelController.current?.currGridView?.UpdateWaterView(point.predefinedId);
    }

    /// <summary>Tells the cells of an area whether they are under water.</summary>
    public void UpdateCellIsFill(int id)
    {
        if (!cameraTargets.TryGetValue(id, out var point)) return;
        foreach (var cell in CellsIn(point.cellRangeBelongToThisPoint))
        {
            cell.isFill = cell.row < point.waterLevel;
            cell.ChangeDirection(cell.isFill ? -cell.rawDirection : cell.rawDirection);
        }
    }
}
