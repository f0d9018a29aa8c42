/*
 * Builds the window that asks before a level is given up and registers it with PopupSystem. The
 * popup is made first with its card, goals, words and stakes, and the same objects are then placed
 * in the window, so what the popup changes is what the player sees. The large button calls
 * PressConfirm and goes on with the level; the small one calls PressClose.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

public sealed partial class PopupGameGiveup
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGiveup, Build);

    private static SceneObject Build()
    {
        var popup = new PopupGameGiveup
        {
            Card = new(),
            Goals = new("Goals", At(0, 0, 860, 272)),
            Words = new("Words", TextLook.Heading, At(0, 0, 760, 150)),
            Stakes = new() { LeavesLifeOut = true },
        };
        return new PopupWindow("PopupGameGiveup", width: 960)
        {
            TitleKey = "quit.title",
            Inside =
            {
                popup,
                popup.Card,
                popup.Words,
                popup.Stakes,
                popup.Goals,
                new PushButton("Stay", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180)) { Key = "button.continue", Clicked = { popup.PressConfirm } },
                new PushButton("Give up", ButtonLook.Small(Tint.Purple), At(0, 0, 380, 116)) { Key = "level.giveUp", Clicked = { popup.PressClose } },
            },
        };
    }
}
