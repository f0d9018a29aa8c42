/*
 * Puts together the tree of objects around the board and hands back the four parts that the level
 * goes on working with. Build makes the top bar, the guide, the skip area, the balloon and the
 * prop cards first, because some of them refer to each other, and then places them under one
 * canvas. Children that come later in the tree lie over earlier ones, so their order matters.
 * NewTopBar, NewFriends and NewLayer each supply a piece of that tree.
 */
using Match3;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The interface around the board: two friends who look on, the bar with moves and goals in front of them, and the props below.</summary>
internal static class GridScreen
{
    /// <summary>Over what bursts on the board.</summary>
    internal const int AboveBoard = 10;

    /// <summary>
    /// The cards stand in the row in this order.
    /// </summary>
    [Names<Sprite>]
    private static readonly (PropsType Type, string Picture)[] Props =
    [
        (PropsType.Spoon, "grid/prop-spoon"), (PropsType.Cross, "grid/prop-cross"), (PropsType.ColorBomb, "grid/prop-colour"), (PropsType.Shop, "grid/prop-shop"),
    ];

    public static (LevelTopBar Top, LevelBottomBar Bottom, SceneObject Skip, PassingBalloon Balloon) Build(int level)
    {
        var top = NewTopBar(level);
        // LevelBottomBar.Press asks for an entry by the prop's distance from PropsType.Spoon, so
        // the spoon is 0 and the entries have to keep the order of the enum.
        var guide = new BoosterGuideView("Guide", Pinned(Alignment.UpperCenter, 0, -226, 1020, 210),
            ("grid/prop-spoon", "grid.prop.name.Spoon", "grid.prop.short.Spoon"),
            ("grid/prop-cross", "grid.prop.name.Cross", "gameProp.des.Cross"),
            ("grid/prop-colour", "grid.prop.name.ColorBomb", "gameProp.des.ColorBomb"));
        var bottom = new LevelBottomBar { PropIntroBox = guide };
        // Fills the whole screen and would catch touches meant for the board, so it begins
        // inactive and is returned for the level to switch on. A click on it ends the jamming
        // time.
        var skip = new SceneObject("Skip", new RectTransform().Fill()) { Active = false };
        skip.Add(new Hitbox());
        PointerListener.Of(skip).Clicked.Add(static _ => LevelController.current?.SkipJammingTime());
        var balloon = PassingBalloon.New();
        // The bar sits on the same object as the row, since LevelBottomBar.OnCreate finds its
        // items by looking below its own owner.
        var cards = new SceneObject("Props", Pinned(Alignment.LowerCenter, 0, 96, 1080, 232)) { bottom, new Row { Spacing = 28 } };
        foreach (var (type, picture) in Props) cards.Add(LevelBottomBarItem.New(type, picture));
        // Nothing keeps the root itself; the caller gets only the parts that it needs from it.
        _ = new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40, SortingOrder = AboveBoard },
            new CanvasTouches(),
            new LevelBanner { SizeAbove = 0.84f, Above = [(RectTransform)cards.Transform] },
            NewFriends(),
            // The balloon passes below the plates; where it rises, it goes behind them.
            balloon,
            top.Owner,
            guide,
            cards,
            SettingsBar.New("Settings", Pinned(Alignment.UpperRight, -30, -34, 108, 108)),
            skip,
            new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() },
            NewLayer(UIHolderType.Box),
            NewLayer(UIHolderType.Info),
            NewLayer(UIHolderType.Effect),
        };
        // PassingBalloon.New gives the object that goes into the tree, so the component has to be
        // fetched from it.
        return (top, bottom, skip, balloon.Get<PassingBalloon>()!);
    }

    /// <summary>What the player answers lies over lessons, praise and flying goals.</summary>
    private static SceneObject NewLayer(UIHolderType type) => new(type.ToString(), new RectTransform().Fill())
    {
        new Canvas { OverridesSorting = true, SortingLayer = SortingLayers.Find("Tutorial"), SortingOrder = (int)type },
        new CanvasTouches(),
    };

    /// <summary>They stand behind the bar and are cut off below it.</summary>
    private static SceneObject NewFriends()
    {
        // The figure is 990 high in an area of 400, so without the ClipArea it would reach down
        // over the board.
        var heroine = new Heroine("Nerys", At(-282, -245, 660, 990)) { Figure = { IsNerys = true } };
        var friend = new StoryPerson("Kaya", At(275, -12, 312, 468));
        return new("Friends", Pinned(Alignment.UpperCenter, 0, 0, 1080, 400)) { new ClipArea(), heroine, friend };
    }

    private static LevelTopBar NewTopBar(int level)
    {
        var (moves, coins) = (new TopBarMovesPanel("Number", At(0, -21, 200, 112)), new Caption("Number", TextLook.Number with { Size = 84 }, At(60, 0, 240, 100)));
        var coin = new Icon("Coin", "icons/coin", At(-110, 0, 120, 120));
        // The coins share the panel of the goals, so their jump is delayed by GoalsLeave.
        var coinRow = new SceneObject("Coins", new RectTransform().Fill()) { coin, coins, new Ui.Jump { Delay = LevelTopBar.GoalsLeave } };
        var goals = new RectTransform().Fill(8, 0, 8, 0);
        var title = new Caption("Title", new TextLook(true, 58, Color.White) { Lip = 5 }.On(Tint.Pink), new RectTransform().Fill(18, 8, 18, 12));
        var progress = new Icon("Progress", "grid/goblet-1", At(0, 0, 150, 160));
        // The bar is given its views here and does not look for them, so each must have been made
        // before it and must also be placed in the tree below.
        var bar = new LevelTopBar
        {
            ShownLevel = level,
            movesPanel = moves,
            levelNum = title.Label,
            GoalRow = goals,
            CoinGO = coinRow,
            CoinGraphic = coin,
            LabelCoinCount = coins.Label,
            ProgressIcon = progress,
        };
        // Build reaches this object through the bar's Owner, so the bar has to be put into it
        // here. The goals are 19.5 off the middle because the plates beside them differ in width:
        // in 1080 the moves end at 246, the goals run from 262 to 857 and the progress begins at
        // 874, which leaves gaps of 16 and 17.
        _ = new SceneObject("TopBar", Pinned(Alignment.UpperCenter, 0, 0, 1080, 430))
        {
            bar,
            new Panel("Level", "kit/ribbon", Pinned(Alignment.UpperCenter, 0, -108, 328, 104)) { title },
            new Panel("Moves", "kit/bar", Pinned(Alignment.UpperLeft, 30, -238, 216, 186))
            {
                new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.UpperCenter, 0, -14, 190, 44)) { Key = "board.moves" },
                moves,
            },
            new Panel("Goals", "kit/bar", Pinned(Alignment.UpperCenter, 19.5f, -238, 595, 186)) { new SceneObject("Row", goals), coinRow },
            new Panel("Progress", "kit/bar", Pinned(Alignment.UpperRight, -30, -238, 176, 186)) { progress },
        };
        return bar;
    }
}
