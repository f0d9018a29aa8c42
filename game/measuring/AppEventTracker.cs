/*
 * Turns what happens in the game into events and passes them to Tracker. The class keeps no state
 * and checks no conditions: each call sends, so whoever calls decides when an event is due and
 * whether it may be repeated. Numbers become text here, while the kinds of event come in as enums
 * and go on unchanged. Ads take a longer way, through LogAd for the details and then through a
 * second call to Tracker.
 */
using Analytics;
using Yq.Tracker;

namespace Velvet.Measuring;

/// <summary>Where the game tells what its player does.</summary>
public static class AppEventTracker
{
    /// <summary>Tells what was touched around a level. Its beginning and its end are told apart from that, once an attempt.</summary>
    public static void LogEventLevelStatus(
        int level,
        Feature_LEVEL_TRACKING.TRACKING_TYPE type,
        Feature_LEVEL_TRACKING.TRACKING_STATUS status,
        Feature_LEVEL_TRACKING.TRACKING_BUTTON button,
        Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME booster,
        int turnPlay,
        int moveCount) =>
        Tracker.LogEvent(new Feature_LEVEL_TRACKING($"{level}", $"{turnPlay}", $"{moveCount}", booster, type, status, button));

    /// <summary>
    /// Two reports leave here. The first carries the result and the state of the device; the second
    /// gets just the position and is sent for a failed ad as well.
    /// </summary>
    public static void LogEventRewardAd(string position, bool result)
    {
        LogAd(Feature_AD_TRACKING.TRACKING_TYPE._reward, position, result);
        Tracker.TrackAdReward(position);
    }

    /// <summary>
    /// Works like LogEventRewardAd, with the type for interstitials and its own second call.
    /// </summary>
    public static void LogEventInterstitialAd(string position, bool result)
    {
        LogAd(Feature_AD_TRACKING.TRACKING_TYPE._inters, position, result);
        Tracker.TrackAdInterstitial(position);
    }

    /// <summary>
    /// The value comes as finished text, so its format is up to the caller. A null position is
    /// handed on as it is.
    /// </summary>
    public static void LogEventIap(string? position, string id, string value, Feature_IAP_TRACKING.TRACKING_RESULT result) =>
        Tracker.LogEvent(new Feature_IAP_TRACKING(position, id, value, result));

    /// <summary>
    /// The amount is sent as text, 30 as "30". No range is checked, so zero or a negative number
    /// would go out unchanged.
    /// </summary>
    public static void LogEventGem(Feature_GEM_TRACKING.TRACKING_TYPE type, string item, int value) =>
        Tracker.LogEvent(new Feature_GEM_TRACKING(type, item, $"{value}"));

    /// <summary>
    /// Built like the gem event but with a class of its own, which keeps the two currencies apart
    /// in the reports.
    /// </summary>
    public static void LogEventCoin(Feature_COIN_TRACKING.TRACKING_TYPE type, string item, int value) =>
        Tracker.LogEvent(new Feature_COIN_TRACKING(type, item, $"{value}"));

    /// <summary>
    /// The currency goes out under the name of its enum member, so renaming a member of
    /// CurrencyType also changes what is reported.
    /// </summary>
    public static void LogEventDressup(
        Feature_DRESSUP_TRACKING.TRACKING_TYPE type, string id, string chapter, string character, int index, CurrencyType currency, int value) =>
        Tracker.LogEvent(new Feature_DRESSUP_TRACKING(type, id, chapter, character, $"{index}", $"{currency}", $"{value}"));

    /// <summary>
    /// The type comes first here but last in the constructor, as in LogEventTutorial; the texts
    /// between them would swap without a compile error.
    /// </summary>
    public static void LogEventStory(Feature_STORY_TRACKING.TRACKING_TYPE type, string chapter, string character, int index) =>
        Tracker.LogEvent(new Feature_STORY_TRACKING(chapter, character, $"{index}", type));

    public static void LogEventTutorial(Feature_TUTORIAL_TRACKING.TRACKING_TYPE type, string name, int index) =>
        Tracker.LogEvent(new Feature_TUTORIAL_TRACKING(name, $"{index}", type));

    /// <summary>
    /// The arguments become part of the event's name: character "A" and chapter "2" give
    /// finish_character_A_2. Each new pair therefore makes a new event, and another order of the
    /// parts would break the link to events already counted.
    /// </summary>
    public static void LogEventFinishChapter(string character, string chapter) => Tracker.LogEvent($"finish_character_{character}_{chapter}");

    /// <summary>
    /// For events that consist of their type alone, with no further values.
    /// </summary>
    public static void LogEventFeature(ML_EVENT_TYPE eventType) => Tracker.LogEvent(eventType);

    /// <summary>
    /// This method and the other PushEvent methods send one fixed event and count nothing. The
    /// limit in the name, here 5 videos, has to be checked by the caller before the call.
    /// </summary>
    public static void PushEvent5RewardVideos() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_5_ads);
    public static void PushEvent7RewardVideos() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_7_ads);
    public static void PushEvent10RewardVideos() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_10_ads);
    public static void PushEvent15RewardVideos() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_15_ads);
    /// <summary>
    /// An event of its own: calling this does not also send the one for 5 videos.
    /// </summary>
    public static void PushEvent5RewardVideos3Move() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_5_ads_3move);
    /// <summary>
    /// The limit of 25 stands only in the method's name; the event itself carries no count.
    /// </summary>
    public static void PushEventLoseLevelCount_Gequa25() => Tracker.LogEvent(ML_EVENT_TYPE.feature_selecterd_level_fail_01);
    public static void PushEventLevelUnlock_Gequal44() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_level_unlock_44);
    public static void PushEventGemEarned_Gequal800() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_earn_gem_800);
    /// <summary>
    /// The sum spent is not sent along, just the fact that the caller found the limit reached.
    /// </summary>
    public static void PushEventSpentIAP_Gequal_5Dollar() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_in_app_purchase_5);
    public static void PushEvent7FreeGemByAdsRewardVideo() => Tracker.LogEvent(ML_EVENT_TYPE.feature_selected_predict_ad_gem_end);
    public static void PushEventWinLevelCount_Gequal53() => Tracker.LogEvent(ML_EVENT_TYPE.feature_selected_level_win_01);
    public static void PushEventFinishChapter1() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_complete_chapter_1);
    public static void PushEventFinishC1C1() => Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_complete_chapter_1);

    /// <summary>
    /// Gathers what both kinds of ad report. Connection and ad removal are read at the moment of
    /// the call, so it should follow the ad directly to describe the state the ad ran in. Any reach
    /// other than None counts as _yes. Without player data the ads count as not removed, since the
    /// pattern fails on null and gives _no.
    /// </summary>
    private static void LogAd(Feature_AD_TRACKING.TRACKING_TYPE type, string position, bool result) => Tracker.LogEvent(new Feature_AD_TRACKING(type, position,
        result ? Feature_AD_TRACKING.TRACKING_RESULT._succeed : Feature_AD_TRACKING.TRACKING_RESULT._fail,
        Network.Reach != Reach.None ? Feature_AD_TRACKING.TRACKING_INTERNET._yes : Feature_AD_TRACKING.TRACKING_INTERNET._no,
        PlayerData.current is { noAds: true } ? Feature_AD_TRACKING.TRACKING_REMOVE_ADS._yes : Feature_AD_TRACKING.TRACKING_REMOVE_ADS._no));
}
