namespace Velvet.HomeMap;

/// <summary>Where a thing stands on its map.</summary>
/// <param name="Foot">From the middle of the map in units, y upwards.</param>
/// <param name="Pivot">The foot in parts of the picture, from its lower left corner.</param>
/// <param name="Size">Of the picture on the map.</param>
/// <param name="Hit">What is drawn of it, from its foot.</param>
/// <param name="Touch">What of it takes touches: all of it, unless nobody could reach what stands behind it.</param>
public sealed record MapPlace(string Id, string Area, string Object, Vector2 Foot, Vector2 Pivot, Vector2 Size, int Order, Rect Hit, Rect Touch);

/// <summary>
/// The plan of the maps. Drawings count in pixels from the upper left corner of a map of 1080 x 1920; the map lies flat in the world,
/// a hundred pixels a unit, with its middle at the origin.
/// </summary>
public static class MapPlaces
{
    public const float PixelsPerUnit = 100;

    /// <summary>Pictures are stored at twice the size that they have on the map at rest.</summary>
    public const float PicturePixelsPerUnit = 200;

    public const float Width = 1080;
    public const float Height = 1920;

    /// <summary>The ground lies so high in the world, and is seen from above.</summary>
    public const float GroundHeight = 398;

    private static readonly Dictionary<string, IReadOnlyList<MapPlace>> Areas = [];

    static MapPlaces() => World.OnReset(Areas.Clear);

    /// <summary>A point of the drawings on the ground of the map.</summary>
    public static Vector2 Local(float x, float y) => new((x - Width / 2) / PixelsPerUnit, (Height / 2 - y) / PixelsPerUnit);

    /// <summary>A thing by its id in the table: its area and its name.</summary>
    public static MapPlace? Of(string id) =>
        AreaConfig.Current.items.SelectMany(static area => In(area.id)).FirstOrDefault(place => place.Id == id);

    /// <summary>Everything that stands in an area.</summary>
    public static IReadOnlyList<MapPlace> In(string area)
    {
        if (Areas.TryGetValue(area, out var known)) return known;
        var plan = Resources.Load<TextAsset>("map/" + area) is { } file ? JxJSON.Deserialize(file.Text) : null;
        return Areas[area] = [.. (plan?["objects"]).Members().Select(member => Read(area, member.Key, member.Value))];
    }

    /// <summary>The middle of what stands in an area.</summary>
    public static Vector2 MiddleOf(string area)
    {
        var things = In(area);
        return things.Aggregate(Vector2.Zero, static (sum, thing) => sum + thing.Foot + new Vector2(0, thing.Size.Y / 4)) / Math.Max(things.Count, 1);
    }

    private static MapPlace Read(string area, string name, JxJSONObject thing)
    {
        var (x, y) = (thing.GetInt("x"), thing.GetInt("y"));
        float[] pivot = [.. thing["pivot"].Entries().Select(static part => part.f)];
        float[] size = [.. thing["size"].Entries().Select(static part => part.f)];
        return new(
            area + name,
            area,
            name,
            Local(x, y),
            new(pivot[0], 1 - pivot[1]),
            new Vector2(size[0], size[1]) / PixelsPerUnit,
            thing.GetInt("order"),
            FromFoot(thing["hit"]),
            FromFoot(thing["touch"] ?? thing["hit"]));

        Rect FromFoot(JxJSONObject? corners)
        {
            float[] part = [.. corners.Entries().Select(static number => number.f)];
            return new((part[0] - x) / PixelsPerUnit, (y - part[1] - part[3]) / PixelsPerUnit, part[2] / PixelsPerUnit, part[3] / PixelsPerUnit);
        }
    }
}
