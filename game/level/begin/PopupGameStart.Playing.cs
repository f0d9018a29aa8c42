/*
 * Takes the player from the start popup into the level, either directly or by way of an advert
 * that adds moves. Both buttons ask CanPlay, freeze the chosen boosters through GiveBoosters and
 * end in Load, which sets the move reduction and hands the frozen action to LevelExit. That action
 * looks up the player and the engine only when it runs, offers the engine each chosen booster, and
 * leaves the charge to LevelDeal. Both ways share isLeaving, so that only one of them loads.
 */
using Match3;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Sessions;
using Yq.Tracker;
using static Analytics.Feature_LEVEL_TRACKING;

namespace Velvet.Levels;

/// <summary>The way into the level.</summary>
public sealed partial class PopupGameStart
{
    /// <summary>By <see cref="HeadStartBoosterType"/>.</summary>
    private static readonly TRACKING_BOOSTER_NAME[] ReportedBoosters =
    [
        TRACKING_BOOSTER_NAME._3moves,
        TRACKING_BOOSTER_NAME._rocket,
        TRACKING_BOOSTER_NAME._bomb,
    ];

    /// <summary>The level loads: nothing else can be asked for.</summary>
    private bool isLeaving;

    public void OnEventButtonGamePlay()
    {
        if (PlayerData.current is not { } player || !CanPlay(player, NeedsConnection(player.match3Data.level))) return;
        Note($"play level {player.match3Data.level}");
        Report(player, TRACKING_BUTTON._play, TRACKING_BOOSTER_NAME.NONE);
        // Set before the advert that may come first, so that a second tap meanwhile fails in
        // CanPlay.
        isLeaving = true;
        var boosters = GiveBoosters;
        if (IsInLevel && !isPlayNextLevel) LevelAdverts.BeforeRetry(player.match3Data.level, () => Load(player, boosters));
        else Load(player, boosters);
    }

    public void OnEventButtonGamePlay3Moves()
    {
        if (PlayerData.current is not { } player || !CanPlay(player, ServiceUtility.RequiredInternet)) return;
        Note($"ads +3 moves level {player.match3Data.level}");
        var boosters = GiveBoosters;
        // Here isLeaving waits for the reward: after an advert that fails, the popup must still
        // answer.
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            // "Play" may have been pressed since the advert was asked for, and two loads must not
            // run.
            if (isLeaving) return;
            isLeaving = true;
            Note("ads +3 moves => reward");
            // The combined action gives the boosters first, then the moves. An exception in the
            // first part would cancel the second, which is one reason why GiveAll catches what a
            // booster throws.
            Load(player, boosters + AddAdvertMoves);
            AppEventTracker.LogEventRewardAd(AdvertPlace, true);
            if (LevelAdverts.CountExtraMoves(player)) Tracker.LogEvent("5_ads_3_moves");
        }, static () =>
        {
            Note("ads +3 moves => fail");
            AppEventTracker.LogEventRewardAd(AdvertPlace, false);
        });
    }

    /// <summary>
    /// Hands the level what is chosen now: an advert before it may outlast a booster that costs nothing for a while. The action must not refer to the popup, or all
    /// pictures of the heroine would stay in memory.
    /// </summary>
    public Action GiveBoosters
    {
        get
        {
            // Drops boosters whose free time is already over before the arrays are copied. The
            // copies then stay as they are, whatever the popup's own arrays go through later.
            EndEndless();
            bool[] chosen = [.. boosterSelected], endless = [.. boosterEndless];
            return () => GiveAll(chosen, endless);
        }
    }

    private static void AddAdvertMoves()
    {
        LevelEngines.Current?.AddAdvertMoves();
        LevelDeal.BringAlong(static () => GlobalEventObserver.InvokeUseHeadStartBoosterEvent(HeadStartBoosterType.Move));
    }

    /// <summary>A booster leaves the stock only when the level has taken it, and not before the first move.</summary>
    private static void GiveAll(bool[] chosen, bool[] endless)
    {
        if (PlayerData.current is not { } player || LevelEngines.Current is not { } engine) return;
        for (var i = 0; i < chosen.Length; i++)
        {
            if (!chosen[i]) continue;
            try
            {
                Give(player, engine, (HeadStartBoosterType)i, endless[i]);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    /// <summary>By how many moves the player gets fewer than the file of a stage says.</summary>
    public static int MoveReduction(int level) => level switch { < 10 => 6, <= 50 => 10, <= 100 => 7, _ => 3 };

    private static void Give(PlayerData player, ILevelEngine engine, HeadStartBoosterType type, bool isEndless)
    {
        if (!engine.TakeHeadStart(type)) return;
        // ReportedBoosters is read by the number of the type. A new type needs its entry there: a
        // missing one would throw here, after the engine took the booster but before its charge is
        // handed on.
        Report(player, TRACKING_BUTTON._select_booster, ReportedBoosters[(int)type]);
        Note($"use booster {type}");
        LevelDeal.BringAlong(() =>
        {
            if (!isEndless) player.match3Data.AddHeadStartBooster(type, -1);
            GlobalEventObserver.InvokeUseHeadStartBoosterEvent(type);
        });
    }

    /// <summary>
    /// True only offline, with the check switched on, from the configured level onwards, and there
    /// only at levels whose Remainder is 0.
    /// </summary>
    private static bool NeedsConnection(int level) => !ServiceUtility.InternetAvailable && GameRemoteConfigHandler.onOffCheckInternet
        && level >= GameRemoteConfigHandler.levelStartCheckInternet && LevelAdverts.Remainder(level, GameRemoteConfigHandler.m3LevelCheckInternet) == 0;

    private bool CanPlay(PlayerData player, bool lacksConnection)
    {
        if (isLeaving) return false;
        // Lack of stamina is only noted here; LetsIn gives the answer.
        if (!lacksConnection && !player.stamina.Available()) Note($"out of stamina level {player.match3Data.level}");
        return LevelGate.LetsIn(player, player.match3Data.level, lacksConnection);
    }

    private static void Load(PlayerData player, Action started)
    {
        Model.Instance.UpdatePlayerDressupData();
        // Written anew for the level about to load, before PlayAgain: level 9 gives 6, levels 10
        // and 50 give 10, level 51 gives 7, level 101 gives 3.
        player.giam_limitmove = MoveReduction(player.match3Data.level);
        LevelExit.PlayAgain(started);
    }

    private static void Report(PlayerData player, TRACKING_BUTTON button, TRACKING_BOOSTER_NAME booster) =>
        AppEventTracker.LogEventLevelStatus(
            player.match3Data.level, TRACKING_TYPE._start, TRACKING_STATUS.NONE, button, booster, player.match3Data.turnPlay, 0);

    private static void Note(string what) => YqTracker.CrashlyticsLog("Popup Game Start: " + what);
}
