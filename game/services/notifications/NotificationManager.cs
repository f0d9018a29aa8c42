using System.Text.Json;
using JxCore;
using Velvet.Activities;
using Velvet.App;
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>
/// Calls players back to the home map, once they have agreed to it. Alarms are planned anew whenever the game is left:
/// none at night, and never two within half an hour. That lives are full is told by the dressing room.
/// </summary>
public sealed class NotificationManager : Singleton_N<NotificationManager>
{
    private const int TaskBuildComplete = 12, LaunchTime = 13, EventNearFinish = 18;

    private const int LeastDistance = 1800, WarningOfEnd = 3600;
    private const int FirstHour = 6, LastHour = 22;

    private static readonly TimeSpan Lunch = new(12, 1, 0);

    private static readonly Call[] Calls =
    [
        new(TaskBuildComplete, ["notification_build1", "notification_build2"], UntilBuildsEnd),
        new(LaunchTime, ["notification_lunchtime1", "notification_lunchtime2"], UntilLunch),
        new(EventNearFinish, ["notification_eventnearfinish1", "notification_eventnearfinish2"], UntilActivitiesEnd),
    ];

    /// <summary>Its own: the world's belongs to what is played.</summary>
    private readonly Random chance = new(DateTimeUtility.GetNow().GetHashCode());

    /// <summary>What has been planned, soonest first. Alarms outlive the program, so this does too.</summary>
    private List<Planned> logs = [];

    private static string FilePath => Folders.PlayerData + "/local_notification_log.db";
    private static double Now => (DateTimeUtility.GetNow() - DateTime.UnixEpoch).TotalSeconds;

    protected override void OnCreate()
    {
        try
        {
            logs = PlainJson.Read<List<Planned>>(Files.ReadText(FilePath) ?? "") ?? [];
        }
        catch (JsonException error)
        {
            Log.Warning($"The planned alarms cannot be read: {error.Message}");
        }
        logs.RemoveAll(static planned => planned is null || planned.timeSec < Now);
    }

    protected override void OnPause(bool paused)
    {
        Platform.Reminders.ClearAlarms();
        if (paused) PlanAnew();
    }

    protected override void OnQuit()
    {
        Platform.Reminders.ClearAlarms();
        PlanAnew();
    }

    private void PlanAnew()
    {
        foreach (var call in Calls) CancelScheduledLocalNotification(call.Id);
        foreach (var call in Calls)
        {
            foreach (var delay in call.Delays()) ScheduleLocalNotification(call.Id, Texts.Of(call.Texts[chance.Next(call.Texts.Length)]), delay);
        }
        Files.WriteText(FilePath, PlainJson.Write(logs));
    }

    /// <summary>Of two that come too close to each other the earlier one stays.</summary>
    private void ScheduleLocalNotification(int id, string message, int delaySec)
    {
        var time = Now + delaySec;
        if (delaySec < 0 || IsNightTime(delaySec) || logs.Exists(planned => planned.timeSec <= time && time - planned.timeSec < LeastDistance)) return;
        if (logs.Find(planned => planned.timeSec > time && planned.timeSec - time < LeastDistance) is { } later) CancelScheduledLocalNotification(later.id);
        logs.Insert(logs.Count(planned => planned.timeSec <= time), new() { id = id, msg = message, timeSec = time });
        Platform.Reminders.StartAlarm(id, delaySec, LangConfig.Current.AppNameLocalization(), message);
    }

    private void CancelScheduledLocalNotification(int id)
    {
        Platform.Reminders.CancelAlarm(id);
        logs.RemoveAll(planned => planned.id == id);
    }

    private static bool IsNightTime(int delaySec) => DateTimeUtility.GetNow().AddSeconds(delaySec).Hour is < FirstHour or > LastHour;

    private static IEnumerable<int> UntilBuildsEnd() => GameManager_N.Instance?.User is { } user
        ? user.GetTasks(TaskStatus.Build)
            .Select(id =>
                (int)(user.GetTaskInfo(id).SBuildTime + TaskConfig.Current.GetItem(id)!.buildTime - TimeUtil.GetUTCTimestamp(second: true))) : [];

    /// <summary>From noon on, tomorrow's.</summary>
    private static IEnumerable<int> UntilLunch()
    {
        var now = DateTimeUtility.GetNow();
        return [(int)(now.Date.AddDays(now.Hour < Lunch.Hours ? 0 : 1) + Lunch - now).TotalSeconds];
    }

    private static IEnumerable<int> UntilActivitiesEnd() => ActivityManager.Instance is { } activities
        ? activities.Controllers.Values.Select(static running => (int)(running.GetUserModel().timeLeft - WarningOfEnd)).Where(static delay => delay > 0) : [];

    /// <summary>A reason to call, with one of its texts.</summary>
    private sealed record Call(int Id, [property: NamesText] string[] Texts, Func<IEnumerable<int>> Delays);

    /// <summary>An alarm as it stands in the file; the time is in seconds of local time since 1970.</summary>
    private sealed class Planned
    {
        public int id;
        public string msg = "";
        public double timeSec;
    }
}
