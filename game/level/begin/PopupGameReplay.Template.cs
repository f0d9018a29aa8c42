/*
 * Builds the window that asks before a running level is left or begun again, and registers the
 * builder for its type when the module loads. Closing and staying both lead to CloseInternal and
 * change nothing in the level. Replay and Home lead to the popup's two answers, of which the first
 * one pressed counts.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameReplay
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameReplay, Build);

    private static SceneObject Build()
    {
        // Made before the window, because the buttons bind to its methods. Its parts are created
        // here and added to the window below: the popup fills the very objects that are seen, so a
        // new part needs both places.
        var popup = new PopupGameReplay
        {
            Card = new(),
            Goals = new("Goals", At(0, 0, 806, 272)),
            Words = new("Words", TextLook.Heading, At(0, 0, 760, 150)),
            Stakes = new() { LeavesLifeOut = true },
        };
        return new PopupWindow("PopupGameReplay", width: 900)
        {
            TitleKey = "quit.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                popup.Words,
                popup.Stakes,
                popup.Goals,
                new PushButton("Stay", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180)) { Key = "grid.keepPlaying", Clicked = { popup.CloseInternal } },
                new SceneObject("Ways out", new RectTransform())
                {
                    new Row { Spacing = 30 },
                    new PushButton("Replay", ButtonLook.Choice(isChosen: false), At(0, 0, 388, 116))
                    {
                        Key = "button.retry",
                        Clicked = { popup.PressConfirm },
                    },
                    new PushButton("Home", ButtonLook.Choice(isChosen: false), At(0, 0, 388, 116)) { Key = "button.home", Clicked = { popup.PressRoomcraft } },
                },
            },
        };
    }
}
