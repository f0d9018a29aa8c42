/*
 * Lays out the controls over the beach and fills them from the party. The constructor builds the
 * pills, the bar with its chests and the two buttons, and ties the shovel counter to the pill that
 * shows it. Progress, chests and the level's name are set by Refresh, which has to be called after
 * each change of the party; ShowTime renews just the clock. Show fades everything together through
 * one group.
 */
using Velvet.HomeMap;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>What lies over the beach: shovels, coins and time, the bar with the three chests, the way home and the next level.</summary>
public sealed class BeachHud : Part
{
    private const float Top = 44, PillHeight = 92;
    private const float BarX = 62, BarWidth = 956;

    /// <summary>Middles of the chests on the bar, from its left end.</summary>
    private static readonly float[] ChestPlaces = [356, 654, 896];

    private readonly CurrencyPill time = new("Time", "icons/alarm-clock", FromCorner(728, Top, 290, PillHeight), 118);
    private readonly ProgressBar bar = new("Stages", FromCorner(BarX, 186, BarWidth, 66));
    private readonly Caption count = new("Dug", TextLook.WhiteNumber with { Size = 38, Lip = 4, LipColor = Color.Hex("B8660F") }, new());
    private readonly List<(Icon Chest, Tick Tick)> chests = [];
    private readonly FadeGroup group = new();
    private readonly UserInfoBar player = new("Player");
    private bool isShown = true;

    public BeachHud(string name) : base(name, new RectTransform().Fill())
    {
        var shovels = new CurrencyPill("Shovels", "beach/shovel-full", FromCorner(62, Top, 262, PillHeight), 136) { OffersMore = true };
        shovels.Picture.Rect.LocalAngles = new(0, 0, -34);
        // The picture of a shovel is slim, and the text beside it may be a time, which is long.
        ((RectTransform)shovels.Text.Transform).Fill(68, 0, 76, 0);
        // The counter is a view without a picture of its own: it writes into the pill's label, and
        // the pill's clicks are sent to its OnClick.
        var counter = new BeachActivityEnergyPropertyView { effectView = new(), plusView = shovels.More, icon = shovels.Picture.Rect, label = shovels.Label };
        shovels.Clicked.Add(counter.OnClick);
        Shovels = counter;
        Add(group);
        Add(time);
        Add(bar);
        (count.Label.OutlineColor, count.Label.OutlineWidth) = (Color.Hex("8A4A10"), 3);
        // A child of the bar, because Refresh sets its anchors as fractions of the bar's width.
        bar.Add(count);
        for (var i = 0; i < ChestPlaces.Length; i++)
        {
            chests.Add((
                new($"Chest {i + 1}", $"beach/chest-{i + 1}-closed", new()
                {
                    Anchor = new(0, 0.5f),
                    AnchoredPosition = new(ChestPlaces[i], 14),
                    Size = new(112, 116),
                }),
                new("Tick", new() { Anchor = new(0, 0.5f), AnchoredPosition = new(ChestPlaces[i] + 56, -32), Size = new(50, 50) })));
            // Chests and ticks are anchored to the bar's left end, so the numbers in ChestPlaces
            // serve both for them and for the filling.
            bar.Add(chests[i].Chest);
            bar.Add(chests[i].Tick);
        }
        Add(HomeButton);
        Add(PlayButton);
        AddPlayer();
        Add(new SceneObject("Shovel counter", new RectTransform().Fill()) { counter.effectView, counter, shovels });
        // The player's bar is told to use the shovel counter as its energy view; AddPlayer has
        // hidden the usual one.
        player.View.SetCurrEnergyPropertyView(counter);
    }

    public BeachActivityEnergyPropertyView Shovels { get; }
    public PushButton HomeButton { get; } = new("Home", ButtonLook.Side, FromCorner(62, 1640, 188, 180)) { Icon = "map-ui/house", Sound = "tab" };
    public PushButton PlayButton { get; } = new("Play", ButtonLook.Large(Tint.Green), FromCorner(294, 1632, 726, 196))
    {
        Key = "button.play",
        SubtitleKey = ("beach.level", "1-1"),
        Sound = "pluck",
    };

