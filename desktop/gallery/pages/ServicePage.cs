/*
 * Lists small popups that open over a trial player with a fixed number of gems. OpenServices runs
 * once when the page is built, while the private Open prepares the player again at each click. The
 * tips are made from the tutorial's own descriptions, one button for each.
 */
using Popup;
using Velvet.Desktop.Staging;
using Velvet.Extras;

namespace Velvet.Desktop.Gallery;

/// <summary>Small popups that ask, warn, explain or help out.</summary>
[GalleryPage(PageGroup.Popups, "Service", "icons/bell")]
internal static class ServicePage
{
    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.OpenServices();
        return new Openers("Service",
        [
            ("Rating", () => Open(PopupType.PopupRating)),
            ("Like", () => Open(PopupType.PopupLikeFb)),
            ("Films", () => Open(PopupType.PopupSubYoutube)),
            ("Offline", () =>
            {
                // The connection is cut before the popup opens, so the popup already meets the
                // offline state.
                Network.Pretend(Reach.None);
                Open(PopupType.PopupNoConnection);
            }),
            ("Terms", () => Open(PopupType.PopupTerms)),
            ("Memory", () => Open(PopupType.PopupLowMemory)),
            ("Challenge", () => Open(PopupType.PopupRequirePlayMatch3)),
            ("Hammers", () => Open(PopupType.PopupBuyMagicWand)),
            .. PopupLiteTutorial.tutorialDesc.Select(static (tip, i) => ($"Tip {i + 1}", (Action)(() => ((PopupLiteTutorial)Open(PopupType.PopupLiteTutorial)!).SetData(i)))),
        ]);
    }

    /// <summary>
    /// Returns the opened popup because the tips cast it and pass their index to SetData; other
    /// entries ignore it.
    /// </summary>
    private static PopupBase? Open(PopupType type)
    {
        TrialPlayer.Begin().gemCount = 150;
        return PopupSystem.GetOpenBuilder().SetType(type).Open();
    }
}
