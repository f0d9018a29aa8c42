/*
 * Builds the widgets around the board and joins them into one "UI" scene object. Build makes the
 * parts first, since later ones need earlier ones: the banner takes the tray, the skip button and
 * the lower hands, and the balloon takes the banner. UIGamePlay is then handed the pieces that it
 * works with, and the finished UI_ThreeMatch is returned. Clicks go to UIGamePlay.Instance, which
 * is looked up at the press and not while the screen is being built.
 */
using Match3;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.BoardCore;

/// <summary>The interface around the board: what is left to do above it, helpers below it.</summary>
internal static class BoardScreen
{
    /// <summary>Its sorting order: over all that bursts below it.</summary>
    private const int AboveBoard = 10;

    /// <summary>Hands point up from below the cards; above them they would lie over pieces.</summary>
    private const float BelowCards = 40;

    /// <summary>
    /// The order is a rule: NewTray casts a card's index to CashItem, so moving an entry would make
    /// its card press another booster.
    /// </summary>
    [Names<Sprite>]
    private static readonly (string Picture, string Name)[] Boosters =
    [
        ("icons/hammer", "Hammer"),
        ("board/booster-cross-bomb", "Bomb"),
        ("icons/lightning", "Lightning"),
    ];

    /// <summary><paramref name="shade"/> lies between the theatre and the board.</summary>
    public static UI_Base Build(SpriteRenderer shade)
    {
        // Hung on the counts further down, and also given to UIGamePlay among HelpOfAdverts, so
        // both must get this same object.
        PushButton moreMoves = new(
            "More moves",
            ButtonLook.Small(Tint.Purple) with { Text = new TextLook(true, 38, Color.White) { Lip = 3 }.On(Tint.Purple) },
            Pinned(Alignment.UpperLeft, 66, -206, 152, 64))
        {
            Icon = "kit/advert",
            Text = "+3",
            ComesLast = true,
            Clicked = { static () => UIGamePlay.Instance.OnClickGetMoves() },
        };
        PushButton freeHammer = new(
            "Free hammer", ButtonLook.Small(Tint.Purple) with { IconShare = 0.66f }, Pinned(Alignment.MiddleRight, -24, -8, 132, 126))
        {
            Icon = "icons/hammer",
            ComesLast = true,
            Clicked = { static () => UIGamePlay.Instance.OnClickGetBoosterAds() },
        };
        freeHammer.Add(new Icon("Advert", "kit/advert", Pinned(Alignment.UpperRight, 14, 28, 64, 64)));
        var counts = new LevelCounts("Counts", Pinned(Alignment.UpperCenter, 0, -146, 1080, 240)) { moreMoves };
        var tray = NewTray();
        tray.Add(freeHammer);
        var skip = new PushButton("Skip", ButtonLook.Large(Tint.Pink), Pinned(Alignment.LowerCenter, 0, 330, 360, 150)) { Key = "board.skip" };
        skip.Add(new Ui.Jump());
        var guide = new BoosterGuideView("Guide", Pinned(Alignment.UpperCenter, 0, -152, 980, 210),
            ("icons/hammer", "gameProp.name.Spoon", "gameProp.des.Spoon"),
            ("board/booster-cross-bomb", "gameProp.name.Cross", "gameProp.des.Cross"),
            ("icons/lightning", "gameProp.name.ColorBomb", "gameProp.des.ColorBomb"));
        // The lower hands get a parent of their own, so that the banner can move them together
        // with the cards they point at.
        var (hands, lowerHands) = (NewHands(), new RectTransform().Fill());
        var banner = new LevelBanner { Above = [tray.Rect, skip.Rect, lowerHands] };
        // Needs the finished banner: when the balloon is shown, it asks whether the banner is
        // raised, and then flies smaller and higher.
        var balloon = NewBalloon(banner);
        var currencies = new CurrencyBar("Currencies");
        var words = UI_ThreeMatch.NewWords();
        var screen = new UI_ThreeMatch
        {
            m_GameState = GAMESTATE.ThreeMatch,
            Moves = counts.Moves,
            Title = counts.Title,
            GoalRow = counts.GoalRow,
            Words = words.Get<Text_Ani>()!,
        };
        _ = new SceneObject("UI", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 40, SortingOrder = AboveBoard },
            new CanvasTouches(),
            banner,
            screen,
            new UIGamePlay
            {
                Cards = tray.Cards, Shop = tray.Shop, HelpOfAdverts = [moreMoves, freeHammer], Skip = skip, Counts = counts.Rect,
                Guide = guide, Currencies = currencies.View, Shade = shade, ArowAnim = hands, Balloon = balloon.Get<AirBalloon>()!,
            },
            counts,
            guide,
            currencies,
            tray,
            hands[1],
            new SceneObject("Hands", lowerHands) { hands[0], hands[2], hands[3], hands[4] },
            balloon,
            skip,
            words,
        };
        return screen;
    }

    private static SceneObject NewBalloon(LevelBanner banner)
    {
        // The place given here is where the balloon comes to rest: AirBalloon remembers it in
        // OnCreate, and Show flies there from x = 700.
        var balloon = new GiftBalloon(At(412, -606, 158, 200), static () => UIGamePlay.Instance.OnClickRabbit());
        balloon.Add(new AirBalloon { Banner = banner, giftImg = balloon.Gift.Image, giftLabel = balloon.Count.Label });
        return balloon;
    }

    /// <summary>
    /// Build picks these by index: hands[1], "Moves", stays out of the group that the banner lifts,
    /// and the other four go into it. UIGamePlay gets the whole list in this order too. Hammer,
    /// Bomb and Lightning stand one CardStep apart, like cards 0, 1 and 2.
    /// </summary>
    private static List<SceneObject> NewHands() =>
    [
        PointingHand.New("Hammer", "icons/hand-up", Pinned(Alignment.LowerCenter, -BoosterTray.CardStep, BelowCards, 84, 84)),
        PointingHand.New("Moves", "icons/hand-left", Pinned(Alignment.UpperLeft, 226, -346, 72, 72)),
        PointingHand.New("Shop", "icons/hand-down", Pinned(Alignment.LowerCenter, -430, 236, 84, 84)),
        PointingHand.New("Bomb", "icons/hand-up", Pinned(Alignment.LowerCenter, 0, BelowCards, 84, 84)),
        PointingHand.New("Lightning", "icons/hand-up", Pinned(Alignment.LowerCenter, BoosterTray.CardStep, BelowCards, 84, 84)),
    ];

    private static BoosterTray NewTray()
    {
        var tray = new BoosterTray("Tray", 0, Boosters);
        for (var i = 0; i < tray.Cards.Count; i++)
        {
            // A fresh variable for each turn, so that each click keeps its own booster. Capturing
            // i itself would leave all the cards with its final value, Cards.Count.
            var booster = (CashItem)i;
            tray.Cards[i].Clicked.Add(() => UIGamePlay.Instance.Press(booster));
            // Each booster must have a reward in BoosterWords; without one, building the screen
            // throws here.
            tray.Cards[i].Add(new RewardHome(BoosterWords.Of(booster).Reward!.Value));
        }
        return tray;
    }
}
