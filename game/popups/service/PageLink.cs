using Popup;

namespace Velvet.Popups;

/// <summary>The game's pages outside of it, by the names of their addresses in the settings.</summary>
internal static class PageLink
{
    /// <summary>Says so when there is nothing to see yet.</summary>
    public static bool Open(string setting)
    {
        if (Settings.Has(setting) && Links.Open(Settings.Get(setting)!)) return true;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("toast.comingSoon"));
        return false;
    }
}
