/*
 * Opens the map on the beach party with a trial player whose progress is already under way, and
 * offers buttons that jump to its moments. Begin writes the progress before HomeScene starts, so
 * the screen opens with it. Play imitates a level by calling the controller's level events in
 * order and then lets the beach show the result. Other buttons open a box directly, or enter a
 * level first when the box is about leaving one.
 */
using Velvet.Activities;
using Velvet.Desktop.Running;
using Velvet.Desktop.Staging;
using Velvet.Sessions;

namespace Velvet.Desktop.Gallery;

/// <summary>The beach party in the middle of its first stage. Levels can be won and lost without being played, and its boxes are a press away.</summary>
[GalleryPage(PageGroup.Screens, "Beach", "icons/palm")]
internal static class BeachPage
{
    /// <summary>
    /// In seconds, since it is added to a start time in seconds: 62.5 hours.
    /// </summary>
    private const int TimeLeft = 225_000;

    private static readonly (string Name, Action Act)[] Acts =
    [
        ("win", static () => Play(static party => party.OnLevelWin())),
        ("win stage", static () => Play(static party => party.OnLevelWin(), wins: 7)),
        ("lose last", static () => Play(static _ => { }, shovels: 1)),
        ("shovels", static () => PopupPanelManager.Show<BeachActivityBuyEnergyUI>()),
        ("invite", static () => PopupPanelManager.Show<BeachActivityMainUI>()),
        ("rules", static () => PopupPanelManager.Show<BeachActivityIntroUI>()),
        ("stages", static () => PopupPanelManager.Show<BeachActivityStatusUI>()),
        ("leave", static () =>
        {
            // The box for quitting is opened with a level already set as the current one.
            EnterLevel(BeachActivityController.Current!);
            PopupPanelManager.Show<SummerPromptQuitLevel>(static () => { });
        }),
        ("leave last", static () =>
        {
            Play(static _ => { }, shovels: 1);
            PopupPanelManager.Show<SummerPromptQuitLevel>(static () => { });
        }),
        ("all won", static () =>
        {
            // Periods count from 0, so the last is PERIOD_AMOUNT - 1. The win count is read from
            // that period's own list of levels, so the period has to be set first.
            var progress = BeachActivityController.Current!.Progress;
            (progress.period, progress.isCompleted, progress.isCloseCutsceneFinished) = (BeachActivityController.PERIOD_AMOUNT - 1, true, true);
            progress.winCount = BeachActivityConfig.Current.GetLevels(progress.period).Count;
            Array.Fill(progress.isCompleteCutscene2Finished, true);
            BeachScreen.Current!.Refresh();
        }),
    ];

    public static void Build()
    {
        // Comes first, because the lines below read UserModel.Current.
        TrialPlayer.Begin();
        MapScene.Prepare();
        var user = UserModel.Current!;
        user.IsTrial = true;
        Begin();
        // Set before the home scene begins, which is told to open on a map.
        user.CurrentMap = MapType.BeachParty;
        HomeScene.Begin(isMap: true);
        Callers.Show(Acts, inRow: 5);
    }

    private static void Begin()
    {
        var party = (BeachActivityController)ActivityManager.Instance!.GetController(ActivityType.Summer_Event_A, autoCreate: true)!;
        party.Init();
        party.SetUserModelData(null, serverTime: 0);
        var progress = party.Progress;
        progress.startTime = progress.lastRefreshTime = TimeUtil.GetUTCTimestamp(second: true);
        progress.timeLeft = TimeLeft;
        party.GetConfig().CloseTime = progress.startTime + TimeLeft;
        // Marks the opening scenes as seen, so that the progress is that of a player already past
        // them.
        progress.isOpenCutsceneTriggered = progress.isOpenCutsceneFinished = progress.isBeachSceneOpenCutsceneFinished = true;
        (progress.winCount, progress.energyLeft) = (3, 2);
        // Enough coins to get new shovels, whatever they cost.
        PlayerData.current!.cointCount += BeachActivityConfig.Current.energyPrice;
    }

    /// <summary>Shows the beach as it is after a level.</summary>
    private static void Play(Action<BeachActivityController> end, int? wins = null, int? shovels = null)
    {
        // Does nothing while there is no party or the beach is not on screen.
        if (BeachActivityController.Current is not { } party || BeachScreen.Current is not { } beach) return;
        var progress = party.Progress;
        progress.winCount = wins ?? progress.winCount;
        // Without a given number the shovels are raised to at least 2: 0 becomes 2 and 5 stays 5.
        // The "lose last" and "leave last" buttons pass 1 instead.
        progress.energyLeft = shovels ?? Math.Max(progress.energyLeft, 2);
        EnterLevel(party);
        party.OnLevelStart();
        party.OnLevelMove();
        // The end is the caller's choice: OnLevelWin for a win, or an empty action, which leaves
        // the level started and moved but not won.
        end(party);
        beach.ShowBeforeResult();
    }

    private static void EnterLevel(BeachActivityController party) =>
        GameManager_N.Instance!.CurrLevelStatus = new(UserModel.Current!, party.GetLevelId(), LevelGroupType.BeachActivity);
}
