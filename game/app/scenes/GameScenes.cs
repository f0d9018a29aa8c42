using Dressup;
using Story;
using Velvet.Activities;
using Velvet.Sessions;

namespace Velvet.App;

/// <summary>The scenes of the game in the order of their numbers. The program begins with the first.</summary>
public static class GameScenes
{
    private static readonly (string Name, Action Build)[] All =
    [
        ("FirstScene", LauncherLoader.BuildScene),
        (LoadSceneUtility.StartScene, GameStartController.BuildScene),
        (LoadSceneUtility.DressupScene, HomeFaces.BuildScene),
        (LoadSceneUtility.FinishScene, FinishGameController.BuildScene),
        (LoadSceneUtility.StoryScene, StoryManager.BuildScene),
        (LoadSceneUtility.MiniGameScene, MiniGameController.BuildScene),
        (LoadSceneUtility.LoadingScene, LoadingScene.BuildScene),
        (LoadSceneUtility.Match3SceneName, LevelOrder.BuildScene),
        (LoadSceneUtility.RevealScene, RevealController.BuildScene),
    ];

    /// <summary>All but the first need the player whom the game's start has loaded.</summary>
    public static IEnumerable<string> Later => All.Skip(1).Select(static scene => scene.Name);

    public static void Register()
    {
        foreach (var (name, build) in All) Scenes.Register(name, build);
    }
}
