using Popup;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Asks whether the player means to leave the game.</summary>
public sealed partial class PopupQuitGame : CardPopup
{
    public void QuitButtonPress() => World.RequestQuit();

    public void ResumeButtonPress() => CloseInternal();
}
