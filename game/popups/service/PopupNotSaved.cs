using Popup;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Popups;

/// <summary>
/// The game cannot be saved. It stays until that has succeeded, or until the player wants to play on, or to leave without what is new.
/// Where another game lies in the place of this one, the program can start again with that.
/// </summary>
public sealed partial class PopupNotSaved : CardPopup
{
    private const float RefusalTime = 0.4f, RefusalWidth = 14;

    private bool isLeaving;

    public required Label Words { get; init; }
    public required PushButton PlayOnButton { get; init; }
    public required PushButton QuitButton { get; init; }
    public required PushButton StayButton { get; init; }
    public required PushButton RetryButton { get; init; }
    public required PushButton RestartButton { get; init; }

    /// <summary>The player wants to leave the game, and does so as soon as it is saved.</summary>
    public bool IsLeaving
    {
        get => isLeaving;
        set
        {
            isLeaving = value;
            ShowReason();
        }
    }

    /// <summary>Why it cannot be saved may change while the player reads.</summary>
    internal void ShowReason()
    {
        var isReplaced = KnownFiles.AreReplaced;
        QuitButton.Item.Active = StayButton.Item.Active = isLeaving;
        PlayOnButton.Item.Active = !isLeaving;
        RestartButton.Item.Active = isReplaced;
        RetryButton.Item.Active = !isReplaced;
        Words.Show(isReplaced ? "saving.replaced" : isLeaving ? "saving.leave" : "saving.failed");
    }

    public void TryAgain()
    {
        if (!PlayerFiles.SaveAgain()) Refuse();
    }

    public void PlayOn() => CloseInternal();

    /// <summary>The files that lie there are another game's: what was played here goes beside them.</summary>
    public void StartAgain()
    {
        if (PlayerFiles.SaveBeside()) GameManager_N.StartAgain();
        else Refuse();
    }

    public void Quit()
    {
        if (KnownFiles.AreReplaced) PlayerFiles.SaveBeside();
        GameManager_N.EndGame();
    }

    /// <summary>All is saved, whoever has done it.</summary>
    internal void End()
    {
        if (SavedFiles.IsFailing) return;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("saving.done"));
        if (IsLeaving) GameManager_N.QuitGame();
        else CloseInternal();
    }

    private void Refuse() => Tween.Shake(Transform, RefusalTime, RefusalWidth);
}
