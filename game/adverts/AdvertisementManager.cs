/*
 * Decides whether adverts may run and starts the networks that bring them. On a qualified device
 * the first frame registers for remote values and consent, then asks for both; Begin waits until
 * the pair is complete, and InitAdvertisement sorts the placements and starts each enabled
 * network. Once a network answers, InitAdManagers hands its placements to the managers of the
 * formats. The availability checks answer false while a manager is missing.
 */
using Velvet.Measuring;
using Velvet.Sessions;
using Yq;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Shows adverts, and decides whether one may be shown at all. Callers learn through their callbacks what came of it.</summary>
public sealed partial class AdvertisementManager : StagehandSingleton<AdvertisementManager>
{
    /// <summary>
    /// Networks that have answered their start. It outlasts each Begin, so a later pair only hands
    /// such a network new placements.
    /// </summary>
    private readonly HashSet<AdNetwork> isNetworkInit = [];
    private Dictionary<AdFormat, List<AdNetworkItem>> adConfigDic = [];
    private (bool RemoteConfig, bool Consent) isReady;

    public static bool IsRewardedVideoAvailable => Instance is not null && RewardAdManager.Instance is { Available: true };
    public static bool IsRewardedInterstitialAdAvailable => Instance is not null && RewardedInterstitialAdManager.Instance is { Available: true };
    public static bool IsInterstitialAvailable => Instance is not null && InterstitialAdManager.Instance is { Available: true };
    public static bool IsOpenAdAvailable => Instance is not null && AppOpenAdManager.Instance is { Available: true };
    public static bool IsBannerAvailable => Instance is not null && BannerAdManager.Instance is { Available: true };

    /// <summary>The player has bought the removal of adverts.</summary>
    public static bool IsNoAds => PlayerData.current is { noAds: true };

    private static int Level => PlayerData.current?.match3Data.level ?? 0;
    /// <summary>
    /// False also while there is no DeviceQualifyManager, so adverts stay off until the device is
    /// known to be fit.
    /// </summary>
    private static bool IsQualified => DeviceQualifyManager.Instance is { IsDeviceNotQualify: false };

    public static bool IsFreeAdsTime() => GetRemainingFreeAdsTime() > 0;

    /// <summary>Seconds without adverts that the player still has.</summary>
    public static float GetRemainingFreeAdsTime() => RemoveAdsUtility.GetRemainingFreeAdsTime();

    public static bool CanShowAds() => !IsNoAds && Level >= Remote.levelStartAds && Remote.appShowAds;

    /// <summary>The placements in force.</summary>
    public static AdConfig GetAdConfig() => Remote.adConfig ?? AdConfigTable.Instance?.adConfig ?? new();

    /// <summary>
    /// Without a priority list every network counts as enabled; an empty list enables none.
    /// </summary>
    public static bool IsNetworkEnabled(AdNetwork adNetwork) => GetAdConfig().adPriority?.Contains(adNetwork) ?? true;

    /// <summary>The placements in use by format, best network first; one that has no rank comes before all others.</summary>
    public static Dictionary<AdFormat, List<AdNetworkItem>> GetAdConfigs()
    {
        var (config, placements) = (GetAdConfig(), new Dictionary<AdFormat, List<AdNetworkItem>>());
        foreach (var (format, items) in AdConfigTable.Group(config))
        {
            var priority = config.GetPriority(format);
            // IndexOf gives -1 for a network without rank, which sorts first. With the order [MAX,
            // ADMOB], MAX gets 0 and ADMOB 1; equal ranks keep the order of the config, as OrderBy
            // is stable.
            placements[format] = [.. items.OrderBy(item => Array.IndexOf(priority, item.adNetwork))];
            if (Logger.enableLog)
                Logger.Info($"ad format = {format}, priority = {PlainJson.Write(priority)}, config = {PlainJson.Write(placements[format])}");
        }
        return placements;
    }

