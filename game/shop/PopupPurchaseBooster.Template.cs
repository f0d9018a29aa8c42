/*
 * Builds the window that offers a missing booster, for gems on the left card and for an advert on
 * the right one. The popup keeps the window, captions, pictures and buy button because SetData
 * writes title, text, price, amounts and sprite into them after the build. The buy click is
 * therefore added once the popup exists, while the advert button is made later and needs no
 * property.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupPurchaseBooster
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupPurchaseBooster, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("PopupPurchaseBooster", At(0, 0, 900, 840));
        var popup = new PopupPurchaseBooster
        {
            Card = new(),
            Window = window,
            descText = new("Words", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -116, 780, 130)),
            Buy = new("Buy", ButtonLook.Small(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 38, 360, 128)) { Icon = "icons/gem", ComesLast = true },
            amountText = NewNumber(),
            amountTextAds = NewNumber(),
            boosterImage = NewPicture(236),
            boosterImageAds = NewPicture(200),
        };
        popup.Buy.Clicked.Add(popup.BuyButtonPressed);
        var watch = new PushButton("Watch", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 44, 302, 112))
        {
            Key = "shop.watch",
            Icon = "kit/glyph-play",
            ComesLast = true,
            Clicked = { popup.AdsButtonPressed },
        };
        window.Add(popup);
        window.Add(popup.Card);
        window.Add(popup.descText);
        window.Add(new Panel("Some", "kit/tile-yellow", Pinned(Alignment.LowerLeft, 50, 60, 450, 520)) { popup.boosterImage, popup.amountText, popup.Buy });
        window.Add(new Panel("One", "kit/row", Pinned(Alignment.LowerRight, -50, 60, 330, 520)) { popup.boosterImageAds, popup.amountTextAds, watch });
        window.CloseButton.Clicked.Add(popup.CloseInternal);
        return window;
    }

    /// <summary>
    /// The hammer is a placeholder picture: SetData puts the sprite of the offered booster on both
    /// cards.
    /// </summary>
    private static Icon NewPicture(float size) => new("Picture", "icons/hammer", Pinned(Alignment.UpperCenter, 0, -28, size, size));

    /// <summary>
    /// Starts without text. SetData writes the amount, such as x3, on the left card and x1 on the
    /// right one.
    /// </summary>
    private static Caption NewNumber() => new("Number", new(true, 76, Palette.Berry), Pinned(Alignment.LowerCenter, 0, 162, 260, 90));
}
