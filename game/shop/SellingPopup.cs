using Popup;
using Velvet.Popups;
using Velvet.Ui;

namespace Velvet.Shop;

/// <summary>A popup that sells for money. It stays until the store has answered, and then shows what was given.</summary>
public abstract class SellingPopup : CardPopup
{
    public override bool CanClose() => base.CanClose() && IAPManager.Instance is not { IsSelling: true };

    public void Buy(string productId) => IAPManager.Instance?.PurchaseButtonClick(productId, product =>
    {
        AudioManager.Play_SFX(AudioClipId.Purchased);
        OnBought(IAPManager.GetProductDefinition(product.Id)!.pack!);
    }, null);

    /// <summary>The pack has been credited.</summary>
    protected virtual void OnBought(Pack pack)
    {
        Give(pack);
        AcceptEvent?.Invoke(null);
    }

    /// <summary>Lets rewards out of a gift that takes this popup's place.</summary>
    protected static void Give(Pack pack)
    {
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).SetCurrentPopupBehaviour(CurrentPopupBehaviour.Close).Open<PopupReward>() is not { } gift) return;
        foreach (var (type, count) in pack.Rewards) gift.Add(type, count);
        gift.Align(10, 14);
    }
}
