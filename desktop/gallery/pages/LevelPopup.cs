/*
 * Builds the popup that stands before a level, with three goals and three helpers to choose.
 * Register ties Build to PopupGameStart when the module loads, so Open and any other caller of
 * that type reach it through PopupSystem without knowing this class. All closing goes through the
 * LevelPopup component made at the start of Build.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What the next level asks for, and helpers to begin it with.</summary>
internal sealed class LevelPopup : CardPopup
{
    /// <summary>
    /// The runtime calls this before other code of the module is used, so nobody has to call it. It
    /// must stay static, without parameters and reachable from the whole module.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameStart, Build);

    public static void Open() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open();

    private static SceneObject Build()
    {
        // Made before the window, because the close and play buttons need its CloseInternal, and
        // it is then added inside the window like any other child.
        var popup = new LevelPopup { Card = new() };
        return new PopupWindow("Level popup", At(0, 40, 900, 1080))
        {
            Title = "Level 12",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Collect", TextLook.Heading, At(0, 375, 700, 64), "Collect"),
                new Panel("Goals", "kit/row", At(0, 213, 768, 236))
                {
                    new GoalCounter("Strawberries", "pieces/strawberry", At(-239, 0, 160, 186), 24),
                    new GoalCounter("Ice", "pieces/ice", At(0, 0, 160, 186), 10),
                    new GoalCounter("Pancakes", "pieces/pancakes", At(239, 0, 160, 186), 2),
                },
                new Caption("Choose", TextLook.Heading, At(0, 28, 760, 64), "Choose a head start"),
                new Panel("Helpers", "kit/row", At(0, -137, 768, 241))
                {
                    Helper("Clock", "yellow", "icons/stopwatch", -239),
                    Helper("Rocket", "sky", "icons/rocket", 0),
                    Helper("Bomb", "lilac", "icons/bomb", 239),
                },
                new PushButton("Play", ButtonLook.Large(Tint.Green), At(0, -384, 500, 180)) { Text = "Play", Clicked = { popup.CloseInternal } },
            },
        };
    }

    /// <summary>A click chooses it or lets it go.</summary>
    private static PushButton Helper(string name, string color, string icon, float x)
    {
        // The badge is the only record of the choice: it starts hidden, and each click turns it
        // over, so two clicks leave the helper unchosen. Helpers do not affect one another, and
        // all three may be chosen.
        var mark = new Badge("Chosen", Tint.Green, Pinned(Alignment.UpperRight, 16, 16, 64, 64)) { new Icon("Check", "kit/glyph-check", At(0, 0, 34, 34)) };
        mark.Item.Active = false;
        var button = new PushButton(name, ButtonLook.Tile(color), At(x, 1, 190, 190)) { Icon = icon, Clicked = { () => mark.Item.Active = !mark.Item.Active } };
        button.Item.Add(mark);
        return button;
    }
}
