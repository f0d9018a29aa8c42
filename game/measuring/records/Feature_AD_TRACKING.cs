/*
 * Becomes the event "ad_tracking" when given to Tracker.LogEvent, with the names of the properties
 * as keys and their values as text; a choice left at NONE is not sent.
 */
namespace Analytics;

/// <summary>An advert was shown, or should have been.</summary>
public readonly record struct Feature_AD_TRACKING(
    Feature_AD_TRACKING.TRACKING_TYPE tracking_type,
    string tracking_position,
    Feature_AD_TRACKING.TRACKING_RESULT tracking_result,
    Feature_AD_TRACKING.TRACKING_INTERNET tracking_internet,
    Feature_AD_TRACKING.TRACKING_REMOVE_ADS tracking_remove_ads)
{
    public enum TRACKING_TYPE { NONE, _reward, _inters, _banner }

    public enum TRACKING_RESULT { NONE, _fail, _succeed }

    public enum TRACKING_INTERNET { NONE, _yes, _no }

    public enum TRACKING_REMOVE_ADS { NONE, _yes, _no }
}
