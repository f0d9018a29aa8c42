using System.Collections;

namespace Velvet.Activities;

/// <summary>What the party shows by itself, on the maps and on the beach.</summary>
public sealed partial class BeachActivityController
{
    /// <summary>The invitation comes by itself only once each time that the game is started.</summary>
    private bool canAutoShowMainUI = true;
    private bool isLevelResultShown = true;
    private bool isCloseAlerted;

    /// <summary>The next level waits for what comes by itself: the welcome, and what the last level has changed: a find, a chest, a flag.</summary>
    public bool HasMoreToShow =>
        !progress.isBeachSceneOpenCutsceneFinished || WinsToShow != progress.winCount || chest is not null || StageWithoutFlag is not null;

    /// <summary>The flags that the player has seen raised.</summary>
    public int FlagsToShow => StageWithoutFlag ?? Flags;

    /// <summary>The stage that was left behind last, as long as the castle lacks its flag.</summary>
    private int? StageWithoutFlag => Flags - 1 is >= 0 and var won && !progress.isCompleteCutscene2Finished[won]
        && progress.energyLeft > 0 && (progress.isCompleted || progress.winCount == 0) ? won : null;

    public override bool CheckMapSceneAutoShow(MapType mapType) => mapType == MapType.BeachParty
        ? IsResReady && CheckBeachAutoShow()
        : base.CheckMapSceneAutoShow(mapType) || CheckDoneCutscenePlay() || CheckFinalMapSceneAutoShow(mapType);

    /// <summary>Invites to the beach, once each time that the game is started.</summary>
    public override bool CheckFinalMapSceneAutoShow(MapType mapType)
    {
        if (!IsResReady || mapType == MapType.BeachParty || !canAutoShowMainUI) return false;
        if (GetActivityStatus() != ActivityStatus.Started || progress.lastAutoShowMainUITime < 1) return false;
        canAutoShowMainUI = false;
        progress.lastAutoShowMainUITime = progress.lastRefreshTime;
        PopupPanelManager.Show<BeachActivityMainUI>();
        return true;
    }

    protected override IEnumerator? Opening(SceneObject stage) => BeachTales.Opening(stage);

    /// <summary>Whoever has won everything has seen another end already. Whoever was told on the beach does not hear the same words again.</summary>
    protected override IEnumerator? Closing(SceneObject stage) => BeachTales.Closing(stage, isCloseAlerted ? "beach.done" : "Summer_Event_EndPop", Flags);

    /// <summary>The first invitation follows the opening at once.</summary>
    protected override void OnOpened(bool hadScene) => progress.lastAutoShowMainUITime = progress.lastRefreshTime;

    /// <summary>One after the other: how the level ended, its chest, the sand for the next stage, and that the time is over.</summary>
    private bool CheckBeachAutoShow()
    {
        if (IsPlayingCutScene) return false;
        return CheckBeachMapIntroCutscenePlay() || CheckLevelResCutscenePlay() || CheckShowOpenGiftView()
            || CheckPeriodCompleteCutscene2Play() || CheckTimeUp();
    }

    /// <summary>On the home maps, once all three chests are won.</summary>
    private bool CheckDoneCutscenePlay()
    {
        if (!progress.isCompleted || progress.isClosed || progress.isCloseCutsceneFinished || IsPlayingCutScene) return false;
        return PlayCutScene(stage => BeachTales.Closing(stage, "beach.done", Flags), () => progress.isCloseCutsceneFinished = true);
    }

    private bool CheckBeachMapIntroCutscenePlay()
    {
        if (progress.isBeachSceneOpenCutsceneFinished || BeachScreen.Current is not { } beach) return false;
        progress.isBeachSceneOpenCutsceneTriggered = isLevelResultShown = true;
        return PlayCutScene(_ => beach.Shows.Welcome(), () => progress.isBeachSceneOpenCutsceneFinished = true);
    }

    /// <summary>What the last level has found, or what the sea has taken.</summary>
    private bool CheckLevelResCutscenePlay()
    {
        if (isLevelResultShown || BeachScreen.Current is not { } beach) return false;
        isLevelResultShown = true;
        if (lastLevel == LevelResult.Won)
        {
            var (stage, found) = (progress.period, progress.winCount - 1);
            return PlayCutScene(_ => beach.Shows.Dig(found), () =>
            {
                progress.lastLevelWinCutsceneIndex = found;
                if (chest is not null) progress.isCompleteCutsceneFinished[stage] = true;
                beach.Refresh();
            });
        }
        return lastLevel == LevelResult.Started && progress.energyLeft == 0 && progress.lastWinCount > 0
            && PlayCutScene(_ => beach.Shows.Wash(), beach.Refresh);
    }

    /// <summary>A stage has been left behind: the sea smooths the sand, and the castle gets its flag.</summary>
    private bool CheckPeriodCompleteCutscene2Play()
    {
        if (StageWithoutFlag is not { } won || BeachScreen.Current is not { } beach) return false;
        return PlayCutScene(_ => beach.Shows.RaiseFlag(won), () =>
        {
            progress.isCompleteCutscene2Finished[won] = true;
            beach.Refresh();
        });
    }

    private bool CheckTimeUp()
    {
        if (progress.timeLeft > 0) return false;
        if (!isCloseAlerted) ShowCloseAlert();
        return true;
    }

    private void ShowCloseAlert()
    {
        isCloseAlerted = true;
        PopupPanelManager.ShowAlert(
            PopupPanelType.Alert_BeachActivityClose,
            new() { content = Texts.Of("Summer_Event_EndPop"), onEnsure = BeachScreen.GoHome, escapeEvent = BeachScreen.GoHome },
            AlertType.OK);
    }
}
