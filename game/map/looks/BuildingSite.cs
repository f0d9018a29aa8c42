namespace Velvet.HomeMap;

/// <summary>What builders leave lying about. It was drawn in the living room, and stands at the same places in the others.</summary>
internal static class BuildingSite
{
    public const string Name = "Site";

    private const float MostCovered = 0.25f, LeaveTime = 0.25f;

    private static readonly MapFloor Model = MapFloor.Of("LivingRoom")!;
    private static readonly string[] Things = ["Ladder", "Planks", "Buckets", "Cone"];

    /// <summary>Only rooms are built with dust sheets and ladders.</summary>
    public static bool IsRoom(string area) => MapFloor.Of(area) is not null;

    public static SceneObject Build(string room)
    {
        var (site, order) = (new SceneObject(Name), MapFloor.Of(room)!.Order - Model.Order);
        foreach (var place in MapPlaces.In("Site"))
        {
            if (!Things.Contains(place.Object) || IsInTheWay(place, room)) continue;
            var sprite = Resources.Picture("map-site/" + place.Object.ToLowerInvariant()) with { Pivot = place.Pivot, PixelsPerUnit = MapPlaces.PicturePixelsPerUnit };
            site.Add(new SceneObject(place.Object, new Transform { LocalPosition = place.Foot + WayTo(room) })
            {
                new LivingSprite { Sprite = sprite, SortingOrder = place.Order + order },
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

    private static Vector2 WayTo(string room) => MapFloor.Of(room)!.Corner - Model.Corner;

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
