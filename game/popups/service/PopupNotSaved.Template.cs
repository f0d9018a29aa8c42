/*
 * Builds the window that tells of a failed save, and registers that builder when the module loads.
 * The labels and the window come first, because the popup's required members take the labels and
 * the window's close button. Then the popup gets its starting state, its handlers and its place in
 * the window.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupNotSaved
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupNotSaved, Build);

    private static SceneObject Build()
    {
        var (words, folder) = (new Caption("Words", TextLook.Heading, new()), new Caption("Folder", TextLook.Words, new()));
        var window = new PopupWindow("PopupNotSaved", width: 880) { TitleKey = "saving.title" };
        var popup = new PopupNotSaved
        {
            Card = new(),
            StayButton = window.CloseButton,
            Words = words.Label,
            Folder = folder.Label,
            PlayOnButton = new("Play on", ButtonLook.Small(Tint.Purple), At(0, 0, 340, 112)) { Key = "button.continue" },
            QuitButton = new("Quit", ButtonLook.Small(Tint.Red), At(0, 0, 340, 112)) { Key = "button.quit", Clicked = { GameManager_N.EndGame } },
        };
        // The setter writes to the words and to three buttons, so it can run only after the
        // initializer has filled them. False hides Quit and the close button, and shows Continue
        // with saving.failed.
        popup.IsLeaving = false;
        // Bound here because PlayOn belongs to the instance, which its own initializer cannot name
        // yet.
        popup.PlayOnButton.Clicked.Add(popup.PlayOn);
        popup.StayButton.Clicked.Add(popup.PlayOn);
        window.Above.Add(new Icon("Sign", "icons/disk", At(0, 172, 230, 230)) { new Icon("None", "icons/forbidden", At(84, -50, 110, 110)) });
        window.Add(popup);
        window.Add(popup.Card);
        window.Add(words);
        window.Add(folder);
        window.Add(new SceneObject("Answers", new RectTransform())
        {
            new Row { Spacing = 40 },
            popup.PlayOnButton,
            popup.QuitButton,
            new PushButton("Try again", ButtonLook.Small(Tint.Green), At(0, 0, 340, 112)) { Key = "button.retry", Clicked = { popup.TryAgain } },
        });
        return window;
    }
}
