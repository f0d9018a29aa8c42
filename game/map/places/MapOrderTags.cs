namespace Velvet.HomeMap;

/// <summary>
/// The tags above a map by which whatever walks there finds its drawing order: strips that lie over floors and garden,
/// each named after the order of who stands below it.
/// </summary>
public static class MapOrderTags
{
    /// <summary>A floor is ten units deep.</summary>
    private const float UnitDepth = 33.5f;
    private const int OrderOfFloor = 200;
    private const int OrderOfUnit = 20;
    private const float StripDepth = 16.75f;

    /// <summary>The lower tag counts where two lie over each other.</summary>
    private const float FloorHeight = 1;
    private const float GardenHeight = 4;

    public static void AddTo(SceneObject ground, MapType map)
    {
        var tags = new SceneObject("Tags");
        if (map == MapType.House)
        {
            foreach (var floor in MapFloor.All) AddFloor(tags, floor);
            AddStrips(tags, 960, 1600, static y => 6200 + (int)y - 1338);
        }
        else AddStrips(tags, 400, 1600, static y => 164 + (int)((y - 640) * 0.597f));
        ground.Add(tags);
    }

    private static void AddFloor(SceneObject tags, MapFloor floor)
    {
        for (var depth = 0f; depth < 2 * MapFloor.HalfDepth; depth += StripDepth)
        {
            var width = 2 * MapFloor.HalfWidth * (1 - MathF.Abs(depth + StripDepth / 2 - MapFloor.HalfDepth) / MapFloor.HalfDepth);
            Add(tags, floor.Order + OrderOfFloor + (int)(OrderOfUnit * (depth + StripDepth / 2) / UnitDepth), floor.X, floor.Y + depth, width, FloorHeight);
        }
    }

    private static void AddStrips(SceneObject tags, float top, float bottom, Func<float, int> order)
    {
        for (var y = top; y < bottom; y += StripDepth) Add(tags, order(y + StripDepth / 2), MapPlaces.Width / 2, y, 2 * MapPlaces.Width, GardenHeight);
    }

    private static void Add(SceneObject tags, int order, float x, float top, float width, float height)
    {
        var place = MapPlaces.Local(x, top + StripDepth / 2);
        tags.Add(new SceneObject($"order_{order}", new Transform { LocalPosition = new(place.X, place.Y, -height) })
        {
            new SolidCollider { Size = new Vector3(width, StripDepth, MapPlaces.PixelsPerUnit) / MapPlaces.PixelsPerUnit },
        });
    }
}
