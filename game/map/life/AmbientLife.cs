/*
 * Fills the ground of a map with animals. AddTo chooses the places by map and hands them to one
 * helper for each kind, which builds a figure, gives it the component that moves it and adds both
 * to the scene. Butterflies, bees and birds first get a list of points from AddPoints, and all
 * animals of that kind share it. In the house, birds, bees and snail hang under one "Guests"
 * object, so a single task condition covers them together.
 */
namespace Velvet.HomeMap;

/// <summary>Small animals that live on the map by themselves.</summary>
public static class AmbientLife
{
    private const float SnailSize = 0.62f, BirdSize = 0.6f, BeeSize = 0.5f;

    /// <summary>Bees and birds come once the garden blooms.</summary>
    private const string GardenTask = "T_EntrancePlantFlowers";

    private static readonly string[] Butterflies = ["Map/Life/butterfly-pink", "Map/Life/butterfly-blue", "Map/Life/butterfly-yellow"];

    /// <summary>
    /// The position in this list also decides where a bird starts, so reordering it changes the
    /// side it comes from.
    /// </summary>
    private static readonly (BirdType Type, string Figure)[] Birds =
    [
        (BirdType.GraySparrow, "Map/Life/sparrow-gray"),
        (BirdType.BlueSparrow, "Map/Life/sparrow-blue"),
        (BirdType.YellowSparrow, "Map/Life/sparrow-yellow"),
    ];

    public static void AddTo(SceneObject ground, MapType map)
    {
        var isHouse = map == MapType.House;
        AddButterflies(ground, isHouse
            ? [(742, 1254), (826, 1440), (1012, 828), (640, 1210), (930, 1452), (360, 1490)]
            : [(80, 790), (640, 630), (360, 830), (960, 930), (330, 1000), (690, 1030)]);
        AddCrab(ground, isHouse ? [(1030, 1392), (930, 1300), (700, 1466)] : [(960, 1250), (440, 1390), (640, 1370), (230, 1270)]);
        // Guests is a parent of its own so that a component added to it can rule over everything
        // beneath. Butterflies, crab, fish and dolphin go straight to the ground and stay outside
        // that rule.
        var guests = new SceneObject("Guests");
        ground.Add(guests);
        AddBirds(guests, isHouse ? [(706, 1262), (930, 1270), (460, 1508), (870, 1500)] : [(470, 900), (760, 1010), (250, 1120)]);
        // Outside the house the guests get no task condition, so the birds there do not wait for
        // the garden. The dolphin takes the place of bees, snail and fish.
        if (!isHouse)
        {
            ground.Add(MapDolphin.New(MapPlaces.Local(158, 1440)));
            return;
        }
        guests.Add(new VisiableByTask { activeTask = GardenTask });
        AddBees(guests, (330, 1500), (826, 1440), (930, 1452), (1012, 828));
        AddSnail(guests, (612, 1500), (700, 1512), (790, 1508), (880, 1484));
        var fish = MapFigure.Place(MapFigure.New("Map/Life/fish"), "Fish", 6150, MapPlaces.Local(988, 1326));
        fish.Add(new MapFish());
        ground.Add(fish);
    }

    /// <summary>Points of a kind at places of the drawings.</summary>
    private static List<T> AddPoints<T>(SceneObject ground, (int X, int Y)[] places, Func<int, T> newPoint) where T : Component
    {
        var points = new List<T>();
        foreach (var (i, (x, y)) in places.Index())
        {
            // The point must be in the list before the next line, which reads it back as points[i]
            // to put it into its scene object.
            points.Add(newPoint(i));
            ground.Add(new SceneObject(typeof(T).Name, new Transform { LocalPosition = MapPlaces.Local(x, y) }) { points[i] });
        }
        return points;
    }

