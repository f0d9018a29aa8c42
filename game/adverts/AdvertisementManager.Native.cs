/*
 * Keeps one NativeAdManager for each area of a screen, keyed by its RectTransform. InitNativeAd
 * reserves an area ahead of time; ShowNativeAd starts a routine that waits, finds or makes the
 * area's manager, gives it the placements if it is not initialized yet, waits again for the area
 * to settle and then shows the advert. Entries of areas that are gone are cleared whenever a new
 * manager is made.
 */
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
    private const int RefreshPeriod = 120;

    private readonly Dictionary<RectTransform, NativeAdManager> nativeAdManagers = [];

    /// <summary>Lets an area wait for its advert.</summary>
    public void InitNativeAd(RectTransform? adParent, NativeAdUIType type)
    {
        if (adParent != null && GetNativeAdManager(adParent) == null) NewNativeAdManager(adParent, type);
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
        // The managers stay in the dictionary, so a later ShowNativeAd for the same area uses them
        // again.
        foreach (var manager in nativeAdManagers.Values) Guarded.Call(manager.Hide);
    }

    public void DestroyAllNativeAd()
    {
        YqTracker.CrashlyticsLog("Destroy all native ad");
        // Remove leaves the dictionary alone, so the loop may run over it; Clear follows once all
        // are done.
        foreach (var manager in nativeAdManagers.Values) Guarded.Call(() => Remove(manager));
        nativeAdManagers.Clear();
    }

    private static void Remove(NativeAdManager manager)
    {
        manager.Destroy();
        World.Destroy(manager.Owner);
    }

    /// <summary>Where no network has a place for them, the game's own come.</summary>
    private void AddMockUp()
    {
        if (!Remote.showMockUpAd || !IsNetworkEnabled(AdNetwork.MOCKUP)) return;
        AdNetworkItem own = new() { adNetwork = AdNetwork.MOCKUP, adFormat = AdFormat.NATIVEAD, adUnitIds = ["mockup"] };
        // TryAdd keeps placements that the config already has for this format; the mock-up fills
        // only an empty place.
        if (adConfigDic.TryAdd(AdFormat.NATIVEAD, [own])) YqTracker.CrashlyticsLog("Init Mockup Ad");
    }

    private NativeAdManager NewNativeAdManager(RectTransform adParent, NativeAdUIType type)
    {
        Logger.Info("NativeAdManager create object and init");
        // Runs over a copy because entries are removed on the way. A destroyed area compares equal
        // to null but is still a key, so its manager can be found and taken away.
        foreach (var (area, manager) in nativeAdManagers.ToArray())
        {
            if (area != null) continue;
            Remove(manager);
            nativeAdManagers.Remove(area!);
        }
        var made = Templates.InWorld(static () => new SceneObject("NativeAdManager").Add<NativeAdManager>());
        made.Reserve(adParent, type);
        return nativeAdManagers[adParent] = made;
    }

    private IEnumerator ShowNative(RectTransform adParent, NativeAdUIType type, float delayTime)
    {
        // Read once, before the waits. Without placements the area still gets its manager at once,
        // but no Init or Show follows.
        var placements = adConfigDic.GetValueOrDefault(AdFormat.NATIVEAD, []);
        if (placements.Count > 0) yield return Wait.Seconds(delayTime);
        if (adParent == null) yield break;
        var manager = GetNativeAdManager(adParent) ?? NewNativeAdManager(adParent, type);
        if (placements.Count == 0) yield break;
        if (!manager.initialized) foreach (var placement in placements) manager.Init(placements, placement.adNetwork, RefreshPeriod);
        // With a delay of 2 the advert is shown after about 2.5 seconds.
        yield return Wait.Seconds(SettleTime);
        // The screen may have closed meanwhile, or all may have been sent away.
        if (adParent == null || manager == null) yield break;
        Logger.Note($"Show native ad {type}");
        manager.Show(adParent, type);
    }
}
