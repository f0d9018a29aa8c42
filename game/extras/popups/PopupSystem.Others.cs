using Velvet.Tutorials;

namespace Popup;

/// <summary>Ways to close popups past the one on top.</summary>
public sealed partial class PopupSystem
{
    private Backdrop? forced;

    /// <summary>Things on popups that pages of a tutorial may point at.</summary>
    public List<TutorialTarget> List_Tutorial_Target { get; } = [];

    /// <summary>Lets one go, which keeps its place among the others.</summary>
    public static void ClosePopup(PopupBase popup, bool forceDestroying) => popup.Close(forceDestroying);

    /// <summary>Closes all, and what lies behind them fades back.</summary>
    public void CloseAllPopups()
    {
        ForceBackgroundEffectActive(false);
        CloseAllPopupsImmediately();
    }

    /// <summary>Blurs the screen also without a popup.</summary>
    public void ForceBackgroundEffectActive(bool flag)
    {
        if (flag == forced is not null) return;
        forced?.Leave();
        forced = flag ? Backdrop.In(rootTransform.Owner) : null;
    }
}
