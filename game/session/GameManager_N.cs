using JxCore;

namespace Velvet.Sessions;

/// <summary>Knows where in the game the player is.</summary>
public sealed partial class GameManager_N : Singleton_N<GameManager_N>
{
    public const string ResourceDownloadStatusChange = "GameManagerResourceDownloadStatusChange";
    public const string EVENT_ON_PREPARE_QUIT_GAME = "GameManager.EVENT_ON_PREPARE_QUIT_GAME";

    private static readonly (SceneType Type, string Name)[] SceneNames =
    [
        (SceneType.StartScene, LoadSceneUtility.StartScene),
        (SceneType.DressupScene, LoadSceneUtility.DressupScene),
        (SceneType.LevelScene, LoadSceneUtility.Match3SceneName),
    ];

    /// <summary>The game was started for developers: their tools are there, and cheats work.</summary>
    public static bool IsCheat { get; set; }

    public bool isLaunched { get; private set; }

    /// <summary>Told once, when the game can begin.</summary>
    public Handlers LaunchComplete { get; } = [];

    /// <summary>None for scenes that have no type.</summary>
    public SceneType CurrSceneType => Array.Find(SceneNames, static scene => scene.Name == LoadSceneUtility.CurrentSceneName).Type;
    public SceneType LastSceneType { get; private set; }

    public bool isLevelScene() => CurrSceneType == SceneType.LevelScene;

    protected override void OnCreate() => FollowDownloads();
}
