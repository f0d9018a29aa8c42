using System.IO;

namespace Velvet.HomeMap;

/// <summary>The areas of all maps in the order in which they open.</summary>
public sealed class AreaConfig : Singleton<AreaConfig>
{
    public static AreaConfig Current => Instance;

    public Dictionary<string, AreaItem> itemDic { get; } = [];
    public List<AreaItem> items { get; private set; } = [];

    /// <summary>The names of the maps, in the order of their first areas in the table.</summary>
    public List<string> maps { get; } = [];
    public Dictionary<string, List<AreaItem>> mapDic { get; } = [];

    /// <summary>The first area of each map.</summary>
    public Dictionary<string, AreaItem> mapEntrance { get; } = [];

    public void Init() => Init(loadFormConfFile: false);

    /// <param name="loadFormConfFile">Reads the table from the folder in which it is edited, not the packaged one.</param>
    public void Init(bool loadFormConfFile) => Init(loadFormConfFile
        ? JxJSON.Deserialize(File.ReadAllText(GameConfig.GetEditorConfigPath("AreaConfig")))?.dict?.Values.FirstOrDefault()
        : ConfigTable.Rows("AreaConfig", "[AreaConfig] Init ObjectConfig"));

    public void Init(JxJSONObject? rows)
    {
        itemDic.Clear();
        maps.Clear();
        mapDic.Clear();
        mapEntrance.Clear();
        ConfigTable.Read("AreaConfig", rows, (id, row) => itemDic.Add(id, Read(id, row)));
        foreach (var areas in itemDic.Values.GroupBy(static area => area.MapType))
        {
            maps.Add(areas.Key);
            mapDic[areas.Key] = [.. areas.OrderBy(static area => area.order)];
            mapEntrance[areas.Key] = mapDic[areas.Key][0];
        }
        items = [.. itemDic.Values.OrderBy(static area => area.order)];
        for (var i = 0; i < items.Count; i++) items[i].listIndex = i;
    }

    public AreaItem? GetItem(string id) => itemDic.GetValueOrDefault(id);

    public bool IsEntrance(AreaItem area) => mapEntrance.GetValueOrDefault(area.MapType)?.id == area.id;

    /// <summary>Some area before this one on its map has not been loaded yet.</summary>
    public bool IsFrontAssetsMissing(AreaItem? item) =>
        item is not null && items.Exists(area => area.listIndex < item.listIndex && area.MapType == item.MapType && area.HasUnlockMissingAsset());

    private static AreaItem Read(string id, JxJSONObject row) => new()
    {
        id = id,
        activeTask = row.GetString(nameof(KeyAreaConfigEnum.active), ""),
        order = row.GetInt(nameof(KeyAreaConfigEnum.order)),
        finishTasks = [.. row[nameof(KeyAreaConfigEnum.finish)].Texts()],
        charactors = [.. row[nameof(KeyAreaConfigEnum.charactorInfo)].Texts()],
        MapType = row.GetString(nameof(KeyAreaConfigEnum.mapType), ""),
    };
}
