/*
 * Sells an end to adverts, or gives a time without them for three watched ones. A purchase starts
 * with Buy and is finished in OnBought. An advert is shown with a deal of the kind that KeepClaims
 * registers at load, whose Pay counts it in the player's data and begins the free time at the
 * third. Follow redraws the hour's panel from that data each second.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.Adverts;
using Velvet.People;
using Yq.Tracker;

namespace Velvet.Shop;

/// <summary>Two ways out of adverts: one for money and for good, the other for some adverts and an hour.</summary>
public sealed partial class PopupRemoveAds : SellingPopup
{
    private const string ProductId = "no_ads", Kind = "remove-ads-1h";
    /// <summary>
    /// The template makes as many flowers, one for each advert.
    /// </summary>
    private const int AdvertsOfHour = 3;

    public required Caption timeText { get; init; }
    public required PushButton buyButton { get; init; }
    public required Caption removeAds1dContent { get; init; }
    public required PushButton btn3Ads { get; init; }
    public required List<Flower> flowers { get; init; }
    public required Hostess Hostess { get; init; }

    protected override string Position => "remove-ads";

    public override void Show()
    {
        base.Show();
        Hostess.Greet();
        if (IAPManager.Instance?.GetProduct(ProductId) is { } product) buyButton.Text = product.LocalizedPrice;
        StartRoutine(Follow());
    }

    public void PressBuyButton() => Buy(ProductId);

    /// <summary>Adverts that were watched on other days count too.</summary>
    public void PressAdsButton() => AdvertisementManager.Instance?.ShowAdFor(new Deal { kind = Kind }, _ => ShowCounted(), Kind);

    [ModuleInitializer]
    internal static void KeepClaims() => Deals.Add(new(Kind) { Pay = static (player, _, _) => CountAdvert(player) });

    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        AcceptEvent?.Invoke(null);
        CloseInternal();
        YqTracker.LogEvent("remove_ads", Tracker.Parameters(("level_start", PlayerData.GetLevel())));
    }

    /// <summary>
    /// With 2 already counted, the next advert makes 3: the count goes back to 0 and the free time
    /// begins. The reward is this change to the player, so the pack is given nothing but the kind.
    /// </summary>
    private static Pack CountAdvert(PlayerData player)
    {
        if (++player.removeAds1dCount >= AdvertsOfHour)
        {
            player.removeAds1dCount = 0;
            RemoveAdsUtility.BeginFreeTime(player);
        }
        return new(Kind);
    }

    private void ShowCounted()
    {
        // Shows the new count at once instead of up to a second later with Follow.
        ShowHour();
        if (RemoveAdsUtility.IsFreeAdsTime) AdvertisementManager.Instance?.HideBannerAd();
    }

    /// <summary>The hour runs, or can be earned.</summary>
    private void ShowHour()
    {
        var left = RemoveAdsUtility.GetRemainingFreeAdsTime();
        var isOn = left > 0;
        (timeText.Item.Active, btn3Ads.Item.Active) = (isOn, !isOn);
        timeText.Label.Text = TimeUtil.HourMinuteSecond(left);
        removeAds1dContent.Key = isOn ? "removeAds.active" : "removeAds.hour";
        // The count went back to 0 when the hour began, so isOn is what keeps the flowers active
        // then. Without player data the comparison with null is false.
        foreach (var (i, flower) in flowers.Index()) flower.Active(isOn || i < PlayerData.current?.removeAds1dCount);
    }

    /// <summary>It may end while the popup is open.</summary>
    private IEnumerator Follow()
    {
        while (true)
        {
            ShowHour();
            yield return Wait.Seconds(1);
        }
    }
}
