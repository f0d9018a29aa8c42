/*
 * Passes what players do on to two sides: to analytics through TrackerController, which drops
 * calls until it is ready and while it is in debug, and to attribution and revenue through
 * MMPTracker, which does not ask the controller. Parameters builds the list that both sides take.
 * The level and the user properties are read from PlayerData.current at the moment of the call.
 * LogIAP also writes to the player, adding to the sum from which the paying type is worked out.
 */
using System.Globalization;
using static Analytics.USER_PROPERTIES;

namespace Yq.Tracker;

/// <summary>What players do, as events. Nothing here ever fails into the game.</summary>
public static class Tracker
{
    /// <summary>Dollars from which players count as payers of a kind.</summary>
    private static readonly int[] PayingTypes = [2, 5, 10, 20, 50];

    /// <summary>
    /// Without a player the level is sent as 0.
    /// </summary>
    private static int Level => PlayerData.current?.match3Data.level ?? 0;

    /// <summary>Sends a record of the folder "records", after all that is known of the player.</summary>
    public static void LogEvent(ValueType eventType) => YqTracker.Guard(() =>
    {
        UpdateUserProperties();
        TrackerController.Instance?.LogEvent(eventType);
    });

    /// <summary>
    /// An event that comes before the controller exists is dropped, not kept for later.
    /// </summary>
    public static void LogEvent(string eventName, params IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        TrackerController.Instance?.LogEvent(eventName, parameters);

    /// <summary>Something that was reached, or watched or taken to its end.</summary>
    public static void LogDone(string eventName) => LogEvent(eventName, Parameters(("status", "true")));

    public static void LogEvent(ML_EVENT_TYPE milestone)
    {
        LogEvent($"{milestone}");
        MMPTracker.LogEvent($"{milestone}");
    }

    public static void TrackLevelStart(int level)
    {
        LogEvent("level_start", Parameters(("level", level)));
        // Only analytics hear which level it was; the attribution and revenue services get the
        // bare name.
        MMPTracker.LogEvent("level_start");
    }

    public static void TrackLevelWin(int level, DateTime levelStartTime)
    {
        var parameters = Parameters(("level", Level), ("time_played", SecondsPart(levelStartTime)));
        // The number has two digits at least: level 7 gives "checkpoint_07", level 123
        // "checkpoint_123".
        LogEvent($"checkpoint_{level:00}", parameters);
        LogEvent("level_complete", parameters);
        MMPTracker.LogEvent($"lv_win_{level:00}", parameters);
        MMPTracker.LogEvent("level_achieved", parameters);
        SetUserProperties("level", $"{Level + 1}");
    }

    public static void TrackLevelFail(int level, int levelFailCount, DateTime levelStartTime)
    {
        var parameters = Parameters(("level", level), ("fail_count", levelFailCount), ("time_played", SecondsPart(levelStartTime)));
        LogEvent("level_fail", parameters);
        MMPTracker.LogEvent("level_fail", parameters);
    }

    /// <summary>Adds the price of a purchase, in dollars, to what the player has spent. The caller saves it.</summary>
    public static void LogIAP(float spent)
    {
        if (PlayerData.current is not { } player) return;
        player.tempData.spentIAP += spent;
        // PayingTypes must stay in rising order, since the last step reached is taken: 12 dollars
        // in all give "10", and less than 2 give "0", the default of int.
        SetUserProperties("paying_type", $"{PayingTypes.LastOrDefault(least => player.tempData.spentIAP >= least)}");
    }

    /// <summary>Tells of a purchase that has been credited.</summary>
    public static void TrackIAP(StoreProduct product) => MMPTracker.LogIAPRevenue(product);

    public static void TrackAdAppOpen(string adPlacement) => TrackAd("APP_OPEN_AD", "app_open_displayed", adPlacement);
    public static void TrackAdReward(string adPlacement) => TrackAd("REWARDED", "rewarded_displayed", adPlacement);
    public static void TrackAdInterstitial(string adPlacement) => TrackAd("INTERSTITIAL", "inters_displayed", adPlacement);

    internal static IReadOnlyList<KeyValuePair<string, object>> Parameters(params ReadOnlySpan<(string Name, object Value)> values)
    {
        var parameters = new List<KeyValuePair<string, object>>(values.Length);
        // A double stays a number. Other values become text in the invariant culture, so that 7 is
        // sent as "7" and a fraction keeps its point whatever the language of the device.
        foreach (var (name, value) in values) parameters.Add(new(name, value is double ? value : Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""));
        return parameters;
    }

    /// <summary>
    /// Analytics and the services behind MMPTracker both get "ads_log"; the event named in
    /// displayed goes to MMPTracker alone.
    /// </summary>
    private static void TrackAd(string type, string displayed, string placement)
    {
        var parameters = Parameters(("level", Level), ("ad_type", type), ("ad_placement", placement));
        LogEvent("ads_log", parameters);
        MMPTracker.LogEvent("ads_log", parameters);
        MMPTracker.LogEvent(displayed, Parameters(("level", Level), ("placement", placement)));
    }

    public static void SetUserProperties(string name, string? property) => TrackerController.Instance?.SetUserProperties(name, property);
    public static void SetUserProperties(Analytics.USER_PROPERTIES eventType) => TrackerController.Instance?.SetUserProperties(eventType);

    /// <summary>
    /// Runs before each record that LogEvent sends, so that the properties are as fresh as the
    /// event they go with. Without a player nothing is sent.
    /// </summary>
    public static void UpdateUserProperties()
    {
        if (PlayerData.current is not { } player) return;
        SetUserProperties(new(USER_PROPERTIES_TYPE.level, $"{player.match3Data.level}"));
        SetUserProperties(new(USER_PROPERTIES_TYPE.total_session, $"{player.enterGameTimeCount}"));
        SetUserProperties(new(USER_PROPERTIES_TYPE.total_duration_play, player.durationPlay.ToString(CultureInfo.InvariantCulture)));
        SetUserProperties(new(USER_PROPERTIES_TYPE.user_iap, player.tempData.spentIAP == 0 ? "no" : "yes"));
        SetUserProperties(new(USER_PROPERTIES_TYPE.character_id, player.dressupData.currentId));
        // Without data for the character this is null, which TrackerController does not send.
        SetUserProperties(new(USER_PROPERTIES_TYPE.chapter_id, player.dressupData.GetCharacterData()?.currentId));
    }

    /// <summary>Only the seconds of the clock count: minutes are left out.</summary>
    private static int SecondsPart(DateTime since) => (DateTimeUtility.GetNow() - since).Seconds;
}
