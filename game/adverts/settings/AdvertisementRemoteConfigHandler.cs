using System.Text.Json;
using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>What can be changed of adverts.</summary>
public sealed class AdvertisementRemoteConfigHandler : BaseRemoteConfigHandler
{
    private const string AdConfigKey = "adConfig";

    static AdvertisementRemoteConfigHandler()
    {
        ResetWithWorld<AdvertisementRemoteConfigHandler>();
        World.OnReset(static () => adConfig = null);
    }

    /// <summary>Below this level there are neither banners nor interstitials after a won level.</summary>
    public static int levelStartAds { get; set; } = 5;

    /// <summary>With 0 every retry of a level shows an interstitial, else only those of levels that are a multiple of <see cref="wingame_ads"/>.</summary>
    public static int showadsall { get; set; } = 1;
    public static int wingame_ads { get; set; } = 1;

    /// <summary>What an interstitial after a won level waits for: 0 levels, 1 seconds, 2 both, else nothing.</summary>
    public static int winGameAdType { get; set; }
    public static int winGameAdCount { get; set; } = 1;
    public static int winGameAdPeriod { get; set; } = 45;
    public static bool showLanguageOnStart { get; set; } = true;

    /// <summary>Adverts when the player comes back to the game.</summary>
    public static bool appOpenAd { get; set; } = true;
    public static bool showOpenAdAtStart { get; set; }
    public static bool fullAd { get; set; } = true;
    public static bool rewardedInterAd { get; set; }
    public static bool bannerAd { get; set; } = true;
    public static bool mrecAd { get; set; } = true;

    /// <summary>Adverts that the game draws itself.</summary>
    public static bool nativeAd { get; set; }

    /// <summary>Where no network serves them, the game's own come.</summary>
    public static bool showMockUpAd { get; set; }
    public static bool collapsibleBannerAd { get; set; }

    /// <summary>How often all unit ids are asked before a load has failed.</summary>
    [RemoteKey("adRetryMax")] public static int retryMax { get; set; } = 2;

    /// <summary>Seconds in between.</summary>
    [RemoteKey("adRetryDelay")] public static int retryDelay { get; set; } = 15;

    /// <summary>All adverts but those that players ask for.</summary>
    public static bool appShowAds { get; set; } = true;
    public static bool bannerHideInsteadOfDestroy { get; set; } = true;
    public static bool enableDebugLog { get; set; }

    /// <summary>No interstitials after won levels and from buttons.</summary>
    public static bool skipfullads { get; set; }

    /// <summary>Its default counts for the game's own value of this key, too: without a word from outside no connection is asked for.</summary>
    public static bool onOffCheckInternet { get; set; }

    /// <summary>The game ends when the device runs out of memory.</summary>
    public static bool forceQuitOnLowMemory { get; set; } = true;

    /// <summary>In megabytes; who has no more of both gets no adverts.</summary>
    public static int lowEndRamMinimum { get; set; } = 200;
    public static int lowEndGpuMinimum { get; set; } = 200;

    /// <summary>Other placements than the game was shipped with.</summary>
    public static AdConfig? adConfig { get; private set; }

    public override void HandleData(IRemoteConfig remoteConfig)
    {
        base.HandleData(remoteConfig);
        try
        {
            if (PlainJson.Read<AdConfig>(remoteConfig.Get(AdConfigKey).Text) is { adConfig.Length: > 0 } config) adConfig = config;
        }
        catch (JsonException error)
        {
            Logger.Error($"AdConfig does not exist: {error.Message}");
        }
    }
}
