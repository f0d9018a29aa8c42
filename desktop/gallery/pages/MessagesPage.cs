using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What comes and goes: popups over each other, toasts, speech bubbles, a bare veil.</summary>
[GalleryPage(PageGroup.Popups, "Messages", "icons/speech")]
internal static class MessagesPage
{
    private static readonly string[] Toasts = ["Saved", "This booster opens at level 15", "You have no connection right now, but you can go on playing"];

    public static SceneObject Build(GalleryStage stage)
    {
        var page = new SceneObject("Messages", new RectTransform().Fill());
        var toasts = 0;
        page.Add(Big("Popup", Tint.Pink, 520, () => stage.Front.Add(LevelPopup.New(stage))));
        page.Add(Big("Two popups", Tint.Purple, 320, () =>
        {
            stage.Front.Add(SettingsPopup.New(stage));
            stage.Front.Add(Question(stage));
        }));
        page.Add(Big("Toast", Tint.Orange, 120, () => stage.Front.Add(new Toast("Toast", Toasts[toasts++ % Toasts.Length], 660))));
        page.Add(Big("Veil", Tint.Blue, -80, () => stage.Front.Add(TouchedVeil())));
        page.Add(Big("Bubble above", Tint.Green, -380, () => stage.Front.Add(new Tooltip("Above", At(0, -210, 560, 130), "Touch me again!", seconds: 1.6f))));
        page.Add(Big("Bubble below", Tint.Green, -590, () => stage.Front.Add(new Tooltip("Below", At(0, -770, 620, 130), "I come <color=#D8387C>from below</color>", isBelow: true, seconds: 1.6f) { Label = { IsRich = true } })));
        return page;
    }

    private static PushButton Big(string name, Tint tint, float y, System.Action act) => new(name, ButtonLook.Large(tint), At(0, y, 620, 170)) { Text = name, Clicked = { act } };

    private static Veil TouchedVeil()
    {
        var veil = new Veil();
        veil.Clicked.Add(veil.Leave);
        return veil;
    }

    private static PopupShell Question(GalleryStage stage)
    {
        var popup = new PopupShell("Question", 760, 560) { Title = "Leave?" };
        void Answer(string text)
        {
            stage.Say(text);
            popup.Close();
        }

        popup.Add(new Caption("Text", TextLook.Words, At(0, 30, 620, 160), "You would lose a life and everything that you have collected."));
        popup.Add(new PushButton("Stay", ButtonLook.Small(Tint.Green), At(-170, -170, 300, 112)) { Text = "Stay", Clicked = { () => Answer("She stays") } });
        popup.Add(new PushButton("Leave", ButtonLook.Small(Tint.Red), At(170, -170, 300, 112)) { Text = "Leave", Clicked = { () => Answer("She leaves") } });
        return popup;
    }
}
