namespace Velvet.GridCore;

/// <summary>The areas of a board in the order in which the camera goes through them.</summary>
public sealed class CameraTrackPath
{
    private List<GridCameraPointConfig> points = [];

    /// <summary>The id of the point that the camera is at; -1 before the tour is read.</summary>
    public int curCameraTarget { get; set; } = -1;
    public bool IsScrollType { get; set; }

    /// <summary>The points of a tour before the level; it stops at those with a minus.</summary>
    public List<int> cameraSequenceLevelBegin { get; private set; } = [];

    /// <summary>The level begins with a tour.</summary>
    public bool HasPreview => cameraSequenceLevelBegin.Count > 1;

    public void InitPoints(GridConfig grid)
    {
        points = [.. grid.cameraTargets.Values.OrderBy(static point => point.predefinedId)];
        for (var i = 0; i < points.Count; i++)
        {
            points[i].index = i;
            points[i].keyPointStop = false;
            points[i].InitRange(grid);
        }
    }

    public void InitCameraSequenceLevelBegin(string text)
    {
        cameraSequenceLevelBegin = ReadSequence(text);
        curCameraTarget = System.Math.Abs(cameraSequenceLevelBegin[0]);
    }

    public GridCameraPointConfig GetFirstSegment() => points[0];

    /// <summary>The next area, once the goals of this one are met.</summary>
    public GridCameraPointConfig? GetNextSegment(GridModel grid)
    {
        if (points.Count < 2 || LevelController.current?.TargetCompeleteCurrentScreen() != true) return null;
        return grid.cameraTargets.TryGetValue(curCameraTarget, out var current) ? points.ElementAtOrDefault(current.index + 1) : null;
    }

    public GridCameraPointConfig GetPointContainCell(int row, int col) =>
        points.FindLast(point => point.cellRangeBelongToThisPoint.Contains(row, col)) ?? points[0];

    public void InitWaterInfo(GridModel grid)
    {
        foreach (var point in points) point.InitWaterRange(grid);
    }

    /// <summary>Water spreads to the areas beside it, up to the next one with water of its own.</summary>
    public void UpdateWaterLevel(int index, int level)
    {
        points[index].waterLevel = level;
        for (var i = index + 1; i < points.Count && points[i].waterLevelConf < 0; i++) points[i].waterLevel = level;
        for (var i = index - 1; i >= 0 && points[i].waterLevelConf < 0; i--) points[i].waterLevel = level;
    }

    /// <summary>Without a tour, or with one that cannot be read, the camera begins at the first point.</summary>
    private List<int> ReadSequence(string text)
    {
        var ids = new List<int>();
        foreach (var part in text.Split('|', System.StringSplitOptions.RemoveEmptyEntries))
        {
            if (int.TryParse(part, out var id) && points.Exists(point => point.predefinedId == System.Math.Abs(id)))
            {
                ids.Add(id);
                continue;
            }
            JxDebug.LogError($"[CameraTrackPath] InitCameraSequenceLevelBegin contain invalid charactor! + \n{text}");
            return [points[0].predefinedId];
        }
        return ids.Count > 0 ? ids : [points[0].predefinedId];
    }
}
