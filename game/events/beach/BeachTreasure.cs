/*
 * Shows a chest that opens, lets its awards fly out and sends them off when the player collects.
 * OnShowEffectStart takes the Find from the panel's data and starts Open, which lets the awards
 * out one by one and only then offers the button. OnCollect, by button or back key, starts
 * SendHome, which ends by closing the panel. The flags isOpen and isCollected keep these steps in
 * order, and nothing here credits an award.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Popups;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The chest of a stage opens, and what is in it flies out. It has been credited before.</summary>
[Plays("Beach/chest", "strike", "still1", "shou")]
public sealed class BeachTreasure : BeachPanel<BeachTreasure>
{
    /// <summary>Seconds until the lid is open.</summary>
    private const float OpenTime = 0.86f;
    /// <summary>
    /// The items overlap in flight: with three awards the button comes after 0.86 + 3/15 + 0.42, or
    /// about 1.48 seconds.
    /// </summary>
    private const float ItemInterval = 1 / 15f, ItemTime = 0.42f;
    private const float LeaveTime = 0.45f, LeavePause = 0.08f, FadeTime = 0.2f;

    /// <summary>The new look stands in the middle, the rest around it. Without one its place is the last to be taken.</summary>
    private static readonly Vector2 PlaceOfLook = new(0, 410);
    private static readonly Vector2[] Places = [new(-328, 370), new(328, 370), new(-218, 120), new(218, 120), PlaceOfLook];

    /// <summary>Windows of other shapes see more of the sky.</summary>
    private const float SkyWidth = 1836, SkyHeight = 3264;

    /// <summary>
    /// In the order of find.Awards, since SendHome pairs the two lists by position.
    /// </summary>
    private readonly List<SceneObject> items = [];
    private Find find = null!;
    /// <summary>
    /// Both only ever go from false to true: a panel can be collected once.
    /// </summary>
    private bool isOpen, isCollected;

    public required MySkeletonGraphic Chest { get; init; }
    public required RectTransform Opening { get; init; }
    public required SceneObject Items { get; init; }
    public required Label Words { get; init; }
    public required PushButton Collect { get; init; }

    /// <summary>The chest of a stage, and what lies in it.</summary>
    public sealed record Find(int Period, IReadOnlyList<SystemAwardItem> Awards);

    /// <summary>
    /// Runs when the module is loaded, so the panel is known by its path and type without anybody
    /// calling this.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<BeachTreasure>("Assets/Art/AbResources/Activity/BeachPartyEvent/BeachParty_TreasureBox", PopupPanelType.OpenGiftView, Build);

    /// <summary>Everything goes to where it is kept.</summary>
    public void OnCollect()
    {
        // Before isOpen the items are still flying out, and a second call would start a second
        // SendHome.
        if (!isOpen || isCollected) return;
        isCollected = true;
        Collect.CanBeUsed = false;
        Chest.AnimationState?.SetAnimation(0, "shou", loop: false);
        StartRoutine(SendHome());
    }

    /// <summary>
    /// The back key collects instead of just closing, so the coins held back still reach their
    /// counter. While the chest is opening it does nothing.
    /// </summary>
    protected override void OnEscape() => OnCollect();

    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => PopupEffectType.FADE;

    protected override void OnShowEffectStart()
    {
        // Whoever shows the panel must pass a Find as its data; the skin, the words and the awards
        // all come from it.
        find = (Find)Info.data!;
        Chest.Skeleton?.SetSkin(BeachSkeletons.SkinOfChest(find.Period));
        // Periods count from 0, the texts from 1: period 0 shows "beach.stage-1".
        Words.Show($"beach.stage-{find.Period + 1}");
        Collect.Item.Active = false;
        base.OnShowEffectStart();
        StartRoutine(Open());
    }

    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        // Told only once the panel has faded out, so that listeners can go on with the next thing.
        EventManager.ExecuteEvent(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, RewardBoxSourceType.BeachActivity);
    }

    private IEnumerator Open()
    {
        if (Chest.AnimationState is { } state)
        {
            // No blending between animations: the loop takes over from the strike at once.
            state.Data.DefaultMix = 0;
            state.SetAnimation(0, "strike", loop: false);
            state.AddAnimation(0, "still1", loop: true, 0);
        }
        Sounds.Play("crate");
        yield return Wait.Seconds(OpenTime);
        Sounds.Play("harp_touched");
        var place = 0;
        foreach (var award in find.Awards)
        {
            // A skin does not use up a place, so the others still start at the first. Without a
            // skin the fifth award gets the middle; the count starts over after that.
            LetOut(award, award.type is SysteItemType.Skin ? PlaceOfLook : Places[place++ % Places.Length]);
            yield return Wait.Seconds(ItemInterval);
        }
        // Lets the last item land first. Otherwise its way out and its way home would pull at it
        // together.
        yield return Wait.Seconds(ItemTime);
        Collect.Item.Active = isOpen = true;
    }

    private void LetOut(SystemAwardItem award, Vector2 place)
    {
        var isLook = award.type is SysteItemType.Skin;
        var size = isLook ? 290 : 190;
        // A skin is named instead of counted, in smaller letters to fit the line. Unlimited energy
        // writes its amount in its own way.
        var (text, textSize) = isLook ? (Texts.Of("beach.newLook"), 56) : (award.type is SysteItemType.UnlimitEnergy ? award.numToString() : StringUtil.FormatXNum(award.num), 68);
        var item = new SceneObject($"{award.type}", At(0, 0, size, size))
        {
            new SceneObject("Glow", At(0, 0, size * 1.6f, size * 1.6f))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE9A0AA"), TakesTouches = false },
            },
            new SceneObject("Picture", new RectTransform().Fill())
            {
                new Image { Sprite = AssetUtility.CreateSystemItem(award.type, award.subType), KeepsAspect = true, TakesTouches = false },
            },
            new Sticker("Amount", Color.White, textSize, At(0, -size / 2 - 14, 380, 80), text),
        };
        Items.Add(item);
        items.Add(item);
        var rect = (RectTransform)item.Transform;
        // Set after the item has joined Items. The opening hangs under another parent, so the
        // start is taken from its position, while the flight ends at an anchored place within
        // Items.
        rect.Position = Opening.Position;
        rect.LocalScale = new(0.1f, 0.1f, 1);
        Tween.Scale(rect, 1, ItemTime).Ease(Ease.OutBack);
        Tween.MoveAnchored(rect, place, ItemTime).Ease(Ease.OutBack);
    }

    /// <summary>Coins have their counter here; all else waits at home.</summary>
    private IEnumerator SendHome()
    {
        foreach (var (award, item) in find.Awards.Zip(items))
        {
            var rect = (RectTransform)item.Transform;
            var isGold = award.type is SysteItemType.Diamond;
            // Where the beach is not shown there is no counter to fly to, and the item just
            // shrinks where it is.
            if (BeachScreen.Current?.PlaceFor(isGold) is { } home) Tween.Move(rect, home, LeaveTime).Ease(Ease.InQuad);
            Tween.Scale(rect, 0.2f, LeaveTime).Ease(Ease.InQuad).Then(() =>
            {
                item.Active = false;
                if (!isGold) return;
                Sounds.Play("coins");
                // The counter catches up when the first coins arrive, not when they leave.
                BeachScreen.Current?.HoldBack(0);
            });
            yield return Wait.Seconds(LeavePause);
        }
        // The last item started one pause ago, so all have landed by now: with three awards the
        // last is home after 0.61 seconds, and this ends at 0.69.
        yield return Wait.Seconds(LeaveTime);
        // Once more for a chest without coins; after coins have landed it changes nothing.
        BeachScreen.Current?.HoldBack(0);
        Close(PopupPanelCloseType.OK);
    }

    private static SceneObject Build()
    {
        var (chest, figure) = BeachSkeletons.New("chest", 0, -620, 3);
        var words = new Caption("Words", TextLook.WhiteWords with { Size = 48 }, Pinned(Alignment.UpperCenter, 0, -330, 980, 70));
        // Made before the tree, as its members are also children there: the very same objects must
        // go into both, or the panel would move things that nobody sees.
        var view = new BeachTreasure
        {
            Chest = figure,
            Opening = At(0, -300, 0, 0),
            Items = new("Items", new RectTransform().Fill()),
            Words = words.Label,
            Collect = new("Collect", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 76, 580, 178)) { Key = "button.collect" },
        };
        view.Collect.Clicked.Add(view.OnCollect);
        return new("BeachParty_TreasureBox", new RectTransform().Fill())
        {
            view,
            new CanvasGroupFade { fadeInTime = FadeTime, fadeOutTime = FadeTime },
            new SceneObject("Sky", At(0, 0, SkyWidth, SkyHeight)) { new Image { Sprite = Resources.Picture("events/race-night"), TakesTouches = false } },
            new Aura("Light", 0, -240, size: 1.7f),
            new Icon("Sand", "beach/sand", new() { Anchor = new(0.5f, 0), Pivot = new(0.5f, 0), Size = new(1160, 450) }),
            new Icon("Starfish", "beach/find-starfish", Pinned(Alignment.LowerCenter, -400, 300, 130, 130)) { Rect = { LocalAngles = new(0, 0, 16) } },
            new Icon("Shell", "beach/find-shell", Pinned(Alignment.LowerCenter, 390, 290, 140, 140)) { Rect = { LocalAngles = new(0, 0, -10) } },
            chest,
            new SceneObject("Opening", view.Opening),
            view.Items,
            new Ribbon("Title", Pinned(Alignment.UpperCenter, 0, -164, 740, Ribbon.Height), hasTails: true) { Key = "beach.treasure" },
            words,
            view.Collect,
        };
    }
}
