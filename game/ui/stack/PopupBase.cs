namespace Popup;

/// <summary>A popup of the stack. Most of them are a <see cref="CardPopup"/>.</summary>
public abstract class PopupBase : DelayBehaviour
{
    private const float FadeTime = 0.2f;

    private Tween fading;

    /// <summary>What stays of the currency bar; none leaves the buttons for more gems and coins.</summary>
    public CurrencyInfo? info { get; init; }

    public Action? PostAnimateShowEvent, PreAnimateHideEvent, PostAnimateHideEvent;

    /// <summary>Called each time it goes, for good or for a while.</summary>
    public Action? OnCloseEvent;

    /// <summary>For popups that have an answer.</summary>
    public Action<object?>? AcceptEvent, DenyEvent;

    /// <summary>It is about what lies behind it, which stays in sight below a light veil.</summary>
    public bool IsSheer { get; init; }

    /// <summary>False: only the popup itself can end it.</summary>
    public bool cancelable = true;

    /// <summary>Set by the popup when it has come in whole.</summary>
    public bool canClose;

    public PopupType type { get; internal set; }

    public virtual bool CanClose() => canClose && cancelable;

    /// <summary>Comes in, at first and again after it was hidden for a while.</summary>
    public virtual void Show() { }

    /// <summary>Ends, for good or until it is shown again.</summary>
    public virtual void Close(bool forceDestroying) => TerminateInternal(forceDestroying);

    /// <summary>Switches it on and lets it come in, also out of the middle of fading away.</summary>
    internal void Appear()
    {
        fading.Kill();
        if (Owner.Get<FadeGroup>() is { } group) (group.Alpha, group.BlocksTouches) = (1, true);
        Owner.Active = true;
        Show();
    }

    /// <summary>Called when another popup opens over it while it stays in sight, and when it is on top again.</summary>
    protected internal virtual void OnCovered(bool isCovered) { }

    /// <summary>What the back key does while it is on top.</summary>
    public virtual void GoBack() => CloseInternal();

    /// <summary>Closes the popup on top.</summary>
    protected virtual void CloseInternal() => PopupSystem.Instance?.ClosePopup();

    /// <summary>How a popup ends that fills the screen: a bright stage does not become a dark veil from one picture to the next.</summary>
    protected void FadeAway(bool forceDestroying)
    {
        PreAnimateHideEvent?.Invoke();
        var group = Owner.GetOrAdd<FadeGroup>();
        group.BlocksTouches = false;
        fading = Tween.Fade(group, 0, FadeTime).Ease(Ease.OutQuad).Then(() =>
        {
            TerminateInternal(forceDestroying);
            PostAnimateHideEvent?.Invoke();
        });
    }

    protected void TerminateInternal(bool forceDestroying)
    {
        if (forceDestroying) World.Destroy(Owner);
        else Owner.Active = false;
        PopupSystem.Instance?.OnPopupTerminate();
        OnCloseEvent?.Invoke();
    }
}
