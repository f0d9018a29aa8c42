/*
 * Lists the store's popups over a trial player who is short of lives. The player and the services
 * are prepared once while the page is built, so the openers share that state and do not reset it.
 * Most entries go through the private Open, but the booster entry goes through BoosterInfo.Offer.
 */
using Popup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>Everything that is sold, in a store that takes no money.</summary>
[GalleryPage(PageGroup.Popups, "Shop", "icons/shopping-bags")]
internal static class ShopPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var player = TrialPlayer.Begin();
        // Few lives are left, and the time of the last one is set to now in the text form that the
        // field holds, so waiting is counted from the building of the page.
        player.stamina.count = 2;
        player.stamina.lastTimeAdded = Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetUtcNow());
        TrialPlayer.OpenServices();
        return new Openers("Shop",
        [
            ("Shop", () => Open(PopupType.PopupShop)),
            ("Lives", () => Open(PopupType.PopupStaminaStore)),
            ("Premium", () => Open(PopupType.PopupSubscription)),
            ("No adverts", () => Open(PopupType.PopupRemoveAds)),
            ("Gems", () => Open(PopupType.PopupGemStore)),
            ("More gems", () => Open(PopupType.PopupGetMoreGems)),
            ("Booster", () => ChipCore.BoosterInfo.Offer(BoosterType.Bomb)),
            ("Pieces", () => Open(PopupType.PopupSelectJewel)),
            ("Starter", () => Open(PopupType.PopupStarterPack)),
            ("Weekly", () => Open(PopupType.PopupWeeklyPack)),
            ("Monthly", () => Open(PopupType.PopupMonthlyPack)),
            ("Christmas", () => Open(PopupType.PopupChristmasSale)),
            ("Halloween", () => Open(PopupType.PopupHalloween)),
        ]);
    }

    private static void Open(PopupType type) => PopupSystem.GetOpenBuilder().SetType(type).Open();
}
