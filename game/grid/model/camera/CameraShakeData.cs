namespace Velvet.GridCore;

/// <summary>One way in which the camera shakes: curves over seconds, and how far they reach.</summary>
public sealed record CameraShakeData(string name, Curve animX, Curve animY, Curve CameraSize, float distanceX, float distanceY, float sizeOffset);
