/*
 * Loads the points of the map from a table and answers whether the player's tasks make a point
 * active or a boss. Init has to run before anything is asked; it also binds OnUserTaskChanged to
 * the player's tasks. Both questions go through Ask, which keeps the answers by key until that
 * handler empties them.
 */
using JxCore;

namespace Velvet.HomeMap;

/// <summary>The points of the map, and which of them the player's tasks have opened. What was asked once is kept until a task changes.</summary>
public sealed class MapPointConfig : Singleton<MapPointConfig>
{
    private readonly OrderedDictionary<string, MapPointItem> items = [];
    private readonly Dictionary<string, bool> active = [];
    private readonly Dictionary<string, bool> boss = [];

    public static MapPointConfig Current => Instance;

    public IReadOnlyList<MapPointItem> Items => items.Values;

    public void Init()
    {
        // Unbound first, so that a repeated Init doesn't bind the handler on top of an earlier
        // binding.
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
        items.Clear();
        OnUserTaskChanged(null);
        // Add throws on a second row with the same id.
        ConfigTable.Read("MapPointConfig", "[MapPointConfig] Init Config", (id, row) => items.Add(id, Read(id, row)));
        ModelBinder.BindProp(nameof(ModelPropKey.UserTask), OnUserTaskChanged);
    }

    public MapPointItem? GetItem(string key)
    {
        var item = items.GetValueOrDefault(key);
        if (item is null) JxDebug.LogError("[MapPointConfig] GetItem not found key = " + key);
        return item;
    }

    public bool ItemIsActive(string key, UserModel user) => Ask(active, key, item => user.IsActive(item.activeTasks, item.unactiveTasks));
    /// <summary>
    /// Without bossStart tasks the answer is false before the user is asked; the item's boss flag
    /// plays no part.
    /// </summary>
    public bool ItemIsBoss(string key, UserModel user) => Ask(boss, key, item => item.bossStart.Count > 0 && user.IsActive(item.bossStart, item.bossEnd));

    public void OnUserTaskChanged(object? value)
    {
        active.Clear();
        boss.Clear();
    }

    private bool Ask(Dictionary<string, bool> known, string key, Func<MapPointItem, bool> answer)
    {
        if (known.TryGetValue(key, out var last)) return last;
        // An unknown key gives false and isn't kept, so GetItem logs it each time. Answers are
        // kept without the user, so callers have to mean the same one until the next clearing.
        return GetItem(key) is { } item && (known[key] = answer(item));
    }

    private static MapPointItem Read(string id, JxJSONObject row)
    {
        // Only an exact name of ActivityType is parsed, as Parse would throw on an unknown one; a
        // missing or unknown name gives the default.
        var item = new MapPointItem
        {
            id = id,
            activeTasks = row["active"].Groups(),
            unactiveTasks = row["unactive"].Groups(),
            order = row.GetInt("order"),
            boss = row.GetBool("boss"),
            type = row.GetInt("type"),
            mutexPoints = [.. row["mutexPoints"].Texts()],
            bossStart = [.. row["bossStart"].Texts()],
            bossEnd = [.. row["bossEnd"].Texts()],
            CutsceneIds = [.. row["cutscene"].Texts()],
            sActions = [.. row["sAction"].Texts()],
            mActions = [.. row["mActions"].Texts()],
            mMaxCount = row.GetInt("mMaxCount"),
            activeActivity = Enum.GetNames<ActivityType>().Contains(row.GetString("activeActivity", ""))
                ? Enum.Parse<ActivityType>(row.GetString("activeActivity", ""))
                : default,
        };
        // Groups of both lists belong together by index. A mismatch is only logged, and the item
        // is still used.
        if (item.activeTasks.Count != item.unactiveTasks.Count)
            JxDebug.LogError("[MapPointConfig] Init item.activeTasks.Count != item.unactiveTasks.Count. item = " + item);
        return item;
    }
}
