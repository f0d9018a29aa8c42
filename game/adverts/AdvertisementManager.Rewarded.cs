using System.Runtime.CompilerServices;
using Popup;
using Velvet.Measuring;
using Yq;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Adverts that players watch for something.</summary>
public sealed partial class AdvertisementManager
{
    private const string AdvertKind = "advert";

    private Deal? latestClaim;

    /// <summary>What the rewarded advert on the screen brings; none when whoever asked for it notes nothing.</summary>
    private Deal? shownClaim;

    /// <summary>What the advert on the screen gives at its end, when no deal notes it, and whether it was watched to that end.</summary>
    private (Action? Give, bool IsWatched) shownReward;

    [ModuleInitializer]
    internal static void PayClaims() =>
        Deals.Add(new(AdvertKind) { Pay = static (player, claim, times) => claim.Credit(player, times, claim.what) });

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
    /// A rewarded advert for something. What it brings is noted before it begins, and given as it was noted once the advert was watched,
    /// also when the game is closed right then; who leaves it before gets nothing.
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

    private static void TellThereIsNone() => PopupUtility.OpenPopupLiteMessage(Texts.Of("advert.none"));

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
}
