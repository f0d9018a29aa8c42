/*
 * Groups the answers from a table by the thing they belong to, and picks those that fit a number
 * of touches, the player's tasks and the current map. Each item remembers whether it is active;
 * checkItemKeys tells GetItems when that has to be worked out again. A change of tasks or map
 * empties the set, so the work is done at the next touch of a thing and not at the change itself.
 */
using JxCore;

namespace Velvet.HomeMap;

/// <summary>How the things of the map answer to being touched again and again.</summary>
public sealed class ClickFeedbackConfig : Singleton<ClickFeedbackConfig>
{
    private readonly Dictionary<string, List<ClickFeedbackItem>> items = [];

    /// <summary>Things whose answers have been looked at since the player's last step.</summary>
    private readonly HashSet<string> checkItemKeys = [];

    public static ClickFeedbackConfig Current => Instance;

    /// <summary>Every answer of every thing.</summary>
    public IEnumerable<ClickFeedbackItem> All => items.Values.SelectMany(static answers => answers);

    public void Init()
    {
        items.Clear();
        // New items start inactive, so a key left over here would keep them from ever being
        // checked until the next change.
        checkItemKeys.Clear();
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
        ModelBinder.UnbindProp(nameof(ModelPropKey.CurrentMap), OnMapChange);
        ConfigTable.Read("ClickFeedbackConfig", "[ClickFeedbackConfig] Init Config", Add);
        ModelBinder.BindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
        ModelBinder.BindProp(nameof(ModelPropKey.CurrentMap), OnMapChange);
    }

    /// <summary>Fills a list with the answers of a thing, in their order, from one that is drawn by chance.</summary>
    public void GetItems(List<ClickFeedbackItem> found, string key, int clickCount, UserModel user)
    {
        found.Clear();
        if (!items.TryGetValue(key, out var answers)) return;
        // Add is true only for the first look at this key since the set was emptied.
        var check = checkItemKeys.Add(key);
        // With three answers and a start of 2, the order is 2, 0, 1. The list is never empty, as
        // Add creates it together with its first item.
        var first = RandomSource.Range(0, answers.Count);
        for (var i = 0; i < answers.Count; i++)
        {
            var answer = answers[(first + i) % answers.Count];
            // IsActive has to stand first: it refreshes the item even when the count doesn't fit,
            // and later calls rely on that. Counts of 3, 0 fit the third touch and all after it.
            if (answer.IsActive(check, user) && answer.IsInClickCountArr(clickCount)) found.Add(answer);
        }
    }

    public void OnUserTaskChanged(object? value) => checkItemKeys.Clear();
    public void OnMapChange(object? value) => checkItemKeys.Clear();

    private void Add(string id, JxJSONObject row)
    {
        var item = new ClickFeedbackItem
        {
            id = id,
            objId = row.GetString("obj", ""),
            mutex = row.GetInt("mutex") != 0,
            actions = [.. row["actions"].Texts()],
            clickCounts = [.. row["clickCount"].Entries().Select(static count => count.i)],
            activeTasks = [.. row["active"].Texts()],
            unactiveTasks = [.. row["unactive"].Texts()],
            cutsceneIds = [.. row["cutscene"].Texts()],
            unlockMaps = [.. row["unlockMaps"].Texts()],
        };
        // A mismatch is only logged; the item is added all the same.
        if (item.activeTasks.Count != item.unactiveTasks.Count)
            JxDebug.LogError("[ClickFeedbackConfig] Init item.activeTasks.Count != item.unactiveTasks.Count. item = " + item);
        if (!items.TryGetValue(item.objId, out var answers)) items[item.objId] = answers = [];
        answers.Add(item);
    }
}
