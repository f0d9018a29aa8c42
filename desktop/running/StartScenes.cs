using Velvet.App;
using Velvet.Desktop.Bench;
using Velvet.Desktop.Gallery;

namespace Velvet.Desktop.Running;

/// <summary>
/// Every scene that the program can start at: the first one of the game, which is the usual start, these here, and those that the gallery finds.
/// </summary>
internal static class StartScenes
{
    private static readonly (string Name, Action Build)[] All =
    [
        (GalleryScene.Name, GalleryScene.Build),
        (BenchBoardScene.Name, BenchBoardScene.Build),
        (GalleryWalk.Name, GalleryWalk.Build),
        (SceneChanges.Name, SceneChanges.Build),
        (RoundTrip.Name, RoundTrip.Build),
        (MapPictures.Name, MapPictures.Build),
        (RestingScene.Name, RestingScene.Build),
        (CrowdScene.Name, CrowdScene.Build),
        (JelliesScene.Name, JelliesScene.Build),
        (JelliesScene.CountName, JelliesScene.BuildAndCount),
        (SleepersScene.Name, SleepersScene.Build),
    ];

    public static IEnumerable<string> Names => Scenes.Names.Except(GameScenes.Later);

    public static void Register()
    {
        GameScenes.Register();
        BoardScene.Register();
        MapScene.Register();
        foreach (var (name, build) in All) Scenes.Register(name, build);
        foreach (var door in GalleryPages.Doors) Scenes.Register(door.Card.Name, door.Build);
    }
}
