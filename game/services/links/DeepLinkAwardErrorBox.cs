/*
 * Tells the player why a link gave no gift. Register ties Build to the panel type when the module
 * loads, and Build makes the window with its text still unset. OrderActionDeepLinkAward shows the
 * box with a text as data, from which OnShowEffectStart picks the words.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

/// <summary>Why a link has brought nothing: "2" when it was used up, else "1".</summary>
public sealed class DeepLinkAwardErrorBox : PopupPanel
{
    public required Caption textLangMsg { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<DeepLinkAwardErrorBox>("Popup/DeepLinkAwardErrorBox", PopupPanelType.DeepLinkAwardErrorBox, Build);

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // The data must be a string, as any other type fails the cast. Status 6 arrives here as
        // "2" and gives "link.error.2".
        textLangMsg.Key = "link.error." + (string)Info.data!;
    }

    private static SceneObject Build()
    {
        var text = new Caption("Text", TextLook.Heading, new());
        var box = new DeepLinkAwardErrorBox { textLangMsg = text };
        return new PopupWindow("DeepLinkAwardErrorBox", width: 860)
        {
            TitleKey = "link.title",
            Inside =
            {
                box,
                new Icon("Picture", "icons/gift", At(0, 0, 200, 200)),
                text,
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { box.OnClose } },
                },
            },
        };
    }
}