    private static void AddButterflies(SceneObject ground, (int X, int Y)[] flowers)
    {
        var points = AddPoints(ground, flowers, static _ => new MapButterflyPoint());
        // Butterfly i starts at point i, so there must be at least as many flowers as pictures:
        // three pictures use the first three of six places.
        foreach (var (i, picture) in Butterflies.Index())
        {
            var figure = MapFigure.New(picture, "fly");
            var item = MapFigure.Place(figure, "Butterfly", MapFlyer.InAir, points[i].Transform.LocalPosition.XY);
            item.Add(new MapButterfly { Figure = figure, Points = points });
            ground.Add(item);
        }
    }

    private static void AddBees(SceneObject ground, params (int X, int Y)[] flowers)
    {
        // Even indexes become idle points: of the four flowers passed in, numbers 0 and 2 are idle
        // and 1 and 3 are not.
        var points = AddPoints(ground, flowers, static i => new MapBeeFlyPoint { isIdlePoint = i % 2 == 0 });
        // The two bees start at points 0 and 1, so fewer than two flowers would fail on the index.
        for (var i = 0; i < 2; i++)
        {
            var figure = MapFigure.New("Map/Life/bee", "fly");
            var item = MapFigure.Place(figure, "Bee", MapFlyer.InAir, points[i].Transform.LocalPosition.XY, BeeSize);
            item.Add(new MapBee { Figure = figure, Points = points });
            ground.Add(item);
        }
    }

    private static void AddBirds(SceneObject ground, (int X, int Y)[] places)
    {
        var points = AddPoints(ground, places, static _ => new MapBirdPoint { maxRadius = new(0.7f, 0, 0.25f) });
        // Birds 0 and 2 start at x 7 and bird 1 at x -7, with the index as height, so no two begin
        // at the same spot.
        foreach (var (i, (type, picture)) in Birds.Index())
        {
            var figure = MapFigure.New(picture, "idle");
            // Each begins out of sight.
            var item = MapFigure.Place(figure, $"{type}", MapFlyer.InAir, new(i % 2 == 0 ? 7 : -7, i), BirdSize);
            item.Add(new MapBird { Figure = figure, Type = type, Points = points });
            item.Add(NewTouch(new(1.1f, 1)));
            ground.Add(item);
        }
    }

    private static void AddSnail(SceneObject ground, params (int X, int Y)[] way)
    {
        // Every second place, beginning with the second, is built with true: for four places these
        // are indexes 1 and 3.
        var path = new MapTerrestrialPath
        {
            points = [.. way.Index().Select(static place => new MapTerrestrialPoint(MapPlaces.Local(place.Item.X, place.Item.Y), place.Index % 2 == 1))],
        };
        // Takes the place just past the middle: four places give index 2, here (790, 1508). An
        // empty way would fail here.
        path.cameraPos = path.points[way.Length / 2].pos;
        ground.Add(new SceneObject("Path") { path });
        var figure = MapFigure.New("Map/Life/snail", "walk");
        var item = MapFigure.Place(figure, "Snail", 0, scale: SnailSize);
        item.Add(new MapSnail { Figure = figure, Path = path });
        item.Add(NewTouch(new(1.2f, 1)));
        ground.Add(item);
    }

    /// <summary>Small as they are, animals are touched before the things around them.</summary>
    private static SceneObject NewTouch(Vector2 size) =>
        new("Touch", new Transform { LocalPosition = new(0, 0, -8.6f) }) { new BoxCollider { Size = size, Offset = new(0, size.Y / 2) } };

    private static void AddCrab(SceneObject ground, (int X, int Y)[] points)
    {
        var crab = MapFigure.New("Map/Life/crab");
        // The same figure is given to MapCrab and placed as a child, so the component animates
        // exactly what is seen.
        ground.Add(new SceneObject("Crab")
        {
            new MapCrab { crabAnim = crab, movePoints = [.. points.Select(static point => MapPlaces.Local(point.X, point.Y))] },
            MapFigure.Place(crab, "Figure", 0),
        });
    }
}
