/*
 * Builds the object tree of the race panel and works out where a driver's line stands. Build makes
 * the panel with empty lists, then AddTrack, AddLane and AddPrizes put the objects on the page and
 * into those lists. The panel's other methods walk the lists by index, so cars and heads must be
 * added in the order of their ids and presents in the order of GiftPlaces. Positions are mostly
 * counted from the upper left corner of the parent, so a change to one constant moves everything
 * that is derived from it.
 */
using System.Runtime.CompilerServices;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class ToyCarRacingActivityMainUI
{
    /// <summary>
    /// The track's rectangle on the page. Five lanes of 178 below the first 112 end at 1002, which
    /// leaves 10 of the height free.
    /// </summary>
    private const float TrackX = 30, TrackY = 336, TrackWidth = 1020, TrackHeight = 1012;

    /// <summary>Lanes begin below the stand.</summary>
    private const float FirstLane = 112, LaneHeight = 178, Kerb = 7, RoadLength = 1440;

    /// <summary>Where a car's middle is on the track at place 0, how many pixels each further place takes, and how large cars and bubbles are drawn.</summary>
    private const float FirstPlace = 226, PlaceSize = 0.92f, CarSize = 0.84f, BubbleSize = 0.88f;
    private const float StartLineX = 420;

    /// <summary>
    /// BarX is counted from the page's left edge, while the card that holds the bar begins at 40;
    /// hence BarX - 40 = 52 inside the card. ShareOf divides GiftPlaces by BarWidth, so the bar
    /// reaches the first present at 168 / 586, about 0.29.
    /// </summary>
    private const float BarX = 92, BarWidth = 586;

    /// <summary>Middles of the presents on the bar.</summary>
    private static readonly float[] GiftPlaces = [168, 360, 544];
    /// <summary>
    /// Scales that go with GiftPlaces by index. AddPrizes counts by GiftPlaces, so a shorter array
    /// here would throw.
    /// </summary>
    private static readonly float[] GiftSizes = [0.98f, 1, 1.04f];

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ToyCarRacingActivityMainUI>(RacePage.Folder + "ToyCarRacing_Main", PopupPanelType.ToyCarRacingActivityMainUI, Build);

    /// <summary>Over the head of the driver, as far as there is room.</summary>
    private static RectTransform LinePlace(ToyCarRacingActivityCar car)
    {
        // Turns the car's place into a position on the page: place 350 gives 30 + 226 + 322 = 578.
        // The line is 520 wide around its middle, so the limits 290 and 790 below keep it between
        // 30 and 1050, the edges of the track. For car 1 its lower edge is 336 + 112 - 40 = 408
        // below the top.
        var x = TrackX + FirstPlace + PlaceSize * car.Place.LocalPosition.X;
        return new()
        {
            Anchor = new(0, 1),
            Pivot = new(0.5f, 0),
            Size = new(520, 96),
            AnchoredPosition = new(Math.Clamp(x, 290, 790), -(TrackY + FirstLane + (car.id - 1) * LaneHeight - 40)),
        };
    }

    private static SceneObject Build()
    {
        var time = new Caption("Time", TextLook.WhiteNumber with { Size = 48 }, new RectTransform().Fill(76, 0, 20, 0));
        var score = new Caption("Score", new TextLook(true, 62, Color.Hex("E2346F")), RacePage.From(10, 122, 132, 64));
        // Starts at the hearts shown on the last visit and is given the present score once the
        // panel has opened.
        var count = new CountingNumber();
        score.Add(count);
        // The panel must exist before the tree, because buttons and cars refer to its methods and
        // the helpers below fill its lists.
        var box = new ToyCarRacingActivityMainUI
        {
            timeLabel = time.Label,
            scoreLabel = count,
            Page = new(),
            headIcons = [],
            cars = [],
            giftBoxes = [],
            giftNums = [],
            giftChecks = [],
            Bar = new("Bar", RacePage.From(BarX - 40, 188, BarWidth, 62)),
            Lines = new("Lines", new RectTransform().Fill()),
        };
        var (screen, page) = RacePage.New("ToyCarRacing_Main", box);
        // MakeRoom fades this group to 0 while a present opens and back to 1 when none is left to
        // give.
        page.Add(box.Page);
        page.Add(new Ribbon("Title", RacePage.From(150, 58, 780, Ribbon.Height), hasTails: true) { Key = "race.title" });
        page.Add(new PushButton("Close", ButtonLook.Close, RacePage.From(940, 44, 110, 110)) { Clicked = { box.OnCloseBtnClicked } });
        page.Add(new Panel("Clock", "kit/pill", RacePage.From(388, 238, 326, 84))
        {
            new Icon("Sign", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -16, 6, 106, 106)),
            time,
        });
        AddTrack(page, box);
        AddPrizes(page, box, score);
        page.Add(new PushButton("Continue", ButtonLook.Large(Tint.Green), RacePage.From(250, 1724, 580, 156))
        {
            Key = "button.continue",
            Clicked = { box.OnCloseBtnClicked },
        });
        // Added after the track, the presents and the buttons, so that a driver's line is not
        // covered by them.
        page.Add(box.Lines);
        return screen;
    }

    private static void AddTrack(SceneObject page, ToyCarRacingActivityMainUI box)
    {
        page.Add(new Panel("Rim", "kit/row", RacePage.From(TrackX - 9, TrackY - 9, TrackWidth + 18, TrackHeight + 18)));
        // The mask cuts off what reaches past the track, which the road pieces need, being longer
        // than the track is wide.
        var road = new Panel("Track", "kit/row", RacePage.From(TrackX, TrackY, TrackWidth, TrackHeight)) { new Mask() };
        road.Add(new Icon("Stand", "events/track-stand", RacePage.From(0, 0, 1020, 139)));
        // Has the same rectangle as the track, so both share their coordinates, but stands outside
        // its mask. Bubbles and drivers may therefore rise over the edge.
        var drive = new SceneObject("Cars", RacePage.From(TrackX, TrackY, TrackWidth, TrackHeight));
        for (var id = 1; id <= RaceShow.Cars; id++) AddLane(road, drive, box, id);
        road.Add(new Panel("Shade", "events/track-shade", RacePage.From(0, FirstLane, 190, TrackHeight - FirstLane)));
        page.Add(road);
        page.Add(new Icon("Flag", "events/flag", RacePage.From(950, 262, 88, 190)) { Rect = { LocalAngles = new(0, 0, -14) } });
        // The figure is 240 high and hangs from the top of an area of 206, so its lowest 34 are
        // clipped.
        page.Add(new SceneObject("Button", RacePage.From(780, 258, 230, 206))
        {
            new ClipArea(),
            Cast.New("button", Pinned(Alignment.UpperCenter, 0, 0, 200, 240)),
        });
        // A loop of its own, since the heads belong on the page after the road; within AddLane
        // they would end up beneath it.
        for (var id = 1; id <= RaceShow.Cars; id++)
        {
            // Taking half a lane off gives the lane's middle: 336 + 112 + 89 = 537 for car 1.
            box.headIcons.Add(new($"Head {id}", TrackX + 74, TrackY + FirstLane + (id - 0.5f) * LaneHeight));
            page.Add(box.headIcons[^1]);
        }
        page.Add(drive);
    }

    private static void AddLane(SceneObject road, SceneObject drive, ToyCarRacingActivityMainUI box, int id)
    {
        var lane = new SceneObject($"Lane {id}", RacePage.From(0, FirstLane + (id - 1) * LaneHeight, TrackWidth, LaneHeight));
        // Two pieces end to end. One of 1440 already fills the lane of 1020, and the second
        // carries the road on where the first ends.
        var (first, second) = (NewRoad(0), NewRoad(RoadLength));
        lane.Add(first);
        lane.Add(second);
        road.Add(lane);
        // The plain and the golden line lie in the same spot, and the car gets both, as it does
        // the golden layer of each road piece.
        var (line, goldenLine) = (NewLine("events/track-start"), NewLine("events/track-start-me"));
        lane.Add(line);
        lane.Add(goldenLine);
        var (bubble, gas, figure) = (EventFigure.New("Events/car-bubble"), EventFigure.New("Events/car-exhaust"), RaceShow.NewCar(id, "go"));
        var words = new Caption("Hearts", new TextLook(true, 66, Palette.Plum), At(26, 54, 110, 70));
        var balloon = new SceneObject("Bubble", new RectTransform { AnchoredPosition = new(0, 150), LocalScale = new(BubbleSize, BubbleSize, 1) })
        {
            new SceneObject("Paper", new RectTransform()) { bubble },
            new Icon("Heart", "board/jelly-red", At(-54, 54, 50, 50)),
            words,
        };
        // Find looks for the layers by the name that NewRoad gives them, so "Gold" must be the
        // same in both places.
        var car = new ToyCarRacingActivityCar
        {
            id = id,
            car = figure,
            bubble = bubble,
            gas = gas,
            scoreLabel = words.Label,
            Bubble = balloon,
            selectedTrack = [first.Find("Gold")!, second.Find("Gold")!],
            trackLine = first.Transform,
            trackLine_1 = second.Transform,
            startLine = line.Transform,
            selectedStartLine = goldenLine.Transform,
        };
        // ShowCars deals out the rivals in the order of this list, and ShowHeads does so in the
        // order of headIcons. Both must run by id, or a head would stand beside another rival's
        // car. If the player has car 3, cars 1, 2, 4 and 5 take rivals 0 to 3.
        box.cars.Add(car);
        // The outer scale makes one step of place 0.92 pixels. The inner one divides that out
        // again, 0.92 * (0.84 / 0.92) = 0.84, so PlaceSize can change without changing the size of
        // the car. The origin lies 2 below the lower edge of the lane.
        var place = new SceneObject("Places", new RectTransform
        {
            Anchor = new(0, 1),
            AnchoredPosition = new(FirstPlace, -(FirstLane + id * LaneHeight + 2)),
            LocalScale = new(PlaceSize, PlaceSize, 1),
        })
        {
            car,
            new SceneObject($"Car {id}", new RectTransform { LocalScale = new(CarSize / PlaceSize, CarSize / PlaceSize, 1) })
            {
                figure,
                new SceneObject("Exhaust", new RectTransform { AnchoredPosition = new(-158, 0) }) { gas },
                balloon,
                NewTouch(() => box.OnCarClicked(car)),
            },
        };
        drive.Add(place);
    }

    /// <summary>
    /// The clear image gives the button a surface of 340 by 220 to be touched on, whatever shape
    /// the figure has at the moment.
    /// </summary>
    private static SceneObject NewTouch(Action touched)
    {
        var button = new Button { Clicked = { touched } };
        return new("Touch", At(0, 110, 340, 220)) { new Image { Color = Color.Clear, TakesTouches = true }, button, new TouchFeel() };
    }

    /// <summary>A piece of the road, and the same in gold over it.</summary>
    private static SceneObject NewRoad(float x) =>
        new("Road", new RectTransform { Anchor = new(0, 1), Pivot = new(0, 1), Size = new(RoadLength, LaneHeight + Kerb), AnchoredPosition = new(x, Kerb) })
        {
            new Image { Sprite = Resources.Picture("events/track-lane"), TakesTouches = false },
            new SceneObject("Gold", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("events/track-lane-me"), TakesTouches = false } },
        };

    private static SceneObject NewLine([Names<Sprite>] string picture) =>
        new("Start line", new RectTransform { Anchor = new(0, 0.5f), Pivot = new(1, 0.5f), Size = new(30, LaneHeight), AnchoredPosition = new(StartLineX, 0) })
        {
            new Image { Sprite = Resources.Picture(picture), TakesTouches = false },
        };

    private static void AddPrizes(SceneObject page, ToyCarRacingActivityMainUI box, Caption score)
    {
        var card = new Panel("Presents", "kit/card", RacePage.From(40, 1402, 690, 290))
        {
            new Icon("Heart", "board/jelly-red", RacePage.From(24, 34, 104, 104)),
            score,
            box.Bar,
        };
        for (var i = 0; i < GiftPlaces.Length; i++)
        {
            // The present's middle within the card, 52 + 168 = 220 for the first. Badge and tick
            // are 92 wide, so x - 46 centres them on it.
            var x = BarX - 40 + GiftPlaces[i];
            var figure = ToyCarGiftBoxes.NewFigure(i + 1);
            card.Add(new SceneObject(
                $"Present {i + 1}",
                new RectTransform { Anchor = new(0, 1), AnchoredPosition = new(x, -194), LocalScale = new(GiftSizes[i], GiftSizes[i], 1) }) { figure });
            // The index in these three lists is also that of the present in personalAwardConfs and
            // awardsGotLog, and Give passes it on to CheckSendAwards.
            box.giftBoxes.Add(figure);
            box.giftNums.Add(new("Hearts", Tint.Purple, RacePage.From(x - 46, 174, 92, 86)));
            // Shares the badge's rectangle and is added after it, so a claimed present shows the
            // tick where its number of hearts stood.
            box.giftChecks.Add(new("Tick", RacePage.From(x - 46, 174, 92, 86)));
            card.Add(box.giftNums[i]);
            card.Add(box.giftChecks[i]);
        }
        page.Add(card);
        page.Add(new Panel("Prize", "kit/booster-on", RacePage.From(752, 1402, 288, 290))
        {
            new SceneObject("Box", new RectTransform { Anchor = new(0.5f, 0), AnchoredPosition = new(0, 84), LocalScale = new(1.05f, 1.05f, 1) })
            {
                // Figures count from 1, so Count is the last of them; it shows the prize for the
                // race rather than one on the bar.
                ToyCarGiftBoxes.NewFigure(ToyCarGiftBoxes.Count),
            },
            new Caption("Words", TextLook.Words with { Size = 42, Color = Color.Hex("9A3F1C") }, Pinned(Alignment.LowerCenter, 0, 22, 264, 54))
            {
                Key = "race.prize",
            },
        });
    }
}
