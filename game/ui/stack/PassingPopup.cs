namespace Popup;

/// <summary>A popup that goes by itself. A touch anywhere, or the back key, lets it go as soon as it has been seen.</summary>
public abstract class PassingPopup : PopupBase
{
    private bool isWavedOn;

    public override void Show()
    {
        canClose = false;
        PopupSystem.Instance?.SetBackBlockerPressedEventOfCurrentPopup(GoBack);
    }

    public override void GoBack() => isWavedOn = true;

    /// <summary>Waits for its time, or for a touch, and until nothing lies over it.</summary>
    protected Wait Stay(float seconds)
    {
        var end = Clock.Now + seconds;
        isWavedOn = false;
        return Wait.Until(() => (isWavedOn || Clock.Now >= end) && PopupSystem.Instance?.IsOnTop(this) is true);
    }

    protected void Leave()
    {
        canClose = true;
        CloseInternal();
    }
}
