namespace Velvet.Players;

/// <summary>What is counted for reports, and which of them have been sent.</summary>
public sealed class TempData
{
    /// <summary>Local time in ticks.</summary>
    public long lastTimeYqButonShowAd = DateTimeUtility.GetNow().Ticks;
    public int rewardedVideoCount;
    public int watch_fullads;
    public int extra3MovesRewardCount;
    public int winLevelCount;
    public int loseLevelCount;
    public bool push_level_gequal44_event;
    public bool push_40_times_gameover;
    public int earnedGemCount;
    public bool push_earnedGemCount_event;
    public bool push_freeGems7th_event;
    public float spentIAP;
    public bool push_spentIAP_event;
}
