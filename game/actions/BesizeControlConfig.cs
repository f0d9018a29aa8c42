namespace Velvet.Actions;

/// <summary>
/// Where a bent flight may have its control point: degrees off the straight line, the largest excluded, and the distance from the start
/// as a share of the whole way. A negative share lies on the far side of the start.
/// </summary>
public readonly record struct BesizeControlConfig(int MinAngle, int MaxAngle, float MinDistRatio, float MaxDistRatio);
