using JxCore;
using Velvet.HomeMap;

namespace Velvet.Players;

/// <summary>What the player has done on the map, and the tutorials seen there.</summary>
public sealed partial class UserModel
{
    private const string SailToIsland = "T_AtticSailToIsland";

    internal static readonly RecordPart MapPart = new("tasks", "tasksUpdate", "taskLastAndNewState", "passedTutorIndex", "completedTutorialIds", "events")
    {
        Begin = static user => user.ResetMap(),
        ChangeAccount = static user => user.taskLastAndNewState.Reset(),
        Write = static (user, json, type) => user.WriteMap(json, type),
        Read =
        [
            static (user, json, type) => user.ReadTasks(json, type),
            static (user, json, type) => user.taskLastAndNewState.DeserializeFromJson(json["taskLastAndNewState"], type),
            static (user, json, _) => Refill(user.passedTutorIndexSet, json["passedTutorIndex"]),
            static (user, json, _) => Refill(user.completedTutorialIds, json["completedTutorialIds"]),
            static (user, json, _) => Refill(user.events, json["events"], static isSet => isSet.b),
        ],
        Values =
        [
            new("tutorIndex", static user => user.TutorIndex, static (user, value) => user.TutorIndex = value.i),
            new(
                "endedBuilds",
                static user => JsonParts.From(user.EndedBuilds),
                static (user, value) => user.EndedBuilds.AddRange(value.Texts().Where(TaskConfig.Current.items.ContainsKey))),
            new("roomToShow", static user => user.RoomToShow, static (user, value) => user.RoomToShow = value.s ?? ""),
            new("spoonOfHunt", static user => user.SpoonOfHunt, static (user, value) => user.SpoonOfHunt = value.i),
        ],
    };

    private readonly Dictionary<string, TaskInfo> tasks = [];
    private readonly Dictionary<string, bool> events = [];
    private readonly HashSet<int> passedTutorIndexSet = [];
    private readonly HashSet<int> completedTutorialIds = [];
    private TaskLastAndNewState? lastTask;

    public TaskLastAndNewState taskLastAndNewState => lastTask ??= new(this);

    /// <summary>Tasks whose end the player has not seen yet, the first one first.</summary>
    public List<string> EndedBuilds { get; } = [];

    /// <summary>A room that has opened and that the player has not been led to yet; empty for none.</summary>
    public string RoomToShow { get; set; } = "";

    /// <summary>The last egg hunt that has given the player its spoon.</summary>
    public int SpoonOfHunt { get; set; }

    /// <summary>A step of the tutorial that older games noted. It is only kept in the record.</summary>
    public int TutorIndex { get; set; }

    /// <summary>The record of a task; one that the table doesn't have gets a fresh one each time.</summary>
    public TaskInfo GetTaskInfo(string id) => tasks.GetValueOrDefault(id) ?? new TaskInfo(this, id);

    /// <summary>The tasks with one of the given states, or all, in the order of the table.</summary>
    public List<string> GetTasks(params IReadOnlyCollection<TaskStatus> statuses) =>
        [.. TaskConfig.Current.items.Keys.Where(id => statuses.Count == 0 || statuses.Contains(GetTaskInfo(id).Status))];

    /// <summary>The task is finished, or there is none to finish.</summary>
    public bool IsActive(string activeTask) => activeTask.Length == 0 || GetTaskInfo(activeTask).Status == TaskStatus.Finish;

    /// <summary>All tasks of the first list are finished and none of the second.</summary>
    public bool IsAllActive(IEnumerable<string> activeTasks, IEnumerable<string> unActiveTasks) =>
        activeTasks.All(IsActive) && unActiveTasks.All(IsPending);

    /// <summary>At some place the task of the first list is finished and that of the second is not. Empty lists ask for nothing.</summary>
    public bool IsActive(IReadOnlyList<string> activeTasks, IReadOnlyList<string> unactiveTasks) =>
        activeTasks.Count == 0 || activeTasks.Zip(unactiveTasks).Any(pair => IsActive(pair.First) && IsPending(pair.Second));

    /// <summary>The same where a whole list stands at each place: all tasks of the one have to be finished, and none of the other.</summary>
    public bool IsActive(IReadOnlyList<IReadOnlyList<string>> activeTasks, IReadOnlyList<IReadOnlyList<string>> unactiveTasks) =>
        activeTasks.Count == 0 || activeTasks.Zip(unactiveTasks).Any(pair => IsAllActive(pair.First, pair.Second));

    /// <summary>The farthest map that the player can go to.</summary>
    public MapType CurrentTopMap() => IsActive(SailToIsland) ? MapType.Island : MapType.House;

    public void ResetTutor() => passedTutorIndexSet.Clear();
    public void SetTutorPassed(int index) => passedTutorIndexSet.Add(index);
    public bool IsTutorPassed(int index) => passedTutorIndexSet.Contains(index);
    public void AddCompletedTutorialId(int id) => completedTutorialIds.Add(id);
    public bool IsCompletedTutorialId(int id) => completedTutorialIds.Contains(id);

    private bool IsPending(string task) => task.Length == 0 || !IsActive(task);

    private void ResetMap()
    {
        passedTutorIndexSet.Clear();
        completedTutorialIds.Clear();
        TutorIndex = 1;
        MakeTasks();
        UpdateTasks();
        EndedBuilds.Clear();
        (RoomToShow, SpoonOfHunt) = ("", 0);
        events.Clear();
        if (!CurrUser) return;
        TaskUpdateShow.ClearData();
        taskLastAndNewState.Reset();
        ModelBinder.OnPropChanged(nameof(ModelPropKey.UserTask), "");
    }

    private void WriteMap(JxJSONObject json, UserDataSerializeType type)
    {
        json["passedTutorIndex"] = JsonParts.From(passedTutorIndexSet);
        json["completedTutorialIds"] = JsonParts.From(completedTutorialIds);
        json["events"] = Map(events, static isSet => isSet);
        json["tasks"] = Map(tasks.Where(static task => task.Value.Status != TaskStatus.Unactive), static task => task.SerializeToJson());
        json["tasksUpdate"] = TaskUpdateShow.SerializeToJson();
        if (type == UserDataSerializeType.Local) json["taskLastAndNewState"] = taskLastAndNewState.SerializeToJson();
    }

    /// <summary>Tasks that the table no longer has give their stars back.</summary>
    private void ReadTasks(JxJSONObject json, UserDataDeserializeType type)
    {
        if (type == UserDataDeserializeType.ServerOverride)
        {
            MakeTasks();
            if (CurrUser) TaskUpdateShow.ClearData();
        }
        if (CurrUser && json.TryGet("tasksUpdate", out var owed)) TaskUpdateShow.DeserializeFromJson(owed!);
        var removed = new List<TaskInfo>();
        foreach (var (id, record) in json["tasks"].Members())
        {
            var task = GetTaskInfo(id);
            task.DeserializeFromJson(record);
            if (!this.tasks.ContainsKey(id)) removed.Add(task);
        }
        UpdateTasks();
        if (!CurrUser) return;
        TaskUpdateShow.MergeData(this, removed);
        if (type == UserDataDeserializeType.ServerOverride) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserTask), "");
    }

    private void MakeTasks()
    {
        tasks.Clear();
        foreach (var id in TaskConfig.Current.items.Keys) tasks[id] = new(this, id);
    }

    /// <summary>Offers the tasks whose time has come.</summary>
    private void UpdateTasks()
    {
        foreach (var task in tasks.Values) task.AmendmentActiveStatus(triggerEvent: true);
    }
}
