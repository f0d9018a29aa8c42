/*
 * Listens for the close event of activities from its creation until its destruction, and closes
 * the panel beside it when the type matches, unless that panel is missing or already hiding.
 */
namespace Velvet.Activities;

/// <summary>Beside a panel: it closes when its activity is over.</summary>
public sealed class ClosesWithActivity : Component
{
    public required ActivityType Activity { get; init; }

    protected override void OnCreate() => EventManager.RegisterEvent<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);

    protected override void OnDestroyed() => EventManager.UnregisterEvent<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, OnActivityClosed);

    private void OnActivityClosed(ActivityType closed)
    {
        if (closed == Activity && Get<PopupPanel>() is { } panel && !panel.IsHiding()) panel.Close();
    }
}
