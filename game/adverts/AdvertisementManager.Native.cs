using System.Collections;
using Velvet.Measuring;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Adverts that the game draws itself, each in an area that a screen gives them.</summary>
public sealed partial class AdvertisementManager
{
    /// <summary>Seconds for the area to find its place.</summary>
    private const float SettleTime = 0.5f;

    private readonly Dictionary<RectTransform, NativeAdManager> nativeAdManagers = [];

    /// <summary>Lets an area wait for its advert.</summary>
    public void InitNativeAd(RectTransform? adParent)
    {
        if (adParent != null && GetNativeAdManager(adParent) is null) NewNativeAdManager(adParent);
    }

    /// <summary>Shows an advert in an area after some seconds.</summary>
    public void ShowNativeAd(RectTransform adParent, NativeAdUIType type, float delayTime)
    {
        if (IsQualified && Remote.appShowAds && Remote.nativeAd) StartRoutine(ShowNative(adParent, type, delayTime));
    }

    public NativeAdManager? GetNativeAdManager(RectTransform adParent) => nativeAdManagers.GetValueOrDefault(adParent);

    public void HideAllNativeAd()
    {
        YqTracker.CrashlyticsLog("Hide all native ad");
        foreach (var manager in nativeAdManagers.Values) Guarded.Call(manager.Hide);
    }

    public void DestroyAllNativeAd()
    {
        YqTracker.CrashlyticsLog("Destroy all native ad");
        foreach (var manager in nativeAdManagers.Values) Guarded.Call(manager.Destroy);
        nativeAdManagers.Clear();
    }

    /// <summary>Where no network has a place for them, the game's own come.</summary>
    private void AddMockUp()
    {
        if (!Remote.showMockUpAd || !IsNetworkEnabled(AdNetwork.MOCKUP)) return;
        AdNetworkItem own = new() { adNetwork = AdNetwork.MOCKUP, adFormat = AdFormat.NATIVEAD, adUnitIds = ["mockup"] };
        if (adConfigDic.TryAdd(AdFormat.NATIVEAD, [own])) YqTracker.CrashlyticsLog("Init Mockup Ad");
    }

    private NativeAdManager NewNativeAdManager(RectTransform adParent)
    {
        Logger.Info("NativeAdManager create object and init");
        // Areas go with their screens.
        foreach (var (parent, manager) in nativeAdManagers.ToArray())
            if (manager.IsOver) nativeAdManagers.Remove(parent);
        var made = nativeAdManagers[adParent] = new(adParent, this);
        made.ShowPlaceholder();
        return made;
    }

    private IEnumerator ShowNative(RectTransform adParent, NativeAdUIType type, float delayTime)
    {
        var placements = adConfigDic.GetValueOrDefault(AdFormat.NATIVEAD, []);
        if (placements.Count > 0) yield return Wait.Seconds(delayTime);
        if (adParent == null) yield break;
        var manager = GetNativeAdManager(adParent) ?? NewNativeAdManager(adParent);
        if (placements.Count == 0) yield break;
        if (!manager.IsInitialized) foreach (var placement in placements) manager.Init(placements, placement.adNetwork);
        yield return Wait.Seconds(SettleTime);
        // All may have been sent away meanwhile.
        if (manager.IsOver || GetNativeAdManager(adParent) != manager) yield break;
        Logger.Note($"Show native ad {type}");
        manager.Show(type);
    }
}
