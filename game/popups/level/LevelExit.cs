using Dressup;
using Popup;
using Velvet.Activities;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;
using gemRound;

namespace Velvet.Popups;

/// <summary>The ways out of a level.</summary>
internal static class LevelExit
{
    private const float MusicFade = 1;

    public static void GoHome() => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene, Clear);

    /// <summary>To the list of what can be bought for her.</summary>
    public static void GoAndDressUp() => LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene, Clear, static () => World.First<GameDressupController>()?.ShowPopupTask());

    /// <summary>After a won level: to the next one, or to the room that takes its place.</summary>
    public static void GoOn()
    {
        if (PlayerData.MiniGame()) MiniGameController.Play();
        else PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open<PopupGameStart>()?.SetPlayNextLevel();
    }

    public static void PlayAgain(System.Action? started = null) => LoadSceneUtility.LoadScene(LoadSceneUtility.Match3SceneName, GoSilent, started);

    /// <summary>Levels have music of their own; that of the home goes on unheard.</summary>
    private static void GoSilent()
    {
        Clear();
        AudioManager.Instance?.CrossOut(MusicFade, stop: false, callback: null);
    }

    private static void Clear()
    {
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        SoundManager.StopBGM(useFade: false, fadetime: 0);
    }
}
