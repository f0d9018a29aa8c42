using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>Asks on the home map whether the player means to leave the game.</summary>
public sealed partial class GameQuitComfirmBox : PopupPanel
{
    public void OnContinueClick() => Close();
    public void OnQuitClick() => GameManager_N.QuitGame();

    protected override void OnEscape() => OnContinueClick();
}
