/*
 * Shows a card at the top of the screen for three seconds to name a look that was just received.
 * AddTo builds the card hidden and puts this component beside it, not inside it, so switching the
 * card off leaves the component's own object alone. Current finds the component, and Show fills
 * the card, reveals it and plans its hiding. MapWishingTreeItem calls Show after the last ribbon
 * is tied.
 */
using JxCore;
using Velvet.Assets;
using Velvet.Services;

namespace Velvet.HomeMap;

/// <summary>Tells of a look that the visitors of a wishing tree have left there, when its last ribbon is tied.</summary>
public sealed class MapVisitUnlockSkinItem : Component
{
    private const float Seconds = 3;

    public required SceneObject showAnimator { get; init; }
    public required Image unlockIcon { get; init; }
    public required Label unlockDes { get; init; }
    public required Label unlockFurnitureType { get; init; }

    /// <summary>None where nobody ties ribbons.</summary>
    public static MapVisitUnlockSkinItem? Current => SingleObject.Get<MapVisitUnlockSkinItem>();

    public static void AddTo(SceneObject screen)
    {
        var icon = new Image { KeepsAspect = true, TakesTouches = false };
        var name = new Caption("Name", TextLook.Heading, new RectTransform().Fill(250, 34, 40, 120));
        var state = new Caption("State", TextLook.Words, new RectTransform().Fill(250, 130, 40, 30));
        SceneObject card = new Panel("Card", "kit/card", RectTransform.Pinned(Alignment.UpperCenter, 0, -210, 820, 230))
        {
            new Jump { Sound = "new_place" },
            new SceneObject("Look", RectTransform.Pinned(Alignment.MiddleLeft, 40, 0, 180, 180)) { icon },
            name,
            state,
        };
        // Nothing is to be seen until Show switches the card on.
        card.Active = false;
        screen.Add(new SceneObject("Present of visitors", new RectTransform().Fill())
        {
            new MapVisitUnlockSkinItem { showAnimator = card, unlockIcon = icon, unlockDes = name.Label, unlockFurnitureType = state.Label },
            card,
        });
    }

    /// <summary>Shows a look such as "BedroomDressingTable_3" for a while.</summary>
    public void Show([NamesText("skin.name.")] string id)
    {
        // This comes before the lookup, so an id without an entry in SkinConfig is still passed
        // on, though no card appears for it.
        VantorSocial.Instance?.TryGotVisitUnlockSkinAchievement(id);
        if (SkinConfig.Current.GetItem(id) is not { } look) return;
        unlockIcon.Sprite = AssetUtility.CreateSkinImage(look.icon);
        unlockDes.Show("skin.name." + id);
        unlockFurnitureType.Show("map.look.yours");
        // Drops the hiding planned by an earlier Show. Without this, a second look shown after 2
        // seconds would vanish 1 second later.
        CancelCalls();
        // Off and on again, so that a card still visible from the last call is activated anew.
        showAnimator.Active = false;
        showAnimator.Active = true;
        CallLater(() => showAnimator.Active = false, Seconds);
    }
}
