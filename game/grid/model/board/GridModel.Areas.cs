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
}
