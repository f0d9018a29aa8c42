namespace Velvet.GridCore;

public sealed partial class GridModel
{
    /// <summary>From now on the area around a point of the camera is played.</summary>
    public void ShowArea(int cameraTarget)
    {
        cameraInfo.curCameraTarget = cameraTarget;
        activeRange = cameraTargets[cameraTarget].cellRangeBelongToThisPoint;
        OnCameraMoveFinished();
    }

    /// <summary>Where bubbles hang that were played before, and are no longer.</summary>
    public List<CellModel> BubblesLeftBehind(GridRange before) =>
        [.. CellsIn(before).Where(cell => cell.HasBubble && GetActiveCellAt(cell.row, cell.col) is null)];
}
