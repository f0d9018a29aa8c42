using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>The screen at home: what the player owns, and the ways on.</summary>
public sealed partial class HomeScreen : Component
{
    public required CurrencyPill Lives { get; init; }
    public required CurrencyPill Coins { get; init; }
    public required CurrencyPill Gems { get; init; }

    protected override void OnFirstFrame()
    {
        if (SavedFiles.HasLost) TellOfLoss();
    }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
        if (PlayerData.current is not { } player) return;
        player.stamina.GetRemainingTime();
        (Lives.Value, Coins.Value, Gems.Value) = (player.stamina.count, player.cointCount, player.gemCount);
    }

    private static void TellOfLoss() => PopupPanelManager.ShowAlert(
        PopupPanelType.Alert_UserDataException,
        new() { content = Texts.Of("common.userDataException"), onEnsure = ForgetLoss, escapeEvent = ForgetLoss },
        AlertType.OK);

    private static void ForgetLoss() => SavedFiles.HasLost = false;

    private static void OpenSettings() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open();

    private static void Play() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open();
}
