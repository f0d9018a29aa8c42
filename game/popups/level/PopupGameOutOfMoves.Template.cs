using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupGameOutOfMoves
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameOutOfMoves, Build);

    private static SceneObject Build()
    {
        var popup = new PopupGameOutOfMoves { Card = new(), Goals = new("Goals", At(0, 0, 860, 270)) };
        return new PopupWindow("PopupGameOutOfMoves", width: 960)
        {
            TitleKey = "level.outOfMoves",
            CloseButton = { Clicked = { popup.GiveUp } },
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, At(0, 0, 800, 70)) { Key = "moves-1" },
                popup.Goals,
                new PushButton("Buy", ButtonLook.Large(Tint.Green), At(0, 0, 760, 184))
                {
                    Key = "level.moreMoves",
                    Clicked = { popup.ContinueWithGem },
                    Inside =
                    {
                        new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleRight, -130, 0, 90, 90)),
                        new Caption("Price", TextLook.WhiteNumber with { Size = 60 }, Pinned(Alignment.MiddleRight, -30, 0, 100, 90), $"{Price}"),
                    },
                },
            },
        };
    }
}
