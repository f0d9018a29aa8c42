/*
 * Registers and builds the window that offers more moves for gems. Build first makes the popup
 * with the parts that its Show will fill or animate, then places those same objects in and above
 * the window. The close button calls GiveUp and the buy button ContinueWithGem, so the popup
 * decides what either press does.
 */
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
        // Words has no key and Goals no cells yet; Show sets both. Thought is only a transform
        // here and becomes that of the bubble's object below, so scaling it scales picture and
        // sticker together, from the corner that the pivot (0, 0) names.
        var popup = new PopupGameOutOfMoves
        {
            Card = new(),
            Goals = new("Goals", At(0, 0, 860, 272)),
            Hostess = new("think", x: -180),
            Words = new("Words", TextLook.Heading, At(0, 0, 800, 60)),
            Thought = new() { Pivot = new(0, 0), AnchoredPosition = new(40, 150), Size = new(470, 310) },
        };
        // The sticker's "+5" is written out, so a change of BoughtMoves has to be made here too;
        // the number on the button follows Price.
        return new PopupWindow("PopupGameOutOfMoves", width: 960, y: -120)
        {
            TitleKey = "level.outOfMoves",
            CloseButton = { Clicked = { popup.GiveUp } },
            Above = { popup.Hostess, new SceneObject("Thought", popup.Thought) { new Image { Sprite = Resources.Picture("popups/thought"), TakesTouches = false }, new Sticker("Moves", Sticker.Gold, 190, new RectTransform().Fill(), "+5") } },
            Inside =
            {
                popup,
                popup.Card,
                popup.Words,
                popup.Goals,
                new PushButton("Buy", ButtonLook.Large(Tint.Green), At(0, 0, 840, 184))
                {
                    Clicked = { popup.ContinueWithGem },
                    Inside =
                    {
                        new Caption("Text", ButtonLook.Large(Tint.Green).Text, new RectTransform().Fill(left: 40, right: 280)) { Key = "level.moreMoves" },
                        new Panel("Price", "kit/pill", Pinned(Alignment.MiddleRight, -44, 6, 220, 100))
                        {
                            new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 22, 0, 76, 76)),
                            new Caption("Number", TextLook.WhiteNumber with { Size = 60 }, new RectTransform().Fill(left: 92, right: 14), $"{Price}"),
                        },
                    },
                },
            },
        };
    }
}
