using Decor;
using Popup;
using Velvet.People;
using Velvet.Shop;
using Yq;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>The wardrobe: pieces that the player owns, to be worn in another variant.</summary>
public sealed class EditClothesUIView : Component
{
    private const float AnimateDuration = 0.25f, HiddenWidth = 1.2f, Cell = 190;

    /// <summary>Between two pieces, with the name below the upper one, and the room at both ends of the list.</summary>
    private const float Gap = 42, End = 48;

    private const float MostHeight = 1320;

    private readonly List<(PiecePicture Picture, TaskView Item)> pictures = [];
    private UIEdgeSnapPosition? containerSnapPos, exitSnapPos, invitationSnapPos;

    /// <summary>False while a piece is tried on.</summary>
    private bool canPressOut = true;

    /// <summary>A piece was touched.</summary>
    [Fresh] public Action<TaskView>? IconClickEvent;

    public required ScrollList buttonItemsContainer { get; init; }
    public required PushButton exitButton { get; init; }
    public required Part Invitation { get; init; }

    private UIEdgeSnapPosition ContainerPosition => containerSnapPos ??= new(buttonItemsContainer.Rect, new(HiddenWidth, 0));
    private UIEdgeSnapPosition ExitPosition => exitSnapPos ??= new(exitButton.Rect, new(-HiddenWidth, 0));
    private UIEdgeSnapPosition InvitationPosition => invitationSnapPos ??= new(Invitation.Rect, new(0, -HiddenWidth));

    /// <summary>Puts the wardrobe onto a screen, hidden.</summary>
    public static EditClothesUIView AddTo(SceneObject screen)
    {
        var view = new EditClothesUIView
        {
            buttonItemsContainer = new("Clothes", Pinned(Alignment.MiddleRight, -24, 40, 250, MostHeight), spacing: Gap),
            exitButton = new("Back", ButtonLook.Round(Tint.Pink), Pinned(Alignment.UpperLeft, 36, -170, 120, 120), new AdButton())
            {
                Icon = "kit/glyph-back",
                Sound = "",
            },
            Invitation = SubscriptionPanel.New(Pinned(Alignment.LowerCenter, 0, 200, 620, 150)),
        };
        view.exitButton.Clicked.Add(view.Exit);
        screen.Add(new SceneObject("Wardrobe", new RectTransform().Fill()) { view, view.exitButton, view.buttonItemsContainer, view.Invitation });
        view.Owner.Active = false;
        return view;
    }

    /// <summary>Fills the list with the pieces that come in variants.</summary>
    /// <param name="items">All that is owned.</param>
    /// <param name="look">What she wears.</param>
    public void Initialize(IReadOnlyList<TaskView> items, IReadOnlyList<string> look)
    {
        foreach (var item in items)
        {
            if (item.taskType is not TaskType.Variant || !item.IsUnlocked()) continue;
            var picture = new PiecePicture("Frame", new RectTransform().Fill(13, 13, 13, 13));
            buttonItemsContainer.Add(new PushButton(item.primary.id, ButtonLook.Garment(isChosen: false), At(0, 0, Cell, Cell))
            {
                Sound = "",
                Inside = { picture },
                Plate = KindOf(item),
                Clicked = { () => OnItemClicked(item) },
            });
            pictures.Add((picture, item));
        }
        // Few pieces stand in the middle of their side.
        buttonItemsContainer.Rect.Height = MathF.Min(pictures.Count * (Cell + Gap) - Gap + 2 * End, MostHeight);
        ShowLook(look);
    }

    /// <summary>Every piece is seen as she wears it now.</summary>
    public void ShowLook(IReadOnlyList<string> look)
    {
        foreach (var (picture, item) in pictures) picture.Show(item, look);
    }

    public void Show()
    {
        Owner.Active = canPressOut = true;
        ClearContainer();
        ContainerPosition.SetPositionVisibility(false);
        ExitPosition.SetPositionVisibility(false);
        InvitationPosition.SetPositionVisibility(false);
        SlideIn();
    }

    public void Hide() => SlideOut().Then(() => Owner.Active = false);

    public void ClearContainer()
    {
        pictures.Clear();
        TransformUtil.RemoveAllChildren(buttonItemsContainer.View.Content);
    }

    /// <summary>The piece has been chosen or left: the list is back.</summary>
    public void OnApplyOrExitSelectVariant()
    {
        canPressOut = true;
        ShowLook(DressupController.Worn);
        SlideIn();
    }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) Exit();
    }

    /// <summary>A skin's name begins with what it is: "hair-waves".</summary>
    private static TextKey KindOf(TaskView item) => new("wardrobe.kind." + item.variant!.GetSkins(0)[0].Split('-')[0]);

    private void OnItemClicked(TaskView item)
    {
        if (!canPressOut || DressupController.Instance is { IsTouchEnabled: false }) return;
        canPressOut = false;
        SlideOut();
        IconClickEvent?.Invoke(item);
    }

    private void Exit()
    {
        if (!canPressOut) return;
        canPressOut = false;
        HastyTouches.HoldBack();
        AudioManager.Play_SFX(AudioClipId.PanelOut);
        EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(UITransitionEventId.HideEdit);
        PopupUtility.ForceClosePopupLiteMessage();
    }

    private void SlideIn()
    {
        ContainerPosition.Show(AnimateDuration, doKill: true).Ease(Ease.OutBack);
        InvitationPosition.Show(AnimateDuration, doKill: true).Ease(Ease.OutBack);
        ExitPosition.Show(AnimateDuration, doKill: true).Ease(Ease.OutBack);
    }

    private Tween SlideOut()
    {
        ContainerPosition.Hide(AnimateDuration, doKill: true);
        InvitationPosition.Hide(AnimateDuration, doKill: true);
        return ExitPosition.Hide(AnimateDuration, doKill: true);
    }
}
