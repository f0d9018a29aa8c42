using Velvet.Activities;

namespace Velvet.Desktop.Staging;

/// <summary>A run of a timed activity that goes on whatever the date and the player's level are.</summary>
internal static class TrialRun
{
    private const int Hours = 62;

    /// <summary>Begins it anew; its opening has been seen already.</summary>
    public static T Begin<T>(ActivityType type) where T : ActivityController
    {
        var activity = (T)ActivityManager.Instance!.GetController(type, autoCreate: true)!;
        var now = TimeUtil.GetUTCTimestamp(second: true);
        activity.Init();
        activity.SetConfigData(new ActivityConfig { Id = (int)type, Type = $"{type}", OpenTime = now, CloseTime = now + Hours * 3600 }.SerializeToJson());
        activity.SetUserModelData(null, serverTime: 0);
        var progress = activity.GetUserModel();
        progress.startTime = progress.lastRefreshTime = now;
        progress.timeLeft = Hours * 3600;
        progress.isOpenCutsceneTriggered = progress.isOpenCutsceneFinished = true;
        // The next level is one that counts for it.
        PlayerData.current!.match3Data.level = LevelRoad.LevelsOf(LevelBoard.Grid)[0];
        return activity;
    }
}
