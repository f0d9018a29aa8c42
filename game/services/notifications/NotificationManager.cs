using System.Text.Json;
using JxCore;
using Velvet.Home;
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>
/// Calls players back to the home map, once they have agreed to it. Alarms are planned anew whenever the game is left:
/// none at night, and never two within half an hour. That lives are full is told by the dressing room.
/// </summary>
public sealed class NotificationManager : Singleton_N<NotificationManager>
{
    /// <summary>What calls are for. Others may use numbers of their own.</summary>
    public const int LOGIN_DAILY = 11, TASK_BUILD_COMPLETE = 12, LAUNCH_TIME = 13;
    public const int DAYS_NOT_COME_3 = 14, DAYS_NOT_COME_7 = 15, DAYS_NOT_COME_15 = 16, EVENT_NEAR_FINISH = 18;

    private const string WantedKey = "map_calls";
    private const int LeastDistance = 1800, WarningOfEnd = 3600;
    private const int FirstHour = 6, LastHour = 22;

    private static readonly TimeSpan Lunch = new(12, 1, 0);

    /// <summary>For who stays away.</summary>
    private static readonly Call[] WhatScheduleBeforeGame =
    [
        new(LOGIN_DAILY, ["notification_login1", "notification_login2"], static () => InDays(1)),
        new(DAYS_NOT_COME_3, ["notification_3daysnotcome"], static () => InDays(3)),
        new(DAYS_NOT_COME_7, ["notification_7daysnotcome"], static () => InDays(7)),
        new(DAYS_NOT_COME_15, ["notification_15daysnotcome"], static () => InDays(15)),
    ];

    /// <summary>For what goes on without the player.</summary>
    private static readonly Call[] WhatCanScheduleDuringGame =
    [
        new(TASK_BUILD_COMPLETE, ["notification_build1", "notification_build2"], UntilBuildsEnd),
        new(LAUNCH_TIME, ["notification_lunchtime1", "notification_lunchtime2"], UntilLunch),
        new(EVENT_NEAR_FINISH, ["notification_eventnearfinish1", "notification_eventnearfinish2"], UntilActivitiesEnd),
    ];

    /// <summary>Random numbers of its own: those of the world are for what is played.</summary>
    private readonly Random chance = new(DateTimeUtility.GetNow().GetHashCode());

    /// <summary>What has been planned, soonest first. Alarms outlive the program, so this does too.</summary>
    private List<Planned> logs = [];

    /// <summary>The player's answer to the offer of calls; none before it was made. Who agrees is called from then on.</summary>
    public static bool? IsWanted
    {
        get => Preferences.Has(WantedKey) ? Preferences.GetInt(WantedKey) == 1 : null;
        set
        {
            Preferences.SetInt(WantedKey, value == true ? 1 : 0);
            Begin();
        }
    }

