/*
 * Becomes the event "dressup_tracking" in Tracker.LogEvent, so renaming a property or an enum
 * member changes what is sent.
 */
namespace Analytics;

/// <summary>Clothes are tried on or chosen.</summary>
public readonly record struct Feature_DRESSUP_TRACKING(
    Feature_DRESSUP_TRACKING.TRACKING_TYPE tracking_type,
    string tracking_id,
    string tracking_chapter,
    string tracking_character,
    string tracking_index,
    string tracking_currency,
    string tracking_value)
{
    public enum TRACKING_TYPE { NONE, _start, _apply }
}
