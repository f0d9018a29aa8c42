/*
 * Offers three buttons that each call up something short-lived: a message from the popup system,
 * or a tooltip above or below. Tooltips go onto the stage's front with a time of 1.6 seconds, so
 * no handler here takes them away.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What comes and goes by itself: short messages and speech bubbles.</summary>
[GalleryPage(PageGroup.Popups, "Messages", "icons/speech")]
internal static class MessagesPage
{
    private static readonly string[] Toasts = ["Saved", "This booster opens at level 15", "You have no connection right now, but you can go on playing"];

    public static SceneObject Build(GalleryStage stage)
    {
        // The handler keeps this counter alive between touches. The fourth touch gives 3 % 3 = 0
        // and begins the messages again.
        var toasts = 0;
        return new SceneObject("Messages", new RectTransform().Fill())
        {
            Big("Toast", Tint.Orange, 420, () => PopupUtility.OpenPopupLiteMessage(Toasts[toasts++ % Toasts.Length])),
            Big("Bubble above", Tint.Green, 40, () => stage.Front.Add(new Tooltip("Above", At(0, 210, 560, 130), "Touch me again!", seconds: 1.6f))),
            Big(
                "Bubble below",
                Tint.Green,
                -170,
                () =>
                    stage.Front.Add(new Tooltip("Below", At(0, -350, 620, 130), "I come <color=#D8387C>from below</color>", isBelow: true, seconds: 1.6f)
                    {
                        Label = { IsRich = true },
                    })),
        };
    }

    /// <summary>
    /// The name serves as both the object's name and the words on the button.
    /// </summary>
    private static PushButton Big(string name, Tint tint, float y, System.Action act) =>
        new(name, ButtonLook.Large(tint), At(0, y, 620, 170)) { Text = name, Clicked = { act } };
}
