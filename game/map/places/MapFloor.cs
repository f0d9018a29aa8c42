namespace Velvet.HomeMap;

/// <summary>
/// The floor of a room, a diamond on the drawings: ten steps from its back corner down to the right, and ten down to the left.
/// </summary>
/// <param name="Order">The drawing order with which the room begins.</param>
/// <param name="X">The back corner in pixels of the drawings.</param>
public sealed record MapFloor(string Area, int Order, int X, int Y)
{
    public const float HalfWidth = 250;
    public const float HalfDepth = 167.5f;

    /// <summary>Whatever lies on the ground of the island.</summary>
    public const int SandOrder = 40;

    /// <summary>Steps along each side.</summary>
    public const int Side = 10;

    public static IReadOnlyList<MapFloor> All { get; } =
    [
        new("Attic", 1000, 540, 316),
        new("Kitchen", 2000, 290, 597),
        new("Bedroom", 3000, 790, 597),
        new("LivingRoom", 4000, 540, 877),
        new("Entrance", 5000, 290, 1158),
    ];

    /// <summary>The back corner on the ground.</summary>
    public Vector2 Corner => MapPlaces.Local(X, Y);

    /// <summary>None for an area without a floor, such as the garden.</summary>
    public static MapFloor? Of(string area) => All.FirstOrDefault(floor => floor.Area == area);

    /// <summary>A point of the ground in steps to the right and to the left.</summary>
    public Vector2 ToSteps(Vector2 place)
    {
        var (across, down) = ((place.X - Corner.X) * MapPlaces.PixelsPerUnit / HalfWidth, (Corner.Y - place.Y) * MapPlaces.PixelsPerUnit / HalfDepth);
        return new Vector2(down + across, down - across) * (Side / 2f);
    }

    public Vector2 ToGround(Vector2 steps) =>
        MapPlaces.Local(X + (steps.X - steps.Y) * HalfWidth / Side, Y + (steps.X + steps.Y) * HalfDepth / Side);
}
