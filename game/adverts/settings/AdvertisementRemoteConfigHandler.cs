using System.Text.Json;
using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>What the maker can change of adverts from outside.</summary>
public sealed class AdvertisementRemoteConfigHandler : BaseRemoteConfigHandler
{
    private const string AdConfigKey = "adConfig", WinGameAdConfigsKey = "winGameAdConfigs";

    static AdvertisementRemoteConfigHandler()
    {
        ResetWithWorld<AdvertisementRemoteConfigHandler>();
        World.OnReset(static () => (adConfig, winGameAdConfigs) = (null, null));
    }

    /// <summary>Below this level there are neither banners nor interstitials after a won level.</summary>
    public static int levelStartAds { get; set; } = 5;
    public static bool showpopupadsgem { get; set; }

    /// <summary>
    /// With 0 every retry of a level shows an interstitial, else only those of levels above <see cref="levelStartAds"/> that are a multiple of
    /// <see cref="wingame_ads"/>.
    /// </summary>
    public static int showadsall { get; set; } = 1;
    public static int wingame_ads { get; set; } = 1;

    /// <summary>What an interstitial after a won level waits for: 0 levels, 1 seconds, 2 both, else nothing.</summary>
    public static int winGameAdType { get; set; }
    public static int winGameAdCount { get; set; } = 1;
    public static int winGameAdPeriod { get; set; } = 45;
    public static bool showAdsBeforeShowWin { get; set; } = true;
    public static bool showLanguageOnStart { get; set; } = true;
    public static bool useIAR { get; set; }

    /// <summary>Adverts when the player comes back to the game.</summary>
    public static bool appOpenAd { get; set; } = true;
    public static bool showOpenAdAtStart { get; set; }
    public static bool fullAd { get; set; } = true;
    public static bool rewardedInterAd { get; set; }

    /// <summary>Adverts that the game draws itself.</summary>
    public static bool nativeAd { get; set; }
    public static bool bannerAd { get; set; } = true;
    public static bool mrecAd { get; set; } = true;
    public static bool audioAd { get; set; }
    public static bool collapsibleBannerAd { get; set; }

    /// <summary>How often all unit ids are asked before a load has failed.</summary>
    [RemoteKey("adRetryMax")] public static int retryMax { get; set; } = 2;

    /// <summary>Seconds in between.</summary>
    [RemoteKey("adRetryDelay")] public static int retryDelay { get; set; } = 15;

    /// <summary>All adverts but those that players ask for.</summary>
    public static bool appShowAds { get; set; } = true;
    public static bool showStartUpPopup { get; set; }

    /// <summary>Where no network serves them, the game's own come.</summary>
    public static bool showMockUpAd { get; set; }
    public static bool bannerHideInsteadOfDestroy { get; set; } = true;
    public static bool enableDebugLog { get; set; }

    /// <summary>No interstitials after won levels and from buttons.</summary>
    public static bool skipfullads { get; set; }

    /// <summary>The game's handler has this key, too, and this default counts for both: unless it is set from outside, no connection is needed.</summary>
    public static bool onOffCheckInternet { get; set; }

    /// <summary>In megabytes: a device with no more memory than the first and no more graphics memory than the second gets no adverts.</summary>
    public static int lowEndRamMinimum { get; set; } = 200;
    public static int lowEndGpuMinimum { get; set; } = 200;

    /// <summary>Seconds, whatever its name says, until a device that ran out of memory is trusted again.</summary>
    public static int criticalResetFlagMinute { get; set; } = 10;

    /// <summary>The game ends when the device runs out of memory.</summary>
    public static bool forceQuitOnLowMemory { get; set; } = true;

    /// <summary>The placements in force: those of the game until others have come.</summary>
    public static AdConfig? adConfig { get; private set; }
    public static WinGameAdConfigs? winGameAdConfigs { get; private set; }

    public override Dictionary<string, object> GetDefaults()
    {
        var defaults = base.GetDefaults();
        if (AdConfigTable.Instance is { } placements)
        {
            adConfig ??= placements.adConfig;
            defaults.Add(AdConfigKey, placements.adConfig);
        }
        if (WinGameAdConfigTable.Instance is { } afterWins)
        {
            winGameAdConfigs ??= afterWins.config;
            defaults.Add(WinGameAdConfigsKey, afterWins.config);
        }
        return defaults;
    }

    public override void HandleData(IRemoteConfig remoteConfig)
    {
        base.HandleData(remoteConfig);
        if (Read<AdConfig>(remoteConfig, AdConfigKey, static found => found.adConfig is { Length: > 0 }) is { } placements) adConfig = placements;
        if (Read<WinGameAdConfigs>(remoteConfig, WinGameAdConfigsKey, static found => found.configs is not null) is { } afterWins) winGameAdConfigs = afterWins;
    }

    /// <summary>None when there is nothing that can be used. What can be is noted among the preferences.</summary>
    private static T? Read<T>(IRemoteConfig remoteConfig, string key, Predicate<T> isWhole) where T : class
    {
        var text = remoteConfig.Get(key).Text;
        try
        {
            if (PlainJson.Read<T>(text) is not { } found || !isWhole(found)) return null;
            Preferences.SetText(key, text);
            return found;
        }
        catch (JsonException error)
        {
            Logger.Error($"{typeof(T).Name} does not exist: {error.Message}");
            return null;
        }
    }
}
