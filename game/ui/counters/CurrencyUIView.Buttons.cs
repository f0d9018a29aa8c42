using Popup;

namespace Velvet.Ui;

/// <summary>Where the buttons lead.</summary>
public sealed partial class CurrencyUIView
{
    internal static void OnCoinClicked() => Open(PopupType.PopupShop);
    internal static void OnGemClicked() => Open(PopupType.PopupShop);
    internal static void OnSettingClicked() => Open(PopupType.PopupSetting);

    internal static void OnStaminaClicked()
    {
        if (PlayerData.current?.stamina is { } stamina && !stamina.IsFull() && stamina.GetInfinityRemainingTime() <= 0) Open(PopupType.PopupStaminaStore);
    }

    /// <summary>Opens a popup. A running level stands still meanwhile, and at some moments it does not let the player open any.</summary>
    private static void Open(PopupType type)
    {
        var level = IRunningLevel.Current;
        if (level is { MayPause: false }) return;
        if (PopupSystem.GetOpenBuilder().SetType(type).Open() is { } popup) level?.StandStillDuring(popup);
    }
}
