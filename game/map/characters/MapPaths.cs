namespace Velvet.HomeMap;

/// <summary>All ways of a map, and where on them people stand for each of its points.</summary>
public sealed class MapPaths
{
    private const string Garden = "Garden", Island = "IMEntrance";

    /// <summary>What belongs to a room by its table, but stands in the garden.</summary>
    private static readonly HashSet<string> InGarden = ["BedroomWishtree"];

    /// <summary>Where one sits, in pixels from the foot of the thing.</summary>
    private static readonly Dictionary<string, (int X, int Y)> Seats = new()
    {
        ["EntranceBench"] = (2, 10),
        ["LivingRoomSofa"] = (-24, 6),
        ["LivingRoomArmchair"] = (0, 4),
    };

    /// <summary>Several people stand side by side at a place.</summary>
    private const float Beside = 0.55f;

    private readonly Dictionary<string, IMapWays> ways;
    private readonly SceneObject points = new("Points");

    public MapPaths(SceneObject ground, MapType map)
    {
        IMapWays[] all = map == MapType.House
            ? [
                .. MapFloor.All.Select(static floor => new FloorWays(floor)),
                new PathWays(Garden, (610, 1420, 0), (700, 1402, 0), (760, 1412, 1), (872, 1400, 2), (905, 1290, 3), (1000, 1190, 4), (1070, 1110, 5)),
            ]
            : [
                new PathWays(
                    Island,
                    (534, 1096, 0),
                    (430, 1040, 0),
                    (440, 960, 1),
                    (380, 880, 2),
                    (290, 1058, 1),
                    (640, 1040, 0),
                    (650, 960, 5),
                    (830, 955, 6),
                    (690, 850, 6),
                    (770, 700, 8),
                    (521, 1160, 0), (545, 1230, 10), (590, 1310, 11)),
            ];
        ways = all.ToDictionary(static one => one.Area);
        ground.Add(points);
        Spots = [.. MapPointConfig.Current.Items.Select(point => NewSpot(point)).OfType<MapSpot>()];
    }

    public IReadOnlyList<MapSpot> Spots { get; }

    /// <summary>A place for the next one who comes to a spot.</summary>
    public Transform NewPlace(MapSpot spot, int number)
    {
        if (number == 0) return spot.Place;
        return NewPlace(spot.Ways, spot.Place.LocalPosition.XY + new Vector2(number % 2 == 0 ? -Beside : Beside, -Beside / 2));
    }

    /// <summary>Where one can stand nearest to a point.</summary>
    public Transform NewPlace(IMapWays ways, Vector2 wanted)
    {
        var place = new Transform { LocalPosition = ways.Nearest(wanted) };
        points.Add(new SceneObject("Beside", place));
        return place;
    }

    private MapSpot? NewSpot(MapPointItem point)
    {
        if (MapPlaces.Of(point.id) is not { } thing || !ways.TryGetValue(InGarden.Contains(thing.Id) ? Garden : thing.Area, out var way)) return null;
        var place = new Transform { LocalPosition = way.Before(thing) };
        points.Add(new SceneObject(point.id, place));
        Vector2? seat = Seats.TryGetValue(point.id, out var at) ? thing.Foot + new Vector2(at.X, -at.Y) / MapPlaces.PixelsPerUnit : null;
        return new(point, thing, way, place, seat);
    }
}
