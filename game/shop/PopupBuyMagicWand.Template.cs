/*
 * Builds the object tree of the popup that offers hammers and registers Build under its popup
 * type. Build makes the window first, then the popup holding the captions and pictures that change
 * later, then the two buttons, whose clicks are bound to methods of that popup. Both cards come
 * from NewHeap and differ in place, picture, count and button. The words and hammer pictures set
 * here stand for no particular board: Offer replaces them when it is given one, and Show fills in
 * the price and the player's gems.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupBuyMagicWand
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupBuyMagicWand, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("PopupBuyMagicWand", At(0, 0, 900, 840)) { TitleKey = "gameProp.name.Spoon" };
        var popup = new PopupBuyMagicWand
        {
            Card = new(),
            Title = window.Ribbon,
            Words = new("Words", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -116, 780, 130)) { Key = "gameProp.des.Spoon" },
            Pictures = [NewPicture(236), NewPicture(200)],
            gemText = new("Price", TextLook.WhiteNumber with { Size = 64 }, At(46, 4, 150, 90)),
            GemUI = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, 20, 186, 320, 92), 118),
        };
        window.CloseButton.Clicked.Add(popup.CloseInternal);
        var buy = new PushButton("Buy", ButtonLook.Small(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 38, 360, 128))
        {
            ComesLast = true,
            Clicked = { popup.Buy },
            Inside = { new Icon("Gem", "icons/gem", At(-76, 4, 92, 92)), popup.gemText },
        };
        var watch = new PushButton("Watch", ButtonLook.Advert, Pinned(Alignment.LowerCenter, 0, 38, 276, 128))
        {
            Key = "wardrobe.free",
            Icon = "kit/advert",
            Clicked = { popup.Watch },
        };
        window.Add(popup);
        window.Add(popup.Card);
        window.Add(popup.GemUI);
        window.Add(popup.Words);
        // Bought and Watched are also the counts that Buy and the advert claim pass to Give, so
        // the cards print x5 and x1 from the constants that decide what is credited.
        window.Add(NewHeap("Some", "kit/tile-yellow", Pinned(Alignment.LowerLeft, 50, 60, 450, 520), popup.Pictures[0], Bought, buy));
        window.Add(NewHeap("One", "kit/row", Pinned(Alignment.LowerRight, -50, 60, 330, 520), popup.Pictures[1], Watched, watch));
        return window;
    }

    private static Icon NewPicture(float size) => new("Picture", "icons/hammer", Pinned(Alignment.UpperCenter, 0, -28, size, size));

    private static Panel NewHeap(string name, [Names<Sprite>] string card, RectTransform place, Icon picture, int count, PushButton button) => new(name, card, place)
    {
        picture,
        new Caption("Number", new(true, 76, Palette.Berry), Pinned(Alignment.LowerCenter, 0, 172, 260, 90), $"x{count}"),
        button,
    };
}
