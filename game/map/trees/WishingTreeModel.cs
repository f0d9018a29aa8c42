/*
 * Keeps two numbers for each wishing tree: all visits, and those whose ribbons the player has not
 * seen tied. Messages come in through GetVisitsInfoResult, which stores both and raises the event.
 * MapWishingTreeItem listens, ties ribbons up to the new total and then calls
 * ResetWishingTreeLastVisibleCount. What was already seen is not stored but derived as total minus
 * unseen, so both dictionaries have to change together. The static methods link a tree to its map,
 * its unlocking task and its ribbon tiers.
 */
namespace Velvet.HomeMap;

/// <summary>How often others have visited the player's wishing trees.</summary>
public sealed class WishingTreeModel : IDataModel
{
    /// <summary>
    /// Raised with the new total as an int, neither the number added nor the tree.
    /// </summary>
    public const string WISHING_TREE_TAPS_COUNT_CHANGE_EVENT = "WISHING_TREE_TAPS_COUNT_CHANGE_EVENT";

    /// <summary>
    /// These numbers are written to the save and read from messages, so changing one would make
    /// stored visits unreadable or give them to another tree.
    /// </summary>
    public enum WishTreeType
    {
        InVaild = -1,
        House = 1,
        Island = 2,
    }

    private readonly Dictionary<WishTreeType, int> visitInfoDic = [];

    /// <summary>Visits that the player has not seen yet.</summary>
    private readonly Dictionary<WishTreeType, int> visitInfoAddDic = [];

    public string GetMainKey() => "visitsInfo";
    public DataModelPriority GetPriority() => DataModelPriority.Middle;
    public void SetUserModel(UserModel user) { }

    public int GetVisitsNum(WishTreeType type) => visitInfoDic.GetValueOrDefault(type);
    public int GetVisitsAddNum(WishTreeType type) => visitInfoAddDic.GetValueOrDefault(type);
    public bool HasNewVisitorWishingTree(WishTreeType type) => GetVisitsAddNum(type) > 0;

    /// <summary>The visits that the player has already seen.</summary>
    public int LastWishingTreeTapsCount(WishTreeType type) => visitInfoDic.TryGetValue(type, out var total) ? total - GetVisitsAddNum(type) : 0;

    /// <summary>
    /// Called once the ribbons are tied. The total stays, so LastWishingTreeTapsCount then equals
    /// it. A tree without an entry gets none here.
    /// </summary>
    public void ResetWishingTreeLastVisibleCount(WishTreeType type)
    {
        if (visitInfoAddDic.ContainsKey(type)) visitInfoAddDic[type] = 0;
    }

    /// <summary>
    /// Only the local save holds the visits; for other targets the result is null.
    /// </summary>
    public JxJSONObject? SerializeToJson(UserDataSerializeType type) =>
        type == UserDataSerializeType.Local ? JsonParts.List(visitInfoDic.Keys.Select(Write)) : null;

    public void DeserializeFromJson(JxJSONObject? jsonData, UserDataDeserializeType type)
    {
        // Returns before Reset, so a server override or missing data leaves the present counts as
        // they are.
        if (type == UserDataDeserializeType.ServerOverride || jsonData is null) return;
        Reset();
        foreach (var tree in jsonData.Entries())
        {
            var kind = (WishTreeType)tree.GetInt("type");
            // Entries of an unknown tree are skipped. When a tree is listed twice, the first entry
            // wins, because TryAdd refuses the second.
            if (kind is not (WishTreeType.House or WishTreeType.Island) || !visitInfoDic.TryAdd(kind, tree.GetInt("visits"))) continue;
            visitInfoAddDic[kind] = tree.GetInt("visitsAdd");
        }
    }

    /// <summary>Takes in what a message says of visits: totals, and how many are new.</summary>
    public void GetVisitsInfoResult(JxJSONObject jsonData)
    {
        foreach (var tree in jsonData["visitsInfo"].Entries())
        {
            var (type, visits) = ((WishTreeType)tree.GetInt("type"), tree.GetInt("visits"));
            // Unseen visits pile up over several messages: 2 still unseen and 3 added make 5.
            var added = tree.GetInt("visitsAdd") + GetVisitsAddNum(type);
            // When the message names no new visits and none are waiting, the growth of the total
            // counts: from 7 to 10 gives 3. This has to come before the next line overwrites the
            // old total.
            if (added == 0) added = visits - GetVisitsNum(type);
            (visitInfoDic[type], visitInfoAddDic[type]) = (visits, added);
            // Both counts are stored by now, so a listener that asks the model gets the new ones.
            if (added > 0) EventManager.ExecuteEvent(WISHING_TREE_TAPS_COUNT_CHANGE_EVENT, visits);
        }
    }

    /// <summary>The tree of the map that the player is on.</summary>
    public static WishTreeType GetCurrentTreeType() => UserModel.Current?.CurrentMap switch
    {
        MapType.House => WishTreeType.House,
        MapType.Island => WishTreeType.Island,
        _ => WishTreeType.InVaild,
    };

    /// <summary>The task after which ribbons are tied to a tree.</summary>
    public static string GetUnlockTask(WishTreeType type) => type switch
    {
        WishTreeType.House => "T_BedroomCleanWishtree",
        WishTreeType.Island => "T_IMEntranceExamineSandCastle",
        _ => "",
    };

    public static bool IsUnlock(WishTreeType type) => IsUnlock(UserModel.Current, type);
    /// <summary>
    /// InVaild or a missing user gives false.
    /// </summary>
    public static bool IsUnlock(UserModel? user, WishTreeType type) => type is not WishTreeType.InVaild && user?.IsActive(GetUnlockTask(type)) == true;

    /// <summary>
    /// Ask for this each time instead of keeping the result: a world reset puts a new object into
    /// Current.
    /// </summary>
    public static WishingTreeConfig? GetWishingTreeConfig(WishTreeType type) => type switch
    {
        WishTreeType.House => HouseWishTreeConfig.Current,
        WishTreeType.Island => IslandWishTreeConfig.Current,
        _ => null,
    };

    public void Reset()
    {
        visitInfoDic.Clear();
        visitInfoAddDic.Clear();
    }

    /// <summary>
    /// The visits belong to one account and must not pass to the next.
    /// </summary>
    public void ChangeUID() => Reset();

    /// <summary>
    /// The keys have to match those that DeserializeFromJson reads.
    /// </summary>
    private JxJSONObject Write(WishTreeType type)
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        json["visits"] = GetVisitsNum(type);
        json["visitsAdd"] = GetVisitsAddNum(type);
        return json;
    }
}
