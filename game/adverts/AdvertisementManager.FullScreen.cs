using System.Runtime.CompilerServices;
using Popup;
using Velvet.Measuring;
using Velvet.Sessions;
using Yq;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Adverts that cover the screen.</summary>
public sealed partial class AdvertisementManager
{
    private const string AdvertKind = "advert";

    /// <summary>Seconds until touches reach the game again: those that seek the way out of an advert go on for a while.</summary>
    private const float Afterwards = 1;

    private DateTime lastShowFullAdTime = DateTimeUtility.GetNow();
    private Deal? latestClaim;

    /// <summary>What the rewarded advert on the screen brings; none when whoever asked for it notes nothing.</summary>
    private Deal? shownClaim;

    /// <summary>What the end of an advert gives that nobody has noted, and whether it was watched so far.</summary>
    private (Action? Give, bool IsWatched) shownReward;

    /// <summary>The level at which the last interstitial after a won level closed.</summary>
    public int lastLevelShowAd { get; set; } = 1;

    [ModuleInitializer]
    internal static void TakeAttention()
    {
        Attention.Others.Add(static () => IsInFront);
        BackKey.Blockers.Add(static () => IsInFront);
        Deals.Add(new(AdvertKind) { Pay = static (player, claim, times) => claim.Credit(player, times, claim.what) });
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

    /// <summary>Always closes, then says whether an advert was seen.</summary>
    public void ShowInterstitialAd(Action? onAdCloseEvent, Action? onAdSuccessEvent, Action? onAdFailEvent)
    {
        MMPTracker.LogEvent("inters_show");
        var (seen, failed) = (onAdCloseEvent + onAdSuccessEvent, onAdCloseEvent + onAdFailEvent);
        if (AreUnaskedAllowed && Remote.fullAd && FindAdvert(InterstitialAdManager.Instance) is { } adverts) Show(adverts, "Show Interstitial Ad", seen, failed);
        else failed?.Invoke();
    }

    /// <summary>
    /// Players ask for these themselves, so those without adverts get them too. Who leaves before the end hears nothing.
    /// Without an advert the shop opens, whoever asked, unless it is open already.
    /// </summary>
    public void ShowRewardedAd(Action? onAdSuccessEvent, Action? onAdFailEvent)
    {
        if (!IsShowingFullScreen) (shownClaim, shownReward) = (null, (onAdSuccessEvent, false));
        ShowRewarded(() =>
        {
            shownReward = default;
            onAdSuccessEvent?.Invoke();
        }, onAdFailEvent);
    }

    /// <summary>The rewarded advert was watched to its end. Closing the window in place of the advert takes nothing away.</summary>
    public static void NoteWatched()
    {
        if (Instance is not { } adverts) return;
        if (adverts.shownClaim is { } claim) Deals.Earn(claim);
        else adverts.shownReward.IsWatched = true;
    }

    /// <summary>The game ends behind an advert that was watched: what nobody has noted is given now.</summary>
    protected override void OnQuit()
    {
        var (give, isWatched) = shownReward;
        shownReward = default;
        if (isWatched) Guarded.Call(give);
    }

    private void ShowRewarded(Action? onAdSuccessEvent, Action? onAdFailEvent)
    {
        if (IsShowingFullScreen)
        {
            onAdFailEvent?.Invoke();
            return;
        }
        if (IsQualified && FindAdvert(RewardAdManager.Instance) is { } adverts)
        {
            MMPTracker.LogEvent("rewarded_show");
            Logger.Info("Show Rewarded Ad");
            Show(adverts, "Show Rewarded Ad", null, (Action)TellThereIsNone + onAdFailEvent, () =>
            {
                YqTracker.Guard(CountReward);
                onAdSuccessEvent?.Invoke();
                Tracker.LogEvent("ads_reward_complete");
                AdButtonUtility.SaveShowAdTime();
            });
            return;
        }
        if (onAdFailEvent is not null) onAdFailEvent();
        else TellThereIsNone();
        if (DeviceQualifyManager.Instance is { IsLowMemory: false } && PopupSystem.Instance?.IsOpen(PopupType.PopupShop) is not true)
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).Open();
    }

    /// <summary>
    /// A rewarded advert for something. What it brings is noted before it begins, and given as it was noted once the advert was watched;
    /// who leaves it, or closes the game, gets nothing.
    /// </summary>
    /// <param name="claim">What it brings.</param>
    /// <param name="given">Shows the receipt.</param>
    public void ShowAdFor(Deal claim, Action<Pack> given, Action? onAdFailEvent = null)
    {
        if (!IsShowingFullScreen && IsRewardedVideoAvailable)
        {
            // A reward may come after its advert has closed, but not after the next one has begun.
            if (latestClaim is { } left) Deals.Drop(left);
            latestClaim = shownClaim = Deals.Open(claim);
            shownReward = default;
        }
        ShowRewarded(() =>
        {
            if (Deals.CarryOut(claim) is { } receipt) given(receipt);
        }, onAdFailEvent);
    }

    /// <summary>The same, measured under the name of its place.</summary>
    public void ShowAdFor(Deal claim, Action<Pack> given, string place) => ShowAdFor(claim, receipt =>
    {
        given(receipt);
        AppEventTracker.LogEventRewardAd(place, result: true);
    }, () => AppEventTracker.LogEventRewardAd(place, result: false));

    /// <summary>A claim of coins, gems or boosters.</summary>
    public static Deal ClaimOf(Pack pack) => new() { kind = AdvertKind, what = pack.Item, pays = Deal.Note(pack) };

    /// <summary>A rewarded advert that is measured under the name of its place, whether it was watched or not.</summary>
    public void ShowMeasuredAd(string place, Action watched) => ShowRewardedAd(() =>
    {
        watched();
        AppEventTracker.LogEventRewardAd(place, result: true);
    }, () => AppEventTracker.LogEventRewardAd(place, result: false));

    /// <summary>An interstitial takes its place where there is none. Who leaves before the end goes on without the reward.</summary>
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

    private static void TellThereIsNone() => PopupUtility.OpenPopupLiteMessage(Texts.Of("advert.none"));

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

    /// <summary>The manager keeps both until its next advert. Once called, they hold nobody who asked for this one.</summary>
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

    private static void CountReward()
    {
        if (PlayerData.current is not { } player) return;
        switch (++player.tempData.rewardedVideoCount)
        {
            case 7: AppEventTracker.PushEvent7RewardVideos(); break;
            case 10 or 15:
                var milestone = $"feature_selected_{player.tempData.rewardedVideoCount}_ads";
                Logger.Info(milestone);
                YqTracker.LogEvent(milestone, Tracker.Parameters(("status", "true")));
                break;
        }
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
