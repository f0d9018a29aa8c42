using gemRound;
using Popup;
using Velvet.App;
using Velvet.BoardCore;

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

    /// <summary>A level of the older board stands still while its settings are open, and has none while it moves or teaches.</summary>
    internal static void OnSettingClicked()
    {
        var match = LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName ? MatchManager.Instance : null;
        if (match == null)
        {
            if (LevelEngines.Current is not { IsOver: true }) OpenSettings();
            return;
        }
        if (match.m_MatchState != MatchState.Playing || KanvuiTutorialManager.Instance.inTutorial || OpenSettings() is not { } settings) return;
        match.StandStillDuring(settings);
    }

    private static PopupBase? OpenSettings() =>
        PopupSystem.Instance?.ShowPopup(PopupType.PopupSetting, CurrentPopupBehaviour.Close, exitByBackBlocker: true, enableBackgroundEffect: true, delayTime: 0);
}
