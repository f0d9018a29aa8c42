/*
 * Puts a lucky streak on a trial map and offers a button for each of its moments. Build makes the
 * map, then the streak, then the buttons from Acts. The opening and end scenes begin the streak
 * anew, while the won and lost buttons go on with the current one, so their effects add up between
 * presses.
 */
using Popup;
using Velvet.Activities;
using Velvet.Desktop.Running;
using Velvet.Desktop.Staging;
using Velvet.Sessions;

namespace Velvet.Desktop.Gallery;

/// <summary>The lucky streak from its opening to its end, on the map and in the boxes around a level.</summary>
[GalleryPage(PageGroup.Screens, "Lucky streak", "icons/fire")]
internal static class LuckyStreakPage
{
    private const int Tasks = 32, Wins = 3;

    private static readonly (string Name, Action Act)[] Acts =
    [
        ("opening", static () => ShowScene(isEnd: false)),
        ("state", static () => PopupPanelManager.Show<LuckyStreakActivityMainUI>()),
        ("won", static () => PlayLevel(isWon: true)),
        ("lost", static () => PlayLevel(isWon: false)),
        ("leave", static () => PopupPanelManager.Show<LuckyStreakPomptAddFive>()),
        ("end", static () => ShowScene(isEnd: true)),
    ];

    /// <summary>
    /// Looked up at each use, since Begin can run again while the page is open. It must have run
    /// once before this is read.
    /// </summary>
    private static LuckyStreakActivityController Streak => LuckyStreakActivityController.Current!;

    public static void Build()
    {
        MapScene.Build(Tasks, MapType.House);
        Begin();
        Callers.Show(Acts, inRow: 6);
    }

    private static void Begin()
    {
        TrialRun.Begin<LuckyStreakActivityController>(ActivityType.DailyEvent_LuckyStreak);
        Streak.GetUserModel<LuckyStreakActivityUserModel>()!.streakCount = Wins;
        ActivityMapPlayBtnDeco.UpdateAll();
    }

    private static void ShowScene(bool isEnd)
    {
        // A fresh streak comes first, so a scene can be shown again after the end button has
        // closed the former one.
        Begin();
        if (isEnd) Streak.Close(byServer: false);
        else Streak.GetUserModel().isOpenCutsceneFinished = false;
        ActivityManager.Instance!.Execute();
    }

    /// <summary>As if the player came back from a level to the box of the next one.</summary>
    private static void PlayLevel(bool isWon)
    {
        var game = GameManager_N.Instance!;
        game.CurrLevelStatus = game.User!.LevelStatus;
        // A loss has no call of its own: it is a level that was started and moved in, but not won.
        Streak.OnLevelStart();
        Streak.OnLevelMove();
        if (isWon) Streak.OnLevelWin();
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).Open();
    }
}
