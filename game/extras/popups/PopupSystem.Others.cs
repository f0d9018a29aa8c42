using Velvet.Developer;

namespace Popup;

/// <summary>Ways to close popups past the one on top.</summary>
public sealed partial class PopupSystem
{
    /// <summary>Things on popups that pages of a tutorial may point at.</summary>
    public List<TutorialTarget> List_Tutorial_Target { get; } = [];

    /// <summary>Closes a popup, but leaves it in the stack of open ones.</summary>
    public static void ClosePopup(PopupBase popup, bool forceDestroying) => popup.Close(forceDestroying);

    /// <summary>Closes all, and what lies behind them fades back.</summary>
    public void CloseAllPopups() => CloseAllPopupsImmediately();

    /// <summary>Blurs the screen also without a popup, or no longer behind one. The next popup that comes or goes decides anew.</summary>
    public void ForceBackgroundEffectActive(bool flag) => ShowBackdrop(flag);
}
