/*
 * Registers the builder of the prop offer when the module loads. It reuses BuildSelling for the
 * window and adds a white caption at its upper centre.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Offers a prop after a level that was lost again and again.</summary>
public sealed class MorePropBuyPanel : PropBuyBox
{
    [ModuleInitializer]
    internal static void RegisterOffer() => PopupSystem.Register(PopupType.PopupPropOffer, static () =>
    {
        // The factory makes BuildSelling create this type around the parts, price and stars it
        // passes in.
        var panel = BuildSelling("MorePropBuyPanel",
            static (parts, price, stars) => new MorePropBuyPanel { Card = new(), Parts = parts, buttonText = price, Stars = stars });
        panel.Add(new Caption("Offer", TextLook.Heading with { Color = Color.White }, Pinned(Alignment.UpperCenter, 0, 170, 960, 70))
        {
            Key = "grid.prop.offer",
        });
        return panel;
    });
}
