/*
 * Lays out the island map as four still layers, each with its own swaying spots. Unlike the house
 * it uses no Shell, so its scenery does not change with the player's tasks.
 */
namespace Velvet.HomeMap;

public static partial class MapScenery
{
    /// <summary>
    /// Folder of the pictures; Add appends the layer's name, giving map-island/sea.
    /// </summary>
    private const string IslandPictures = "map-island";

    private static readonly Sway[] Waves = [new(540, 833, 1267, 600, 6, 2, 6.1f), new(333, 1400, 1000, 600, 7, 3, 7.3f), new(800, 1667, 1000, 600, -7, 3, 8.2f)];
    private static readonly Sway[] Surf = [new(900, 1530, 1725, 195, 7, 4, 4.9f), new(68, 825, 195, 975, 5, 3, 5.6f), new(1732, 825, 195, 975, -5, 3, 5.2f)];
    private static readonly Sway[] FarPalms =
    [
        new(874, 60, 480, 330, 11, 3, 5.3f),
        new(1130, 110, 420, 300, 10, 3, 4.7f),
        new(200, 240, 520, 330, 11, 3, 5.8f),
        new(1960, 250, 520, 330, -11, 3, 5.1f),
    ];
    private static readonly Sway[] NearPalms = [new(2000, 110, 520, 330, 12, 3, 4.9f)];

    private static void AddIsland(SceneObject scenery)
    {
        var layers = MapLayer.Of("Island");
        // Sea and ground pass a cell of 80, while the palms keep the 60 that Add takes by default.
        Add(scenery, layers["sea"], IslandPictures, Waves, cell: 80);
        Add(scenery, layers["ground"], IslandPictures, Surf, cell: 80);
        Add(scenery, layers["green-back"], IslandPictures, FarPalms);
        Add(scenery, layers["green-front"], IslandPictures, NearPalms);
    }
}
