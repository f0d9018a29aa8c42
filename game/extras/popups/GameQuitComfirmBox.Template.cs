/*
 * Builds the window that asks about leaving the game and registers it for its popup type. The two
 * buttons are bound to OnQuitClick and OnContinueClick of the box, which itself sits in the window
 * as one of its parts.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

public sealed partial class GameQuitComfirmBox
{
    /// <summary>
    /// The runtime calls this when the module is initialised, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<GameQuitComfirmBox>("Popup/GameQuitComfirmBox", PopupPanelType.GameQuitComfirmBox, Build);

    private static SceneObject Build()
    {
        // Made before the window, because the buttons below take their handlers from it.
        var box = new GameQuitComfirmBox();
        return new PopupWindow("GameQuitComfirmBox", width: 860)
        {
            Above = { new Friend("Friend", "brick2_0", At(0, 118, 150, 150)) },
            TitleKey = "quit.title",
            Inside =
            {
                box,
                new Caption("Question", TextLook.Heading, new()) { Key = "quit.game" },
                new SceneObject("Answers", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    new PushButton("Quit", ButtonLook.Small(Tint.Red), At(0, 0, 320, 112)) { Key = "button.quit", Clicked = { box.OnQuitClick } },
                    new PushButton("Continue", ButtonLook.Small(Tint.Green), At(0, 0, 320, 112)) { Key = "button.play_on", Clicked = { box.OnContinueClick } },
                },
            },
        };
    }
}
