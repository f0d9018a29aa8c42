using Decor;
using Velvet.Foundation;
using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>Counts on the button to the list what can be paid for, or that the show waits.</summary>
public sealed class MissionButtonEntry : Component
{
    public required PushButton Button { get; init; }
    public required DressupController Dressup { get; init; }

    protected override void OnCreate() => EventManager.RegisterEvent(DirectUIView.UpdateNotifyEvent, UpdateNotify);

    protected override void OnDestroyed() => EventManager.UnregisterEvent(DirectUIView.UpdateNotifyEvent, UpdateNotify);

    private void UpdateNotify() => Button.Count = Dressup.PayableCount;
}
