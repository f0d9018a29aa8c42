using System.Collections.Generic;
using Popup;
using Velvet.Adverts;
using Velvet.App;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.Shop;

/// <summary>Gems, coins and boosters for money, and some coins for a look at an advert.</summary>
public sealed partial class PopupShop : SellingPopup
{
    private const int CoinReward = 300;
    private const float ScaleUpTime = 0.5f;
    private const float LaterDelay = 0.05f;

    /// <summary>The goods of the upper shelf come first.</summary>
    private const int First = 2;

    public required Dressup.Heroine Keeper { get; init; }
    public required List<RectTransform> Offers { get; init; }

    protected override string Position => "gem-store";

    public override void Show()
    {
        base.Show();
        Keeper.Play("wave");
        for (var i = 0; i < Offers.Count; i++) PopupAnimationUtility.AnimateScale(Offers[i], Ease.OutBack, 0, 1, ScaleUpTime, i < First ? 0 : LaterDelay);
    }

    public void WatchAdsGetFreeCoin() => AdvertisementManager.Instance?.ShowRewardedAd(static () =>
    {
        PlayerData.current?.AddCoin(CoinReward, "coin-store");
        Give(new("coin-store", (RewardType.CurrencyCoin, CoinReward)));
    }, null);

    public void ShowSeniorPopup() => SeniorMemberManager.ShowPopup(CurrentPopupBehaviour.KeepShowing);
}
