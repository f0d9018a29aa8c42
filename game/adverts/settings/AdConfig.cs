namespace Velvet.Adverts;

/// <summary>Which networks serve which formats, and in which order they are asked.</summary>
public sealed class AdConfig
{
    /// <summary>The networks in use, best first; all of them where none are named.</summary>
    public AdNetwork[]? adPriority;

    /// <summary>Formats with an order of their own.</summary>
    public AdFormatPriority[] adFormatPriority = [];
    public AdNetworkConfig[] adNetworkConfig = [];
    public AdNetworkItem[] adConfig = [];

    public AdNetwork[] GetPriority(AdFormat adFormat) => Array.Find(adFormatPriority, entry => entry?.adFormat == adFormat)?.adPriority ?? adPriority ?? [];

    public AdNetworkConfig? GetConfig(AdNetwork adNetwork) => Array.Find(adNetworkConfig, entry => entry?.adNetwork == adNetwork);
}

public sealed class AdFormatPriority
{
    public AdFormat adFormat;
    public AdNetwork[] adPriority = [];
}

/// <summary>What a network wants to know of the game.</summary>
public sealed class AdNetworkConfig
{
    public AdNetwork adNetwork;
    public string key = "";
}

/// <summary>A format at a network.</summary>
public sealed class AdNetworkItem
{
    public enum Platform { ANDROID, IOS }

    public bool enable = true;
    public AdNetwork adNetwork;
    public AdFormat adFormat;
    public Platform platform;

    /// <summary>Asked one after the other until one has an advert.</summary>
    public string[] adUnitIds = [];
}
