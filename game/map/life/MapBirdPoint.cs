namespace Velvet.HomeMap;

/// <summary>A place where birds come down, and in which they may hop about.</summary>
public sealed class MapBirdPoint : Component
{
    private Vector3 centerPos;

    public BirdType[] targetBirdTypes { get; set; } = [BirdType.GraySparrow, BirdType.BlueSparrow, BirdType.YellowSparrow];

    /// <summary>How far from its middle they sit, along each side; nothing for a place as small as a post.</summary>
    public Vector3 maxRadius { get; set; }
    public Vector3 minRadius { get; set; }

    public bool Jumpable() => maxRadius != Vector3.Zero;
    public Vector3 GetRandomPosition() => Jumpable() ? MapRandom.Around(centerPos, minRadius, maxRadius) : centerPos;

    protected override void OnCreate() => centerPos = Transform.Position;
}
