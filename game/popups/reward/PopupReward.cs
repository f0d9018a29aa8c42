using System.Collections;
using Popup;
using Velvet.Skeletons;

namespace Velvet.Popups;

/// <summary>
/// Shows what was given, out of a gift. Who gives credits first, then opens it:
/// <c>PopupReward.Open(CurrentPopupBehaviour.KeepShowing, [(RewardType.CurrencyGem, 20)]);</c>
/// </summary>
[Plays("Effects/Skel/GiftBox", "still1", "strike", "shou")]
public sealed partial class PopupReward : PopupBase
{
    private const float FadeTime = 0.5f;
    private const float StrikeTime = 0.6f;

    /// <summary>The stand comes up, and the gift drops onto it and squashes.</summary>
    private const float RiseWay = 520, RiseTime = 0.25f, DropWay = 1900, DropTime = 0.3f, SquashTime = 0.3f;
    private const float TitleDelay = 0.1f, TitleTime = 0.3f, ItemInterval = 1 / 15f, ItemTime = 0.45f;

    private static readonly Vector3 Squashed = new(1.12f, 0.8f, 1);

    /// <summary>Spacings count in steps of this size.</summary>
    private static readonly Vector2 Unit = new(32, 23);

    private readonly List<RewardItemController> currencyRewards = [], playRewards = [];
    private readonly List<(SceneObject Item, Vector2 Place)> places = [];
    private bool canCollect = true;
    private bool isShown;
    private bool isOpen;
    private Routine? unwrapping;

    public required FadeGroup Background { get; init; }
    public required Ribbon Title { get; init; }
    public required Caption Thanks { get; init; }
    public required MySkeletonGraphic Gift { get; init; }
    public required RectTransform Stand { get; init; }
    public required RectTransform Opening { get; init; }
    public required RectTransform Items { get; init; }
    public required RectTransform CollectButton { get; init; }

    /// <summary>Called with the touch that takes everything. Such a gift has something to tell, so it cannot be taken before that can be read.</summary>
    public Action? Collected { get; set; }

    /// <summary>Lets what was given out of a gift that takes a popup's place. What has come over that popup meanwhile stays.</summary>
    /// <param name="popup">Its place is taken.</param>
    /// <param name="pack">What was given.</param>
    /// <param name="prop">What a board with a stock of its own calls the booster that it gives.</param>
    public static PopupReward? OpenFor(PopupBase popup, Pack pack, PropsType prop = PropsType.None)
    {
        var behaviour = PopupSystem.Instance?.IsOnTop(popup) is true ? CurrentPopupBehaviour.Close : CurrentPopupBehaviour.KeepShowing;
        return Open(behaviour, pack.Rewards, prop: prop);
    }

