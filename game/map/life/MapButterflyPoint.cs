namespace Velvet.HomeMap;

/// <summary>Something that butterflies like to fly to.</summary>
public sealed class MapButterflyPoint : Component
{
    public float radius { get; set; } = 0.3f;

    public Vector3 GetRandomPosition() => MapRandom.Around(Transform.Position, Vector3.Zero, new(radius, 0, radius));
}
