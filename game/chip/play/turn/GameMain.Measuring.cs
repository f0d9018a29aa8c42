/*
 * Sends the level's start and end events to AppEventTracker; MeasureStart stores the level number
 * that the end events reuse, so it has to run before them.
 */
using Velvet.Measuring;
using static Analytics.Feature_LEVEL_TRACKING;

namespace Velvet.ChipCore;

/// <summary>Tells measuring how levels begin and end.</summary>
public sealed partial class GameMain
{
    /// <summary>The player's number of this level.</summary>
    private int level;

    public void Report(TRACKING_STATUS status, TRACKING_BUTTON button) => Measure(TRACKING_TYPE._end, status, button);

    public void TakeLoss() => Measure(TRACKING_TYPE._end, TRACKING_STATUS._lose);

    private void MeasureStart()
    {
        level = PlayerData.GetLevel();
        Measure(TRACKING_TYPE._start, default);
    }

    private void Measure(TRACKING_TYPE type, TRACKING_STATUS status, TRACKING_BUTTON button = default) => AppEventTracker.LogEventLevelStatus(
        level, type, status, button, default, PlayerData.current?.match3Data.turnPlay ?? 0, isGameResult ? remainMoveCount : moveCount);
}
