using System.Globalization;

namespace Yq.Tracker;

/// <summary>What players do, as events. Nothing here ever fails into the game.</summary>
public static class Tracker
{
    /// <summary>Dollars from which players count as payers of a kind.</summary>
    private static readonly int[] PayingTypes = [2, 5, 10, 20, 50];

    private static int Level => PlayerData.current?.match3Data.level ?? 0;

    /// <summary>A record of the folder "records", after what is known of the player.</summary>
    public static void LogEvent(ValueType eventType) => YqTracker.Guard(() =>
    {
        UpdateUserProperties();
        TrackerController.Instance?.LogEvent(eventType);
    });

    public static void LogEvent(string eventName) => YqTracker.LogEvent(eventName);

    public static void LogEvent(ML_EVENT_TYPE milestone)
    {
        YqTracker.LogEvent($"{milestone}");
        MMPTracker.LogEvent($"{milestone}");
    }

    public static void TrackLevelStart(int level)
    {
        YqTracker.LogEvent("level_start", Parameters(("level", level)));
        MMPTracker.LogEvent("level_start");
    }

    public static void TrackLevelWin(int level, DateTime levelStartTime)
    {
        var parameters = Parameters(("level", Level), ("time_played", SecondsPart(levelStartTime)));
        YqTracker.LogEvent($"checkpoint_{level:00}", parameters);
        YqTracker.LogEvent("level_complete", parameters);
        MMPTracker.LogEvent($"lv_win_{level:00}", parameters);
        MMPTracker.LogEvent("level_achieved", parameters);
        SetUserProperty("level", $"{Level + 1}");
    }

    public static void TrackLevelFail(int level, int levelFailCount, DateTime levelStartTime)
    {
        var parameters = Parameters(("level", level), ("fail_count", levelFailCount), ("time_played", SecondsPart(levelStartTime)));
        YqTracker.LogEvent("level_fail", parameters);
        MMPTracker.LogEvent("level_fail", parameters);
    }

    /// <summary>Tells of a purchase whose price has been added to what the player has spent.</summary>
    public static void TrackIAP(StoreProduct product, float priceInUSD)
    {
        MMPTracker.LogIAPRevenue(product, priceInUSD);
        var spent = PlayerData.current?.tempData.spentIAP ?? 0;
        SetUserProperty("paying_type", $"{PayingTypes.LastOrDefault(least => spent >= least)}");
    }

    public static void TrackAdAppOpen(string adPlacement) => TrackAd("APP_OPEN_AD", "app_open_displayed", adPlacement);
    public static void TrackAdReward(string adPlacement) => TrackAd("REWARDED", "rewarded_displayed", adPlacement);
    public static void TrackAdInterstitial(string adPlacement) => TrackAd("INTERSTITIAL", "inters_displayed", adPlacement);

    internal static IReadOnlyList<KeyValuePair<string, object>> Parameters(params ReadOnlySpan<(string Name, object Value)> values)
    {
        var parameters = new List<KeyValuePair<string, object>>(values.Length);
        foreach (var (name, value) in values) parameters.Add(new(name, value is double ? value : Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""));
        return parameters;
    }

    private static void TrackAd(string type, string displayed, string placement)
    {
        var parameters = Parameters(("level", Level), ("ad_type", type), ("ad_placement", placement));
        YqTracker.LogEvent("ads_log", parameters);
        MMPTracker.LogEvent("ads_log", parameters);
        MMPTracker.LogEvent(displayed, Parameters(("level", Level), ("placement", placement)));
    }

    private static void UpdateUserProperties()
    {
        if (PlayerData.current is not { } player) return;
        SetUserProperty("level", $"{player.match3Data.level}");
        SetUserProperty("total_session", $"{player.enterGameTimeCount}");
        SetUserProperty("total_duration_play", player.durationPlay.ToString(CultureInfo.InvariantCulture));
        SetUserProperty("user_iap", player.tempData.spentIAP == 0 ? "no" : "yes");
        SetUserProperty("character_id", player.dressupData.currentId);
        SetUserProperty("chapter_id", player.dressupData.GetCharacterData()?.currentId);
    }

    private static void SetUserProperty(string name, string? value) => TrackerController.Instance?.SetUserProperties(name, value);

    /// <summary>Only the seconds of the clock count: minutes are left out.</summary>
    private static int SecondsPart(DateTime since) => (DateTimeUtility.GetNow() - since).Seconds;
}
