namespace Velvet.Adverts;

/// <summary>Which networks serve which formats, and in which order they are asked.</summary>
public sealed class AdConfig
{
    /// <summary>The networks in use, best first; all of them where none are named.</summary>
    public AdNetwork[]? adPriority;

    /// <summary>Formats with an order of their own.</summary>
    public AdFormatPriority[] adFormatPriority = [];
    public AdNetworkItem[] adConfig = [];

    public AdNetwork[] GetPriority(AdFormat adFormat) => Array.Find(adFormatPriority, entry => entry.adFormat == adFormat)?.adPriority ?? adPriority ?? [];

    /// <summary>The placements in use by format, best network first; one that has no rank comes before all others.</summary>
    public Dictionary<AdFormat, List<AdNetworkItem>> ByFormat() => adConfig.Where(static item => item is { enable: true }).GroupBy(static item => item.adFormat)
        .ToDictionary(static items => items.Key, items => items.OrderBy(item => Array.IndexOf(GetPriority(items.Key), item.adNetwork)).ToList());
}

public sealed class AdFormatPriority
{
    public AdFormat adFormat;
    public AdNetwork[] adPriority = [];
}

/// <summary>A format at a network.</summary>
public sealed class AdNetworkItem
{
    public bool enable = true;
    public AdNetwork adNetwork;
    public AdFormat adFormat;

    /// <summary>Asked one after the other until one has an advert.</summary>
    public string[] adUnitIds = [];
}
