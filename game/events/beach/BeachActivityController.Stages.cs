using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>A stage that is won: its chest is the player's at once, and moves the party on when it has been seen.</summary>
public sealed partial class BeachActivityController
{
    /// <summary>The chest that waits to be shown; none for most of the time.</summary>
    private Chest? chest;

    private sealed record Chest(int Period, IReadOnlyList<SystemAwardItem> Awards);

    /// <summary>Coins that the player has already, but has not seen fly out of their chest.</summary>
    public int CoinsInChest => SystemAwardItem.GetAwardNum(chest?.Awards ?? [], SysteItemType.Diamond);

    /// <summary>The player has what was in it, and has seen it.</summary>
    public bool IsChestOpened(int period) => progress.GetIsGotPeriodAwards(period) && chest?.Period != period;

    /// <summary>Takes up what was won and never shown, as when the game ended before: nothing is given twice.</summary>
    public void CheckReissueAwards()
    {
        if (!IsResReady || Tables.GetLevels(progress.period).Count is var levels && progress.winCount < levels) return;
        SendAwards();
        if (progress.period == PERIOD_AMOUNT - 1) progress.isCompleted = true;
        else
        {
            progress.period++;
            progress.winCount -= levels;
            // Whoever left the beach before the last find was dug up comes back to smooth sand.
            isLevelResultShown = true;
        }
        GameManager_N.Instance?.SaveData();
    }

    /// <summary>Opens the chest that waits; false when there is none.</summary>
    public bool CheckShowOpenGiftView()
    {
        if (chest is null) return false;
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGotAwards);
        EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGotAwards);
        PopupPanelManager.Show<BeachTreasure>(new BeachTreasure.Find(chest.Period, chest.Awards));
        return true;
    }

    private void WinStage()
    {
        var awards = Tables.GetAwards(progress.period);
        chest = new(progress.period, UserModel.Current is { } user ? [.. awards.Select(user.WorthOf)] : awards);
        SendAwards();
        if (progress.period == PERIOD_AMOUNT - 1) progress.isCompleted = true;
    }

    /// <summary>Credits the chest of the stage, once. The caller saves.</summary>
    private void SendAwards()
    {
        if (progress.GetIsGotPeriodAwards(progress.period) || UserModel.Current is not { } user) return;
        progress.SetGotPeriodAwards(progress.period);
        foreach (var award in Tables.GetAwards(progress.period)) user.GetAward(award, TrackGotSource.BeachPartyActivity);
    }

    /// <summary>The chest has been seen. The stage may have moved on already, by a level that was begun meanwhile.</summary>
    private void OnGotAwards(RewardBoxSourceType source)
    {
        if (source != RewardBoxSourceType.BeachActivity) return;
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGotAwards);
        var seen = chest;
        chest = null;
        if (seen?.Period == progress.period && progress.period < PERIOD_AMOUNT - 1)
        {
            progress.period++;
            progress.winCount = 0;
            FollowLevel();
            GameManager_N.Instance?.SaveData();
        }
        BeachScreen.Current?.Hud.Refresh(this);
    }
}
