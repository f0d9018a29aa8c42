namespace Velvet.HomeMap;

/// <summary>Small animals that live on the map by themselves.</summary>
public static class AmbientLife
{
    private const int InAir = 7200;

    private static readonly string[] Butterflies = ["Map/Life/butterfly-pink", "Map/Life/butterfly-blue", "Map/Life/butterfly-yellow"];

    public static void AddTo(SceneObject ground, MapType map)
    {
        var isHouse = map == MapType.House;
        AddButterflies(ground, isHouse
            ? [(742, 1254), (826, 1440), (1012, 828), (640, 1210), (930, 1452), (360, 1490)]
            : [(80, 790), (640, 630), (360, 830), (960, 930), (330, 1000), (690, 1030)]);
        AddCrab(ground, isHouse ? [(1030, 1392), (930, 1300), (700, 1466)] : [(960, 1250), (440, 1390), (640, 1370), (230, 1270)]);
        if (!isHouse) return;
        var fish = MapFigure.Place(MapFigure.New("Map/Life/fish"), "Fish", 6150, MapPlaces.Local(988, 1326));
        fish.Add(new MapFish());
        ground.Add(fish);
    }

    private static void AddButterflies(SceneObject ground, (int X, int Y)[] flowers)
    {
        var points = new List<MapButterflyPoint>();
        foreach (var (x, y) in flowers)
        {
            var point = new MapButterflyPoint();
            points.Add(point);
            ground.Add(new SceneObject("Flower", new Transform { LocalPosition = MapPlaces.Local(x, y) }) { point });
        }
        foreach (var (i, picture) in Butterflies.Index())
        {
            var figure = MapFigure.New(picture, "fly");
            var item = MapFigure.Place(figure, "Butterfly", InAir, points[i].Transform.LocalPosition.XY);
            item.Add(new MapButterfly { Figure = figure, Points = points });
            ground.Add(item);
        }
    }

    private static void AddCrab(SceneObject ground, (int X, int Y)[] points)
    {
        var crab = MapFigure.New("Map/Life/crab");
        ground.Add(new SceneObject("Crab")
        {
            new MapCrab { crabAnim = crab, movePoints = [.. points.Select(static point => MapPlaces.Local(point.X, point.Y))] },
            MapFigure.Place(crab, "Figure", 0),
        });
    }
}
