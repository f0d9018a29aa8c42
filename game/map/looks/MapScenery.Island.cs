namespace Velvet.HomeMap;

public static partial class MapScenery
{
    private const string IslandPictures = "map-island";

    private static readonly Sway[] Waves = [new(810, 1250, 1900, 900, 9, 3, 6.1f), new(500, 2100, 1500, 900, 11, 4, 7.3f), new(1200, 2500, 1500, 900, -11, 4, 8.2f)];
    private static readonly Sway[] Surf = [new(1200, 2040, 2300, 260, 9, 6, 4.9f), new(90, 1100, 260, 1300, 7, 4, 5.6f), new(2310, 1100, 260, 1300, -7, 4, 5.2f)];
    private static readonly Sway[] FarPalms = [new(874, 60, 480, 330, 11, 3, 5.3f), new(1130, 110, 420, 300, 10, 3, 4.7f), new(200, 240, 520, 330, 11, 3, 5.8f), new(1960, 250, 520, 330, -11, 3, 5.1f)];
    private static readonly Sway[] NearPalms = [new(2000, 110, 520, 330, 12, 3, 4.9f)];

    private static void AddIsland(SceneObject scenery)
    {
        var layers = MapLayer.Of("Island");
        Add(scenery, layers["sea"], IslandPictures, Waves, cell: 80);
        Add(scenery, layers["ground"], IslandPictures, Surf, cell: 80);
        Add(scenery, layers["green-back"], IslandPictures, FarPalms);
        Add(scenery, layers["green-front"], IslandPictures, NearPalms);
    }
}
