using Popup;
using Velvet.Popups;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The card of a prop, with how many the player has, or of the shop.</summary>
public sealed class LevelBottomBarItem : Component
{
    private const int MovesOfProp = 5;
    private const float Size = 232, Lift = 18;

    private readonly PushButton button;
    private readonly Icon icon;
    private readonly Badge stock = new("Stock", Tint.Green, Pinned(Alignment.UpperRight, 12, 22, 82, 82));
    private readonly Badge more = new("More", Tint.Orange, Pinned(Alignment.UpperRight, 12, 22, 82, 82), "+");
    private readonly RectTransform card = new RectTransform().Fill();

    /// <summary>Keeps its room in the row, also while a lesson lifts it out of the dark.</summary>
    private readonly SceneObject place = new("Place", At(0, 0, Size, Size));
    private bool isChosen;
    private SceneObject? glow;

    private LevelBottomBarItem(PropsType type, [Names<Sprite>] string picture)
    {
        this.type = type;
        button = new($"{type}", LookOf(type, false), new RectTransform().Fill())
        {
            Sound = type is PropsType.Shop ? "button_press" : "",
        };
        button.Add(icon = new Icon("Picture", picture, At(0, 4, 178, 178)));
        button.Clicked.Add(HastyTouches.HoldBack);
        button.Clicked.Add(OnCliked);
    }

    public PropsType type { get; }

    /// <summary>Lifts the card and lets it glow while its prop is aimed.</summary>
    public bool IsChosen
    {
        set
        {
            if (isChosen == value) return;
            isChosen = value;
            button.Look = LookOf(type, value);
            Tween.MoveAnchoredY(card, value ? Lift : 0, 0.2f).Ease(Ease.OutBack);
            if (value) glow = EffectController.current?.ShowOver("Effects/Particle/item_highlight/item_highlight", Transform, 0);
            else EffectController.current?.DestroyEffect(glow);
        }
    }

    private static UserModel? Player => UserModel.Current;
    private int Count => Player?.GetProp(type, true) ?? 0;

    public static SceneObject New(PropsType type, [Names<Sprite>] string picture)
    {
        var item = new LevelBottomBarItem(type, picture);
        item.place.Add(new SceneObject($"{type}", At(0, 0, Size, Size)) { item, new SceneObject("Card", item.card) { item.button, item.stock, item.more } });
        if (BoosterWords.Of(type)?.Reward is { } reward) item.card.Owner.Add(new RewardHome(reward, type));
        return item.place;
    }

    /// <summary>A prop that has not been unlocked is not there.</summary>
    public void UpdateView()
    {
        var isProp = type is not PropsType.Shop;
        place.Active = !isProp || PropConfig.Current.IsPropUnlock(type, PlayerData.GetLevel() - 1);
        stock.Count = isProp ? Count : 0;
        more.Item.Active = isProp && Count < 1;
    }

    public void OnCliked()
    {
        var controller = LevelController.current!;
        if (HastyTouches.IsSurprise) Refusal.Show(icon);
        else if (type is PropsType.Shop)
        {
            // Its edge is seen in the dark of lessons, where a touch is not meant for it.
            if (controller.PlayStep is LevelPlayStep.Playing && !TutorManager.isTutorAct) OpenShop();
        }
        else if (!controller.IsOperatable()) Refusal.Show(icon);
        else if (Count < 1) Sell();
        else if (type is PropsType.Add5Moves) AddMoves(controller.level);
        else LevelBottomBar.current?.Press(this);
    }

    /// <summary>The spoon costs gems, as the hammer of the other boards does; everything else costs stars.</summary>
    private void Sell()
    {
        if (type is PropsType.Spoon) PopupBuyMagicWand.Offer(type);
        else PropBuyBox.Open((int)type, SysteItemType.Prop);
    }

    /// <summary>With as many moves as can be shown nothing is spent.</summary>
    private void AddMoves(LevelModel level)
    {
        var before = level.moves;
        level.moves += MovesOfProp;
        if (level.moves == before) return;
        Player?.ReduceProp(type, 1, TrackGotSource.none);
        LevelDeal.Move();
    }

    private static void OpenShop() =>
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open();

    private static ButtonLook LookOf(PropsType type, bool isChosen) =>
        new(isChosen || type is PropsType.Shop ? "kit/prop-gold" : "kit/prop", 7, TextLook.Words);
}
