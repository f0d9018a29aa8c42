namespace Popup;

/// <summary>An open popup on the stack.</summary>
internal sealed class PopupInfo(PopupBase instance, bool enableBackgroundEffect, Action? backBlockerPressedEvent)
{
    private const float SheerDarkness = 0.15f;

    private Veil? veil;

    public PopupBase instance { get; } = instance;

    /// <summary>Called by a touch beside the popup while it is on top.</summary>
    public Action? backBlockerPressedEvent { get; set; } = backBlockerPressedEvent;

    /// <summary>It waits for its time, or for those above it to close.</summary>
    public bool IsHidden { get; private set; } = true;

    /// <summary>The delay that it was opened with has not passed.</summary>
    public bool IsDelayed { get; set; }

    /// <summary>What lies behind it is blurred.</summary>
    public bool IsBlurring => veil is not null && !instance.IsSheer;

    public void Show()
    {
        HastyTouches.SurpriseUnlessAsked();
        HastyTouches.HoldBack();
        IsHidden = false;
        instance.Appear();
        if (!enableBackgroundEffect) return;
        veil = new() { TakesTouches = false };
        if (instance.IsSheer) veil.Darkness = SheerDarkness;
        instance.Transform.Parent!.Owner.Add(veil);
        veil.Rect.PutBelow(instance.Transform);
    }

    /// <summary>Lets it go, for good or until it is shown again.</summary>
    public void Close(bool forceDestroying)
    {
        HastyTouches.HoldBack();
        HastyTouches.EndSurprise();
        IsHidden = true;
        instance.Close(forceDestroying);
        veil?.Leave();
        veil = null;
    }
}
