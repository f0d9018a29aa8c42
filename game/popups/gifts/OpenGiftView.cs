/*
 * Runs the opening of a gift box as a chain of steps. Showing the popup sorts the rewards into
 * batches and places the box; OpenBox starts the opening animation, after the show effect or when
 * a flying box has landed. LetOut then brings the first batch, and from there a touch clears the
 * batch on view, by flight or by fade, before ShowNext brings another. An empty queue closes the
 * popup. Two flags keep the order: isOpen lets the contents out once, and an active continueView
 * means that a touch counts.
 */
using System.Collections;
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.Popups;

/// <summary>
/// Opens a gift of the home map, which has been credited before: what is in it pops out, and each touch sends it to its counters
/// and shows what comes next, new looks one by one.
/// </summary>
[Plays("Effects/Skel/GiftBox", "still1", "shou")]
public sealed partial class OpenGiftView : PopupPanel
{
    /// <summary>Told at the end, with whose gift it was.</summary>
    public const string OPEN_GIFT_VIEW_CLOSED = "OPEN_GIFT_VIEW_CLOSED";

    private const float ItemInterval = 1 / 15f;

    private readonly Queue<List<SystemAwardItem>> itemsQueue = [];
    private readonly List<SystemAwardItemView> items = [];
    private Data data = null!;
    /// <summary>
    /// The shade's strength when the popup was made. A gift without shade sets the live value to 0,
    /// and a later showing has to find the full one again.
    /// </summary>
    private float defaultAlphaValue;
    private bool isOpen;

    public required RectTransform itemsHolder { get; init; }
    public required SystemAwardItemView itemPerfab { get; init; }

    /// <summary>Seen while a touch leads on.</summary>
    public required SceneObject continueView { get; init; }
    public required Label introduceWord { get; init; }
    public required RectTransform animationContainer { get; init; }

    private RewardBoxConfig Box => data.rewardBoxConfig;

    /// <summary>The back key does what a touch does.</summary>
    protected override void OnEscape() => Continue();

    protected override void BoxOverlayClick() => Continue();

    protected override void OnCreate()
    {
        base.OnCreate();
        defaultAlphaValue = uiBoxOverlayInfo!.alphaValue;
    }

    protected override void OnShowEffectStart()
    {
        // Set before all else, since Box and the methods called below read it. The popup has to be
        // opened with a Data.
        data = (Data)Info.data!;
        uiBoxOverlayInfo!.alphaValue = data.showBlackShade ? defaultAlphaValue : 0;
        base.OnShowEffectStart();
        FillQueue();
        RemoveItems();
        // A view that is shown again starts afresh: touches do nothing until a batch has settled,
        // and LetOut works once more.
        itemPerfab.Owner.Active = continueView.Active = isOpen = false;
        introduceWord.Owner.Active = data.introduceKey.Length > 0;
        introduceWord.Show(data.introduceKey);
        PlaceBox();
    }

