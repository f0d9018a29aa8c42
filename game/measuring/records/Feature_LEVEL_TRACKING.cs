/*
 * Becomes the event "level_tracking" in Tracker.LogEvent; one shape serves a level's start,
 * actions and end, because choices that do not apply are NONE and fall out.
 */
namespace Analytics;

/// <summary>A level begins, goes on or ends.</summary>
public readonly record struct Feature_LEVEL_TRACKING(
    string tracking_lv_current,
    string tracking_turn_play,
    string tracking_move_count,
    Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME tracking_booster_name,
    Feature_LEVEL_TRACKING.TRACKING_TYPE tracking_type,
    Feature_LEVEL_TRACKING.TRACKING_STATUS tracking_status,
    Feature_LEVEL_TRACKING.TRACKING_BUTTON tracking_button)
{
    /// <summary>
    /// The underscore lets a name begin with a digit, as in _3moves, and is sent with it.
    /// </summary>
    public enum TRACKING_BOOSTER_NAME { NONE, _3moves, _rocket, _bomb, _thunder, _cross, _hammer }

    public enum TRACKING_TYPE { NONE, _start, _action, _end }

    public enum TRACKING_STATUS { NONE, _win, _lose, _replay }

    public enum TRACKING_BUTTON { NONE, _select_booster, _play, _replay, _use_booster, _continue, _ads_coin, _more_moves }
}
