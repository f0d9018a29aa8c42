namespace Velvet.Sessions;

/// <summary>Goes from scene to scene, behind the loading screen.</summary>
public static class LoadSceneUtility
{
    public const string Match3SceneName = "Threematch";
    public const string DressupScene = "DressupScene";
    public const string FinishScene = "FinishScene";
    public const string StoryScene = "StoryScene";
    public const string LoadingScene = "LoadingScene";
    public const string MiniGameScene = "MiniGameScene";

    /// <summary>Shows any chapter without a player. Only developer tools lead there.</summary>
    public const string RevealScene = "RevealScene";
    public const string StartScene = "StartScene";

    /// <summary>Event: the loading screen has uncovered a level.</summary>
    public const string LEVEL_SCENE_WALLPAPER_HIDED = "LoadingScene_LEVEL_SCENE_WALLPAPER_HIDED";

    /// <summary>Where the player is, or is on the way to. The way into a level counts as the level.</summary>
    public static string CurrentSceneName => LoadSceneManager.Instance?.currentSceneName ?? StartScene;

    /// <summary>The home that the player was in last.</summary>
    public static string HomeSceneName => LoadSceneManager.Instance?.homeSceneName ?? DressupScene;

    /// <summary>From the request until whoever made it has been told that it is done.</summary>
    public static bool IsLoading => LoadSceneManager.Instance?.IsLoading is true;

    /// <summary>Calls the actions behind the closed curtain, when it is open, and behind the curtain in the new scene.</summary>
    public static void LoadScene(string sceneName, Action? preLoadAction = null, Action? postLoadAction = null, Action? loadedAction = null) =>
        LoadSceneManager.Instance?.LoadScene(sceneName, preLoadAction, postLoadAction, loadedAction);

    public static void ReloadCurrentScene() => LoadScene(CurrentSceneName);
}
