using Popup;

namespace Velvet.Ui;

/// <summary>Where the buttons lead.</summary>
public sealed partial class CurrencyUIView
{
    internal static void OnCoinClicked() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
    internal static void OnGemClicked() => OnCoinClicked();

    internal static void OnStaminaClicked()
    {
        if (PlayerData.current?.stamina is { } stamina && !stamina.IsFull() && stamina.GetInfinityRemainingTime() <= 0)
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupStaminaStore).Open();
    }

    /// <summary>Some levels stand still while the settings are open, and have none at some moments.</summary>
    internal static void OnSettingClicked()
    {
        var level = LevelEngines.Current;
        if (level is { MayOpenSettings: false }) return;
        var settings =
            PopupSystem.Instance?.ShowPopup(
                PopupType.PopupSetting, CurrentPopupBehaviour.Close, exitByBackBlocker: true, enableBackgroundEffect: true, delayTime: 0);
        if (settings != null) level?.StandStillDuring(settings);
    }
}
