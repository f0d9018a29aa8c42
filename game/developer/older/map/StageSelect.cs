/*
 * Shows one of two isles as a grid of stage tiles, with a panel below for the other one. Open
 * takes the visitor's progress and calls Show, which throws away the old tiles and panel content
 * and builds both anew from the stars won so far. A stroke or the panel's button goes through
 * Turn, which checks the stars before it calls Show again. A tile hands its stage to the shared
 * StageStart. Open has to come first, since the tiles read the progress it stores.
 */
using System.Globalization;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>All stages of an isle beside each other, and the gate to the next one below them. A stroke to the side leads to the other isle.</summary>
public sealed class StageSelect : Part
{
    private const int Columns = 5;

    /// <summary>So many pixels to the side are a stroke.</summary>
    private const float Stroke = 160;

    /// <summary>
    /// Indexed by the number of the main goal, so the order has to match that of MissionType, as
    /// the looks in StageItem do.
    /// </summary>
    [Names<Sprite>]
    private static readonly string[] Goals =
    [
        "board/jelly-red", "board/line-x-purple", "board/wafer-1", "board/food-strawberry-cake", "board/jelly-bear-any", "board/ice-cream-1", "board/jam",
        "board/stele-2x2", "effects/star",
    ];

    private readonly PopupWindow window = new("Isle", At(0, 51, 978, 1345));
    private readonly ProgressBar progress = new("Stars", Pinned(Alignment.UpperLeft, 110, -112, 590, 54));
    private readonly Caption count = new("Count", TextLook.Number with { Color = Palette.Berry }, Pinned(Alignment.UpperRight, -44, -106, 210, 66));
    private readonly SceneObject tiles = new("Tiles", new RectTransform().Fill());
    private readonly Ui.Panel next = new("Next isle", "kit/card", At(0, -758, 978, 235));
    private readonly WorldData world = DataManager.LoadWorld();
    private readonly StageStart start;
    private StageWay way = null!;
    private int part;

    public StageSelect(StageStart start) : base("Select", new RectTransform().Fill())
    {
        this.start = start;
        Item.Active = false;
        window.CloseButton.Clicked.Add(() => Item.Active = false);
        window.Add(progress);
        window.Add(new Icon("Star", "stage-map/star-small-on", Pinned(Alignment.UpperLeft, 18, -82, 112, 112)));
        window.Add(count);
        window.Add(tiles);
        Add(new Veil());
        Add(window);
        Add(next);
        var strokes = PointerListener.Of(Item);
        // Only who follows a drag hears its end.
        strokes.Moved.Add(static _ => { });
        // Only the distance to the side counts, in either direction, because there is just one
        // other isle. From 500 to 300 is 200 and turns; from 500 to 340 is exactly 160 and does
        // not.
        strokes.DragEnded.Add(e =>
        {
            if (MathF.Abs(e.Position.X - e.PressPosition.X) > Stroke) Turn();
        });
    }

    public void Open(StageWay way)
    {
        Item.Active = true;
        this.way = way;
        Show(way.CurrentPart);
    }

    /// <summary>The other isle can be looked at once its gate is open.</summary>
    private void Turn()
    {
        if (Lacking(1 - part) <= 0)
        {
            Sounds.Play("tab");
            Show(1 - part);
            return;
        }
        Sounds.Play("error");
        Tween.Shake(next.Rect, 0.4f, 14);
    }

    /// <summary>
    /// Stars still missing for the gate of an isle. Zero or less means open: with 30 needed and 34
    /// owned it gives -4.
    /// </summary>
    private static int Lacking(int part) => StageWay.NeedStar(StageWay.FirstOf(part)) - GameManager.Instance.m_GameData.MyStar;

