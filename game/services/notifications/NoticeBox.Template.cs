/*
 * Registers, when the module loads, how the window of the notice box is built, so that it can be
 * shown by type without other set-up. Build puts the NoticeBox inside the window beside the
 * picture, the text and the two buttons, whose clicks lead to its answer methods.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

public sealed partial class NoticeBox
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<NoticeBox>("Popup/Notifications", PopupPanelType.Notifications, Build);

    private static SceneObject Build()
    {
        // Made ahead of the window, since the buttons must call the same instance that sits inside
        // it.
        var box = new NoticeBox();
        return new PopupWindow("NoticeBox", width: 860)
        {
            TitleKey = "notification.title",
            Inside =
            {
                box,
                new Icon("Picture", "icons/bell", At(0, 0, 200, 200)),
                new Caption("Offer", TextLook.Heading, new()) { Key = "notification_disallowed" },
                new SceneObject("Answers", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    new PushButton("Later", ButtonLook.Small(Tint.Grey), At(0, 0, 320, 112)) { Key = "button.later", Clicked = { box.OnNotNow } },
                    new PushButton("Yes", ButtonLook.Small(Tint.Green), At(0, 0, 320, 112)) { Key = "button.yes", Clicked = { box.OnConfirm } },
                },
            },
        };
    }
}
