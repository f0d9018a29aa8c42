/*
 * Becomes the event "iap_tracking" in Tracker.LogEvent, which leaves out a tracking_position that
 * is null.
 */
namespace Analytics;

/// <summary>A purchase begins or ends.</summary>
public readonly record struct Feature_IAP_TRACKING(
    string? tracking_position, string tracking_id, string tracking_value, Feature_IAP_TRACKING.TRACKING_RESULT tracking_result)
{
    public enum TRACKING_RESULT { NONE, _start, _fail, _success }
}
