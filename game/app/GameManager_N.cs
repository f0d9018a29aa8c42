/*
 * Holds the kind of scene the player is in, StartScene until another is set; LoadingScene asks
 * isLevelScene whether to prepare a level or only stop the music.
 */
using JxCore;

namespace Velvet.App;

/// <summary>Knows where in the game the player is.</summary>
public sealed partial class GameManager_N : Singleton_N<GameManager_N>
{
    public const string ResourceDownloadStatusChange = "GameManagerResourceDownloadStatusChange";
    public const string EVENT_ON_PREPARE_QUIT_GAME = "GameManager.EVENT_ON_PREPARE_QUIT_GAME";

    public SceneType CurrSceneType { get; set; } = SceneType.StartScene;
    public SceneType LastSceneType { get; private set; }

    public bool isLevelScene() => CurrSceneType == SceneType.LevelScene;
}
