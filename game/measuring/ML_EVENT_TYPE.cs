/*
 * Names the milestones that Tracker.LogEvent turns into text and sends to analytics as they stand
 * and to attribution with a prefix, so renaming a member renames its event.
 */
namespace Yq.Tracker;

/// <summary>Milestones, sent by these very names.</summary>
public enum ML_EVENT_TYPE
{
    EventName,
    Feature_selected_5_ads,
    Feature_selected_7_ads,
    Feature_selected_10_ads,
    Feature_selected_15_ads,
    Feature_selected_5_ads_3move,
    Feature_selected_complete_chapter_1,
    feature_selected_level_win_01,
    feature_selecterd_level_fail_01,
    feature_selected_predict_ad_gem_end,
    Feature_selected_level_unlock_44,
    Feature_selected_earn_gem_800,
    Feature_selected_in_app_purchase_5,
}
