namespace Velvet.Adverts;

/// <summary>The placements that the game was shipped with.</summary>
public sealed class AdConfigTable : DataAsset
{
    private static AdConfigTable? instance;

    public AdConfig adConfig = new();

    static AdConfigTable() => World.OnReset(static () => instance = null);

    public static AdConfigTable? Instance => instance ??= Resources.Load<AdConfigTable>("AdConfigTable");

    /// <summary>The placements in use, in their order here.</summary>
    public Dictionary<AdFormat, List<AdNetworkItem>> GetDictionary() => Group(adConfig);

    /// <summary>Writes them as they can be sent from outside.</summary>
    public void GenerateJson() => Log.Info(PlainJson.Write(adConfig));

    internal static Dictionary<AdFormat, List<AdNetworkItem>> Group(AdConfig config) =>
        config.adConfig.Where(static item => item is { enable: true }).GroupBy(static item => item.adFormat)
            .ToDictionary(static items => items.Key, static items => items.ToList());
}
