using System.Globalization;
using Analytics;
using Popup;
using Velvet.Measuring;
using Velvet.Popups;

namespace Velvet.Shop;

/// <summary>A popup that sells for money. It stays until the store has answered, and then shows what was given.</summary>
public abstract class SellingPopup : CardPopup
{
    /// <summary>Where its purchases are made, for measuring; they are not measured without a name.</summary>
    protected virtual string? Position => null;

    public override bool CanClose() => base.CanClose() && IAPManager.Instance is not { IsSelling: true };

    public void Buy(string productId)
    {
        var product = IAPManager.GetProductDefinition(productId)!;
        Measure(product, Feature_IAP_TRACKING.TRACKING_RESULT._start);
        IAPManager.Instance?.PurchaseButtonClick(productId, (_, receipt) =>
        {
            AudioManager.Play_SFX(AudioClipId.Purchased);
            if (receipt.Rewards.Any(static reward => reward.Type is RewardType.CurrencyCoin)) SoundManager_N.Instance?.PlayPurchaseCoins();
            Measure(product, Feature_IAP_TRACKING.TRACKING_RESULT._success);
            // The store may have taken so long that the player has gone on. Rights, as those of members, have nothing to unwrap.
            if (this != null) OnBought(product with { pack = receipt });
            else if (receipt.Rewards.Count > 0) Give(receipt);
        }, (_, _) => Measure(product, Feature_IAP_TRACKING.TRACKING_RESULT._fail));
    }

    /// <summary>What the product has given is in its pack, and has been credited.</summary>
    protected virtual void OnBought(IAPManager.ProductDefinition product)
    {
        Give(product.pack);
        AcceptEvent?.Invoke(null);
    }

    protected PopupReward? Give(Pack pack)
    {
        var reward = PopupReward.OpenFor(this, pack);
        reward?.SetTitle(Texts.Of("reward.bought"));
        return reward;
    }

    private void Measure(IAPManager.ProductDefinition product, Feature_IAP_TRACKING.TRACKING_RESULT result)
    {
        if (Position is { } position) AppEventTracker.LogEventIap(position, product.id, product.priceInUSD.ToString(CultureInfo.InvariantCulture), result);
    }
}
