namespace JxCore.Effects;

/// <summary>How a trail may bend: degrees off the straight line, and where on its way.</summary>
public readonly record struct TrailConfig(int MinAngle, int MaxAngle, float MinDistRatio, float MaxDistRatio);
