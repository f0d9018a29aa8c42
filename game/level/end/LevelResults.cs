using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Levels;

/// <summary>Counts won and lost levels, and tells once what is a milestone.</summary>
internal static class LevelResults
{
    private const int KeenLevel = 44;
    private const int ManyLosses = 25;
    private const int ManyGamesOver = 40;

    /// <summary>
    /// Raised when a level is won, or lost or left, on the road or beside it. The save comes afterwards, and keeps what the listeners have counted.
    /// </summary>
    internal static event Action<PlayerData>? Won, Lost;

    /// <summary>Whether a life goes when the level that runs is given up now.</summary>
    public static bool WouldCostLife =>
        LevelEngines.Current is not ({ CostsLife: false } or { TakesLives: false }) && PlayerData.current?.stamina.GetInfinityRemainingTime() is not > 0;

    /// <summary>What is said to those who want to leave a level.</summary>
    public static TextKey LeavingWords => WouldCostLife ? "level.leaving" : "level.unfinished";

    /// <summary>Quests, the collector and events hear of a win, and the next level is the player's. One beside the road only pays. The caller saves.</summary>
    public static void CountWin(PlayerData player)
    {
        player.collectorData.ApplyItemCount();
        GlobalEventObserver.InvokeFinishLevelEvent(true, LevelEngines.Current?.MovesLeft ?? 0);
        Won?.Invoke(player);
        if (LevelEngines.Current is not { IsBesideRoad: true }) player.Advance(isLevel: true);
    }

    /// <summary>What measuring wants to know of a win.</summary>
    public static void TellOfWin(PlayerData player)
    {
        if (LevelEngines.Current is { IsBesideRoad: true }) return;
        var level = player.match3Data.level;
        if (level >= KeenLevel && !player.tempData.push_level_gequal44_event)
        {
            player.tempData.push_level_gequal44_event = true;
            AppEventTracker.PushEventLevelUnlock_Gequal44();
        }
        if (level is >= 50 and <= 800 && level % 50 == 0) Tracker.LogDone($"unlock_level_{level}{(level == 800 ? "_end" : "")}");
    }

    /// <summary>Wins in a row end with a level that is not won. The caller saves.</summary>
    public static void EndStreaks(PlayerData player)
    {
        Lost?.Invoke(player);
        GlobalEventObserver.InvokeFinishLevelEvent(false, 0);
    }

    /// <summary>The caller saves.</summary>
    public static void CountLoss(PlayerData player)
    {
        LevelEngines.Current?.TakeLoss();
        if (++player.tempData.loseLevelCount == ManyLosses) AppEventTracker.PushEventLoseLevelCount_Gequa25();
        if (++player.countgameover > ManyGamesOver && !player.tempData.push_40_times_gameover)
        {
            player.tempData.push_40_times_gameover = true;
            Tracker.LogDone("40_times_Gameover");
        }
        if (player.match3Data.level < 100) Tracker.LogDone(player.match3Data.level <= 50 ? "game_over_50" : "game_over_50_100");
    }
}
