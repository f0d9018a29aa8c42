/*
 * Holds the rows of the ObjectConfig table as items by id, and answers questions about them from
 * memory. Init has to run before anything is looked up, and may run again to replace the lot. The
 * rows stay as read except for specialActiveCount, which the Add and Remove calls move up and
 * down; both go through ChangeCount, which then tells listeners which keys were touched.
 */
using Velvet.Assets;

namespace Velvet.HomeMap;

/// <summary>Everything that stands on the maps.</summary>
public sealed class MapObjectConfig : Singleton<MapObjectConfig>
{
    public const string ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE = "MapObjectConfigSpecialActiveCountItemsChange";

    private readonly OrderedDictionary<string, MapObjectItem> items = [];
    /// <summary>
    /// One set serves each ChangeCount call and is handed to the listeners itself, so its content
    /// holds only until the next call; whoever needs it longer has to copy it.
    /// </summary>
    private readonly HashSet<string> changed = [];

    public static MapObjectConfig Current => Instance;

    public void Init() => Init(ConfigTable.Rows("ObjectConfig", "[MapObjectConfig] Init ObjectConfig"));

    public void Init(JxJSONObject? rows)
    {
        // Add throws on an id that is already there, so a second Init needs an empty table. The
        // new items start with a specialActiveCount of 0.
        items.Clear();
        ConfigTable.Read("ObjectConfig", rows, (id, row) => items.Add(id, Read(id, row)));
    }

    public MapObjectItem? GetItem(string key) => items.GetValueOrDefault(key);
    public IReadOnlyList<string> GetItemKeys() => items.Keys;

    /// <summary>Whether the task puts something on any of the maps.</summary>
    public bool IsBuiltBy(string task) => items.Values.Any(item => item.activeTasks.Exists(group => group.Contains(task)));

    /// <summary>Lets things be there while somebody wants them; each call needs one of <see cref="RemoveItemsSpecialActiveCount"/> later.</summary>
    public void AddItemsSpecialActiveCount(params string[] itemKeys) => ChangeCount(itemKeys, 1);
    public void RemoveItemsSpecialActiveCount(params string[] itemKeys) => ChangeCount(itemKeys, -1);

    /// <summary>What the map is going to show: one of each.</summary>
    public List<SceneObjectPoolManager.PoolObjConfig> GetObjectPoolObjConfigs()
    {
        // Without a user, Skin gives minus the number of build stages, so a thing with three
        // stages is listed with its look -3.
        var user = UserModel.Current;
        // SkinPath takes its folder from the area, so items that name none are left out.
        return [.. items.Values.Where(static item => item.areaId.Length > 0)
            .Select(item =>
                new SceneObjectPoolManager.PoolObjConfig
                {
                    path = item.SkinPath(item.Skin(user)),
                    countConfig = 1,
                    countReal = 1,
                    resource = PoolObjectResource.AssetsBundle,
                })];
    }

    private void ChangeCount(string[] itemKeys, int change)
    {
        changed.Clear();
        foreach (var key in itemKeys)
        {
            // Unknown keys are passed over, yet the event below still goes out, with an empty set
            // if none was known.
            if (GetItem(key) is not { } item) continue;
            changed.Add(key);
            // A key given twice counts twice here but stands once in the set, so the Remove call
            // has to repeat it as well.
            item.specialActiveCount += change;
        }
        EventManager.ExecuteEvent(ITEMS_SPECIAL_ACTIVCE_COUNT_CHANGE, changed);
    }

    private static MapObjectItem Read(string id, JxJSONObject row)
    {
        var item = new MapObjectItem
        {
            id = id,
            special = row.GetBool("special"),
            activeTasks = row["active"].Groups(),
            showTasks = [.. row["show"].Texts()],
            hideTasks = [.. row["hide"].Texts()],
            areaId = row.GetString("areaId", ""),
            skinId = row.GetString("skinId", ""),
            clickAnim = row.GetString("clickAnim", ""),
            clickPointId = row.GetString("clickPoint", ""),
            clickSound = row.GetString("clickSound", ""),
            skinAnim = row.GetString("skinAnim", ""),
            isNoumenonObj = row.GetInt("noumenonObj") == 1,
        };
        // The two lists are read as pairs by position. A mismatch is only logged; the item is
        // kept.
        if (item.showTasks.Count != item.hideTasks.Count)
            JxDebug.LogError("[MapObjectConfig] Init item.showTasks.Count != item.hideTasks.Count. item = " + item);
        return item;
    }
}
