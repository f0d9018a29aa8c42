/*
 * Waits for the network and closes itself when it is back. Arrive starts a routine that looks
 * every half second, and the close button, the OK button and the back key lead to the same
 * StopAndClose as the routine does. SetMessage can replace the standard text of the built popup.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Something needs the network. It goes as soon as there is one, or when the player does not want to wait.</summary>
public sealed class PopupNoConnection : CardPopup
{
    private const float Interval = 0.5f;

    private string message = "";
    private Routine? internetCheckCoroutine;

    public required Caption txtMessage { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupNoConnection, Build);

    public void SetMessage(string text)
    {
        message = text;
        // An empty text leaves the label alone, so the words of network.text stay unless an
        // earlier call has replaced them.
        if (message.Length > 0) txtMessage.Label.Text = message;
    }

    public void StopAndClose()
    {
        StopRoutine(internetCheckCoroutine);
        if (!canClose) return;
        cancelable = true;
        CloseInternal();
    }

    public override void GoBack() => StopAndClose();

    protected override void Arrive()
    {
        base.Arrive();
        internetCheckCoroutine = StartRoutine(Watch());
    }

    /// <summary>
    /// Network and top place are needed at the same moment: with the network back but another popup
    /// above, it looks again half a second later. A missing PopupSystem counts as not being on top.
    /// </summary>
    private IEnumerator Watch()
    {
        // What lies over it goes first.
        while (!ServiceUtility.InternetAvailable || PopupSystem.Instance?.IsOnTop(this) is not true) yield return Wait.Seconds(Interval);
        StopAndClose();
    }

    private static SceneObject Build()
    {
        // Made before the window, since the buttons below bind to StopAndClose of this instance.
        var popup = new PopupNoConnection { Card = new(), txtMessage = new("Words", TextLook.Heading, new()) { Key = "network.text" } };
        return new PopupWindow("PopupNoConnection", width: 880)
        {
            Above = { new Icon("Sign", "icons/wifi", At(0, 160, 260, 260)) { new Icon("None", "icons/forbidden", At(80, -70, 120, 120)) } },
            TitleKey = "network.title",
            CloseButton = { Clicked = { popup.StopAndClose } },
            Inside =
            {
                popup,
                popup.Card,
                popup.txtMessage,
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { popup.StopAndClose } },
                },
            },
        };
    }
}
