namespace Velvet.Services;

/// <summary>Offers to send the player messages while the game is away.</summary>
public sealed partial class NoticeBox : PopupPanel
{
    /// <summary>From now on the player is called.</summary>
    public void OnConfirm() => Answer(isWanted: true, PopupPanelCloseType.OK);

    public void OnNotNow() => Answer(isWanted: false, PopupPanelCloseType.Close);

    protected override void OnEscape() => OnNotNow();

    /// <summary>Whoever has opened the box may go on with something else at once: then it fades instead of jumping out.</summary>
    private void Answer(bool isWanted, PopupPanelCloseType closeType)
    {
        NotificationManager.IsWanted = isWanted;
        Close(closeType, Info.data is NoticeBoxInfo info && info.exitEvent?.Invoke(info.parameter) == true ? PopupPanelWayType.Recover : PopupPanelWayType.Normal);
    }
}

/// <summary>Who is told when the offer was answered; true lets the box fade instead of jumping out.</summary>
public sealed record NoticeBoxInfo(Func<object?, bool>? exitEvent, object? parameter);
