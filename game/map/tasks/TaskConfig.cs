/*
 * Turns the rows of the task table into items and two indexes that the rest of the task code asks.
 * Init empties everything, reads each row through Add, and forms the chains only when all rows are
 * in. TaskInfo uses the waiting tasks to offer what a finished task makes possible, and
 * TaskUpdateShow uses the chains to finish what comes before a finished task. Init has to run
 * before player records are made, because a new TaskInfo takes its stars from here.
 * CheckCharacterConfig only logs and changes nothing.
 */
namespace Velvet.HomeMap;

/// <summary>The decoration tasks, the chains that they form, and which tasks wait for which.</summary>
public sealed class TaskConfig : Singleton<TaskConfig>
{
    private readonly Dictionary<string, List<string>> groups = [];
    /// <summary>
    /// Turns activeTaskArr around: when B needs A, the list under A holds B.
    /// </summary>
    private readonly Dictionary<string, List<string>> effectItems = [];

    public static TaskConfig Current => Instance;

    /// <summary>By id, in the order of the table.</summary>
    public OrderedDictionary<string, TaskItem> items { get; } = [];

    public TaskItem? GetItem(string id) => items.GetValueOrDefault(id);

    /// <summary>The tasks of a chain by its first one.</summary>
    public List<string>? GetGroups(string head) => groups.GetValueOrDefault(head);

    /// <summary>The tasks that wait for a task.</summary>
    public List<string>? GetEffectItems(string id) => effectItems.GetValueOrDefault(id);

    public bool IsInGroup(string id) => GetItem(id) is { groupIndex: not -1 };
    public bool IsGroupFirst(string id) => GetItem(id) is { groupIndex: 0 };
    /// <summary>
    /// Places count from 0, so in a chain of three the last task has index 2, and 2 + 1 equals the
    /// length.
    /// </summary>
    public bool IsGroupLast(string id) => GetItem(id) is { groupIndex: not -1 } item && item.groupIndex + 1 == GetGroups(item.groupHead)?.Count;

    public void Init() => Init(ConfigTable.Rows("TaskConfig", "[TaskConfig] Init TaskConfig"));

    /// <summary>Takes the tasks by their ids.</summary>
    public void Init(JxJSONObject? rows)
    {
        items.Clear();
        groups.Clear();
        effectItems.Clear();
        var successors = new Dictionary<string, string>();
        ConfigTable.Read("TaskConfig", rows, (id, row) => Add(id, row, successors));
        foreach (var head in successors.Keys)
        {
            // An id that has a successor but is nobody's successor starts a chain. With A to B and
            // B to C, only A qualifies, and the chain is A, B, C. This waits for the last row
            // because a row may name a predecessor that stands further down. Tasks that form a
            // ring have no such start, so they get no group and keep index -1.
            if (!successors.ContainsValue(head)) FormGroup(head, successors);
        }
    }

    /// <summary>Logs each character or fact that two tasks unlock, or whose own table names another task than the one that unlocks it.</summary>
    public void CheckCharacterConfig()
    {
        var people = CharacterInfoConfig.Current;
        Check("角色", static task => task.UnLockCharactors, id => people.characterInfos.GetValueOrDefault(id)?.taskId);
        Check("角色趣事", static task => task.UnlockFunFacts, id => people.funfacts.GetValueOrDefault(id)?.taskId);
    }

    private void Check(string kind, Func<TaskItem, string[]> unlocked, Func<string, string?> taskOf)
    {
        // Shared by all tasks, so an id is reported as a duplicate also when the same task lists
        // it twice. An id missing from its own table gives null and is logged as a mismatch.
        var known = new HashSet<string>();
        foreach (var task in items.Values)
        {
            foreach (var id in unlocked(task))
            {
                if (!known.Add(id)) JxDebug.LogError($"{kind}解锁重复配置：{id}");
                if (taskOf(id) != task.id) JxDebug.LogError($"{kind}解锁配置错误：{id} {taskOf(id)} {task.id}");
            }
        }
    }

    private void Add(string id, JxJSONObject row, Dictionary<string, string> successors)
    {
        List<string> before = [.. row["active"].Texts()];
        // A row marked this way in its first entry is left out entirely: no item, no waiting entry
        // and no link in a chain.
        if (before is ["PendingEditing" or "Obsolete", ..]) return;
        items[id] = ReadItem(id, row, before);
        foreach (var needed in before)
        {
            // The needed task may not have been read yet, so its list is made on first mention.
            if (!effectItems.TryGetValue(needed, out var waiting)) effectItems[needed] = waiting = [];
            waiting.Add(id);
        }
        if (row.GetString("groupPre") is not { Length: > 0 } previous) return;
        // A task has one successor at most. The first row to claim a predecessor keeps it, and a
        // later one is logged and not linked to it.
        if (!successors.TryAdd(previous, id)) JxDebug.LogError("[TaskConfig] Init TaskConfig more than one groupPre = " + previous);
    }

    private static TaskItem ReadItem(string id, JxJSONObject row, List<string> before)
    {
        // The icon lies in the folder of its area unless it is a common one: "lamp" in area "Hall"
        // becomes "Hall/lamp", while "Common/lamp" stays.
        var (icon, area) = (row.GetString("icon", ""), row.GetString("areaId", ""));
        return new()
        {
            id = id,
            activeTaskArr = before,
            starCost = row.GetInt("star"),
            icon = icon.StartsWith("Common/") ? icon : area + "/" + icon,
            buildTime = row.GetInt("buildTime"),
            buildFree = row.GetBool("buildFree"),
            sBuildCutsceneId = row.GetString("sBuildCSID", ""),
            eBuildCutsceneId = row.GetString("eBuildCSID", ""),
            buildIcon = row.GetString("buildIcon", ""),
            areaId = area,
            localMailWhenFinish = [.. row["localMailWhenFinish"].Texts()],
            UnLockCharactors = [.. row["unLockCharactor"].Texts()],
            UnlockFunFacts = [.. row["unLockFunFact"].Texts()],
        };
    }

    private void FormGroup(string head, Dictionary<string, string> successors)
    {
        var group = groups[head] = [];
        var place = 0;
        // Follows the links until an id has no successor and the lookup gives null. An id without
        // an item is logged and skipped, but the walk goes on to its successors and the place
        // still counts up.
        for (var id = head; id != null; id = successors.GetValueOrDefault(id), place++)
        {
            if (GetItem(id) is not { } item)
            {
                JxDebug.LogError($"[TaskConfig] SetItemGroupIndex no group currId = {id}, head = {head}, currIndex = {place}");
                continue;
            }
            (item.groupHead, item.groupIndex) = (head, place);
            group.Add(id);
        }
    }
}
