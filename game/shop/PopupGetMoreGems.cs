/*
 * Sells four gem packs to a player who runs short while buying a booster. Build makes the popup
 * first, then lets Row turn each product into a line with a heap of gems, an amount and a price
 * button. Row also adds the line's BundlePack to the popup's list, and the button passes its click
 * to that pack, which knows the popup as its seller.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>Gems for a booster in the middle of a level.</summary>
public sealed class PopupGetMoreGems : GemPopup
{
    /// <summary>From the smallest heap to the largest.</summary>
    private static readonly string[] Products = ["mini_gem_1", "mini_gem_2", "mini_gem_3", "mini_gem_4"];

    protected override string Position => "more-gems";

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGetMoreGems, Build);

    private static SceneObject Build()
    {
        var popup = new PopupGetMoreGems { Card = new(), Currencies = CurrencyBar.ToLookAt(), bundlePacks = [] };
        var window = new PopupWindow("Window", width: 940, y: -60)
        {
            TitleKey = "gems.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup.Card },
        };
        // The place in Products sets the size of the heap, 1 to 4, whatever the pack holds. An
        // unknown product id would fail in Row, where the definition is read without a check.
        foreach (var (i, product) in Products.Index()) window.Add(Row(popup, IAPManager.GetProductDefinition(product)!, heap: i + 1));
        return new("PopupGetMoreGems", new RectTransform().Fill()) { popup, window, popup.Currencies };
    }

    private static Ui.Panel Row(PopupGetMoreGems popup, IAPManager.ProductDefinition product, int heap)
    {
        var buy = new PushButton("Buy", ButtonLook.Small(Tint.Orange), Pinned(Alignment.MiddleRight, -30, 0, 290, 112)) { Text = product.Price, ComesLast = true };
        var pack = new BundlePack { productId = product.id, buyButton = buy, Seller = popup };
        buy.Clicked.Add(pack.PressBuyButton);
        popup.bundlePacks.Add(pack);
        var row = new Ui.Panel(product.id, "kit/row", At(0, 0, 848, 196)) { pack };
        // Few gems are large ones, so that all heaps fill the row.
        float size = 148 - 16 * heap, rise = 0.28f * size, left = 142 - size / 2, bottom = (200 - size - (heap - 1) * rise) / 2;
        // Goes from the widest layer at the bottom to the single gem on top. Heap 4 has gems of 84
        // in layers of 4, 3, 2 and 1, ten in all, each layer 23.5 higher; heap 1 is one gem of
        // 132.
        for (var layer = heap - 1; layer >= 0; layer--)
        {
            for (var i = 0; i <= layer; i++)
                row.Add(new Icon("Gem", "icons/gem", Pinned(Alignment.LowerLeft, left + (i - layer / 2f) * size / 2, bottom + (heap - 1 - layer) * rise, size, size)));
        }
        // The amount is that of the pack's first reward, so gems have to come first in it.
        row.Add(new Caption(
            "Amount",
            TextLook.Number with { Size = 76, Color = Palette.Berry },
            new RectTransform().Fill(left: 290, right: 340),
            StringUtil.FormatNum(product.pack.Rewards[0].Count)));
        row.Add(buy);
        return row;
    }
}
