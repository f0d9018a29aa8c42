using Velvet.Ui;
using VelvetEngine;

namespace Dressup;

/// <summary>Counts the things on the list that the player can pay for.</summary>
public sealed class TasksBadge : Component
{
    public required Badge Badge { get; init; }

    protected override void OnCreate() => EventManager.RegisterEvent(Decor.DirectUIView.UpdateNotifyEvent, Count);

    protected override void OnDestroyed() => EventManager.UnregisterEvent(Decor.DirectUIView.UpdateNotifyEvent, Count);

    private void Count() => Badge.Count = DressupController.AffordableCount;
}
