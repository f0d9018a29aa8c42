using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Levels;

/// <summary>Counts won and lost levels, and tells once what is a milestone.</summary>
internal static class LevelResults
{
    private const int KeenLevel = 44;
    private const int ManyLosses = 25;
    private const int ManyGamesOver = 40;

    /// <summary>A level of the road is won, or any is lost: who counts them does so before the save that notes it.</summary>
    internal static event Action<PlayerData>? CountWin, CountLost;

    /// <summary>Whether a life goes when the level that runs is given up now.</summary>
    public static bool WouldCostLife =>
        LevelEngines.Current is not ({ CostsLife: false } or { TakesLives: false }) && PlayerData.current?.stamina.GetInfinityRemainingTime() is not > 0;

    /// <summary>What is said to those who want to leave a level.</summary>
    public static TextKey LeavingWords => WouldCostLife ? "level.leaving" : "level.unfinished";

    /// <summary>Makes the next level the player's. A level beside the road only pays.</summary>
    public static void Win(PlayerData player, ILevelEngine? engine)
    {
        // Quests and the collector know of it before the finale, for players who leave in the middle of that.
        player.collectorData.ApplyItemCount();
        GlobalEventObserver.InvokeFinishLevelEvent(true, engine?.MovesLeft ?? 0);
        if (engine is { IsBesideRoad: true }) player.WinBeside(engine.WinBonus, BonusPopup.GemsOfWin, engine.WinStars);
        else
        {
            CountWin?.Invoke(player);
            player.Advance(engine?.WinBonus ?? 0, BonusPopup.GemsOfWin, isLevel: true, engine?.WinStars ?? 0);
            Count(player);
        }
        engine?.TakeWin();
    }

    /// <summary>A lost level costs a life, unless an event has something of its own to lose.</summary>
    public static void Lose(PlayerData player)
    {
        CountLoss(player);
        if (LevelEngines.Current is not { TakesLives: false }) player.AddStamina(-1);
    }

    private static void Count(PlayerData player)
    {
        var level = player.match3Data.level;
        if (level >= KeenLevel && !player.tempData.push_level_gequal44_event)
        {
            player.tempData.push_level_gequal44_event = true;
            AppEventTracker.PushEventLevelUnlock_Gequal44();
        }
        if (level is >= 50 and <= 800 && level % 50 == 0) Tracker.LogEvent($"unlock_level_{level}{(level == 800 ? "_end" : "")}");
    }

    private static void CountLoss(PlayerData player)
    {
        LevelEngines.Current?.TakeLoss();
        CountLost?.Invoke(player);
        if (++player.tempData.loseLevelCount == ManyLosses) AppEventTracker.PushEventLoseLevelCount_Gequa25();
        if (++player.countgameover > ManyGamesOver && !player.tempData.push_40_times_gameover)
        {
            player.tempData.push_40_times_gameover = true;
            Tracker.LogEvent("40_times_Gameover");
        }
        if (player.match3Data.level < 100) Tracker.LogEvent(player.match3Data.level <= 50 ? "game_over_50" : "game_over_50_100");
    }
}
