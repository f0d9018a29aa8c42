using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>Gems, coins and boosters for money, and some coins for a look at an advert.</summary>
public sealed partial class PopupShop : SellingPopup
{
    private const float ScaleUpTime = 0.5f;
    private const float LaterDelay = 0.05f;

    /// <summary>The offers of the upper shelf, which come a little before the others.</summary>
    private const int First = 2;

    public required Heroine Keeper { get; init; }
    public required List<RectTransform> Offers { get; init; }

    protected override string Position => "gem-store";

    private FadeGroup Touches => Owner.GetOrAdd<FadeGroup>();

    public override void Show()
    {
        base.Show();
        // It may have been hidden in the middle of a leap.
        Touches.BlocksTouches = true;
        Keeper.Play("wave");
        for (var i = 0; i < Offers.Count; i++) PopupAnimationUtility.AnimateScale(Offers[i], Ease.OutBack, 0, 1, ScaleUpTime, i < First ? 0 : LaterDelay);
    }

    /// <summary>The shop is back when the coins have been taken.</summary>
    public void WatchAdsGetFreeCoin() =>
        AdvertisementManager.Instance?.ShowAdFor(AdvertisementManager.ClaimOf(new("coin-store", (RewardType.CurrencyCoin, GameRemoteConfigHandler.coinReward))), receipt =>
            PopupReward.Open(PopupSystem.Instance?.IsOnTop(this) is true ? CurrentPopupBehaviour.HideTemporary : CurrentPopupBehaviour.KeepShowing, receipt.Rewards));

    /// <summary>The goods leap into the middle, and there out of a gift with all that came along. Counters move when it flies to them, and not before.</summary>
    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        if (Offers.Find(offer => offer.Owner.Name == product.id)?.Owner.Get<Wares>() is not { } wares)
        {
            base.OnBought(product);
            return;
        }
        Touches.BlocksTouches = canClose = false;
        wares.LeapTo(Transform.Position, () =>
        {
            Touches.BlocksTouches = canClose = true;
            base.OnBought(product);
        });
    }

    public void ShowSeniorPopup() => SeniorMemberManager.ShowPopup(CurrentPopupBehaviour.KeepShowing);
}
