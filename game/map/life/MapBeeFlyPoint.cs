namespace Velvet.HomeMap;

/// <summary>Something that bees like to fly to.</summary>
public sealed class MapBeeFlyPoint : Component
{
    public float radius { get; set; } = 0.3f;

    /// <summary>A bee may sit down there.</summary>
    public bool isIdlePoint { get; set; }

    public Vector3 GetRandomPosition() => MapRandom.Around(Transform.Position, Vector3.Zero, new(radius, 0, radius));
}
