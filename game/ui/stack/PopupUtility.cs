/*
 * Passes calls on to the toast that PopupSystem holds; without a PopupSystem, texts are dropped.
 */
namespace Popup;

/// <summary>Short messages to the player.</summary>
public static class PopupUtility
{
    /// <summary>
    /// Found by position, so the toast must stay the first child.
    /// </summary>
    private static PopupLiteMessage? Message => PopupSystem.Instance?.addOnTransform.GetChild(0).Owner.Get<PopupLiteMessage>();

    public static bool IsTelling => Message is { Owner.Active: true };

    public static void OpenPopupLiteMessage(string text) => Message?.SetText(text);

    public static void ForceClosePopupLiteMessage() => Message?.ForceClose();
}
