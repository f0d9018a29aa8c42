/*
 * Adds a line with a picture and a number to the alert it derives from. RegisterBox hands BuildBox
 * to the popup manager when the module loads. BuildBox makes the captions and the icon first, so
 * that the box holds the very label, image and line object that are also placed in the window.
 * When showing starts, OnShowEffectStart reads the data and fills that line or hides it.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>An alert that can show what is at stake: a count beside a picture.</summary>
public sealed class ConfirmBox : Alert
{
    private ConfirmBoxInfo stake = new();

    public required Label _num { get; init; }
    public required Image _icon { get; init; }
    public required SceneObject Line { get; init; }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Data that is null or of another type becomes an empty info with num 0 and no icon.
        stake = Info.data as ConfirmBoxInfo ?? new();
        // The line needs both parts: num 3 without an icon hides it, and so does an icon with num
        // 0.
        Line.Active = stake is { num: > 0, icon: not null };
        if (!Line.Active) return;
        _num.Text = $"{stake.num}";
        _icon.Sprite = stake.icon;
    }

    [ModuleInitializer]
    internal static void RegisterBox() => PopupPanelManager.Register<ConfirmBox>("Popup/ConfirmBox", PopupPanelType.ConfirmBox, BuildBox);

    private static SceneObject BuildBox()
    {
        var (message, count) = (new Caption("Message", TextLook.Heading, new()), new Caption("Count", TextLook.Number with { Size = 84 }, At(80, 0, 200, 100)));
        var icon = new Icon("Icon", "icons/coin", At(-80, 0, 130, 130));
        var line = new SceneObject("Stake", At(0, 0, 560, 140)) { icon, count };
        var box = new ConfirmBox { txtMessage = message.Label, _num = count.Label, _icon = icon.Image, Line = line };
        return new PopupWindow("ConfirmBox", width: 860)
        {
            TitleKey = "notice.title",
            CloseButton = { Clicked = { box.onBtClose } },
            Inside =
            {
                box,
                message,
                line,
                new SceneObject("Answers", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    new PushButton("No", ButtonLook.Small(Tint.Red), At(0, 0, 320, 112)) { Key = "button.no", Clicked = { box.onBtCancel } },
                    new PushButton("Yes", ButtonLook.Small(Tint.Green), At(0, 0, 320, 112)) { Key = "button.yes", Clicked = { box.onBtEnsure } },
                },
            },
        };
    }
}
