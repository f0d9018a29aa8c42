/*
 * Adds to a level's event counters: bombs count only while the balloon activity has awards at
 * stake, red elements by the configured scoreMagnification.
 */
using Velvet.Activities;

namespace Velvet.Players;

/// <summary>What a level brings to events.</summary>
public sealed partial class LevelLog
{
    public void AddOneBombForEventC()
    {
        if (ActivityManager.Instance?.GetIsShowAwardsInLevel(ActivityType.DailyEvent_Balloon_A) == true) bombGenerateCountForEventC++;
    }

    public void AddRedElementElimCount() => redElementCountForCarEvent += ToyCarActivityConfig.Current.scoreMagnification;
}
