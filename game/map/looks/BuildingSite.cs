namespace Velvet.HomeMap;

/// <summary>What builders leave lying about. It was drawn in the living room, and stands at the same places in the others.</summary>
internal static class BuildingSite
{
    public const string Name = "Site";

    private const string Model = "LivingRoom";
    private const float MostCovered = 0.25f, LeaveTime = 0.25f;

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
        foreach (var place in MapPlaces.In("Site"))
        {
            if (!Things.Contains(place.Object) || IsInTheWay(place, room)) continue;
            var sprite = Resources.Picture("map-site/" + place.Object.ToLowerInvariant()) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit };
            site.Add(new SceneObject(place.Object, new Transform { LocalPosition = place.Foot + WayTo(room) })
            {
                new LivingSprite { Sprite = sprite, SortingOrder = place.Order + Rooms[room].Order - Rooms[Model].Order },
            });
        }
        return site;
    }

    /// <summary>The builders take away what stands in front of something new.</summary>
    public static void Tidy(SceneObject site, string room)
    {
        foreach (var place in MapPlaces.In("Site"))
        {
            if (site.Find(place.Object) is not { } thing || !IsInTheWay(place, room)) continue;
            Tween.Scale(thing.Transform, new Vector3(0, 0, 1), LeaveTime).Ease(Ease.InBack).Then(() => World.Destroy(thing));
        }
    }

    private static Vector2 WayTo(string room) => Rooms[room].Corner - Rooms[Model].Corner;

    private static bool IsInTheWay(MapPlace place, string room)
    {
        var own = AreaOf(place, WayTo(room));
        return MapPlaces.In(room)
            .Any(thing =>
                MapObjectConfig.Current.GetItem(thing.Id)?.Skin(UserModel.Current) >= 0
                    && Covered(own, AreaOf(thing, Vector2.Zero)) > MostCovered);
    }

    private static Rect AreaOf(MapPlace place, Vector2 way) =>
        place.Hit with { X = place.Hit.X + place.Foot.X + way.X, Y = place.Hit.Y + place.Foot.Y + way.Y };

    /// <summary>How much of the smaller of two areas lies in the other, as a share.</summary>
    private static float Covered(Rect a, Rect b) => !a.Overlaps(b) ? 0 :
        (MathF.Min(a.Right, b.Right) - MathF.Max(a.X, b.X)) * (MathF.Min(a.Top, b.Top) - MathF.Max(a.Y, b.Y)) / MathF.Min(a.Width * a.Height, b.Width * b.Height);
}
