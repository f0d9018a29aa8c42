/*
 * Registers a template for each alert type when the module is loaded. Build then makes a window
 * around a new Alert and ties the buttons of that type to its handlers.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

public partial class Alert
{
    /// <summary>
    /// The enum member's name is part of the path, as in "Popup/Alert_YesAndNo", so renaming a
    /// member changes the path.
    /// </summary>
    internal static string PathOf(AlertType type) => "Popup/Alert_" + type;

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var type in Enum.GetValues<AlertType>()) Templates.Register(PathOf(type), () => Build(type));
    }

    private static SceneObject Build(AlertType type)
    {
        var message = new Caption("Message", TextLook.Heading, new());
        var alert = new Alert { txtMessage = message.Label };
        var window = new PopupWindow("Alert", width: 860)
        {
            Above = { new Friend("Friend", "brick4_0", At(0, 118, 150, 150)) },
            TitleKey = "notice.title",
            Inside = { alert, message },
        };
        if (type is AlertType.Close or AlertType.CloseOK) window.CloseButton.Clicked.Add(alert.onBtClose);
        // An alert of type Close has no answers, so it ends before the row for them is made.
        if (type is AlertType.Close) return window;
        var answers = new SceneObject("Answers", new RectTransform()) { new Row { Spacing = 40 } };
        if (type is AlertType.YesAndNo)
            answers.Add(new PushButton("No", ButtonLook.Small(Tint.Red), At(0, 0, 320, 112)) { Key = "button.no", Clicked = { alert.onBtCancel } });
        // OK and CloseOK share the "OK" button. It and "Yes" both call onBtEnsure, so
        // AlertInfo.onEnsure serves either.
        var (name, key) = type is AlertType.YesAndNo ? ("Yes", "button.yes") : ("OK", "button.ok");
        answers.Add(new PushButton(name, ButtonLook.Small(Tint.Green), At(0, 0, 320, 112)) { Key = key, Clicked = { alert.onBtEnsure } });
        window.Add(answers);
        return window;
    }
}
