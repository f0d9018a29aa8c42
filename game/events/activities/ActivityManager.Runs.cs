using System.Globalization;
using Velvet.Popups;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>Which runs there are: read at the start, handed out by the calendar, forgotten when they are over.</summary>
public sealed partial class ActivityManager
{
    private readonly ActivityConfigDataModel configs = new();

    /// <summary>None before the player's file has been read.</summary>
    private ActivityUserDataModel? records;

    private static long Now => TimeUtil.GetUTCTimestamp(second: true);

    public void OnGameInited()
    {
        configs.Deserialize();
        records = UserModel.Current?.GetDataModel<ActivityUserDataModel>();
        OrderActionManager.RegisterAction(this);
        UpdateActivitiesInfo(configs.Data, serverTime: 0);
        FollowCalendar();
        _ = TimeManager_N.Instance;
        EventManager.RegisterEvent(TimeManager_N.LocalCrossDayEvent, OnNewDay);
    }

    /// <summary>Takes over a list of runs. One that is over, or was missed, does not begin again.</summary>
    public void UpdateActivitiesInfo(JxJSONObject activities, long serverTime)
    {
        // What has been reached since the last save counts too.
        records?.SerializeToJson(UserDataSerializeType.Local);
        for (var i = 0; i < activities.count; i++)
        {
            if (TypeOf(activities[i]) is { } type) Update(type, activities[i]!, serverTime);
        }
        SerializeToJson();
    }

    /// <summary>Takes over which runs the server knows: others end, and what is new is asked for.</summary>
    public void OnResponseActivityList(JxJSONObject? list)
    {
        var latest = new Dictionary<ActivityType, int>();
        foreach (var run in list.Entries().OrderBy(static run => run.GetInt("activityID")))
            if (TypeOf(run) is { } type) latest[type] = run.GetInt("activityID");
        var known = new HashSet<int>();
        foreach (var run in configs.Data.Entries())
        {
            var id = run.GetInt("activityID");
            known.Add(id);
            if (TypeOf(run) is not { } type || latest.GetValueOrDefault(type) == id || GetActivityStatus(type) == ActivityStatus.Closed) continue;
            if (GetController(type) is { } activity && activity.GetConfig().Id == id) activity.Close(byServer: true);
        }
        SerializeToJson();
        RequestOpenedActivitiesInfo(latest.Values.Where(id => !known.Contains(id)).ToList());
    }

    /// <summary>A run begins when the player comes to the map in its time.</summary>
    public void OnEnteredMapScene()
    {
        // A map that is opened by itself has had no launch before it.
        if (records is null) OnGameInited();
        BeginRunOfNow();
        Tell(static activity => activity.OnEnteredMapScene());
    }

    /// <summary>Called on the map: on arrival, and when the end of another run has been seen.</summary>
    public void BeginRunOfNow()
    {
        PassOverEnds();
        if (FollowCalendar() is { } type && GetController(type) is { } activity && activity.GetActivityStatus() == ActivityStatus.Opened) Begin(activity);
    }

    /// <summary>Whoever was not on the map on the day on which something ended has missed it.</summary>
    private void PassOverEnds()
    {
        EndRuns();
        foreach (var ended in Controllers.Values.Where(static run => IsEndUnseen(run) && IsPast(run.GetConfig().CloseTime))) ended.PassOverEnd();
    }

    /// <summary>The progress of the last run of a kind that is over and that the player has seen.</summary>
    public T? GetLastCloseUserModel<T>(ActivityType type) where T : ActivityUserModel, new()
    {
        if (LastClosed(type, static record => record.GetBool("isOpenCutsceneTriggered")) is not { } id) return null;
        var progress = new T();
        progress.DeserializeFromJson(RecordOf(id));
        return progress;
    }

    public void SerializeToJson()
    {
        configs.Serialize();
        records?.SerializeToJson(UserDataSerializeType.Local);
    }

    private static void RequestOpenedActivitiesInfo(List<int> activityIDs)
    {
        if (activityIDs.Count > 0) GameServerHelper.Instance?.GetActivityInfo(JsonParts.From(activityIDs));
    }

    private static ActivityType? TypeOf(JxJSONObject? run) =>
        run is { isDict: true } && run.GetString("type") is { } name && Enum.TryParse<ActivityType>(name, out var type) && type.ToString() == name ? type : null;

    private static void Begin(IActivityController activity)
    {
        var progress = activity.GetUserModel();
        progress.startTime = progress.lastRefreshTime = Now;
        progress.timeLeft = activity.GetConfig().CloseTime - progress.startTime;
        activity.Start();
    }

