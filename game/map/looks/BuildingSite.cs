namespace Velvet.HomeMap;

/// <summary>What builders leave lying about. It was drawn in the living room, and stands at the same places in the others.</summary>
internal static class BuildingSite
{
    public const string Name = "Site";

    private const string Model = "LivingRoom";

    /// <summary>The back corner of each room on the map, and the order in which its things begin.</summary>
    private static readonly Dictionary<string, (Vector2 Corner, int Order)> Rooms = new()
    {
        ["Attic"] = (MapPlaces.Local(540, 316), 1000),
        ["Kitchen"] = (MapPlaces.Local(290, 597), 2000),
        ["Bedroom"] = (MapPlaces.Local(790, 597), 3000),
        [Model] = (MapPlaces.Local(540, 877), 4000),
        ["Entrance"] = (MapPlaces.Local(290, 1158), 5000),
    };

    /// <summary>Only rooms are built with dust sheets and ladders.</summary>
    public static bool IsRoom(string area) => Rooms.ContainsKey(area);

    private static readonly string[] Things = ["Ladder", "Planks", "Buckets", "Cone"];

    public static SceneObject Build(string room)
    {
        var site = new SceneObject(Name);
        var (way, order) = (Rooms[room].Corner - Rooms[Model].Corner, Rooms[room].Order - Rooms[Model].Order);
        foreach (var place in MapPlaces.In("Site"))
        {
            if (!Things.Contains(place.Object)) continue;
            var sprite = Resources.Picture("map-site/" + place.Object.ToLowerInvariant()) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit };
            site.Add(new SceneObject(place.Object, new Transform { LocalPosition = place.Foot + way })
            {
                new LivingSprite { Sprite = sprite, SortingOrder = place.Order + order },
            });
        }
        return site;
    }
}
