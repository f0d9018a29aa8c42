namespace Velvet.HomeMap;

/// <summary>What a picture of a room shows of the map: all that stands in the room, and nothing beyond the edges of the map.</summary>
internal static class RoomFrame
{
    /// <summary>A thing so many times farther from the middle than the others is left out: it stands outside, like the tree in the garden.</summary>
    private const float Outside = 2.5f;

    /// <summary>Between the outermost things and the edge.</summary>
    private const float Air = 0.4f;

    /// <param name="area">The id of the room.</param>
    /// <param name="aspect">The width of the picture as a share of its height. Where the map is not wide enough for all of a room, the picture is higher.</param>
    public static Rect Of(string area, float aspect)
    {
        var things = MapPlaces.In(area);
        var middle = new Vector2(Median(things.Select(static thing => thing.Foot.X)), Median(things.Select(static thing => thing.Foot.Y)));
        var usual = Median(things.Select(thing => (thing.Foot - middle).Length));
        var room = things.Where(thing => (thing.Foot - middle).Length <= Outside * usual)
            .Select(static thing => new Rect(thing.Foot.X + thing.Hit.X, thing.Foot.Y + thing.Hit.Y, thing.Hit.Width, thing.Hit.Height))
            .Aggregate(Rect.Around);
        var all = new Vector2(MapPlaces.Width, MapPlaces.Height) / MapPlaces.PixelsPerUnit;
        var width = MathF.Min(MathF.Max(room.Width + 2 * Air, (room.Height + 2 * Air) * aspect), all.X);
        var size = new Vector2(width, MathF.Max(width / aspect, MathF.Min(room.Height + 2 * Air, all.Y)));
        var most = (all - size) / 2;
        var center = new Vector2(Math.Clamp(room.Center.X, -most.X, most.X), Math.Clamp(room.Center.Y, -most.Y, most.Y));
        return Rect.Between(center - size / 2, center + size / 2);
    }

    private static float Median(IEnumerable<float> values)
    {
        float[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }
}
