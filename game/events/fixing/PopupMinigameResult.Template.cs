/*
 * Builds the object tree of the popup that ends a fixing game, and registers the builder when the
 * module loads. Build makes the window and the two bonuses first, because the popup's initializer
 * takes the window's ribbon and keeps the bonuses, then fills the button and hangs the parts into
 * the tree. The outcome is not known here: Init sets texts, mood and visibility for a win or a
 * loss.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupMinigameResult
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupMiniGameResult, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("Window", width: 920, y: -200);
        // Both bonuses are children of winState and are also kept as BonusCoin and BonusGem, so
        // Init hides the pair through winState alone.
        var coins = new Bonus("Coins", "icons/coin", 200, 110, At(-160, 0, 470, 220));
        var gems = new Bonus("Gems", "icons/gem", 150, 110, At(250, 0, 300, 220));
        var popup = new PopupMinigameResult
        {
            IsSheer = true,
            Card = new(),
            Title = window.Ribbon,
            Heroine = new("Heroine", Pinned(Alignment.LowerCenter, 0, -60, 760, 760)) { Figure = { IsFromHome = true } },
            Party = new("Party", new RectTransform().Fill())
            {
                PopupGameWin.Festive("confetti", -420),
                PopupGameWin.Festive("confetti", 420),
                PopupGameWin.Festive("drift", 0, "effects/confetti", Sticker.Gold),
            },
            winState = new("Bonus", At(0, 0, 820, 240)) { coins, gems },
            resultButton = new("Result", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -100, 560, 180)),
            OnEdge = new(),
            CoinPill = new("Coins", "icons/coin", Pinned(Alignment.UpperLeft, 90, -40, 410, 104)),
            GemPill = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, -70, -40, 410, 104)),
            BonusCoin = coins,
            BonusGem = gems,
            Sky = new RectTransform().Fill(),
            ContinueGroup = new(),
            Filling = new(ButtonLook.Large(Tint.Green), 560, 180),
        };
        popup.resultButton.Add(popup.Filling);
        // One handler serves both outcomes: OnPressResult goes on after a win and begins the game
        // again after a loss.
        popup.resultButton.Clicked.Add(popup.OnPressResult);
        popup.resultButton.Add(popup.ContinueGroup);
        // It must be on the button for Init to have an effect, as Init sets its IsLeftOut to the
        // result: left out after a win, in force after a loss.
        popup.resultButton.Add(popup.OnEdge);
        // What is below the edge of the card is behind it.
        window.Above.Add(new SceneObject("Frame", new RectTransform { Pivot = new(0.5f, 0), SizeDelta = new(920, 900) }) { new ClipArea(), popup.Heroine });
        window.Add(popup.Card);
        window.Add(popup.winState);
        window.Add(popup.resultButton);
        // The party and the two counters lie beside the window, not in it, so they are placed
        // against the full area. Init therefore switches each of them separately from winState.
        return new("PopupMinigameResult", new RectTransform().Fill())
        {
            popup,
            popup.Party,
            window,
            popup.CoinPill,
            popup.GemPill,
            new SceneObject("Sky", popup.Sky),
        };
    }
}