    /// <summary>A box that flies in is all that moves.</summary>
    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) =>
        IsShowing() && Box.curve is not null ? PopupEffectType.NONE : base.GetEffectTypeByWayType(way);

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        // A box with a curve is opened by the endCallBack set in PlaceBox; opening it here too
        // would start the animation twice.
        if (Box.curve is null) OpenBox();
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        // The box came with the data of this showing, so it goes with it.
        World.Destroy(Box.Owner);
        EventManager.ExecuteEvent(OPEN_GIFT_VIEW_CLOSED, Box.sourceType);
    }

    /// <summary>Everything but new looks comes together: lives, then coins, then the rest.</summary>
    private void FillQueue()
    {
        itemsQueue.Clear();
        // OrderBy is stable, so equal ranks keep their given order: booster A, coins, lives,
        // booster B become lives, coins, A, B.
        var together = data.awards.Where(static item => item.type is not SysteItemType.Skin).OrderBy(static item => item.type switch
        {
            SysteItemType.Energy or SysteItemType.UnlimitEnergy => 0,
            SysteItemType.Diamond => 1,
            _ => 2,
        }).ToList();
        // An empty batch must not get in: it has no last item to turn continueView on, and the
        // popup would wait for ever.
        if (together.Count > 0) itemsQueue.Enqueue(together);
        foreach (var skin in data.awards.Where(static item => item.type is SysteItemType.Skin)) itemsQueue.Enqueue([skin]);
    }

    private void PlaceBox()
    {
        // Comes before the flight is set up, because the distance is taken from the local position
        // under the new parent: a box at (120, 300) flies by (-120, -300), to the middle.
        data.SetContainerParent(animationContainer);
        Box.anim.AnimationState!.ClearTracks();
        Box.anim.AnimationState.SetAnimation(0, "still1", false);
        Box.anim.Update(0);
        Box.ShowImage();
        if (Box.curve is not { } flight) return;
        flight.endCallBack = OpenBox;
        Box.SetupCurveAndExcude();
    }

    private void OpenBox()
    {
        if (Box.sourceType is RewardBoxSourceType.Gift or RewardBoxSourceType.BonusGift) SoundManager_N.Instance?.OpenGiftBox();
        if (Box.sourceType is RewardBoxSourceType.DailyBonus) SoundManager_N.Instance?.OpenDailyChest();
        Box.ShowAnimation();
        Box.UseDefaultMat();
        var opening = Box.anim.AnimationState!.SetAnimation(0, "shou", false);
        // Any event of this animation counts, whatever its name. Later events and Complete call
        // LetOut again, and isOpen turns them away.
        opening.Event += (_, _) => LetOut();
        // A box whose opening does not say when lets its things out at the end.
        opening.Complete += _ => LetOut();
        Box.anim.Update(0);
    }

    private void LetOut()
    {
        if (isOpen) return;
        isOpen = true;
        ShowNext();
    }

    private void ShowNext()
    {
        // Comes before the look at the queue, so that the old batch is also gone when the popup
        // closes.
        RemoveItems();
        if (!itemsQueue.TryDequeue(out var batch))
        {
            Close(PopupPanelCloseType.OK);
            return;
        }
        foreach (var (i, item) in batch.Index())
        {
            var view = Templates.Copy(itemPerfab, itemsHolder);
            view.Owner.Active = true;
            view.UpdateView(item);
            // UpdateView fills the picture and the words but not the flight, which needs the item
            // too.
            if (view.Owner.GetBelow<FlyProp>() is { } flight) flight.item = item;
            // Items start 1/15 of a second apart, so the fourth waits 3/15 = 0.2 seconds.
            view.StartRoutine(PopOut(ContentOf(view), i * ItemInterval, isLast: i == batch.Count - 1));
            items.Add(view);
        }
    }

    /// <summary>Out of the box, a little beyond its place, and back.</summary>
    private IEnumerator PopOut(SceneObject content, float delay, bool isLast)
    {
        // Its place is known once the row has been laid out.
        content.Active = false;
        yield return null;
        content.Active = true;
        var place = content.Transform.Position;
        var start = Box.rewardItemMoveBeginPos.Position;
        var way = place - start;
        (content.Transform.Position, content.Transform.LocalScale) = (start, new(0.2f, 0.2f, 1));
        // The swing is a share of the way: over 900 units the item goes 100 too far, comes back to
        // 50 short, and settles, in 0.2 + 7/30 + 1/6 = 0.6 seconds. The last item starts latest,
        // so touches count only when the whole batch is in place.
        content.RunActions(
            new JxDelayTime(delay),
            Step(0.2f, 1.05f, place + way / 9),
            Step(7 / 30f, 0.95f, place - way / 18),
            Step(1 / 6f, 1, place),
            new JxCallFunc(() => continueView.Active |= isLast));
    }

    /// <summary>
    /// The move is in world space because the start and the place are world positions.
    /// </summary>
    private static JxSpawn Step(float seconds, float scale, Vector3 to) => new(new JxScaleTo(seconds, scale), new JxMoveTo(seconds, to, isWorld: true));

    private void Continue()
    {
        if (!continueView.Active) return;
        // Turned off at once, so that a second touch cannot send the same batch away twice.
        continueView.Active = false;
        Sounds.Play("tab");
        // The first item speaks for its batch, since skins are queued singly. There is one here,
        // as only an item of a shown batch turns continueView on.
        if (items[0] is { _awardItem.type: SysteItemType.Skin } skin) PutAway(skin);
        else SendToCounters();
    }

    private void PutAway(SystemAwardItemView skin)
    {
        var effect = skin.Get<UIElementEffect>()!;
        // An interrupted fade does not lead on; only a finished one brings the next batch.
        effect.actionFinishCallback = interrupted =>
        {
            if (!interrupted) ShowNext();
        };
        effect.HideAnim();
    }

    /// <summary>Coins leave one by one; what comes next waits until the last has left.</summary>
    private void SendToCounters()
    {
        data.ClearDelayInfo();
        // Counted before any flight starts, so an early callback cannot reach 0 while other coins
        // are still to set out.
        var streams = items.Count(static view => view._awardItem!.type is SysteItemType.Diamond);
        foreach (var view in items)
        {
            var (flight, content) = (view.Owner.GetBelow<FlyProp>()!, ContentOf(view));
            if (view._awardItem!.type is SysteItemType.Diamond)
            {
                flight.Fly(() =>
                {
                    content.Active = false;
                    if (--streams == 0) ShowNext();
                });
                continue;
            }
            // The FlyProp sits inside the content, so its flight is started before the content is
            // turned off.
            flight.Fly();
            content.Active = false;
        }
        // Without coins there is no callback, so the next batch comes from here.
        if (streams == 0) ShowNext();
    }

    private void RemoveItems()
    {
        foreach (var view in items) World.Destroy(view.Owner);
        items.Clear();
    }

    /// <summary>
    /// The grid sets the place of the item itself, so the animation moves and hides its first child
    /// instead.
    /// </summary>
    private static SceneObject ContentOf(SystemAwardItemView view) => view.Transform.GetChild(0).Owner;
}
