using System.Runtime.CompilerServices;
using Velvet.Sessions;
using Yq;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Adverts that cover the screen.</summary>
public sealed partial class AdvertisementManager
{
    /// <summary>Seconds until touches reach the game again: those that seek the way out of an advert go on for a while.</summary>
    private const float Afterwards = 1;

    private DateTime lastShowFullAdTime = DateTimeUtility.GetNow();

    /// <summary>The level at which the last interstitial after a won level closed.</summary>
    public int lastLevelShowAd { get; set; } = 1;

    [ModuleInitializer]
    internal static void TakeAttention()
    {
        Attention.Others.Add(static () => IsInFront);
        BackKey.Blockers.Add(static () => IsInFront);
    }

    /// <summary>An advert lies over the game, or has been asked for: no other one may come now.</summary>
    public static bool IsInFront => World.First<AdvertisementManager>() is not null && IsShowingFullScreen;

    private static bool IsShowingFullScreen => AppOpenAdManager.Instance?.IsShowing() is true || InterstitialAdManager.Instance?.IsShowing() is true
        || RewardAdManager.Instance?.IsShowing() is true || RewardedInterstitialAdManager.Instance?.IsShowing() is true;

    private static bool AreUnaskedAllowed => IsQualified && Remote.appShowAds && !IsNoAds && !IsFreeAdsTime();

    public void ShowAppOpenAd(Action? onAdCloseEvent, Action? onAdFailEvent)
    {
        if (AreUnaskedAllowed && Remote.appOpenAd && FindAdvert(AppOpenAdManager.Instance) is { } adverts) Show(adverts, "Show App Open Ad", onAdCloseEvent, onAdFailEvent);
        else onAdFailEvent?.Invoke();
    }

    /// <summary>Calls <paramref name="onAdCloseEvent"/> in any case, and then one of the others, which tells whether an advert was seen.</summary>
    public void ShowInterstitialAd(Action? onAdCloseEvent, Action? onAdSuccessEvent, Action? onAdFailEvent)
    {
        MMPTracker.LogEvent("inters_show");
        var (seen, failed) = (onAdCloseEvent + onAdSuccessEvent, onAdCloseEvent + onAdFailEvent);
        if (AreUnaskedAllowed && Remote.fullAd && FindAdvert(InterstitialAdManager.Instance) is { } adverts) Show(adverts, "Show Interstitial Ad", seen, failed);
        else failed?.Invoke();
    }

    /// <summary>
    /// Shows an interstitial that gives something, or a usual one when there is none. Who leaves it before the end goes on without the reward.
    /// </summary>
    public void ShowRewardedInterstitialAd(Action? onAdCloseEvent, Action? onAdSuccessEvent, Action? onAdFailEvent)
    {
        if (!AreUnaskedAllowed || !Remote.rewardedInterAd || FindAdvert(RewardedInterstitialAdManager.Instance) is not { } adverts)
        {
            ShowInterstitialAd(onAdCloseEvent, onAdSuccessEvent, onAdFailEvent);
            return;
        }
        // The reward comes before the end or after it.
        var goOn = Once(onAdCloseEvent);
        Show(adverts, "Show Rewarded Interstitial Ad", goOn, onAdCloseEvent + onAdFailEvent, goOn + onAdSuccessEvent + AdButtonUtility.SaveShowAdTime);
    }

    /// <summary>The game has reached a place where an interstitial after a won level fits.</summary>
    public bool ShouldShowInterAdOnWin()
    {
        if (!IsQualified || IsNoAds || IsFreeAdsTime() || Remote.skipfullads || !Remote.fullAd || Level < Remote.levelStartAds) return false;
        var hasLevels = Level - lastLevelShowAd >= Remote.winGameAdCount;
        var hasTime = (long)(DateTimeUtility.GetNow() - lastShowFullAdTime).TotalSeconds >= Remote.winGameAdPeriod;
        return Remote.winGameAdType switch { 0 => hasLevels, 1 => hasTime, 2 => hasLevels && hasTime, _ => true };
    }

    private static Action Once(Action? call) => () =>
    {
        var told = call;
        call = null;
        told?.Invoke();
    };

    /// <summary>The manager, when it can show an advert. If not, a new load begins, so that whoever asks later may have more luck.</summary>
    private static T? FindAdvert<T>(T? manager) where T : BaseAdManager<T>, new()
    {
        if (manager is null || IsShowingFullScreen) return null;
        if (manager.Available) return manager;
        manager.LoadAd();
        return null;
    }

    private void Show<T>(T manager, string note, Action? seen, Action? failed, Action? rewarded = null) where T : BaseAdManager<T>, new()
    {
        Hear(manager, Once(rewarded), Once(() => End(manager.HasBegun, seen, failed, isPaid: rewarded is not null)));
        YqTracker.CrashlyticsLog(note);
        AdsLoading.Show(manager.GiveUp);
        manager.Show();
    }

    /// <summary>The manager keeps both until its next advert. Once called, they let go of whoever asked for this one.</summary>
    private static void Hear<T>(T manager, Action pay, Action end) where T : BaseAdManager<T>, new()
    {
        manager.SetOnRewardToUser(_ => pay());
        manager.SetOnAdClose(_ => end());
    }

    private void End(bool wasSeen, Action? seen, Action? failed, bool isPaid)
    {
        AdsLoading.Hide();
        HastyTouches.HoldBackAll(Afterwards);
        if (!wasSeen)
        {
            failed?.Invoke();
            return;
        }
        lastShowFullAdTime = DateTimeUtility.GetNow();
        seen?.Invoke();
        // A reward notes the time itself.
        if (!isPaid) AdButtonUtility.SaveShowAdTime();
    }

    private void OnAppStateChanged(bool isInFront)
    {
        if (!isInFront || LoadSceneUtility.CurrentSceneName == LoadSceneUtility.StartScene) return;
        YqTracker.CrashlyticsLog("App back from background");
        // Coming back from a full-screen advert is no reason for another one.
        if (IsShowingFullScreen || !AreUnaskedAllowed || !Remote.appOpenAd) return;
        YqTracker.CrashlyticsLog("Trying Show App Open Ad");
        ShowAppOpenAd(static () =>
        {
            Tracker.LogEvent("BackToGame");
            Tracker.TrackAdAppOpen("BackToGame");
        }, null);
    }
}
