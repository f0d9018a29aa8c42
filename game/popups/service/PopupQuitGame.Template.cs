/*
 * Builds the window that asks whether to quit, and registers that builder when the module loads.
 * The popup lies inside the window beside its card, and the two answers lead to its methods:
 * QuitButtonPress closes and then quits, ResumeButtonPress only closes.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupQuitGame
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupQuitGame, Build);

    private static SceneObject Build()
    {
        // Made before the window, because the buttons below bind to methods of this very instance.
        var popup = new PopupQuitGame { Card = new() };
        return new PopupWindow("PopupQuitGame", width: 860)
        {
            Above = { new Friend("Friend", "brick2_0", At(0, 118, 150, 150)) },
            TitleKey = "quit.title",
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Question", TextLook.Heading, new()) { Key = "quit.game" },
                new SceneObject("Answers", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    new PushButton("Quit", ButtonLook.Small(Tint.Red), At(0, 0, 320, 112)) { Key = "button.quit", Clicked = { popup.QuitButtonPress } },
                    new PushButton("Resume", ButtonLook.Small(Tint.Green), At(0, 0, 320, 112))
                    {
                        Key = "button.play_on",
                        Clicked = { popup.ResumeButtonPress },
                    },
                },
            },
        };
    }
}
