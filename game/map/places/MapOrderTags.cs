namespace Velvet.HomeMap;

/// <summary>
/// The tags above a map by which whatever walks there finds its drawing order: strips that lie over floors and garden,
/// each named after the order of who stands below it.
/// </summary>
public static class MapOrderTags
{
    /// <summary>The floors of the house: the drawing order of the room, and its back corner in pixels of the drawings.</summary>
    private static readonly (int Order, int X, int Y)[] Floors =
    [
        (1000, 540, 316),
        (2000, 290, 597),
        (3000, 790, 597),
        (4000, 540, 877),
        (5000, 290, 1158),
    ];

    /// <summary>Half the width and half the depth of a floor on the drawings.</summary>
    private const float HalfWidth = 250;
    private const float HalfDepth = 167.5f;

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
            foreach (var floor in Floors) AddFloor(tags, floor.Order, floor.X, floor.Y);
            AddStrips(tags, 960, 1600, static y => 6200 + (int)y - 1338);
        }
        else AddStrips(tags, 400, 1600, static y => 164 + (int)((y - 640) * 0.597f));
        ground.Add(tags);
    }

    private static void AddFloor(SceneObject tags, int order, float x, float top)
    {
        for (var depth = 0f; depth < 2 * HalfDepth; depth += StripDepth)
        {
            var width = 2 * HalfWidth * (1 - MathF.Abs(depth + StripDepth / 2 - HalfDepth) / HalfDepth);
            Add(tags, order + OrderOfFloor + (int)(OrderOfUnit * (depth + StripDepth / 2) / UnitDepth), x, top + depth, width, FloorHeight);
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
