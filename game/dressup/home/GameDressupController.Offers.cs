using Velvet.Activities;
using Velvet.Measuring;
using Yq;

namespace Dressup;

/// <summary>What greets the player at home: first what is owed, else an offer that has not shown itself yet.</summary>
public sealed partial class GameDressupController
{
    private const float StartPopupDelay = 1, OfferPopupDelay = 1.5f;

    /// <summary>Nothing of the player's own is under way.</summary>
    private bool IsAtRest =>
        !tutorialController.IsTutotrial && !Attention.IsElsewhere
            && dressupController is { IsTouchEnabled: true, IsDressing: false } && uiTransitionDirector is { IsHomeShown: true, IsTalking: false };

    private void HandleStartPopups()
    {
        if (!IsAtRest || DeviceQualifyManager.Instance is { IsDeviceNotQualify: true } || PlayerData.current is not { } player) return;
        if (!Greeting.ShowNext(player, isOffer: false)) ExecuteUtility.ExecuteAfterSeconds(this, OfferPopupDelay, ShowOffer);
    }

    private void ShowOffer()
    {
        if (!IsAtRest || PlayerData.current is not { } player) return;
        var now = DateTimeUtility.GetNow();
        if ((now - DateTimeUtility.Get(player.localLastActivePopupTime)).TotalSeconds < GameRemoteConfigHandler.timeSpanShowPopup) return;
        if (Greeting.ShowNext(player, isOffer: true)) player.localLastActivePopupTime = DateTimeUtility.ToText(now);
    }
}
