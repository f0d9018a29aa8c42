/*
 * Lays out a grid of cards, one for each way an interface part can appear. Build makes the pool
 * manager and the actions, and NewCard ties an action to an effect that a touch on the card plays
 * again.
 */
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>How single parts of the interface come: a touch shows it again.</summary>
[GalleryPage(PageGroup.Popups, "Movements", "icons/sparkles")]
internal static class MovementsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        // The pools stand on an object of their own, neither on the page nor among the stage's
        // things.
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        (string Name, string Icon, UIElementEffectBaseAction Action)[] shows =
        [
            ("Fade", "icons/moon", new UIElementEffectFadeInAction()),
            ("Stamp", "icons/medal", new UIElementEffectTagAction()),
            ("Jelly", "icons/balloon", new UIElementEffectPendantJellyPopAction()),
            ("Swing", "icons/key", new UIElementEffectPendantSwayShowAction()),
            ("Swing away", "icons/bell", new UIElementEffectPendantSwayHideAction { act1Time = 0.2f }),
            ("At once", "icons/lightning", new UIElementEffectNoneAction()),
            ("Curve", "icons/speech", new UIElementEffectCurveTemplateAction { name = "ChatBubble_Scale" }),
        ];
        var page = new SceneObject("Movements", new RectTransform().Fill(bottom: 200, top: 200))
        {
            new Grid { CellSize = new(400, 340), Spacing = new(60, 30), Columns = 2 },
        };
        foreach (var (name, icon, action) in shows) page.Add(NewCard(name, icon, action));
        return page;
    }

    /// <summary>
    /// The action is added to the card as well as given to the effect, so each card needs an action
    /// instance of its own.
    /// </summary>
    private static Panel NewCard(string name, string icon, UIElementEffectBaseAction action)
    {
        var effect = new UIElementEffect { showAction = action };
        // The rectangle is left empty because the page's grid sets the card's size and place.
        return new Panel(name, "kit/card", new())
        {
            new Button { Clicked = { () => effect.ShowAnim() } },
            new TouchFeel(),
            action,
            effect,
            new Icon("Content", icon, At(0, 30, 200, 200)),
            new Caption("Name", TextLook.Words, Pinned(Alignment.LowerCenter, 0, 30, 360, 60), name),
        };
    }
}
