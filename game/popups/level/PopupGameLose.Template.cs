/*
 * Registers and builds the window for a lost level. The popup and its card are children of the
 * window, and the two buttons call the popup's Replay and Home. The person goes into the window's
 * Above once the window exists.
 */
using System.Runtime.CompilerServices;
using Dressup;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupGameLose
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameLose, Build);

    private static SceneObject Build()
    {
        // Made before the window, because the list of children and the button handlers below refer
        // to this one popup.
        var popup = new PopupGameLose { Card = new() };
        var window = new PopupWindow("PopupGameLose", width: 900, y: -160)
        {
            TitleKey = "level.soClose",
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, At(0, 0, 760, 130)) { Key = "lose-1" },
                new PushButton("Replay", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180)) { Key = "button.retry", Clicked = { popup.Replay } },
                new PushButton("Home", ButtonLook.Small(Tint.Purple), At(0, 0, 380, 116)) { Key = "button.home", Clicked = { popup.Home } },
            },
        };
        window.Above.Add(new StoryPerson("Tilda", Pinned(Alignment.UpperCenter, 0, 520, 520, 700)) { Mood = "happy" });
        return window;
    }
}
