using Popup;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Popups;

/// <summary>
/// The game cannot be saved. It stays until that has succeeded, or until the player wants to play on, or to leave without what is new.
/// </summary>
public sealed partial class PopupNotSaved : CardPopup
{
    private const float RefusalTime = 0.4f, RefusalWidth = 14;

    private bool isLeaving;

    public required Label Words { get; init; }
    public required Label Folder { get; init; }
    public required PushButton PlayOnButton { get; init; }
    public required PushButton QuitButton { get; init; }
    public required PushButton StayButton { get; init; }

    /// <summary>The player wants to leave the game, and does so as soon as it is saved.</summary>
    public bool IsLeaving
    {
        get => isLeaving;
        set
        {
            isLeaving = QuitButton.Item.Active = StayButton.Item.Active = value;
            PlayOnButton.Item.Active = !value;
            Words.Show(value ? "saving.leave" : "saving.failed");
        }
    }

    public override void Show()
    {
        // Whoever knows the folder can mend its rights.
        Folder.Text = Folders.Saves;
        base.Show();
    }

    public void TryAgain()
    {
        if (!PlayerFiles.SaveAgain()) Tween.Shake(Transform, RefusalTime, RefusalWidth);
    }

    public void PlayOn() => CloseInternal();

    /// <summary>Ends the popup once everything is saved, whoever has done it.</summary>
    internal void End()
    {
        if (SavedFiles.IsFailing) return;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("saving.done"));
        if (IsLeaving) GameManager_N.QuitGame();
        else CloseInternal();
    }
}
