using Popup;
using Velvet.Sessions;

namespace Velvet.Levels;

/// <summary>The ways out of a level.</summary>
internal static class LevelExit
{
    /// <summary>As long as the curtain needs to close.</summary>
    private const float MusicFade = 0.5f;

    /// <summary>To where the player has come from.</summary>
    public static void GoHome()
    {
        if (Rehearsal.IsRunning) Rehearsal.End(isWon: null);
        else Load(LoadSceneUtility.HomeSceneName);
    }

    /// <summary>To the list of what can be bought for the heroine.</summary>
    public static void GoAndDressUp()
    {
        if (Rehearsal.IsRunning)
        {
            Rehearsal.End(isWon: null);
            return;
        }
        // The player may have come from the hill.
        HomeScene.ForgetFace();
        Load(LoadSceneUtility.DressupScene, static () => HomeScene.ShowThings?.Invoke());
    }

    /// <summary>After a won level: to the next one, or to the room that takes its place.</summary>
    public static void GoOn()
    {
        if (Rehearsal.IsRunning) Rehearsal.End(isWon: true);
        // Levels beside the road belong to events, which are met at home.
        else if (LevelEngines.Current is { IsBesideRoad: true }) GoHome();
        else NextLevel.Offer(isAfterWin: true);
    }

    /// <summary>Nothing can be moved and nothing stirred, which is nobody's fault: it costs nothing, and more moves would not help.</summary>
    public static void LeaveStuckBoard(Component board)
    {
        LevelDeal.GiveBack();
        Attention.WhenFree(board, static () =>
        {
            if (Rehearsal.IsRunning)
            {
                Rehearsal.End(isWon: false);
                return;
            }
            PopupUtility.OpenPopupLiteMessage(Texts.Of("grid.stuck"));
            LevelEngines.Current?.OfferAgain();
        });
    }

    public static void PlayAgain(System.Action? started = null)
    {
        if (Rehearsal.IsRunning)
        {
            Rehearsal.Again();
            return;
        }
        if (LevelEngines.Current is { IsBesideRoad: true } && GameManager_N.Instance is { CurrLevelStatus: { } beside } manager)
        {
            if (LevelsOfEvents.IsOutOfTries?.Invoke() == true) GoHome();
            else manager.GotoLevelScene(beside.Level, extraMoves: false);
            return;
        }
        if (NextLevel.Board.Enter is { } enter)
        {
            enter();
            return;
        }
        if (GameManager_N.Instance is { } game) game.CurrLevelStatus = game.GetLevelStatus(PlayerData.GetLevel());
        HomeScene.Leave();
        Load(LoadSceneUtility.Match3SceneName, started);
    }

    /// <summary>Lets the music end: the next place has its own.</summary>
    public static void FadeMusic() => MusicPlayer.Stop(MusicFade);

    private static void Load(string scene, System.Action? started = null)
    {
        FadeMusic();
        LoadSceneUtility.LoadScene(scene, static () => PopupSystem.Instance?.CloseAllPopupsImmediately(), started);
    }
}
