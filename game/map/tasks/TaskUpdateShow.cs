namespace Velvet.HomeMap;

/// <summary>Gives stars back when the table of tasks has changed since the player paid.</summary>
public sealed partial class TaskUpdateShow
{
    static TaskUpdateShow() => VelvetEngine.World.OnReset(ClearData);

    /// <summary>The stars owed to the player, never below 0.</summary>
    public static int starNum { get; set; }

    public static void ClearData() => starNum = 0;

    public static JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["taskStarNum"] = starNum;
        return json;
    }

    public static void DeserializeFromJson(JxJSONObject json) => starNum = Math.Max(json.GetInt("taskStarNum"), 0);

    /// <summary>Brings a player's record in line with the table.</summary>
    /// <param name="removed">The records of tasks that the table no longer has.</param>
    public static void MergeData(UserModel user, IEnumerable<TaskInfo> removed)
    {
        foreach (var (id, item) in TaskConfig.Current.items)
        {
            var task = user.GetTaskInfo(id);
            if (IsPaid(task)) Refund(task, item);
            if (task.Status == TaskStatus.Build && item.buildTime == 0) Finish(user, task);
            if (task.Status == TaskStatus.Finish && TaskConfig.Current.GetGroups(id) is { } group) FinishBefore(user, group);
        }
        foreach (var task in removed)
        {
            if (IsPaid(task)) starNum += task.starNum;
        }
        starNum = Math.Max(starNum, 0);
    }

    private static bool IsPaid(TaskInfo task) => task.Status is TaskStatus.Build or TaskStatus.Finish;

    private static void Refund(TaskInfo task, TaskItem item)
    {
        starNum += task.starNum - item.starCost;
        task.starNum = item.starCost;
    }

    private static void Finish(UserModel user, TaskInfo task)
    {
        task.SetStatus(TaskStatus.Finish, triggerEvent: true);
        user.taskLastAndNewState.Note(task.Id);
    }

    /// <summary>Whatever comes before a finished task of a chain is finished.</summary>
    private static void FinishBefore(UserModel user, List<string> group)
    {
        var isFinished = false;
        for (var i = group.Count - 1; i >= 0; i--)
        {
            var task = user.GetTaskInfo(group[i]);
            if (task.Status == TaskStatus.Finish) isFinished = true;
            else if (isFinished) task.SetStatus(TaskStatus.Finish, triggerEvent: false);
        }
    }
}
