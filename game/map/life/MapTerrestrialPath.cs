namespace Velvet.HomeMap;

/// <summary>A point of a path on the ground.</summary>
/// <param name="canIdel">An animal may stand still there.</param>
public sealed record MapTerrestrialPoint(Vector3 pos, bool canIdel);

/// <summary>Where an animal goes on foot, back and forth.</summary>
public sealed class MapTerrestrialPath : Component
{
    /// <summary>Where the camera looks to see all of it.</summary>
    public Vector3 cameraPos { get; set; }

    public List<MapTerrestrialPoint> points { get; init; } = [];
}
