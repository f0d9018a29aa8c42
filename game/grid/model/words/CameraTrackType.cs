namespace Velvet.GridCore;

/// <summary>Kept in the records of boards; the camera does not ask for it.</summary>
public enum CameraTrackType
{
    None,
    First,
    Last,
    TargetCompelete,
}