    private void Update(ActivityType type, JxJSONObject run, long serverTime)
    {
        var id = run.GetInt("activityID");
        var record = RecordOf(id);
        var isInTime = Now >= run.GetLong("startAt") && Now < run.GetLong("endAt");
        if (serverTime > 0 && !isInTime) return;
        // Only a clock that was ahead can have ended it before its time. It goes on with its record, which also says what it has paid.
        if (isInTime && record?.GetBool("isClosed") == true && !record.GetBool("isWithdrawn"))
        {
            (record["isClosed"], record["isCloseCutsceneFinished"]) = (false, false);
            (record["timeLeft"], record["lastRefreshTime"]) = (run.GetLong("endAt") - Now, Now);
        }
        if (IsSeenToItsEnd(record) || !isInTime && record?.GetLong("startTime") is null or 0)
        {
            Remove(type, id);
            return;
        }
        // What the last run has left unseen, such as a chest, is none of this one's.
        if (GetController(type) is { } last && last.GetConfig().Id != id && last.GetActivityStatus() is ActivityStatus.Closed) RemoveController(type);
        if (GetController(type, autoCreate: true) is not { } activity) return;
        activity.Init();
        activity.SetConfigData(run);
        activity.SetUserModelData(record, serverTime);
    }

    /// <summary>Hands out the run of now, unless another one still goes on. Tells its kind.</summary>
    private ActivityType? FollowCalendar()
    {
        if (records is null || GameManager_N.Instance is not { User: { } user }) return null;
        Forget();
        if (Controllers.Values.Any(static activity => activity.GetActivityStatus() is ActivityStatus.Started or ActivityStatus.Completed)) return null;
        var run = ActivityCalendar.RunAt(TimeUtil.GetNow(), next => Kinds.ContainsKey(Enum.Parse<ActivityType>(next.Type)) && next.IsOpenTo(user));
        if (run is null) return null;
        var type = Enum.Parse<ActivityType>(run.Type);
        // The last run of its kind shows its end first.
        if (GetController(type) is { } last && last.GetConfig().Id != run.Id && IsEndUnseen(last)) return null;
        var list = JxJSONObject.CreateList();
        list.Add(run.SerializeToJson());
        UpdateActivitiesInfo(list, Now);
        return type;
    }

    /// <summary>Ends what was over in the middle of a level, or what the clock, set back, would let go on.</summary>
    private void EndRuns()
    {
        foreach (var activity in Controllers.Values)
        {
            if (activity.GetUserModel() is not { isClosed: false, startTime: > 0, timeLeft: var left }) continue;
            if (left <= ActivityController.LastSecond || Now >= activity.GetConfig().CloseTime) activity.Close(byServer: false);
        }
    }

    /// <summary>Keeps only the last run of each kind among those that are over.</summary>
    private void Forget()
    {
        EndRuns();
        SerializeToJson();
        for (var i = configs.Data.count - 1; i >= 0; i--)
        {
            if (TypeOf(configs.Data[i]) is not { } type) continue;
            var run = configs.Data[i]!;
            var id = run.GetInt("activityID");
            var record = RecordOf(id);
            var isMissed = Now >= run.GetLong("endAt") && record?.GetLong("startTime") is null or 0;
            var isPast = record?.GetBool("isClosed") == true && LastClosed(type) != id;
            // A run that is still to come was begun by a wrong clock, or the clock is wrong now: its record is kept until then.
            if (!isMissed && !isPast && Now >= run.GetLong("startAt")) continue;
            Remove(type, id);
            configs.Data.RemoveAt(i);
            if (isMissed) records!.Data.Remove(Key(id));
        }
        records!.KeepLatest();
    }

    private int? LastClosed(ActivityType type, Predicate<JxJSONObject>? isWanted = null)
    {
        JxJSONObject? last = null;
        for (var i = 0; i < configs.Data.count; i++)
        {
            if (configs.Data[i] is not { } run || TypeOf(run) != type) continue;
            if (RecordOf(run.GetInt("activityID")) is not { } record || !record.GetBool("isClosed") || isWanted?.Invoke(record) == false) continue;
            if (last is null || Order(run).CompareTo(Order(last)) > 0) last = run;
        }
        return last?.GetInt("activityID");

        static (long, int) Order(JxJSONObject run) => (run.GetLong("startAt"), run.GetInt("activityID"));
    }

    /// <summary>The run is over, and the map has not shown its end yet. Until it has, or the day has passed, no other run of its kind begins.</summary>
    private static bool IsEndUnseen(IActivityController activity) => activity.GetUserModel() is { isClosed: true, isCloseCutsceneFinished: false };
    private static bool IsSeenToItsEnd(JxJSONObject? record) => record?.GetBool("isClosed") == true && record.GetBool("isCloseCutsceneFinished");

    /// <summary>It lies on an earlier day.</summary>
    private static bool IsPast(long time) => TimeManager_N.IsCrossDay(Now, time, couldBackCross: false);

    private static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);
    private JxJSONObject? RecordOf(int id) => records?.GetActivityData(Key(id));

    private void Remove(ActivityType type, int id)
    {
        if (GetController(type)?.GetConfig().Id == id) RemoveController(type);
    }

    /// <summary>Nothing ends while a level is played; the map asks again.</summary>
    private void OnNewDay()
    {
        if (GameManager_N.Instance?.isLevelScene() == false) FollowCalendar();
    }

    private void OnArchivingChanged()
    {
        Tell(static activity => activity.OnArchivingChanged());
        SerializeToJson();
        UpdateActivitiesInfo(configs.Data, serverTime: 0);
    }

    private void Reset(UserModel user)
    {
        if (!user.CurrUser) return;
        Tell(static activity => activity.Close(byServer: false));
        Controllers.Clear();
        configs.Reset();
        configs.Serialize();
    }
}
