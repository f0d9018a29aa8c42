/*
 * Builds the window in which the player types a name, and registers it with the popup manager at
 * module load. Build makes the controls first, hands them to the InputNameBox and then wires their
 * events to its methods.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

public sealed partial class InputNameBox
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<InputNameBox>("Popup/InputNameBox", PopupPanelType.InputNameBox, Build);

    private static SceneObject Build()
    {
        // LongestName goes into the hint and also limits the field; Clean cuts to the same length
        // again.
        var field = new TextField("Name", At(0, 160, 700, 120), ("objName.hint", LongestName), LongestName);
        var hint = new Caption("Text", TextLook.Words, At(0, 25, 760, 110));
        var take = new PushButton("OK", ButtonLook.Large(Tint.Green), At(0, -130, 420, 150)) { Key = "button.ok", Sound = "select" };
        // The box slides this in, so field, hint and button must all lie inside it.
        var content = new RectTransform { Size = new(800, 540) };
        var window = new PopupWindow("InputNameBox", width: 900);
        var box = new InputNameBox
        {
            inputContent = content,
            closeButton = window.CloseButton,
            titleText = window.Ribbon.Label,
            Hint = hint.Label,
            input = field.Field,
        };
        // The button and the field's Accepted both take the name; Refused and the close button
        // both leave without saving.
        take.Clicked.Add(box.OnClick);
        field.Field.Accepted.Add(box.OnClick);
        field.Field.Refused.Add(box.OnEscape);
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(new SceneObject("Room", new RectTransform { Size = new(800, 500) }) { new SceneObject("Content", content) { field, hint, take } });
        return window;
    }
}
