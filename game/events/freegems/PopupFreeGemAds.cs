using System.Collections;
using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Shop;

namespace Velvet.Activities;

/// <summary>A television with the pack that can be taken now, and below it those that follow.</summary>
public sealed partial class PopupFreeGemAds : SellingPopup
{
    private const float SnowTime = 0.2f;

    /// <summary>From a claim until the next pack is on the screen.</summary>
    private bool isClaiming;

    public required List<UIFreeGemAdReward> freeGemAdRewards { get; init; }
    public required Caption cooldownTimeText { get; init; }
    public required PushButton freeButton { get; init; }
    public required PushButton adButton { get; init; }
    public required PushButton iapButton { get; init; }
    public required Caption FullPrice { get; init; }

    /// <summary>What is on the screen, one picture for each pack, and what is seen between two of them.</summary>
    public required SceneObject[] Programme { get; init; }
    public required SceneObject Snow { get; init; }

    private static string AdvertPlace => $"free_gem_ad_{FreeGemAdsUtility.GetRewardCounter()}";

    public override bool CanClose() => base.CanClose() && !isClaiming;

    public override void Show()
    {
        base.Show();
        isClaiming = false;
        FreeGemAdsUtility.SetTimeResetPack();
        UpdateRewardPack(isFirst: true);
        StartRoutine(CountDown());
    }

    /// <summary>Takes the pack that is on the screen, for what it costs.</summary>
    public void WatchAds()
    {
        if (!CanClose() || !FreeGemAdsUtility.Available()) return;
        switch (FreeGemAdsUtility.GetCurrentRewardCount())
        {
            case { type: FreeGemType.Free }: ShowGift(FreeGemAdsUtility.Claim()); break;
            case { type: FreeGemType.Ad }:
                var place = AdvertPlace;
                AdvertisementManager.Instance?.ShowAdFor(FreeGemAdsUtility.NewClaim(), ShowGift, () => AppEventTracker.LogEventRewardAd(place, result: false));
                break;
            case var pack: Buy(pack.bundleId); break;
        }
    }

    protected override void OnBought(IAPManager.ProductDefinition product) => ShowGift(product.pack, Texts.Of("reward.bought"));

    private void ShowGift(Pack pack) => ShowGift(pack, title: "");

    /// <summary>The television stays below the gift, and goes on when that was taken.</summary>
    private void ShowGift(Pack pack, string title)
    {
        isClaiming = true;
        if (Popups.PopupReward.Open(CurrentPopupBehaviour.KeepShowing, pack.Rewards) is not { } gift)
        {
            StartRoutine(GoOn());
            return;
        }
        gift.SetTitle(title);
        gift.OnCloseEvent += () =>
        {
            if (this != null) StartRoutine(GoOn());
        };
    }

    private IEnumerator GoOn()
    {
        // The next pack may take an advert, or money, where the player has just pressed "Free".
        HastyTouches.Surprise();
        UpdatePrice();
        Snow.FadeIn(SnowTime);
        Sounds.Play("tab");
        yield return Wait.Seconds(SnowTime);
        Snow.FadeOut(SnowTime);
        UpdateRewardPack(isFirst: false);
        isClaiming = false;
    }

    private void UpdateRewardPack(bool isFirst)
    {
        var (current, count) = (FreeGemAdsUtility.GetRewardCounter(), freeGemAdRewards.Count);
        foreach (var card in freeGemAdRewards)
        {
            var place = (card.id - current + count) % count;
            if (place == 0) card.SetAsCurrent();
            else card.SetAsNext(place - 1, isFirst || place == count - 1);
            Programme[card.id].Active = place == 0;
        }
        PopupAnimationUtility.AnimateScale(Programme[current].Transform, Ease.OutBack, 0.5f, 1, 0.3f);
        UpdatePrice();
    }

    private void UpdatePrice()
    {
        var pack = FreeGemAdsUtility.GetCurrentRewardCount();
        (freeButton.Item.Active, adButton.Item.Active, iapButton.Item.Active) =
            (pack.type is FreeGemType.Free, pack.type is FreeGemType.Ad, pack.type is FreeGemType.IAP);
        FullPrice.Item.Active = pack.discountPercent > 0;
        if (pack.type is FreeGemType.IAP) (iapButton.Text, FullPrice.Label.Text) = (pack.Price, pack.FullPrice);
    }

    /// <summary>At its end the programme begins anew, unless something is just being taken.</summary>
    private IEnumerator CountDown()
    {
        while (true)
        {
            var left = FreeGemAdsUtility.GetRemainingFreeGemAdsDuration();
            cooldownTimeText.Label.Text = TimeUtil.HourMinuteSecond(left);
            if (left <= 0 && CanClose() && !Attention.IsAway)
            {
                FreeGemAdsUtility.SetTimeResetPack();
                UpdateRewardPack(isFirst: true);
            }
            yield return Wait.Seconds(1);
        }
    }
}
