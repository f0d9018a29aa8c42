using Popup;
using Velvet.Sessions;

namespace Velvet.Popups;

/// <summary>Asks whether the player means to leave the game.</summary>
public sealed partial class PopupQuitGame : CardPopup
{
    public void QuitButtonPress()
    {
        // Who stays after all, because the game can't be saved, is not asked again.
        CloseInternal();
        GameManager_N.QuitGame();
    }

    public void ResumeButtonPress() => CloseInternal();
}