    /// <summary>Where coins are counted, and where all else goes.</summary>
    public Vector3 PlaceFor(bool isGold) => isGold ? player.View.goldPropertyView.icon.Position : HomeButton.Rect.Middle;

    public GoldPropertyView Gold => player.View.goldPropertyView;

    public void Refresh(BeachActivityController party)
    {
        var stage = party.Progress.period;
        var all = BeachActivityConfig.Current.GetLevels(stage).Count;
        // Held to the number of levels, so the filling cannot run past the stage's chest.
        var won = Math.Min(party.WinsToShow, all);
        var (from, to) = (stage == 0 ? 0 : ChestPlaces[stage - 1], ChestPlaces[stage]);
        // Each stage fills the stretch from the chest before it to its own. With 4 of 10 won in
        // stage 1 that is 356 + 298 * 4 / 10 = 475.2 of 956, about half. The last chest stands at
        // 896, so without the special case a finished party would stop at about 94 percent.
        bar.Value = won == all && party.Progress.isCompleted ? 1 : (from + (to - from) * won / all) / BarWidth;
        // The count is centred on the free part of the stretch. A chest is 112 wide, so 56 is kept
        // clear at each end: stage 1 leaves 412 to 598. Stage 0 has no chest at its start, so it
        // loses 56 on the right alone and its middle moves 28 to the left.
        count.Label.Text = $"{won}/{all}";
        (count.Rect.AnchorMin, count.Rect.AnchorMax) = (new(from / BarWidth, 0), new(to / BarWidth, 1));
        (count.Rect.SizeDelta, count.Rect.AnchoredPosition) = (new(stage == 0 ? -56 : -112, 0), new(stage == 0 ? -28 : 0, 0));
        foreach (var (i, (chest, tick)) in chests.Index())
        {
            // Set before the sprite is chosen, because the next line reads it to tell open from
            // closed.
            tick.Item.Active = party.IsChestOpened(i);
            chest.Image.Sprite = Resources.Picture($"beach/chest-{i + 1}-{(tick.Item.Active ? "open" : "closed")}");
        }
        // When all is dug up nobody needs more shovels.
        Shovels.plusView.Active = !party.Progress.isCompleted;
        PlayButton.SubtitleKey = ("beach.level", BeachActivityController.NameOfLevel(party.GetLevelId()));
        ShowTime(party);
    }

    public void ShowTime(BeachActivityController party) => time.Label.Text = TimeLeft.Of((float)party.Progress.timeLeft);

    /// <summary>Makes room for what the beach shows.</summary>
    public void Show(bool shown)
    {
        // A repeated call with the same value must not start another fade.
        if (shown == isShown) return;
        // Touches switch at once, while the fade still takes HudTime.
        isShown = group.BlocksTouches = shown;
        Tween.Fade(group, shown ? 1 : 0, MapScreen.HudTime);
    }

    /// <summary>Of the bar over the other maps only the coins are seen here.</summary>
    private void AddPlayer()
    {
        player.View.starPropertyView.Owner.Active = player.View._defaultEnergyPropertyView.Owner.Active = false;
        // Top and PillHeight put the coins in one row with the pills. The shovels take 62 to 324
        // and the time begins at 728; 356 plus 336 ends at 692, between them.
        var gold = (RectTransform)player.View.goldPropertyView.Transform;
        (gold.AnchoredPosition, gold.SizeDelta) = (new(356, -Top), new(336, PillHeight));
        Add(player);
    }

    /// <summary>
    /// Places are given from the upper left corner. Those in the lower half are pinned to the
    /// bottom instead and keep their distance from it: y 1640 with height 180 becomes Height - 1820
    /// above the lower edge.
    /// </summary>
    private static RectTransform FromCorner(float x, float y, float width, float height) => y > MapPlaces.Height / 2
        ? Pinned(Alignment.LowerLeft, x, MapPlaces.Height - y - height, width, height)
        : Pinned(Alignment.UpperLeft, x, -y, width, height);
}
