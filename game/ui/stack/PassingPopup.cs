namespace Popup;

/// <summary>A popup that goes by itself. A touch anywhere, or the back key, lets it go as soon as it has been seen.</summary>
public abstract class PassingPopup : PopupBase, IClickHandler
{
    /// <summary>The player has seen enough.</summary>
    protected bool IsWavedOn { get; private set; }

    public override void Show()
    {
        canClose = IsWavedOn = false;
        PopupSystem.Instance?.SetBackBlockerPressedEventOfCurrentPopup(GoBack);
    }

    public override void GoBack() => IsWavedOn = true;

    /// <summary>A touch of the popup itself; those beside it reach the blocker.</summary>
    public void OnClick(PointerEvent e) => GoBack();

    /// <summary>What was touched until now was meant for something else.</summary>
    protected void ForgetTouches() => IsWavedOn = false;

    /// <summary>Waits for its time, or for a touch, and until nothing lies over it.</summary>
    protected Wait Stay(float seconds)
    {
        var end = Clock.Now + seconds;
        return Wait.Until(() => (IsWavedOn || Clock.Now >= end) && PopupSystem.Instance?.IsOnTop(this) is true);
    }

    protected void Leave()
    {
        canClose = true;
        CloseInternal();
        // Whoever still taps has not asked for what lies behind it.
        HastyTouches.Surprise();
    }
}
