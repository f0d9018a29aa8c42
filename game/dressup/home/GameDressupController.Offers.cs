using Popup;
using Velvet.Measuring;
using Velvet.Shop;
using Yq;

namespace Dressup;

/// <summary>What greets the player at home: the gift of a member, or an offer that has not shown itself yet.</summary>
public sealed partial class GameDressupController
{
    private const float StartPopupDelay = 1, OfferPopupDelay = 1.5f;

    /// <summary>Nothing of the player's own is under way.</summary>
    private bool IsAtRest =>
        !tutorialController.IsTutotrial && PopupSystem.Instance?.IsShowingPopup() is false && dressupController is { IsTouchEnabled: true, IsDressing: false } && uiTransitionDirector is { IsHomeShown: true, IsTalking: false };

    private void HandleStartPopups()
    {
        if (!IsAtRest || DeviceQualifyManager.Instance is { IsDeviceNotQualify: true }) return;
        var members = SeniorMemberManager.Instance!;
        if (members.isGiftReady()) members.ApplySeniorMemberGift(force: false);
        else ExecuteUtility.ExecuteAfterSeconds(this, OfferPopupDelay, ShowOffer);
    }

    private void ShowOffer()
    {
        var now = DateTimeUtility.GetNow();
        if (!IsAtRest || PlayerData.current is not { } player || (now - DateTimeUtility.Get(player.localLastActivePopupTime)).TotalSeconds < GameRemoteConfigHandler.timeSpanShowPopup) return;
        if (NextOffer(player) is not { } offer) return;
        PopupSystem.GetOpenBuilder().SetType(offer).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open();
        player.localLastActivePopupTime = DateTimeUtility.ToText(now);
    }

    /// <summary>Each comes by itself only once.</summary>
    private static PopupType? NextOffer(PlayerData player)
    {
        if (StarterPackUtility.AvailableToShow())
        {
            player.dailyShowStarter = true;
            return PopupType.PopupStarterPack;
        }
        if (WeeklyPackUtility.AvailableToShow())
        {
            player.dailyShowWeekly = true;
            return PopupType.PopupWeeklyPack;
        }
        if (!MonthlyPackUtility.AvailableToShow()) return null;
        player.dailyShowMonthly = true;
        return PopupType.PopupMonthlyPack;
    }
}
