namespace Velvet.GridCore;

/// <summary>What acts once a move has come to rest, one after another.</summary>
public sealed partial class Engine
{
    public bool CheckRoundEndTasks() => false;

    /// <summary>After a booster only telephones act.</summary>
    public bool CheckRoundEndTasksUseProp() => false;

    public bool TryTriggerClockCountDown() => false;

    /// <summary>Alarm clocks gain the moves that were bought.</summary>
    public bool TryTriggerClockCountUp(int value) => false;
    public bool TryTriggerCuckooClockCountDown() => false;
    public bool TryRingNextTelephone() => false;
    public bool TrySwitchCurtains() => false;
    public bool DyeRugsTakeEffect() => false;
    public bool ChangeAlternater() => false;
    public bool SprawlCottonCandy() => false;

    public void ObstacleDisappear(CellModel cell)
    {
    }
}
