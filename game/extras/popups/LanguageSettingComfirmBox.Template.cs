/*
 * Builds the window that asks before the language changes, with a grey button for OnClose and a
 * green one for OnSure. The question gets no key here, since its words depend on the language
 * asked about and are set when the box is shown.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

public sealed partial class LanguageSettingComfirmBox
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<LanguageSettingComfirmBox>("Popup/LanguageSettingComfirmBox", PopupPanelType.LanguageSettingComfirmBox, Build);

    private static SceneObject Build()
    {
        // Made first, because the box needs its label while the window needs the caption itself.
        var question = new Caption("Question", TextLook.Heading, new());
        var box = new LanguageSettingComfirmBox { question = question.Label };
        return new PopupWindow("LanguageSettingComfirmBox", width: 860)
        {
            TitleKey = "language.title",
            Inside =
            {
                box,
                question,
                new SceneObject("Answers", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    new PushButton("No", ButtonLook.Small(Tint.Grey), At(0, 0, 320, 112)) { Key = "button.no", Clicked = { box.OnClose } },
                    new PushButton("Yes", ButtonLook.Small(Tint.Green), At(0, 0, 320, 112)) { Key = "button.yes", Clicked = { box.OnSure } },
                },
            },
        };
    }
}
