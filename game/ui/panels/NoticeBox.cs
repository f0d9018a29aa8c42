using Velvet.Services;

namespace Velvet.Ui;

/// <summary>Offers to send the player messages while the game is closed.</summary>
public sealed partial class NoticeBox : PopupPanel
{
    private NoticeBoxInfo info = new(null, null);

    /// <summary>From now on the player is called.</summary>
    public void OnConfirm()
    {
        _ = NotificationManager.Instance;
        Leave(PopupPanelCloseType.OK);
    }

    public void OnNotNow() => Leave(PopupPanelCloseType.Close);

    protected override void OnEscape() => OnNotNow();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        info = (NoticeBoxInfo)Info.data!;
    }

    /// <summary>Who goes on with something else at once lets it fade.</summary>
    private void Leave(PopupPanelCloseType closeType) =>
        Close(closeType, info.exitEvent?.Invoke(info.parameter) == true ? PopupPanelWayType.Recover : PopupPanelWayType.Normal);
}

/// <summary>Who is told when the offer was answered; true lets the box fade instead of jumping out.</summary>
public sealed record NoticeBoxInfo(Func<object?, bool>? exitEvent, object? parameter);