    private void Show(int part)
    {
        this.part = part;
        // The children are copied to a list first, so that destroying them cannot disturb the walk
        // over them.
        foreach (var old in tiles.Transform.Children.Concat(next.Rect.Children).ToList()) World.Destroy(old.Owner);
        var (first, stages) = (StageWay.FirstOf(part), StageWay.StageCount[part]);
        var stars = Enumerable.Range(first, stages).Sum(way.StarsOf);
        window.TitleKey = part == 0 ? "workshop.isle.1" : "workshop.isle.2";
        // A stage gives at most three stars. The cast keeps the division from dropping to whole
        // numbers: 45 stars in 20 stages fill 0.75 of the bar.
        progress.Value = (float)stars / (3 * stages);
        count.Label.Text = string.Create(CultureInfo.InvariantCulture, $"{stars}/{3 * stages}");
        for (var i = 0; i < stages; i++) tiles.Add(NewTile(first + i, i));
        ShowNext(1 - part);
    }

    private SceneObject NewTile(int stage, int place)
    {
        // Stages past the current one are grey, and BGSetting also locks their button, so their
        // click never reaches the start card.
        var (isNow, isGray) = (stage == way.TotalnowStage, stage > way.TotalnowStage);
        var item = new StageItem(stage, At(0, 12, 120, 112));
        var goal = StageItemManager.GoalOf(world, stage);
        item.BGSetting(goal, isGray);
        item.stagestarsetting(way.StarsOf(stage));
        item.Rect.LocalScale = new(1.1f, 1.1f, 1);
        item.Clicked.Add(() => start.Open(stage));
        // Five tiles to a row, 180 apart, with rows 223 apart going down. Place 7 is column 2 of
        // row 1 and lands at x -2, y 158.
        var tile = new Ui.Panel(
            $"Tile {stage + 1}", isNow ? "kit/garment-on" : "kit/garment", At(place % Columns * 180 - 362, 381 - place / Columns * 223, 172, 200))
        {
            item,
        };
        // The goal is pictured only until the stage has its first star; the gold box changes to
        // its open picture at that same moment.
        if (way.StarsOf(stage) == 0) tile.Add(new Icon("Goal", Goals[(int)goal], Pinned(Alignment.LowerRight, -4, 8, 62, 62)));
        if (StageWay.GoldOf(stage) > 0)
            tile.Add(new Icon("Gold box", way.StarsOf(stage) > 0 ? "older/gold-box-open" : "older/gold-box-closed", Pinned(Alignment.UpperRight, 18, 30, 96, 96)));
        return tile;
    }

    /// <summary>
    /// Here part is the isle that is not shown, unlike the field of that name. While stars are
    /// lacking, the name moves up by 40 to leave room for the line with the stars needed.
    /// </summary>
    private void ShowNext(int part)
    {
        var lacking = Lacking(part);
        next.Add(new Icon("Gate", lacking > 0 ? "stage-map/gate-closed" : "stage-map/gate-open", Pinned(Alignment.LowerLeft, 26, 14, 214, 246)));
        next.Add(new Caption("Name", TextLook.Heading with { Color = Palette.Plum, Size = 54 }, At(20, lacking > 0 ? 40 : 0, 440, 70), align: Alignment.MiddleLeft)
        {
            Key = part == 0 ? "workshop.isle.1" : "workshop.isle.2",
        });
        if (lacking <= 0)
        {
            next.Add(new PushButton("Look", ButtonLook.Round(Tint.Green), Pinned(Alignment.MiddleRight, -70, 0, 120, 120))
            {
                Icon = "kit/glyph-right",
                Clicked = { Turn },
            });
            return;
        }
        next.Add(new Caption("Opens", TextLook.Words, At(-50, -32, 300, 56), align: Alignment.MiddleLeft)
        {
            Key = ("workshop.isle.opens", StageWay.NeedStar(StageWay.FirstOf(part))),
        });
        next.Add(new Icon("Star", "stage-map/star-small-on", At(66, -30, 64, 64)));
        next.Add(new Icon("Lock", "icons/lock", Pinned(Alignment.MiddleRight, -84, 26, 100, 100)));
        next.Add(new Caption("To go", TextLook.Words, Pinned(Alignment.LowerRight, -34, 30, 200, 50)) { Key = ("workshop.isle.toGo", lacking) });
    }
}
