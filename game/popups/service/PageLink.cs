using Popup;

namespace Velvet.Popups;

/// <summary>The game's pages outside of it, by the names of their addresses in the settings.</summary>
internal static class PageLink
{
    /// <summary>They lie beside the game, which needs no connection, and shows them itself where there is no browser.</summary>
    public static void TermsOfUse()
    {
        Links.OpenPage(PopupTerms.PagePath, static () =>
            PopupSystem.GetOpenBuilder().SetType(PopupType.PopupTerms).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open());
    }

    /// <summary>Says so when there is nothing to see yet.</summary>
    public static bool Open(string setting)
    {
        if (Settings.Has(setting) && Links.Open(Settings.Get(setting)!)) return true;
        PopupUtility.OpenPopupLiteMessage(Texts.Of("toast.comingSoon"));
        return false;
    }
}
