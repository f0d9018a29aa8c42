/*
 * Sells the booster described by SetData, which has to run before either button is pressed because
 * price, amount and kind of reward come from it. Both ways of getting the booster end in Leave,
 * which notes how it was got, tells the opener through AcceptEvent and closes the popup.
 */
using Popup;
using Velvet.Adverts;

namespace Velvet.Shop;

/// <summary>Offers a booster of which the player has none: some for gems, or one for a look at an advert.</summary>
public sealed partial class PopupPurchaseBooster : CardPopup
{
    private const string AdvertPlace = "purchase-booster", Source = "purchased-booster";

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

    /// <summary>
    /// Throws for a booster type that has no words or no reward, so SetData should get a type that
    /// can be credited.
    /// </summary>
    private RewardType Reward => BoosterWords.Of(index)!.Reward!.Value;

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
        // Having exactly the price is enough: 10 gems pay for a cost of 10 and leave 0. With
        // fewer, nothing is charged and this popup is not left.
        if (player.gemCount < gemCost) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGetMoreGems).Open();
        else
        {
            // Boosters and price in one save.
            player.Receive(Reward, rewardCount);
            player.AddGem(-gemCost, Source);
            Leave(isFromAdvert: false);
        }
    }

    public void AdsButtonPressed()
    {
        if (!CanClose()) return;
        // The claim names the one booster, matching the x1 on the card. The callback credits
        // nothing itself and just leaves.
        AdvertisementManager.Instance?.ShowAdFor(AdvertisementManager.ClaimOf(new(Source, (Reward, 1))), _ => Leave(isFromAdvert: true), AdvertPlace);
    }

    private void Leave(bool isFromAdvert)
    {
        // Set before AcceptEvent, so that a handler can already read whether an advert was the
        // source.
        PlayerData.current!.watchAdsBooster = isFromAdvert;
        Sounds.Play("LW_ingame_buy_item");
        AcceptEvent?.Invoke(null);
        CloseInternal();
    }
}
