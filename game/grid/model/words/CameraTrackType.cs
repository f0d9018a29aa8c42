namespace Velvet.GridCore;

/// <summary>How a board asks for its areas.</summary>
public enum CameraTrackType
{
    None,
    First,
    Last,
    TargetCompelete,
}
