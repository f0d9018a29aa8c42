/*
 * Builds the shop as a room of fixed size, with the keeper's window and the free coins above and
 * three shelves of offers below. Build makes the popup first and then walks through Shelves,
 * giving each product a niche that goes into the popup's Offers and its Wares to the sparkle. Show
 * scales those niches up, and OnBought looks among them for the goods that leap out, so the build
 * has to fill the list before the shop is shown. Awning, currency bar, title and buttons are added
 * after the shelves.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Measuring;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupShop
{
    private const float Width = 1080, Height = 1920;

    /// <summary>From the upper shelf to the lower one: height and top of its niches, and what stands there.</summary>
    private static readonly (float Top, float Height, (string Product, ShelfLook Look)[] Offers)[] Shelves =
    [
        (764, 338, [("bundle_3", ShelfLook.VioletTrunk), ("bundle_coin_4", ShelfLook.PinkTrunk)]),
        (1188, 288, [("bundle_2", ShelfLook.VioletHatbox), ("gemshop_2", ShelfLook.Jar), ("bundle_coin_3", ShelfLook.PinkHatbox)]),
        (1562, 254, [("gemshop_1", ShelfLook.Cushion), ("bundle_1", ShelfLook.VioletBag), ("bundle_coin_2", ShelfLook.PinkBag), ("bundle_coin_1", ShelfLook.OrangeBag)]),
    ];

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupShop, Build);

    private static SceneObject Build()
    {
        var popup = new PopupShop
        {
            Card = new() { From = 1, To = 1 },
            Keeper = new("Keeper", Pinned(Alignment.UpperCenter, -20, -40, 620, 930)) { Figure = { IsFromHome = true } },
            Offers = [],
        };
        var shop = new SceneObject("PopupShop", At(0, 0, Width, Height))
        {
            popup,
            popup.Card,
            new SceneObject("Room", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("shop-backdrops/room") } },
            new SceneObject("Window", FromTop(44, 240, 500, 460)) { new ClipArea(), popup.Keeper },
            FreeCoins(popup),
            new Icon("Bell", "icons/bell", FromTop(452, 606, 86, 86)),
            new Icon("Counter", "shop/counter", FromTop(-20, 680, 1120, 70)),
        };
        var wares = new List<Wares>();
        foreach (var (top, height, offers) in Shelves)
        {
            const float Gap = 28, Margin = 34;
            // The niches of a shelf share what margins and gaps leave of the 1080. Two offers get
            // (1080 - 68 - 28) / 2 = 492 each, three about 319 and four 232, so another product on
            // a shelf narrows its neighbours.
            var width = (Width - 2 * Margin - Gap * (offers.Length - 1)) / offers.Length;
            for (var i = 0; i < offers.Length; i++)
            {
                var niche = FromTop(Margin + i * (width + Gap), top, width, height);
                // The order matters: the popup takes the first two niches for the upper shelf and
                // lets the later ones start a little after them. Moving the shelves or changing
                // the number of offers on the first one has to go with its constant First.
                // OnBought also finds a niche by its owner's name, which has to be the product id.
                popup.Offers.Add(niche);
                var offer = offers[i].Look.Offer(popup, offers[i].Product, niche);
                // Each look has to put Wares on its offer, since the sparkle gets this list and
                // OnBought asks the offer for the same component.
                wares.Add(offer.Get<Wares>()!);
                shop.Add(offer);
            }
        }
        shop.Add(new Icon("Sparkle", "effects/glow", At(0, 0, 130, 130))
        {
            new Icon("Star", "effects/spark", At(0, 0, 170, 170)),
            new Sparkle { Wares = wares },
        });
        // Wider and higher than the screen, so that no edge shows when it sways.
        shop.Add(new Icon(
            "Awning",
            "shop/awning",
            new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 1), AnchoredPosition = new(0, 12), SizeDelta = new(Width + 54, 252) })
        {
            new Swaying { Rise = 0, Tilt = 1 },
        });
        shop.Add(CurrencyBar.ToLookAt());
        shop.Add(new Ribbon("Title", FromTop(300, 150, 480, Ribbon.Height)) { Key = "shop.title" });
        shop.Add(new PushButton("Premium", ButtonLook.Small(Tint.Purple) with { IconShare = 0.76f }, FromTop(40, 166, 142, 142))
        {
            Icon = "icons/crown",
            Plate = "shop.premium",
            Clicked = { popup.ShowSeniorPopup },
        });
        shop.Add(new PushButton("Close", ButtonLook.Close, FromTop(930, 180, 110, 110)) { Clicked = { popup.CloseInternal } });
        return shop;
    }

    private static Panel FreeCoins(PopupShop popup)
    {
        // The sign reads the coin reward once, when the shop is built; WatchAdsGetFreeCoin reads
        // the same setting when the button is pressed.
        var sign = new Panel("Free coins", "kit/card", FromTop(536, 352, 510, 344))
        {
            new Caption("Title", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -18, 450, 60)) { Key = "shop.freeCoins" },
            new Caption("Amount", new TextLook(true, 114, Palette.Berry), Pinned(Alignment.UpperRight, -40, -80, 250, 124), $"{GameRemoteConfigHandler.coinReward}"),
            new PushButton("Watch", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 26, 422, 112))
            {
                Key = "shop.watch",
                Icon = "kit/glyph-play",
                ComesLast = true,
                Clicked = { popup.WatchAdsGetFreeCoin },
            },
        };
        // Six coins in a pyramid of one, two and three. Each row lies 32 lower and starts 29
        // further left, so the top coin is at (85, -76) and the lowest row runs from 27 to 143 at
        // -140.
        foreach (var (x, y) in new[] { (0, 0), (-29, -32), (29, -32), (-58, -64), (0, -64), (58, -64) })
            sign.Add(new Icon("Coin", "icons/coin", Pinned(Alignment.UpperLeft, 85 + x, -76 + y, 86, 86)));
        return sign;
    }

    /// <summary>Measured from the upper left corner of the shop, around its own middle.</summary>
    private static RectTransform FromTop(float left, float top, float width, float height) =>
        At(left + (width - Width) / 2, (Height - height) / 2 - top, width, height);
}
