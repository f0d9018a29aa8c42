namespace Velvet.Extras;

/// <summary>A chest that opens for a number of stars.</summary>
public sealed record GiftListItem(int index, int star, List<SystemAwardItem> awardItems);

/// <summary>The chests for stars, read with their first use.</summary>
public sealed class GiftListConfig : Singleton<GiftListConfig>
{
    private readonly List<GiftListItem> items;
    private readonly GiftListItem? defaultItem;

    public GiftListConfig()
    {
        var chests = new Dictionary<string, GiftListItem>();
        ConfigTable.Read("GiftList", "[GiftListConfig] Init ObjectConfig", (id, row) => chests[id] = Read(row));
        chests.Remove("default", out defaultItem);
        items = [.. chests.Values.OrderBy(static chest => chest.index)];
    }

    public static GiftListConfig Current => Instance;

    /// <summary>The chest at a place; outside of the list always the same.</summary>
    public GiftListItem? GetItem(int index) => items.ElementAtOrDefault(index) ?? defaultItem;

    private static GiftListItem Read(JxJSONObject row) =>
        new(row.GetInt("index"), row.GetInt("star"), [.. row["awards"].Entries().Select(SystemAwardItem.FromJson)]);
}
