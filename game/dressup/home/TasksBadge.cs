namespace Dressup;

/// <summary>Counts on the button to the list what the player can pay for.</summary>
public sealed class TasksBadge : Component
{
    public required PushButton Button { get; init; }

    protected override void OnCreate() => EventManager.RegisterEvent(Decor.DirectUIView.UpdateNotifyEvent, Count);

    protected override void OnDestroyed() => EventManager.UnregisterEvent(Decor.DirectUIView.UpdateNotifyEvent, Count);

    private void Count() => Button.Count = DressupController.PayableCount;
}
