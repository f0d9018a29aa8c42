using Velvet.HomeMap;

namespace Velvet.Players;

/// <summary>What the player has done on the map, and the tutorials seen there.</summary>
public sealed partial class UserModel
{
    private const string SailToIsland = "T_AtticSailToIsland";

    private readonly Dictionary<string, TaskInfo> tasks = [];
    private readonly Dictionary<string, SkinStatus> skins = [];
    private readonly Dictionary<string, SkinGroupStatus> skinGroups = [];
    private readonly Dictionary<string, string> objNames = [];
    private readonly Dictionary<string, bool> events = [];
    private readonly HashSet<int> passedTutorIndexSet = [];
    private readonly HashSet<int> completedTutorialIds = [];

    /// <summary>Tasks whose end the player has not seen yet, the first one first.</summary>
    public List<string> EndedBuilds { get; } = [];

    /// <summary>The last egg hunt whose spoon is here.</summary>
    public int SpoonOfHunt { get; set; }

    /// <summary>Where the tutorial stands.</summary>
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

    /// <summary>The same for lists at every place.</summary>
    public bool IsActive(IReadOnlyList<IReadOnlyList<string>> activeTasks, IReadOnlyList<IReadOnlyList<string>> unactiveTasks) =>
        activeTasks.Count == 0 || activeTasks.Zip(unactiveTasks).Any(pair => IsAllActive(pair.First, pair.Second));

    /// <summary>The farthest map that the player can go to.</summary>
    public MapType CurrentTopMap() => IsActive(SailToIsland) ? MapType.Island : MapType.House;

    public SkinStatus GetSkinStatus(string id) => skins.TryGetValue(id, out var skin) ? skin : skins[id] = new(this, id);

    public SkinGroupStatus? GetSkinGroupStatus(string id)
    {
        if (SkinConfig.Current.GetGroupItems(id) is null) return null;
        return skinGroups.TryGetValue(id, out var group) ? group : skinGroups[id] = new(id);
    }

    public bool IsLockSkin(string id, int index) => !GetSkinStatus(id).UnlockSkins.Contains(index) && !IsFreeInGroup(id, index);

    /// <summary>The looks of a thing that the player may choose, in the order of the table.</summary>
    public List<SkinItem> GetUnlockSkins(string id) => SkinConfig.Current.GetItems(id).FindAll(item => !IsLockSkin(id, item.index));

    public void GetSkin(string key, TrackGotSource trackSource, bool newSkin)
    {
        var (id, index) = SkinItem.GetIdAndIndex(key);
        GetSkinStatus(id).GotSkin(index, trackSource, newSkin);
    }

    public bool HasObjectName(string key) => objNames.ContainsKey(key);
    public string GetObjectName([NamesText("objName.default.")] string key) => GetObjectName(key, this);

    /// <summary>What the player calls something on the map, or what everybody calls it.</summary>
    public static string GetObjectName([NamesText("objName.default.")] string key, UserModel? user) =>
        user?.objNames.GetValueOrDefault(key) ?? LangConfig.Current.GetDefaultLangByKey("objName.default." + key);

    public void SetObjectName(string key, string name)
    {
        objNames[key] = name;
        EventManager.ExecuteEvent(OBJECT_NAME_CHANGED);
    }

    public void ResetTutor() => passedTutorIndexSet.Clear();
    public void SetTutorPassed(int index) => passedTutorIndexSet.Add(index);
    public bool IsTutorPassed(int index) => passedTutorIndexSet.Contains(index);
    public void AddCompletedTutorialId(int id) => completedTutorialIds.Add(id);
    public bool IsCompletedTutorialId(int id) => completedTutorialIds.Contains(id);

    private bool IsPending(string task) => task.Length == 0 || !IsActive(task);

    private bool IsFreeInGroup(string id, int index) =>
        SkinConfig.Current.GetGroupIdBySkinId(id) is { } group && GetSkinGroupStatus(group)?.UnlockSkins.Contains(index) == true;

    private void ResetTutorials()
    {
        passedTutorIndexSet.Clear();
        completedTutorialIds.Clear();
        TutorIndex = 1;
    }

    private void ResetMap()
    {
        MakeTasks();
        UpdateTasks();
        EndedBuilds.Clear();
        SpoonOfHunt = 0;
        skins.Clear();
        skinGroups.Clear();
        objNames.Clear();
        events.Clear();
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
