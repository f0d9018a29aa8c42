namespace Velvet.HomeMap;

/// <summary>How many taps a ribbon takes, from one tap count to another.</summary>
public sealed record WishingTreeConfigItem(int treeVersion, int tapsPerRibbon, int minTaps, int maxTaps, int realRibbonCountMin, int realRibbonCountMax);

/// <summary>The tiers of a wishing tree. Taps run on from tier to tier, ribbons begin again with each version of the tree.</summary>
public class WishingTreeConfig
{
    private readonly List<WishingTreeConfigItem> items = [];

    public virtual string ConfFileName() => "WishingTreeConf";

    /// <summary>The tier that a number of taps has reached; none when it is past all.</summary>
    public WishingTreeConfigItem? GetCurTreeConfigItem(int taps) => items.Find(item => item.maxTaps > taps);

    /// <summary>The ribbon that a number of taps has tied last, counted from 0; -1 for none.</summary>
    public int RibbonOf(int taps) => taps > 0 && GetCurTreeConfigItem(taps) is { tapsPerRibbon: > 0 } tier
        ? tier.realRibbonCountMin + (taps - tier.minTaps + 1) / tier.tapsPerRibbon - 1
        : taps > 0 && items.Count > 0 ? items[^1].realRibbonCountMax : -1;

    public void Init()
    {
        items.Clear();
        ConfigTable.Read(ConfFileName(), "WishingTreeConfig::Init: Config", (_, row) => items.Add(Read(row, items.LastOrDefault())));
    }

    private static WishingTreeConfigItem Read(JxJSONObject row, WishingTreeConfigItem? previous)
    {
        var (version, perRibbon) = (row.GetInt(nameof(KeyWishingTreeConfEnum.TreeVersion)), row.GetInt(nameof(KeyWishingTreeConfEnum.TapsPerRibbon)));
        var minTaps = (previous?.maxTaps ?? 0) + 1;
        var maxTaps = StringUtil.TryParseString(row.GetString(nameof(KeyWishingTreeConfEnum.MaxTaps)), int.MaxValue);
        var firstRibbon = previous?.treeVersion == version ? previous.realRibbonCountMax + 1 : 0;
        var ribbons = perRibbon == 0 ? 0 : (int)(((long)maxTaps - minTaps + 1) / perRibbon);
        return new(version, perRibbon, minTaps, maxTaps, firstRibbon, firstRibbon + ribbons - 1);
    }
}

public sealed class HouseWishTreeConfig : WishingTreeConfig
{
    static HouseWishTreeConfig() => World.OnReset(static () => Current = new());

    public static HouseWishTreeConfig Current { get; private set; } = new();
}

public sealed class IslandWishTreeConfig : WishingTreeConfig
{
    static IslandWishTreeConfig() => World.OnReset(static () => Current = new());

    public static IslandWishTreeConfig Current { get; private set; } = new();

    public override string ConfFileName() => "IslandWishingTreeConf";
}
