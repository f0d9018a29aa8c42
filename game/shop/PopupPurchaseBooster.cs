using Popup;
using Velvet.Adverts;

namespace Velvet.Shop;

/// <summary>Offers a booster of which the player has none: some for gems, or one for a look at an advert.</summary>
public sealed partial class PopupPurchaseBooster : CardPopup
{
    private const string AdvertPlace = "purchase-booster";

    private BoosterType index;
    private int gemCost;
    private int rewardCount;

    public required PopupWindow Window { get; init; }
    public required Caption descText { get; init; }
    public required PushButton Buy { get; init; }
    public required Caption amountText { get; init; }
    public required Caption amountTextAds { get; init; }
    public required Icon boosterImage { get; init; }
    public required Icon boosterImageAds { get; init; }

    public void SetData(BoosterType idx, TextKey title, TextKey desc, int cost, int amount, Sprite boosterSprite)
    {
        (index, gemCost, rewardCount) = (idx, cost, amount);
        Window.TitleKey = title;
        descText.Key = desc;
        Buy.Text = $"{cost}";
        (amountText.Label.Text, amountTextAds.Label.Text) = ($"x{amount}", "x1");
        boosterImage.Image.Sprite = boosterImageAds.Image.Sprite = boosterSprite;
    }

    public void BuyButtonPressed()
    {
        if (PlayerData.current is not { } player || !CanClose()) return;
        if (player.gemCount < gemCost) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGetMoreGems).Open();
        else Receive(player, rewardCount, gemCost);
    }

    public void AdsButtonPressed()
    {
        if (!CanClose()) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
        {
            if (PlayerData.current is { } player) Receive(player, 1, 0);
        });
    }

    /// <summary>Boosters and price in one save.</summary>
    private void Receive(PlayerData player, int count, int cost)
    {
        player.watchAdsBooster = cost == 0;
        player.match3Data.AddIngameBooster(index, count);
        if (cost > 0) player.AddGem(-cost, "purchased-booster");
        else Model.Instance.Save();
        Sounds.Play("LW_ingame_buy_item");
        AcceptEvent?.Invoke(null);
        CloseInternal();
    }
}
