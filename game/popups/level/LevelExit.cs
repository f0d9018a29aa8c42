using gemRound;
using Popup;
using Velvet.App;

namespace Velvet.Popups;

/// <summary>The ways out of a level.</summary>
internal static class LevelExit
{
    public static void GoHome() => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene, Clear);

    public static void PlayAgain(System.Action? started = null) => LoadSceneUtility.LoadScene(LoadSceneUtility.Match3SceneName, Clear, started);

    private static void Clear()
    {
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        SoundManager.StopBGM(useFade: false, fadetime: 0);
    }
}