    private static string FilePath => Folders.PlayerData + "/local_notification_log.db";
    private static double Now => (DateTimeUtility.GetNow() - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Makes the manager if the player has agreed to be called, now or in an earlier run.</summary>
    public static void Begin()
    {
        if (IsWanted == true) _ = Instance;
    }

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

    /// <summary>Plans the calls for who stays away. In play the dressing room does that, so that nobody is called twice.</summary>
    public void OnUserLogin()
    {
        ClearAlarms();
        CancelScheduledLocalNotifications(WhatCanScheduleDuringGame);
        PlanAnew(WhatScheduleBeforeGame);
    }

    /// <summary>Calls the player in so many seconds, unless it is night then. Of two calls that come too close to each other the earlier one stays.</summary>
    public void ScheduleLocalNotification(int id, string message, int delaySec)
    {
        var time = Now + delaySec;
        if (delaySec < 0 || message.Length == 0 || IsNightTime(delaySec)) return;
        if (logs.Exists(planned => planned.timeSec <= time && time - planned.timeSec < LeastDistance)) return;
        if (logs.Find(planned => planned.timeSec > time && planned.timeSec - time < LeastDistance) is { } later) CancelScheduledLocalNotification(later.id);
        var call = new Planned { id = id, msg = MiscUtils.DecodeUTF16(message), timeSec = time };
        logs.Insert(logs.Count(planned => planned.timeSec <= time), call);
        Start(call);
    }

    public void CancelScheduledLocalNotification(int id)
    {
        Platform.Reminders.CancelAlarm(id);
        logs.RemoveAll(planned => planned.id == id);
    }

    protected override void OnPause(bool paused)
    {
        ClearAlarms();
        if (paused) PlanAnew(WhatCanScheduleDuringGame);
    }

    protected override void OnQuit()
    {
        ClearAlarms();
        PlanAnew(WhatCanScheduleDuringGame);
    }

    /// <summary>What is planned anew when the game is left goes; other calls hold.</summary>
    private void ClearAlarms()
    {
        Platform.Reminders.ClearAlarms();
        foreach (var planned in logs)
            if (!Array.Exists(WhatCanScheduleDuringGame, call => call.Id == planned.id) && planned.timeSec > Now) Start(planned);
    }

    private void PlanAnew(Call[] calls)
    {
        CancelScheduledLocalNotifications(calls);
        ScheduleLocalNotifications(calls);
        Files.WriteText(FilePath, PlainJson.Write(logs));
    }

    private void ScheduleLocalNotifications(Call[] calls)
    {
        foreach (var call in calls)
            foreach (var delay in call.GetNotificationDelaySec()) ScheduleLocalNotification(call.Id, GetNotificationContent(call), delay);
    }

    private string GetNotificationContent(Call call) => Texts.Of(call.Texts[chance.Next(call.Texts.Length)]);

    private static void Start(Planned call) =>
        Platform.Reminders.StartAlarm(call.id, (int)Math.Round(call.timeSec - Now), LangConfig.Current.AppNameLocalization(), call.msg);

    private void CancelScheduledLocalNotifications(Call[] calls)
    {
        foreach (var call in calls) CancelScheduledLocalNotification(call.Id);
    }

    private static bool IsNightTime(int delaySec) => DateTimeUtility.GetNow().AddSeconds(delaySec).Hour is < FirstHour or > LastHour;

    /// <summary>Whom it would reach at night, it reaches at ten in the evening of that day.</summary>
    private static int EscapeNightTime(int delaySec)
    {
        var time = DateTimeUtility.GetNow().AddSeconds(delaySec);
        return IsNightTime(delaySec) ? delaySec + (int)(TimeSpan.FromHours(LastHour) - time.TimeOfDay).TotalSeconds : delaySec;
    }

    private static IEnumerable<int> InDays(int days) => [EscapeNightTime(days * 86400)];

    private static IEnumerable<int> UntilBuildsEnd() => UserModel.Current is { } user
        ? user.GetTasks(TaskStatus.Build)
            .Select(id =>
                (int)(user.GetTaskInfo(id).SBuildTime + TaskConfig.Current.GetItem(id)!.buildTime - TimeUtil.GetUTCTimestamp(second: true))) : [];

    /// <summary>From noon on, tomorrow's.</summary>
    private static IEnumerable<int> UntilLunch()
    {
        var now = DateTimeUtility.GetNow();
        return [(int)(now.Date.AddDays(now.Hour < Lunch.Hours ? 0 : 1) + Lunch - now).TotalSeconds];
    }

    private static IEnumerable<int> UntilActivitiesEnd() =>
        ActivityFace.All.Select(static face => (int)(face.Remaining - WarningOfEnd)).Where(static delay => delay > 0);

    /// <summary>A reason to call, with one of its texts.</summary>
    private sealed record Call(int Id, [property: NamesText] string[] Texts, Func<IEnumerable<int>> GetNotificationDelaySec);

    /// <summary>An alarm as it stands in the file; the time is in seconds of local time since 1970.</summary>
    private sealed class Planned
    {
        public int id;
        public string msg = "";
        public double timeSec;
    }
}