    protected override void OnFirstFrame()
    {
        Logger.Info($"isLowEndDevice={!IsQualified}");
        // Leaving here means that no event is registered, so Begin never runs and no network
        // starts.
        if (!IsQualified)
        {
            YqTracker.CrashlyticsLog("Device Not Qualify, Dont Load Ads");
            return;
        }
        YqTracker.CrashlyticsLog("Start Advertisement Manager");
        // Both handlers are registered before Prepare asks, so an answer that comes at once is not
        // missed.
        YqEventDispatcher.Register(YqEventId.RemoteConfig, _ =>
        {
            Logger.Info("Remote config fetched! Call Init ads");
            Logger.enableLog = GameManager_N.IsCheat || Remote.enableDebugLog;
            Begin(isReady with { RemoteConfig = true });
        });
        YqEventDispatcher.Register(YqEventId.UMPAgree, _ =>
        {
            Logger.Info("UMP agree! Call Init ads");
            Begin(isReady with { Consent = true });
        });
        Platform.Adverts.ProgramStateChanged += OnAppStateChanged;
        Network.Changed += static state =>
        {
            Log.Info($"{state}");
            // Only a verified connection asks again; other states are just logged.
            if (state == NetworkState.Verified) Prepare();
        };
        Prepare();
        AdButtonUtility.SaveShowAdTime();
    }

    /// <summary>Again with each new connection: what could not be had without one comes now.</summary>
    private static void Prepare()
    {
        RemoteConfig.Instance?.Init();
        UMPManager.Instance?.Init(null, null);
    }

    /// <summary>Networks start once remote values and the player's choice are there, and anew with each later pair.</summary>
    private void Begin((bool RemoteConfig, bool Consent) ready)
    {
        isReady = ready;
        if (ready != (true, true)) return;
        // Cleared before the start, so the next one needs both answers again: a second remote
        // fetch alone gives (true, false) and waits for consent.
        isReady = default;
        InitAdvertisement();
    }

    private void InitAdvertisement()
    {
        YqTracker.CrashlyticsLog("Init Advertisement Manager");
        Logger.Info("Advertisement init");
        // Must come before the networks start, since InitAdManagers reads this dictionary, perhaps
        // already within Start; the mock-up is added to it early for the same reason.
        adConfigDic = GetAdConfigs();
        AddMockUp();
        Start(AdNetwork.ADMOB, Platform.Adverts.Start);
        Start(AdNetwork.MAX, Platform.Mediation.Start);
        YqTracker.CrashlyticsLog("Init Advertisement Manager Finished");
    }

    /// <summary>A network that fails to start leaves the other alone, and is asked again with the next connection.</summary>
    private void Start(AdNetwork network, Action<Action> start)
    {
        if (!IsNetworkEnabled(network)) return;
        // A running network is not started twice; its managers only get the placements just read.
        if (isNetworkInit.Contains(network))
        {
            InitAdManagers(network);
            return;
        }
        try
        {
            // The set changes only when the network answers, so one that throws or stays silent is
            // started afresh next time.
            start(() =>
            {
                // A network that was asked to start twice answers twice.
                if (isNetworkInit.Add(network)) InitAdManagers(network);
            });
        }
        catch (Exception error)
        {
            Logger.Error($"{network} does not start: {error.Message}");
        }
    }

    private void InitAdManagers(AdNetwork adNetwork)
    {
        var isFirst = adNetwork == AdNetwork.ADMOB;
        Logger.Info((isFirst ? "Admob" : "MAX SDK") + " initialized");
        YqTracker.CrashlyticsLog($"Init {(isFirst ? "Admob" : "MAX")} Ad");
        // Null when the config has no placement for the format; the Init calls below get that null
        // too.
        List<AdNetworkItem>? Of(AdFormat format) => adConfigDic.GetValueOrDefault(format);
        // Banner, app open and mrec need their remote switch on already here; the other formats
        // are set up regardless.
        if (Remote.bannerAd) BannerAdManager.Instance?.Init(Of(AdFormat.BANNER), adNetwork, AdPosition.Bottom);
        InterstitialAdManager.Instance?.Init(Of(AdFormat.INTERSTITIAL), adNetwork, null);
        RewardAdManager.Instance?.Init(Of(AdFormat.REWARDED), adNetwork, null);
        RewardedInterstitialAdManager.Instance?.Init(Of(AdFormat.REWARDED_INTERSTITIAL), adNetwork, null);
        if (Remote.appOpenAd) AppOpenAdManager.Instance?.Init(Of(AdFormat.OPENAD), adNetwork, null);
        if (Remote.mrecAd) MrecAdManager.Instance?.Init(Of(AdFormat.MREC), adNetwork, AdPosition.Bottom);
        if (isFirst) (Platform.Adverts.IsMuted, Platform.Adverts.Volume) = (false, 1);
        Logger.Info($"Ad managers initialized, adNetwork: {adNetwork}");
    }
}
