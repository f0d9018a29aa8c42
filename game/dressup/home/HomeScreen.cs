/*
 * Fades the music in when home appears, reports lost save data, and opens the popups for quitting
 * and for starting a game. Play is hooked to the button that BuildScene makes.
 */
using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>The screen at home: what the player owns, and the ways on.</summary>
public sealed partial class HomeScreen : Component
{
    private const float MusicFade = 1;

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.CrossIn(MusicFade);
        if (SavedFiles.HasLost) TellOfLoss();
    }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
    }

    private static void TellOfLoss() => PopupPanelManager.ShowAlert(
        PopupPanelType.Alert_UserDataException,
        new() { content = Texts.Of("common.userDataException"), onEnsure = ForgetLoss, escapeEvent = ForgetLoss },
        AlertType.OK);

    /// <summary>
    /// Runs on either way out of the alert. Until then the flag stays set, so a home screen opened
    /// anew would tell of the loss again.
    /// </summary>
    private static void ForgetLoss() => SavedFiles.HasLost = false;

    private static void Play() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open();
}
