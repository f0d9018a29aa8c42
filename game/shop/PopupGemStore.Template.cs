/*
 * Builds the cabinet of the small gem store: two gem packs on the upper shelf, and the advert
 * plate with two more packs on the lower one. The popup is made with its five niches before the
 * cabinet, because each offer takes its niche from packTransform and adds its BundlePack to the
 * popup's list. Show later scales the same niches up one after another.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupGemStore
{
    private const float Width = 1000, Height = 930, Margin = 44, Gap = 28;

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGemStore, Build);

    private static SceneObject Build()
    {
        var watch = ShelfLook.VioletBag.NewPlate("Watch", Tint.Green);
        watch.Key = "shop.watch";
        var popup = new PopupGemStore
        {
            Card = new(),
            Currencies = CurrencyBar.ToLookAt(),
            bundlePacks = [],
            packTransform = [Niche(0, 2, 110, 338), Niche(1, 2, 110, 338), Niche(0, 3, 544, 288), Niche(1, 3, 544, 288), Niche(2, 3, 544, 288)],
            Watch = watch,
            noticeObj = new("Notice", Tint.Red, Pinned(Alignment.UpperRight, 26, 22, 50, 50), "!"),
        };
        // The click is added after the popup exists, since the plate itself is one of the values
        // the popup is made with.
        watch.Clicked.Add(popup.OnClickAds);
        watch.Add(popup.noticeObj);
        var cabinet = new SceneObject("Cabinet", At(0, -40, Width, Height))
        {
            popup.Card,
            new Icon("Wood", "shop-backdrops/cabinet", new RectTransform().Fill()) { Image = { TakesTouches = true } },
            new Ribbon("Title", Pinned(Alignment.UpperCenter, 0, 76, 560, Ribbon.Height)) { Key = "gems.title" },
            new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, 14, 46, 110, 110)) { Clicked = { popup.CloseInternal } },
            Offer("mini_gem_3", ShelfLook.Jar, 0),
            Offer("mini_gem_4", ShelfLook.VioletTrunk, 1),
            ShelfLook.VioletBag.Place("Free gems", new(Item, (RewardType.CurrencyGem, GemsOfAdvert)), watch, popup.packTransform[2]),
            Offer("mini_gem_1", ShelfLook.PinkBag, 3),
            Offer("mini_gem_2", ShelfLook.VioletHatbox, 4),
        };
        return new("PopupGemStore", new RectTransform().Fill()) { popup, cabinet, popup.Currencies };

        // The niche is an index into packTransform. Index 2 belongs to the advert plate, which has
        // no entry in bundlePacks.
        SceneObject Offer(string product, ShelfLook look, int niche)
        {
            var offer = look.Offer(popup, product, popup.packTransform[niche]);
            popup.bundlePacks.Add(offer.Get<BundlePack>()!);
            return offer;
        }
    }

    /// <summary>
    /// Shares a shelf evenly and turns distances from the upper left corner into offsets between
    /// middles. Two places are (1000 - 88 - 28) / 2 = 442 wide and stand at x -235 and 235; with
    /// top 110 and height 338 they stand at y 296 - 110 = 186.
    /// </summary>
    private static RectTransform Niche(int place, int count, float top, float height)
    {
        var width = (Width - 2 * Margin - Gap * (count - 1)) / count;
        return At(Margin + place * (width + Gap) + (width - Width) / 2, (Height - height) / 2 - top, width, height);
    }
}
