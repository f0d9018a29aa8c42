/*
 * Builds the popup that ends adverts and registers the builder as the module loads, so that the
 * popup system can make it by its type. Build first makes the component with the controls that it
 * changes later, then wires their clicks and sets them into a window with two panels, one for the
 * purchase and one for the hour.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupRemoveAds
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupRemoveAds, Build);

    private static SceneObject Build()
    {
        // The time and the watch button share one place, and ShowHour shows one of them at a time.
        // The price comes from the product definition, which must exist, and stands until Show
        // finds the store's product. The flowers run from i = -1, so three stand at x = -190, 0
        // and 190; another number would be off centre.
        var popup = new PopupRemoveAds
        {
            Card = new(),
            Hostess = new("happy", rest: "present", x: -226),
            timeText = new("Time", TextLook.Number with { Size = 84, Color = Palette.Berry }, Pinned(Alignment.LowerCenter, 0, 30, 422, 112)),
            buyButton = new("Buy", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 34, 560, 172))
            {
                Text = IAPManager.GetProductDefinition(ProductId)!.Price,
                LiesPaleFirst = true,
            },
            removeAds1dContent = new("Offer", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -24, 780, 70)) { Key = "removeAds.hour" },
            btn3Ads = new("Watch", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 32, 422, 112))
            {
                Key = "shop.watch",
                Icon = "kit/glyph-play",
                LiesPaleFirst = true,
            },
            flowers = [.. Enumerable.Range(-1, AdvertsOfHour).Select(static i => new Flower("Flower", At(i * 190, 44, 160, 168)))],
        };
        // The handlers are methods of the popup, so they can be added only once it exists.
        popup.buyButton.Clicked.Add(popup.PressBuyButton);
        popup.btn3Ads.Clicked.Add(popup.PressAdsButton);
        var hour = new Panel("An hour", "kit/row", At(0, 0, 848, 430)) { popup.removeAds1dContent, popup.timeText, popup.btn3Ads };
        foreach (var flower in popup.flowers) hour.Add(flower);
        return new PopupWindow("PopupRemoveAds", width: 940, y: -190)
        {
            TitleKey = "removeAds.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Above =
            {
                popup.Hostess,
                new Icon("Television", "icons/television", At(250, 210, 300, 300)) { new Icon("None", "icons/forbidden", At(80, -70, 190, 190)) },
            },
            Inside =
            {
                popup,
                popup.Card,
                new Panel("For good", "kit/tile-yellow", At(0, 0, 848, 320))
                {
                    new Caption("Offer", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -24, 780, 70)) { Key = "removeAds.forever" },
                    popup.buyButton,
                },
                hour,
            },
        };
    }
}
