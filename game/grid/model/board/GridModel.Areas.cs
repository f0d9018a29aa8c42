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

    /// <summary>The cells of an earlier area with bubbles that the camera does not show any more.</summary>
    public List<CellModel> BubblesLeftBehind(GridRange before) =>
        [.. CellsIn(before).Where(cell => cell.HasBubble && GetActiveCellAt(cell.row, cell.col) is null)];
}
