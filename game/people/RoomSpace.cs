namespace Velvet.People;

/// <summary>
/// Places in the heroine's room, in units of a camera that sees all of it. Chapters tell in them where something sparkles: "(0, 25, 0)" is her face.
/// </summary>
public static class RoomSpace
{
    /// <summary>How much is seen above and below the middle.</summary>
    public const float CameraSize = 57;

    public static readonly Vector2 CameraPosition = new(0, 7.8f);

    /// <summary>Where a place is in the room, from its middle.</summary>
    public static Vector2 PointOf(Vector3 place) => (place.XY - CameraPosition) * Unit;

    private static float Unit => Screen.Height / 2f / CameraSize;
}
