namespace Velvet.HomeMap;

/// <summary>The task that was finished last, and what it has made possible.</summary>
public sealed class TaskLastAndNewState(UserModel user)
{
    private string lastCompleteTask = "";

    /// <summary>Like <see cref="LastCompleteTask"/>, but it stays when everything has been shown.</summary>
    public string lastCompleteTaskNotNull = "";

    /// <summary>-1 for none.</summary>
    public int LastCompleteTaskUiIndex { get; set; } = -1;

    /// <summary>Never saved: it follows from the last task.</summary>
    public List<string> NewUnlockedTask { get; private set; } = [];

    public string LastCompleteTask
    {
        get => lastCompleteTask;
        set
        {
            lastCompleteTask = value;
            if (value.Length == 0) return;
            NewUnlockedTask =
            [
                .. (TaskConfig.Current.GetEffectItems(value) ?? []).Where(id => user.GetTaskInfo(id).Status is TaskStatus.Active or TaskStatus.Build),
            ];
        }
    }

    /// <summary>A task has just been finished.</summary>
    public void Note(string id) => (LastCompleteTaskUiIndex, LastCompleteTask, lastCompleteTaskNotNull) = (0, id, id);

    public void AddNewUnlockedTask(string id) => NewUnlockedTask.Add(id);

    /// <summary>Everything has been shown.</summary>
    public void ClearTaskLastAndNewState()
    {
        (LastCompleteTaskUiIndex, LastCompleteTask) = (-1, "");
        NewUnlockedTask.Clear();
    }

    public void Reset()
    {
        ClearTaskLastAndNewState();
        lastCompleteTaskNotNull = "";
    }

    public TaskLastAndNewState Copy() => new(user)
    {
        lastCompleteTask = lastCompleteTask,
        lastCompleteTaskNotNull = lastCompleteTaskNotNull,
        LastCompleteTaskUiIndex = LastCompleteTaskUiIndex,
        NewUnlockedTask = [.. NewUnlockedTask],
    };

    /// <summary>Some new task is not just the next one of its chain.</summary>
    public bool WillHasAnimation() =>
        NewUnlockedTask.Exists(static id => id.Length > 0 && (!TaskConfig.Current.IsInGroup(id) || TaskConfig.Current.IsGroupFirst(id)));

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["lastCompleteTask"] = LastCompleteTask;
        json["lastCompleteTaskUiIndex"] = LastCompleteTaskUiIndex;
        json["lastCompleteTaskNotNull"] = lastCompleteTaskNotNull;
        return json;
    }

    /// <summary>Reads the state, which counts only while the table still has all of its tasks.</summary>
    public void DeserializeFromJson(JxJSONObject? json, UserDataDeserializeType type)
    {
        if (type == UserDataDeserializeType.ServerOverride) Reset();
        else if (json is { isDict: true }) Read(json);
    }

    private void Read(JxJSONObject json)
    {
        LastCompleteTask = json.GetString("lastCompleteTask", "");
        LastCompleteTaskUiIndex = json.GetInt("lastCompleteTaskUiIndex", -1);
        lastCompleteTaskNotNull = json.GetString("lastCompleteTaskNotNull") is { Length: > 0 } shown ? shown : LastCompleteTask;
        var tasks = TaskConfig.Current.items;
        if (!tasks.ContainsKey(LastCompleteTask) || !NewUnlockedTask.TrueForAll(tasks.ContainsKey)) Reset();
    }
}
