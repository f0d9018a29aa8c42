namespace Velvet.HomeMap;

/// <summary>The rules of building: what is paid, how long it takes, and that nobody misses how it ends.</summary>
public static class Builders
{
    /// <summary>Comes with the id of a task whose end the player has seen.</summary>
    public const string SeenEvent = "MapTaskSeen";

    /// <summary>So many tasks can be built side by side.</summary>
    public const int Count = 3;

    /// <summary>The time of a build. No fields have to be set aside for another one: each task has a record of its own, and is built once.</summary>
    private static readonly TimedPart<TaskInfo> Work = new()
    {
        Kind = TimeKind.Duration,
        Own = static task => task.Time,
        Time = static task => task.SBuildTime > 0 && TaskConfig.Current.GetItem(task.Id) is { } item ? new(task.SBuildTime, task.SBuildTime + item.buildTime) : default,
    };

    public static bool AreBusy(UserModel user) => user.GetTasks(TaskStatus.Build).Count >= Count;

    public static bool CanPay(UserModel user, TaskItem task) => user.StarInfo.Star >= task.starCost;

    /// <summary>There are stars and hands for the task.</summary>
    public static bool CanBegin(UserModel user, string id) =>
        TaskConfig.Current.GetItem(id) is { } task && CanPay(user, task) && (task.buildTime <= 0 || !AreBusy(user));

    /// <summary>Seconds until a task that is being built is done; 0 when its time is over.</summary>
    public static int TimeLeft(TaskInfo task) => Work.Left(task);

    /// <summary>Pays a task and sets to work. Stars, time and task are one save: false leaves all as it was.</summary>
    public static bool Begin(UserModel user, TaskItem item)
    {
        var task = user.GetTaskInfo(item.id);
        if (task.Status != TaskStatus.Active || !CanPay(user, item) || item.buildTime > 0 && AreBusy(user)) return false;
        user.StarInfo.ReduceStar(item.starCost, UseStarSourceType.Task);
        (task.starNum, task.SBuildTime) = (item.starCost, (long)TimeUtil.GetUTCTimestamp());
        if (item.buildTime <= 0) End(user, task);
        else task.SetStatus(TaskStatus.Build, triggerEvent: true);
        UserFile.Write(user);
        return true;
    }

    /// <summary>Ends the work on a task, however long it would still take. The caller saves.</summary>
    public static void Finish(UserModel user, string id)
    {
        var task = user.GetTaskInfo(id);
        if (task.Status == TaskStatus.Build) End(user, task);
    }

    /// <summary>Ends what is ready by now, also what became ready while the game was closed.</summary>
    public static void FinishDue(UserModel user)
    {
        var due = user.GetTasks(TaskStatus.Build).FindAll(id => TimeLeft(user.GetTaskInfo(id)) == 0);
        if (due.Count == 0) return;
        foreach (var id in due) Finish(user, id);
        UserFile.Write(user);
    }

    /// <summary>How much waits on a map, or on all: ends of tasks, and tasks that can begin.</summary>
    public static int CountNews(UserModel user, MapType? map = null) => user.GetTasks().Count(id =>
        (map is null || AreaConfig.Current.GetItem(TaskConfig.Current.GetItem(id)!.areaId)?.MapType == map.ToString())
        && (user.EndedBuilds.Contains(id) || user.GetTaskInfo(id) is var task && task.Status switch
        {
            TaskStatus.Build => TimeLeft(task) == 0,
            TaskStatus.Active => CanBegin(user, id),
            _ => false,
        }));

    /// <summary>The player has seen how a task ended, and has chosen what there was to choose.</summary>
    public static void MarkSeen(UserModel user, string id)
    {
        if (!user.EndedBuilds.Remove(id)) return;
        if (user.EndedBuilds.Count == 0) user.taskLastAndNewState.ClearTaskLastAndNewState();
        UserFile.Write(user);
        EventManager.ExecuteEvent(SeenEvent, id);
    }

    private static void End(UserModel user, TaskInfo task)
    {
        if (!user.EndedBuilds.Contains(task.Id)) user.EndedBuilds.Add(task.Id);
        task.SetStatus(TaskStatus.Finish, triggerEvent: true);
        user.taskLastAndNewState.Note(task.Id);
    }
}
