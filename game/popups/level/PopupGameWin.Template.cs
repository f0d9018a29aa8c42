/*
 * Registers and builds the screen for a won level. Its root fills the whole area and holds the
 * popup, the window, the two currency pills and an empty Sky. The popup keeps the parts it will
 * animate or count up, and Continue is tied to OnPressContinue once the popup exists.
 */
using System.Runtime.CompilerServices;
using Dressup;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupGameWin
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameWin, Build);

    private static SceneObject Build()
    {
        // Each of these transforms is used twice: by the popup, as BigCoin and Sky, and by a scene
        // object below. That is how the popup finds where the coin lies and which object takes the
        // flying pictures.
        var (big, sky) = (At(-230, 0, 244, 244), new RectTransform().Fill());
        var popup = new PopupGameWin
        {
            Card = new(),
            CoinPill = new("Coins", "icons/coin", Pinned(Alignment.UpperLeft, 60, -40, 380, 104)),
            GemPill = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, -60, -40, 380, 104)),
            BonusCoin = new(),
            BigCoin = big,
            Sky = sky,
            Continue = new("Continue", ButtonLook.Large(Tint.Green), At(0, 0, 580, 186)) { Key = "button.continue" },
        };
        popup.Continue.Clicked.Add(popup.OnPressContinue);
        var window = new PopupWindow("Card", width: 960, y: -420)
        {
            TitleKey = "level.won",
            Inside =
            {
                new SceneObject("Bonus", At(0, 0, 760, 250))
                {
                    new SceneObject("Coin", big) { new Image { Sprite = Resources.Picture("icons/coin") } },
                    new SceneObject("Number", At(130, 0, 420, 180)) { (TextLook.Number with { Size = 134 }).NewLabel(), popup.BonusCoin },
                },
                popup.Continue,
            },
        };
        window.Above.Add(new Heroine("Nerys", Pinned(Alignment.UpperCenter, 0, 820, 560, 1000)));
        window.Add(popup.Card);
        // The pills and the sky are children of the root, not of the window, so their places are
        // measured from the full area.
        return new("PopupGameWin", new RectTransform().Fill()) { popup, window, popup.CoinPill, popup.GemPill, new SceneObject("Sky", sky) };
    }
}
