/*
 * Gives panels with a single message a common window, built around the notice itself. Its button
 * calls OnOk, which only closes unless a class overrides it; the back key calls OnClose.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Ui;

/// <summary>A panel that says one thing and has one button, which the back key presses too.</summary>
public abstract class Notice : PopupPanel
{
    public void OnClose() => Close();

    /// <summary>
    /// An override must close the panel itself, as AreaResourcesReadyBox does before it goes to the
    /// map.
    /// </summary>
    public virtual void OnOk() => OnClose();

    /// <summary>
    /// Goes past OnOk, so what an override adds there happens for the button alone.
    /// </summary>
    protected override void OnEscape() => OnClose();

    /// <summary>Words below a picture.</summary>
    protected static SceneObject Build(Notice notice, [Names<Sprite>] string icon, TextKey title, TextKey text) =>
        new PopupWindow(notice.GetType().Name, width: 860)
        {
            TitleKey = title,
            Inside =
            {
                notice,
                new Icon("Picture", icon, At(0, 0, 200, 200)),
                new Caption("Text", TextLook.Heading, new()) { Key = text },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { notice.OnOk } },
                },
            },
        };
}
