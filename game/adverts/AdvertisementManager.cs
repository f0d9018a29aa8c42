using Velvet.Measuring;
using Velvet.Sessions;
using Yq;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Shows adverts, and decides whether one may be shown at all. Callers learn through their callbacks what came of it.</summary>
public sealed partial class AdvertisementManager : StagehandSingleton<AdvertisementManager>
{
    private readonly Dictionary<AdNetwork, bool> isNetworkInit = [];
    private Dictionary<AdFormat, List<AdNetworkItem>> adConfigDic = [];
    private (bool RemoteConfig, bool Consent) isReady;

    public AdvertisementManager()
    {
        OpenAds = new(AdFormat.OPENAD, this);
        Interstitials = new(AdFormat.INTERSTITIAL, this) { Events = new("ad_inter_load_success", "ad_inter_click", "ad_inter_load_fail", "ad_inter_show") };
        Rewarded = new(AdFormat.REWARDED, this)
        {
            Events = new("ads_reward_load", "ads_reward_click", Showed: "ads_reward_show_success", FailedToDisplay: "ads_reward_show_fail"),
        };
        RewardedInterstitials = new(AdFormat.REWARDED_INTERSTITIAL, this);
        Banners = new(AdFormat.BANNER, this);
        Rectangles = new(AdFormat.MREC, this);
    }

    public static bool IsRewardedVideoAvailable => Instance is { Rewarded.Available: true };
    public static bool IsRewardedInterstitialAdAvailable => Instance is { RewardedInterstitials.Available: true };
    public static bool IsInterstitialAvailable => Instance is { Interstitials.Available: true };
    public static bool IsOpenAdAvailable => Instance is { OpenAds.Available: true };
    public static bool IsBannerAvailable => Instance is { Banners.Available: true };

    /// <summary>The player has bought the removal of adverts.</summary>
    public static bool IsNoAds => PlayerData.current is { noAds: true };

    private FullScreenAdManager OpenAds { get; }
    private FullScreenAdManager Interstitials { get; }
    private FullScreenAdManager Rewarded { get; }
    private FullScreenAdManager RewardedInterstitials { get; }
    private BannerAdManager Banners { get; }
    private BannerAdManager Rectangles { get; }

    private static int Level => PlayerData.current?.match3Data.level ?? 0;
    private static bool IsQualified => DeviceQualifyManager.Instance is { IsDeviceNotQualify: false };

    public static bool IsFreeAdsTime() => GetRemainingFreeAdsTime() > 0;

    /// <summary>Seconds without adverts that the player still has.</summary>
    public static float GetRemainingFreeAdsTime() => RemoveAdsUtility.GetRemainingFreeAdsTime();

    public static bool CanShowAds() => !IsNoAds && Level >= Remote.levelStartAds && Remote.appShowAds;

    /// <summary>The placements in force.</summary>
    public static AdConfig GetAdConfig() => Remote.adConfig ?? AdConfigTable.Instance?.adConfig ?? new();

    public static bool IsNetworkEnabled(AdNetwork adNetwork) => GetAdConfig().adPriority?.Contains(adNetwork) ?? true;

    protected override void OnFirstFrame()
    {
        Logger.Info($"isLowEndDevice={!IsQualified}");
        if (!IsQualified)
        {
            YqTracker.CrashlyticsLog("Device Not Qualify, Dont Load Ads");
            return;
        }
        YqTracker.CrashlyticsLog("Start Advertisement Manager");
        EventDispatcher<YqEventId>.Instance.RegisterEvent(YqEventId.RemoteConfig, _ =>
        {
            Logger.Info("Remote config fetched! Call Init ads");
            Logger.enableLog = GameManager_N.IsCheat || Remote.enableDebugLog;
            Begin(isReady with { RemoteConfig = true });
        });
        EventDispatcher<YqEventId>.Instance.RegisterEvent(YqEventId.UMPAgree, _ =>
        {
            Logger.Info("UMP agree! Call Init ads");
            Begin(isReady with { Consent = true });
        });
        Network.Changed += static state =>
        {
            Log.Info($"{state}");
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
        isReady = default;
        YqTracker.CrashlyticsLog("Init Advertisement Manager");
        Logger.Info("Advertisement init");
        adConfigDic = GetAdConfig().ByFormat();
        if (Logger.enableLog) TellPlacements();
        AddMockUp();
        Start(AdNetwork.ADMOB, started =>
        {
            Platform.Adverts.ProgramStateChanged += OnAppStateChanged;
            Platform.Adverts.Start(started);
        });
        Start(AdNetwork.MAX, Platform.Mediation.Start);
        YqTracker.CrashlyticsLog("Init Advertisement Manager Finished");
    }

    private void TellPlacements()
    {
        foreach (var (format, items) in adConfigDic)
            Logger.Info($"ad format = {format}, priority = {PlainJson.Write(GetAdConfig().GetPriority(format))}, config = {PlainJson.Write(items)}");
    }

    /// <summary>One that fails to start leaves the other alone.</summary>
    private void Start(AdNetwork network, Action<Action> start)
    {
        if (!IsNetworkEnabled(network)) return;
        if (isNetworkInit.TryGetValue(network, out var hasStarted))
        {
            if (hasStarted) InitAdManagers(network);
            return;
        }
        isNetworkInit[network] = false;
        try
        {
            start(() =>
            {
                isNetworkInit[network] = true;
                InitAdManagers(network);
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
        (AdFormat Format, BaseAdManager Manager, bool IsOn)[] managers =
        [
            (AdFormat.BANNER, Banners, Remote.bannerAd),
            (AdFormat.INTERSTITIAL, Interstitials, true),
            (AdFormat.REWARDED, Rewarded, true),
            (AdFormat.REWARDED_INTERSTITIAL, RewardedInterstitials, true),
            (AdFormat.OPENAD, OpenAds, Remote.appOpenAd),
            (AdFormat.MREC, Rectangles, Remote.mrecAd),
        ];
        foreach (var (format, manager, isOn) in managers)
        {
            if (isOn && adConfigDic.TryGetValue(format, out var items)) manager.Init(items, adNetwork);
        }
        Logger.Info($"Ad managers initialized, adNetwork: {adNetwork}");
    }
}