    /// <summary>Lets rewards out of a gift.</summary>
    /// <param name="behaviour">What becomes of the popup that is open now.</param>
    /// <param name="spacingX">Between rewards side by side, as in <see cref="Align"/>.</param>
    /// <param name="spacingY">Between currencies and the rest.</param>
    /// <param name="prop">As in <see cref="OpenFor"/>.</param>
    public static PopupReward? Open(
        CurrentPopupBehaviour behaviour, IReadOnlyList<(RewardType Type, int Count)> rewards, float spacingX = 10, float spacingY = 14, PropsType prop = PropsType.None)
    {
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupReward).SetCurrentPopupBehaviour(behaviour).Open<PopupReward>() is not { } gift) return null;
        foreach (var (type, count) in rewards) gift.Add(type, count, prop);
        gift.Align(spacingX, spacingY);
        return gift;
    }

    /// <summary>Gives the gift a title of its own. The thanks for playing go then: it was bought or won, or comes with something that was bought.</summary>
    public void SetTitle(string title)
    {
        if (title.Length == 0) return;
        Title.Label.Text = title;
        Thanks.Item.Active = false;
    }

    /// <summary>Lets out something else than a reward: it stays behind when the others fly.</summary>
    public void Add(Part thing, Vector2 place) => places.Add((thing, place));

    /// <summary>Puts something that is open already in the place of the gift, and lets everything out of it at once.</summary>
    public void ComeOutOf(Part thing)
    {
        StopRoutine(unwrapping);
        var gift = Gift.Owner.Transform;
        gift.Parent!.Owner.Add(thing);
        thing.Rect.SiblingIndex = gift.SiblingIndex;
        gift.Owner.Active = false;
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        LetOut();
    }

    public override void Show()
    {
        if (isShown) return;
        isShown = true;
        canClose = false;
        CollectButton.Owner.Active = false;
        PopupAnimationUtility.AnimateAlpha(Background, Ease.Linear, 0, 1, FadeTime).Then(() => canClose = isOpen || Collected is null);
        PopupAnimationUtility.AnimateScale(Title.Rect, Ease.OutBack, 0, 1, TitleTime, TitleDelay);
        PopupAnimationUtility.AnimateScale(Thanks.Rect, Ease.OutBack, 0, 1, TitleTime, 2 * TitleDelay);
        var stand = Stand.AnchoredPosition;
        Stand.AnchoredPosition = new(stand.X, stand.Y - RiseWay);
        Tween.MoveAnchored(Stand, stand, RiseTime);
        unwrapping = StartRoutine(Unwrap());
    }

    public RewardItemController Add(RewardType type, int count, PropsType prop = PropsType.None)
    {
        var item = new RewardItemController(type, count, prop);
        (type.IsCurrency() ? currencyRewards : playRewards).Add(item);
        return item;
    }

    /// <summary>Gives all rewards their places, currencies above the rest, once the last has been added.</summary>
    public void Align(float titleX, float titleY)
    {
        places.Clear();
        foreach (var (row, side) in new[] { (currencyRewards, 1), (playRewards, -1) })
        {
            var step = float.Clamp(titleX * Unit.X, -Items.Width / int.Max(1, row.Count), Items.Width / int.Max(1, row.Count));
            places.AddRange(row.Select((item, i) => (item.Item, new Vector2((i - (row.Count - 1) / 2f) * step, side * titleY * Unit.Y / 2))));
        }
        if (places is [var (only, _)])
        {
            only.Get<RewardItemController>()!.StandAlone();
            places[0] = (only, Vector2.Zero);
        }
        if (isOpen) LetOut();
    }

    /// <summary>Sends everything to where it is kept; the popup does not wait for it.</summary>
    public void PlayCollectItems()
    {
        if (!CanClose() || !canCollect) return;
        canCollect = false;
        Collected?.Invoke();
        if (!isOpen) LetOut();
        // What lay below is there again to receive them.
        CloseInternal();
        RewardFlight.Begin([.. currencyRewards, .. Enumerable.Reverse(playRewards)]);
    }

    public override void GoBack() => PlayCollectItems();

    /// <summary>What nobody collects any more is the player's all the same, and flies nowhere.</summary>
    public override void Close(bool forceDestroying)
    {
        if (forceDestroying && canCollect && PlayerData.current is { } player)
        {
            EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.CoinChange, player.cointCount);
            EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemChange, player.gemCount);
        }
        FadeAway(forceDestroying);
    }

    /// <summary>The gift shivers and opens. Should its opening not say when, things come out at its end.</summary>
    private IEnumerator Unwrap()
    {
        yield return Drop((RectTransform)Gift.Transform);
        var state = Gift.AnimationState!;
        state.SetAnimation(0, "strike", false);
        yield return Wait.Seconds(StrikeTime);
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        var opening = state.SetAnimation(0, "shou", false);
        opening.Event += (_, _) => LetOut();
        opening.Complete += _ => LetOut();
    }

    private static Tween Drop(RectTransform gift)
    {
        var place = gift.AnchoredPosition;
        gift.AnchoredPosition = new(place.X, place.Y + DropWay);
        return Tween.MoveAnchored(gift, place, DropTime).Ease(Ease.InQuad).Then(() =>
        {
            var full = gift.LocalScale;
            gift.LocalScale = new(full.X * Squashed.X, full.Y * Squashed.Y, 1);
            Tween.Scale(gift, full, SquashTime).Ease(Ease.OutBack);
        });
    }

    private void LetOut()
    {
        isOpen = true;
        foreach (var (i, (item, place)) in places.Index())
        {
            if (item.Transform.Parent is not null) continue;
            Items.Owner.Add(item);
            var rect = (RectTransform)item.Transform;
            rect.Position = Opening.Position;
            // Wide rows lie close together: shooting past their places, they would cover each other.
            var ease = item.Get<RewardItemController>() is null ? Ease.OutCubic : Ease.OutBack;
            PopupAnimationUtility.AnimateScale(rect, ease, 0, 1, ItemTime, i * ItemInterval);
            Tween.MoveAnchored(rect, place, ItemTime).Ease(ease).Delay(i * ItemInterval);
        }
        if (CollectButton.Owner.Active) return;
        CollectButton.Owner.Active = true;
        // Who sees the button can press it, also while it still grows.
        var allAreOut = places.Count * ItemInterval + ItemTime;
        PopupAnimationUtility.AnimateScale(CollectButton, Ease.OutBack, 0, 1, 0.3f, allAreOut);
        CallLater(() => canClose = true, allAreOut);
    }
}
