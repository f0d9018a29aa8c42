/*
 * Offers buttons that each open popups through the popup system in a different way. The private
 * Open only prepares a builder for a type, so each entry can still set behaviour, delay or
 * cancelling before it calls the builder's own Open.
 */
using Popup;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>Popups: alone, over each other, hidden and back, and one that refuses to go.</summary>
[GalleryPage(PageGroup.Popups, "Popups", "icons/gift")]
internal static class PopupsPage
{
    public static SceneObject Build(GalleryStage _) => new Openers("Popups",
    [
        ("Alone", () => Open(PopupType.PopupGameStart).Open()),
        ("Over another", () =>
        {
            // The settings popup must be opened first, as the behaviour set on the second one
            // concerns the popup that is current by then.
            Open(PopupType.PopupSetting).Open();
            Open(PopupType.PopupQuitGame).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).SetDelayTime(0.5f).Open();
        }),
        ("Over a hidden one", () =>
        {
            Open(PopupType.PopupSetting).Open();
            Open(PopupType.PopupQuitGame).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open();
        }),
        ("Languages", () => Open(PopupType.PopupLanguage).Open()),
        ("Message", () =>
        {
            // Text and animation are set on the opened instance, so Open must return a
            // PopupMessage here; a null would fail at SetText.
            var popup = (PopupMessage)Open(PopupType.PopupMessage).Open()!;
            popup.SetText(Texts.Of("toast.comingSoon"));
            popup.SetCharacterAnim(PopupMessage.CharAnim.WIN);
        }),
        ("Question", () => PopupMessage.Ask(Texts.Of("collector.another"), () => Open(PopupType.PopupCollector).Open())),
        ("Refusing", () => Open(PopupType.PopupQuitGame).SetCancelable(false).Open()),
    ]);

    private static PopupOpenBuilder Open(PopupType type) => PopupSystem.GetOpenBuilder().SetType(type);
}
