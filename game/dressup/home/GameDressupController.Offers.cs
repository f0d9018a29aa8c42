using Popup;
using Velvet.App;
using Velvet.Foundation;
using Velvet.Measuring;
using Velvet.Shop;
using Yq;

namespace Dressup;

/// <summary>What greets the player at home: the gift of a member, or an offer that has not shown itself yet.</summary>
public sealed partial class GameDressupController
{
    private const float StartPopupDelay = 1, OfferPopupDelay = 1.5f;

    private void HandleStartPopups()
    {
        if (tutorialController.IsTutotrial || PopupSystem.Instance is not { } popups || popups.IsShowingPopup() || DeviceQualifyManager.Instance is { IsDeviceNotQualify: true } || PlayerData.current is not { } player) return;
        var members = SeniorMemberManager.Instance!;
        if (members.isGiftReady())
        {
            members.ApplySeniorMemberGift(force: false);
            return;
        }
        var now = DateTimeUtility.GetNow();
        if ((now - DateTimeUtility.Get(player.localLastActivePopupTime)).TotalSeconds < GameRemoteConfigHandler.timeSpanShowPopup || NextOffer(player) is not { } offer) return;
        PopupSystem.GetOpenBuilder().SetType(offer).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).SetDelayTime(OfferPopupDelay).Open();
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
