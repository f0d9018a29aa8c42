using Popup;

namespace Velvet.Popups;

/// <summary>The game's pages outside of it, by the names of their addresses in the settings.</summary>
internal static class PageLink
{
    /// <summary>The pages lie beside the game, so they need no connection. Where there is no browser the game shows them itself.</summary>
    public static void TermsOfUse()
    {
        Links.OpenPage(PopupTerms.PagePath, static () =>
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupTerms).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open());
    }

    /// <summary>Opens a page, or says that there is nothing to see yet.</summary>
    /// <param name="setting">The name of its address.</param>
    /// <param name="failed">Called when nothing here can open the page, perhaps a moment later.</param>
    public static bool Open(string setting, Action? failed = null)
    {
        if (Settings.Has(setting) && Settings.Get(setting) is { } address) return Follow(address, address, failed);
        PopupUtility.OpenPopupLiteMessage(Texts.Of("toast.comingSoon"));
        return false;
    }

    /// <summary>Where nothing opens a link, the player reads its address.</summary>
    public static bool Follow(string link, string address, Action? failed = null)
    {
        if (Links.Open(link, Tell)) return true;
        Tell();
        return false;

        void Tell()
        {
            PopupUtility.OpenPopupLiteMessage(address);
            failed?.Invoke();
        }
    }
}
