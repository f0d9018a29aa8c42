using JxCore;

namespace Velvet.App;

/// <summary>Knows where in the game the player is.</summary>
public sealed partial class GameManager_N : Singleton_N<GameManager_N>
{
    public SceneType CurrSceneType { get; set; } = SceneType.StartScene;

    public bool isLevelScene() => CurrSceneType == SceneType.LevelScene;
}
