using System;

namespace Velvet.App;

/// <summary>Goes from scene to scene, behind the loading screen.</summary>
public static class LoadSceneUtility
{
    public const string Match3SceneName = "Threematch";
    public const string DressupScene = "DressupScene";
    public const string FinishScene = "FinishScene";
    public const string StoryScene = "StoryScene";
    public const string LoadingScene = "LoadingScene";
    public const string MiniGameScene = "MiniGameScene";
    public const string StartScene = "StartScene";

    /// <summary>Where the player is, or is on the way to. The way into a level counts as the level.</summary>
    public static string CurrentSceneName => LoadSceneManager.Instance?.currentSceneName ?? StartScene;

    /// <summary>From the request until whoever made it has been told that it is done.</summary>
    public static bool IsLoading => LoadSceneManager.Instance?.IsLoading is true;

    public static void LoadScene(string sceneName, Action? preLoadAction = null, Action? postLoadAction = null) =>
        LoadSceneManager.Instance?.LoadScene(sceneName, preLoadAction, postLoadAction);

    public static void ReloadCurrentScene() => LoadScene(CurrentSceneName);
}
