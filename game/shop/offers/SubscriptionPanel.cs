/*
 * Makes a button that invites to the membership, with a smaller one inside it for the looks of the
 * pieces. New builds the component and the button around it. On each enabling the component
 * decides whether the button is wanted, picks the right to name and lets the button grow into
 * view.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>Invites to the membership, and to other looks for the pieces, where clothes are chosen. Members do not see it.</summary>
public sealed class SubscriptionPanel : Component
{
    private const int FirstLevel = 2;

    public float delay = 0.25f;
    public float duration = 0.5f;
    public Ease ease = Ease.OutBack;

    /// <summary>What happens to the popup below those that it opens.</summary>
    public CurrentPopupBehaviour popupBehaviour = CurrentPopupBehaviour.KeepShowing;

    /// <summary>The first right that the player does not have yet.</summary>
    public required Caption Right { get; init; }

    /// <summary>
    /// A missing manager gives null, which counts as not being a member.
    /// </summary>
    private static bool IsWanted => SeniorMemberManager.Instance?.isSeniorMember() is not true && PlayerData.GetLevel() >= FirstLevel;

    public static PushButton New(RectTransform place)
    {
        // Made first, since the button's clicks and contents refer to it. It then sits in the
        // button, so its Owner is the whole button.
        var panel = new SubscriptionPanel
        {
            Right = new("Right", TextLook.Words, new RectTransform().Fill(left: 138, right: 140, bottom: 16, top: 66), align: Alignment.MiddleLeft),
        };
        return new("Membership", ButtonLook.Choice(isChosen: false), place)
        {
            Clicked = { panel.ButtonPress },
            Inside =
            {
                panel,
                new Icon("Crown", "icons/crown", Pinned(Alignment.MiddleLeft, 26, 4, 96, 96)),
                new Caption("Name", TextLook.Heading, new RectTransform().Fill(left: 138, right: 140, bottom: 58, top: 12), align: Alignment.MiddleLeft) { Key = "shop.premium" },
                panel.Right,
                new PushButton("Pieces", ButtonLook.Round(Tint.Purple), Pinned(Alignment.MiddleRight, -22, 4, 104, 104))
                {
                    Icon = "icons/palette",
                    Clicked = { panel.ButtonPressUnLockItem },
                },
            },
        };
    }

    public void ButtonPress()
    {
        // If no popup comes back, nothing is hooked up. On accepting, the button goes away at once
        // and does not wait for the next enabling.
        if (SeniorMemberManager.ShowPopup(popupBehaviour) is { } offer) offer.AcceptEvent = _ => Owner.Active = false;
    }

    public void ButtonPressUnLockItem() =>
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSelectJewelnotplay).SetCurrentPopupBehaviour(popupBehaviour).Open();

    protected override void OnEnabled()
    {
        Owner.Active = IsWanted;
        if (!IsWanted) return;
        // Players who are already free of adverts would gain nothing from that right, so lives are
        // named instead.
        Right.Key = PlayerData.current is { alreadyNoAds: true } ? "premium.lives" : "premium.noAds";
        // Starting from zero lets the growth run anew at each enabling, and keeps the button out
        // of sight during the delay.
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, duration).Ease(ease).Delay(delay);
    }
}
