/*
 * Puts together the objects of the celebration that the other half of the class plays, and
 * registers the method that does so. The module initialiser runs before other code of the assembly
 * needs the popup, so nobody has to call it.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameComplete
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameComplete, Build);

    private static SceneObject Build()
    {
        // Below the praise of a long cascade, which may still stand there.
        var popup = new PopupGameComplete { IsSheer = true, levelCompleteEffect = new("Word", At(0, -60, 0, 0)), Group = new(), Shade = new() };
        // The popup's own groups must hang in this tree: Group on the root fades everything at
        // closing, Shade only the dark glow.
        return new("PopupGameComplete", new RectTransform().Fill())
        {
            popup,
            popup.Group,
            new SceneObject("Shade", At(0, -40, 1700, 900))
            {
                popup.Shade,
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("2A0A48D0"), TakesTouches = false },
            },
            PopupGameWin.Festive("confetti", -420),
            PopupGameWin.Festive("confetti", 420),
            popup.levelCompleteEffect,
        };
    }
}
