/*
 * Builds the message popup and registers Build with PopupSystem under PopupType.PopupMessage, so
 * that Say and Ask can open it. They fill in the words and, for a question, bring out the second
 * button.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupMessage
{
    /// <summary>
    /// The runtime calls this when the module loads, so it needs no caller in the code.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupMessage, Build);

    private static SceneObject Build()
    {
        var text = new Caption("Text", TextLook.Heading, new());
        var popup = new PopupMessage
        {
            Card = new(),
            content = text.Label,
            Character = new("Tilda", Pinned(Alignment.LowerCenter, 0, -80, 640, 640)),
            Yes = new("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok" },
            No = new("No", ButtonLook.Small(Tint.Red), At(0, 0, 360, 112)) { Key = "button.no" },
        };
        // Accept runs the answer once the popup has hidden; No closes without calling it.
        popup.Yes.Clicked.Add(popup.Accept);
        popup.No.Clicked.Add(popup.CloseInternal);
        // Stays hidden for a plain message; Ask turns it on.
        popup.No.Item.Active = false;
        return new PopupWindow("PopupMessage", width: 900, y: -160)
        {
            // What is below the edge of the card is behind it.
            Above = { new SceneObject("Window", new RectTransform { Pivot = new(0.5f, 0), SizeDelta = new(900, 900) }) { new ClipArea(), popup.Character } },
            Inside =
            {
                popup,
                popup.Card,
                text,
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    popup.No,
                    popup.Yes,
                },
            },
        };
    }
}
