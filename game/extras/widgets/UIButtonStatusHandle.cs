/*
 * Switches the views of a button by its status. Each assignment, even of the same value, goes
 * through SetStatus to Refresh, which sets the views; OnCreate does so for the status held at that
 * time, and OnFrame only turns the loading view.
 */
namespace Velvet.Extras;

public enum UIButtonStatus
{
    enable,
    disenable,
    loading,
}

/// <summary>Shows a button as usable, unusable or busy, each with a view of its own.</summary>
public sealed class UIButtonStatusHandle : Component
{
    private UIButtonStatus shownStatus;

    public UIButtonStatus status { get => shownStatus; set => SetStatus(value); }
    public required SceneObject enableView { get; init; }

    /// <summary>Without it the usable view stands there greyed.</summary>
    public SceneObject? disenableView { get; set; }
    /// <summary>
    /// Without it no view is active while loading.
    /// </summary>
    public SceneObject? loadingView { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector3 loadingRotateSpeed { get; set; } = new(0, 0, 360);

    public void SetStatus(UIButtonStatus value)
    {
        shownStatus = value;
        Refresh();
    }

    protected override void OnCreate() => Refresh();

    protected override void OnFrame()
    {
        // Scaled by the frame's time, so the default makes one turn a second at any frame rate.
        if (shownStatus is UIButtonStatus.loading && loadingView != null) loadingView.Transform.LocalAngles -= Clock.Delta * loadingRotateSpeed;
    }

    private void Refresh()
    {
        // Only disenable without a view of its own counts: enableView then stays active, but its
        // Control cannot be used.
        var isGreyed = shownStatus is UIButtonStatus.disenable && disenableView == null;
        enableView.Active = shownStatus is UIButtonStatus.enable || isGreyed;
        if (enableView.Get<Control>() is { } control) control.CanBeUsed = !isGreyed;
        if (disenableView != null) disenableView.Active = shownStatus is UIButtonStatus.disenable;
        if (loadingView != null) loadingView.Active = shownStatus is UIButtonStatus.loading;
    }
}
