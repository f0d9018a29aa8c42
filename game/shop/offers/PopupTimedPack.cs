using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Popup;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Shop;

/// <summary>A pack for some days: she jumps out of a gift, and everything in it comes after her.</summary>
public sealed partial class PopupTimedPack : SellingPopup
{
    private const float RewardInterval = 0.04f, RewardTime = 0.5f, GiftTime = 0.25f;

    public required Caption timeText { get; init; }
    public required Caption fakePriceText { get; init; }
    public required PushButton buyButton { get; init; }
    public required RectTransform RWStartPoint { get; init; }
    public required List<RectTransform> rewards { get; init; }
    public required Dressup.Heroine Surprise { get; init; }

    protected override string Position => Offer.Position;

    private TimedOffer Offer => Array.Find(TimedOffer.All, offer => offer.Popup == type)!;

    public override void Show()
    {
        base.Show();
        Surprise.Play("happy");
        if (IAPManager.Instance?.GetProduct(Offer.ProductId) is { } product)
        {
            buyButton.Text = product.LocalizedPrice;
            fakePriceText.Label.Text = TimedOffer.FullPrice(product.LocalizedPrice);
        }
        foreach (var (i, reward) in rewards.Index())
        {
            var place = reward.AnchoredPosition;
            reward.AnchoredPosition = RWStartPoint.AnchoredPosition;
            Tween.MoveAnchored(reward, place, RewardTime).Ease(Ease.OutBack).Delay(GiftTime + i * RewardInterval);
            PopupAnimationUtility.AnimateScale(reward, Ease.OutBack, 0, 1, RewardTime, GiftTime + i * RewardInterval, doKill: false);
        }
        StartRoutine(CountDown());
    }

    public void BuyButtonPress() => Buy(Offer.ProductId);

    private IEnumerator CountDown()
    {
        while (true)
        {
            timeText.Label.Text = TimedOffer.TimeText(Offer.Remaining());
            yield return Wait.Seconds(1);
        }
    }
}
