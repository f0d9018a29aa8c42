/*
 * Keeps the looks of each object, and the groups whose members share sets of free looks, in
 * dictionaries that Init fills from two tables. Groups are read first, then looks; neither step
 * checks its ids against the other. ConfigTable.Read logs a faulty row and goes on with the next.
 * Lookups read only these dictionaries, so they find nothing until the tables are read.
 */
namespace Velvet.Players;

/// <summary>All looks of the things on the map, and the groups that share their free ones.</summary>
public sealed partial class SkinConfig : Singleton<SkinConfig>
{
    private readonly Dictionary<string, List<SkinItem>> items = [];
    /// <summary>
    /// Holds one group for each object: the first that names it.
    /// </summary>
    private readonly Dictionary<string, string> skinIdToGroupId = [];
    private readonly Dictionary<string, SkinGroupItem> groupItems = [];

    public static SkinConfig Current => Instance;

    /// <summary>The looks of an object in the order of the table.</summary>
    public List<SkinItem> GetItems(string skinId) => items.GetValueOrDefault(skinId) ?? [];

    public SkinItem? GetItem(string skinId, int index) => GetItems(skinId).Find(item => item.index == index);

    public SkinItem? GetItem(string key)
    {
        // Only a key of exactly two parts is split, as "Sofa_2" into "Sofa" and 2; any other is
        // looked up as an empty id with index 0.
        var (id, index) = SkinItem.GetIdAndIndex(key);
        return GetItem(id, index);
    }

    /// <summary>
    /// A live view, not a copy: adding looks while somebody enumerates it makes the enumeration
    /// fail.
    /// </summary>
    public IEnumerable<string> GetItemKeys() => items.Keys;

    /// <summary>There is something to choose.</summary>
    public bool CanEdit(string skinId) => GetItems(skinId).Count > 1;

    public SkinGroupItem? GetGroupItems(string groupId) => groupItems.GetValueOrDefault(groupId);
    public string? GetGroupIdBySkinId(string skinId) => skinIdToGroupId.GetValueOrDefault(skinId);

    /// <summary>Reads both tables.</summary>
    public void Init()
    {
        skinIdToGroupId.Clear();
        groupItems.Clear();
        ConfigTable.Read("SkinGroupConfig", "[SkinConfig] Init SkinGroupConfig", AddGroup);
        InitSkinConfig(ConfigTable.Rows("SkinConfig", "[SkinConfig] Init SkinConfig"));
    }

    /// <summary>
    /// Replaces all looks but leaves the groups alone, so rows from elsewhere can be tried without
    /// Init.
    /// </summary>
    public void InitSkinConfig(JxJSONObject? rawData)
    {
        items.Clear();
        ConfigTable.Read("SkinConfig", rawData, (_, row) =>
        {
            // Reading comes before the list is made, so a row that fails leaves no empty entry
            // behind.
            var item = ReadItem(row);
            if (!items.TryGetValue(item.id, out var looks)) items[item.id] = looks = [];
            looks.Add(item);
        });
    }

    private void AddGroup(string id, JxJSONObject row)
    {
        var group = new SkinGroupItem(id);
        List<int> indexes = [.. row["index"].Numbers()];
        // Too few for a set of three, so the group is kept without sets; an empty list passes
        // without a log.
        if (indexes.Count is 1 or 2)
        {
            JxDebug.LogError($"[SkinConfig] _skinIdToGroupId error index.count = {indexes.Count}, GameConfig.SKINGROUP_INIT_COUNT = {GameConfig.SKINGROUP_INIT_COUNT}");
        }
        foreach (var skinId in row["skinIds"].Texts())
        {
            group.skinIds.Add(skinId);
            // An object named by two groups stays mapped to the first, yet is in the skinIds of
            // both.
            if (!skinIdToGroupId.TryAdd(skinId, id))
            {
                JxDebug.LogError($"[SkinConfig] _skinIdToGroupId error skinId = {skinId}, id = {id}, id2 = {skinIdToGroupId[skinId]}");
            }
        }
        var mutex = new HashSet<(int, int)>();
        foreach (var pair in row["mutex"].Entries())
        {
            // Entries without exactly two numbers are ignored. The order in a pair is free, as
            // SkinGroupItem checks both ways.
            if (pair is { count: 2 }) mutex.Add((pair[0]!.i, pair[1]!.i));
        }
        // Numbers 1, 2, 3, 4 with the pair (1, 2) give two sets: 1, 3, 4 and 2, 3, 4.
        group.GenerateAllIndexGroups(indexes, mutex);
        // Three numbers can give one set at most, so only longer lists are expected to leave a
        // choice.
        if (indexes.Count > GameConfig.SKINGROUP_INIT_COUNT && group.AllIndexGroups.Count < 2)
        {
            JxDebug.LogError("[SkinConfig] Init SkinGroupConfig groupItem.AllIndexGroups.Count < 2. groupItem.id = " + id);
        }
        groupItems[id] = group;
    }

    /// <summary>
    /// The icon path is "areaId/icon", and a row without a location takes its areaId instead.
    /// </summary>
    private static SkinItem ReadItem(JxJSONObject row) => new()
    {
        id = row.GetString("id", ""),
        index = row.GetInt("index"),
        objs = [.. row["objs"].Texts()],
        unlockByVisit = row.GetInt("unlockByVisit"),
        initFree = row.GetBool("initFree"),
        coinCost = row.GetInt("coin"),
        icon = row.GetString("areaId", "") + "/" + row.GetString("icon", ""),
        cutsceneIds = [.. row["cutscene"].Texts()],
        location = row.GetString("location", row.GetString("areaId", "")),
        editorIcon = row.GetString("editorIcon", ""),
        furnitureType = row.GetString("furnitureType", ""),
    };
}
