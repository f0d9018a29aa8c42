using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Somebody who walks on the map, as the table has it.</summary>
/// <param name="itemCount">From how many sides there is a drawing.</param>
public sealed record CharactorConfigItem(
    string id,
    int itemCount,
    [property: NamesText] string characterName,
    [property: NamesText] string characterDescKey,
    [property: Names<SkeletonDataAsset>("", "-front")] string abName)
{
    /// <summary>Looked up anew each time: the table would keep the pictures of everybody in memory, in levels too.</summary>
    public SkeletonDataAsset? skel => Resources.Load<SkeletonDataAsset>(abName + "-front");

    public SkeletonDataAsset? GetSkel(UserModel user) => skel;
    public override string ToString() => $"[CharactorConfigItem] ToString id = {id}, skel = {abName}";
}

/// <summary>Everybody who can walk on the map. One table lists them, and each has a table of its own.</summary>
public sealed class CharactorConfig : Singleton<CharactorConfig>
{
    private readonly List<string> order = [];

    public static CharactorConfig Current => Instance;

    /// <summary>By id.</summary>
    public OrderedDictionary<string, CharactorConfigItem> Items { get; } = [];

    public void Init()
    {
        if (GameConfig.Instance?.GetConfig("Character_Sorting") is not { count: > 0 } sorting)
        {
            JxDebug.LogError("[CharactorConfig] Init ObjectConfig is null");
            return;
        }
        Items.Clear();
        order.Clear();
        for (var i = 0; sorting.GetString($"{i}", "") is { Length: > 0 } table; i++)
        {
            order.Add(table);
            if (GameConfig.Instance.GetConfig(table) is { count: > 0 } row) Add(row);
            else JxDebug.LogError("[CharactorConfig] There is no table " + table);
        }
    }

    public bool ContainsId(string id) => Items.ContainsKey(id);

    public CharactorConfigItem? GetItem(string id)
    {
        var item = Items.GetValueOrDefault(id);
        if (item is null) JxDebug.LogError("[CharactorConfig] CharactorConfigItem not found id = " + id);
        return item;
    }

    /// <summary>The name of the table at a place.</summary>
    public string? GetIDByIndex(int idx) => order.ElementAtOrDefault(idx);
    public JxJSONObject? GetConfigByIndex(int idx) => GetIDByIndex(idx) is { } table ? GameConfig.Instance?.GetConfig(table) : null;
    public CharactorConfigItem? GetConfigItemByIndex(int idx) => GetIDByIndex(idx) is { } table ? Items.GetValueOrDefault(table.ToLowerInvariant()) : null;

    private void Add(JxJSONObject row)
    {
        var (id, figure) = (row.GetString("id", ""), row.GetString("assetBundleName", ""));
        Items[id] = new(
            id,
            StringUtil.TryParseString(row.GetString("itemCount"), 0),
            row.GetString("characterName", ""),
            row.GetString("characterDescKey", ""),
            figure);
    }
}
