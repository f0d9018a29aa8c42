/*
 * Registers the popup of a lost level as the module loads, by handing PopupSystem the method that
 * builds it. The tree is made without words about the loss: Show sets them, and the buttons call
 * Replay and Home.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameLose
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameLose, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("PopupGameLose", width: 900, y: -160) { HasLight = true };
        // Title is the window's own ribbon, so the key that Show sets appears there.
        var popup = new PopupGameLose
        {
            Card = new(),
            Title = window.Ribbon,
            Words = new("Words", TextLook.Heading with { Size = 56 }, At(0, 0, 760, 130)),
            Goals = new("Goals", At(0, 0, 800, 272)),
            Tilda = new("Tilda", Pinned(Alignment.LowerCenter, 0, -110, 660, 660)),
        };
        window.Add(popup);
        window.Add(popup.Card);
        window.Add(popup.Words);
        window.Add(popup.Goals);
        window.Add(new PushButton("Replay", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180))
        {
            Key = "button.retry",
            Clicked = { popup.Replay },
        });
        window.Add(new PushButton("Home", ButtonLook.Small(Tint.Purple), At(0, 0, 380, 116)) { Key = "button.home", Clicked = { popup.Home } });
        // What is below the edge of the card is behind it.
        window.Above.Add(new SceneObject("Window", new RectTransform { Pivot = new(0.5f, 0), SizeDelta = new(900, 900) })
        {
            // Tilda is 660 high and begins 110 below this area's lower edge, so her upper 550
            // show.
            new ClipArea(),
            popup.Tilda,
        });
        return window;
    }
}
