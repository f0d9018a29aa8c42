namespace Velvet.GoodsCore;

/// <summary>The scenes that the game goes to.</summary>
public enum SceneType
{
    None,
    StartScene,
    DressupScene,
    LevelScene,
    LoadingScene,
}
