/*
 * Checks the popups around a level: losing, starting again, winning, boosters, adverts and the
 * pictures of goals. The constructor makes one PlayerData current, so the popups change the same
 * object that the tests read afterwards. A test sets up that player, hands a RocketsOnly engine to
 * LevelDeal or LevelEngines where a level is needed, opens a popup through Open and presses its
 * buttons. Steps lets the game run on between actions, and many assertions depend on how long
 * nobody has touched the screen.
 */
using System.Globalization;
using Match3;
using Popup;
using Velvet.Adverts;
using Velvet.App;
using Velvet.GridCore;
using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Tests.Popups;

public sealed class LevelPopupTests : GameTest
{
    /// <summary>
    /// The numbers tests start from unless they set their own: 45 gems, level 15 and 5 lives.
    /// </summary>
    private readonly PlayerData player = new() { gemCount = 45, match3Data = { level = 15 }, stamina = { count = 5 } };

    public LevelPopupTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        Texts.Load();
        player.match3Data.Repair();
        PlayerData.current = player;
    }

    [Fact]
    public void ALifeIsLostOnceAPopupAlsoWhenItComesBack()
    {
        // Open has already shown the popup and taken a life, so this second Show must take none: 5
        // becomes 4 and not 3.
        Open<PopupGameLose>(PopupType.PopupGameLose).Show();
        Assert.Equal(4, player.stamina.count);
    }

    /// <summary>A number that is as large as all that was asked for looks as if the goal were met.</summary>
    [Theory]
    [InlineData(PopupType.PopupGameLose)]
    [InlineData(PopupType.PopupGameOutOfMoves)]
    public void ALostLevelTellsHowMuchWasCollected(PopupType type)
    {
        // A goal takes what is left before what was asked for, so 45 left of 45 reads as 0
        // collected, and 3 left of 45 reads as 42.
        LevelDeal.Begin(new RocketsOnly { Goals = [new("icons/gem", 45, 45), new("icons/gem", 3, 45)] });
        Open<PopupBase>(type);
        Assert.Equal(["0", "/45", "42", "/45"], World.Find("Goals")!.GetAllBelow<Label>().Select(static label => label.Text));
    }

    /// <summary>Many buttons do not make up for a candle.</summary>
    [Theory]
    [InlineData(4, 1, true)]
    [InlineData(5, 0, false)]
    [InlineData(0, 2, false)]
    public void ItWasCloseWhenEachGoalWas(int buttonsLeft, int candlesLeft, bool wasClose)
    {
        // Each goal is measured by its own share. With 4 of 20 and 1 of 5 left, both have a fifth
        // to go and it was close; 5 of 20 is a quarter and already too much, although no candle is
        // left, and 2 of 5 is too much although no button is left.
        LevelDeal.Begin(new RocketsOnly { Goals = [new("icons/gem", buttonsLeft, 20), new("icons/gem", candlesLeft, 5)] });
        Assert.Equal(Texts.Of(wasClose ? "level.soClose" : "level.notThisTime"), Open<PopupGameLose>(PopupType.PopupGameLose).Title.Label.Text);
    }

    /// <summary>The life of this attempt goes first, and an attempt of an event costs none.</summary>
    [Theory]
    [InlineData(2, true, 1, false)]
    [InlineData(1, true, 0, true)]
    [InlineData(0, false, 0, false)]
    public void WhoBeginsAgainNeedsAnotherLife(int lives, bool takesLives, int left, bool lacksLife)
    {
        GameScenes.Register();
        // Read for its effect only: the manager has to exist before the popup asks for a scene.
        _ = LoadSceneManager.Instance;
        player.stamina.count = lives;
        LevelDeal.Begin(new RocketsOnly { TakesLives = takesLives });
        Open<PopupGameReplay>(PopupType.PopupGameReplay).PressConfirm();
        // Two lives leave one and the scene loads. With a single life the count falls to 0, so the
        // stamina store opens in place of the loading. Without TakesLives, 0 lives are enough to
        // load.
        Assert.Equal((left, lacksLife, !lacksLife), (player.stamina.count, World.First<PopupStaminaStore>() is not null, LoadSceneUtility.IsLoading));
    }

    /// <summary>Where his finger is, another one may be for sale.</summary>
    [Theory]
    [InlineData(15, true)]
    [InlineData(14, false)]
    public void WhoBeginsAgainBringsEndlessBoostersAlong(int level, bool canUseThem)
    {
        player.match3Data.level = level;
        // The time is in seconds. The same ten minutes are given in both cases, so that only the
        // level decides: at 15 the rocket can be used and the start popup opens, at 14 it does
        // not.
        player.match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Rocket, 600);
        LevelDeal.Begin(new RocketsOnly());
        Open<PopupGameReplay>(PopupType.PopupGameReplay);
        Steps(90);
        // Goes through a touch on the screen and not through PressConfirm, as HastyTouches is
        // asked right after it. The place is measured once the popup has had 90 steps to settle.
        Tap(ScreenPlace.InPixels((RectTransform)World.Find("Replay")!.Transform).Center);
        Steps(2);
        Assert.Equal((canUseThem, canUseThem), (World.First<PopupGameStart>() is not null, HastyTouches.IsSurprise));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatAnEventHasAtStakeIsNotGivenUpWithoutAQuestion(bool isAgain)
    {
        var level = new RocketsOnly { IsAtStake = true };
        LevelDeal.Begin(level);
        var popup = Open<PopupGameReplay>(PopupType.PopupGameReplay);
        // Both ways out have to ask first, the one that plays again and the one that goes home.
        if (isAgain) popup.PressConfirm();
        else popup.PressRoomcraft();
        Steps(60);
        // The variable still holds the popup that was opened, so comparing equal to null means
        // that it has been destroyed. It is gone by now, yet the life is still there.
        Assert.Equal((5, true), (player.stamina.count, popup == null));
        // The engine has kept the callback it got in AsksToStay. Calling it is the player's answer
        // to leave, and only that costs the life.
        level.Leave!();
        Assert.Equal(4, player.stamina.count);
    }

    /// <summary>Wins in a row have ended by then.</summary>
    [Fact]
    public void WhoLeavesStillSeesWhatThatHasCost()
    {
        // One win of two, in a quest that wants them in a row, so losing has something to take
        // away.
        var streak = new QuestLevelFinish { config = new() { targetCount = 2, withStreak = true }, currentCount = 1 };
        player.questData.allQuest = [streak];
        player.questData.Open();
        LevelDeal.Begin(new RocketsOnly());
        var popup = Open<PopupGameReplay>(PopupType.PopupGameReplay);
        Assert.True(popup.Stakes.Item.Active);
        LevelDeal.Lose();
        Steps(2);
        // The loss has set the streak back to 0, but the popup goes on showing the stake it showed
        // when it opened.
        Assert.Equal((0, true), (streak.currentCount, popup.Stakes.Item.Active));
    }

    /// <summary>Not even when his touch has led there.</summary>
    [Fact]
    public void WhoTapsOnFromAWinTakesNothingAlong()
    {
        // The button covers the middle of the screen, where the tap below lands, so the start
        // popup opens in the course of a touch and has to count as a surprise.
        var level = new PushButton("Continue", ButtonLook.Large(Tint.Green), RectTransform.At(0, 0, 400, 180)) { Clicked = { static () => NextLevel.Offer(isAfterWin: true) } };
        _ = new SceneObject("Screen", new RectTransform()) { new Canvas(), new CanvasTouches(), level };
        Steps(1);
        Tap(new(Screen.Width / 2f, Screen.Height / 2f));
        Assert.Equal((true, true), (World.First<PopupGameStart>() is not null, HastyTouches.IsSurprise));
    }

    /// <summary>
    /// The touched run is measured first, then the untouched one. If a popup stays 3 seconds by
    /// itself, it must go after 0.5 to 2.5 seconds when touched: sooner, but not so soon that
    /// nobody sees it.
    /// </summary>
    [Theory]
    [InlineData(PopupType.PopupGameComplete)]
    [InlineData(PopupType.PopupGameMessageStart)]
    [InlineData(PopupType.PopupPiggyBankCollect)]
    public void WhatGoesByItselfGoesSoonerWithATouch(PopupType type) => Assert.InRange(SecondsOf(type, isTouched: true), 0.5f, SecondsOf(type, isTouched: false) - 0.5f);

    [Theory]
    [InlineData(PopupType.PopupGameStart)]
    [InlineData(PopupType.PopupLevelStart)]
    [InlineData(PopupType.PopupGameLose)]
    [InlineData(PopupType.PopupMiniGameResult)]
    public void ATouchBesideLeavesNobodyInALevelThatIsOver(PopupType type)
    {
        GameScenes.Register();
        // It has to be there to hear of the scene.
        _ = LoadSceneManager.Instance;
        Scenes.Load(LoadSceneUtility.Match3SceneName);
        Steps(2);
        var popup = Open<PopupBase>(type);
        Steps(60);
        // Presses the image that lies behind the popup, which is where a touch beside it ends up.
        // The 60 steps after it give a popup that is closing the time to disappear.
        PopupSystem.Instance!.Owner.GetBelow<BlockingImage>()!.OnPress(new());
        Steps(60);
        Assert.True(popup != null);
    }

    /// <summary>Level 18 is the jellies', and a room to fix takes its place at first.</summary>
    [Theory]
    [InlineData(18, 20, null)]
    [InlineData(18, 21, PopupType.PopupGameStart)]
    [InlineData(19, 22, PopupType.PopupLevelStart)]
    public void TheBoardOfTheNextLevelOffersIt(int level, int mainLevel, PopupType? expected)
    {
        (player.match3Data.level, player.mainLevel) = (level, mainLevel);
        NextLevel.Offer();
        // With no popup open the expression gives null, which is what level 18 with mainLevel 20
        // expects.
        Assert.Equal(expected, World.First<PopupBase>()?.type);
    }

    /// <summary>Boosters and moves that were chosen on another board's screen would be lost.</summary>
    [Fact]
    public void ThePigLeadsToTheBoardOfTheNextLevel()
    {
        (player.match3Data.level, player.mainLevel) = (19, 22);
        // Level 19 with mainLevel 22 is the pair for which NextLevel offers PopupLevelStart, so
        // the pig has to lead to that popup and not to the other.
        Open<PopupPiggyBank>(PopupType.PopupPiggyBank).PressPlayButton();
        Assert.Equal((true, false), (World.Find("PopupLevelStart") is not null, World.Find("PopupGameStart") is not null));
    }

    /// <summary>They lie ready there, too, cannot be left behind, and stay at home once their time is over.</summary>
    [Fact]
    public void EndlessBoostersComeAlongIntoTheHouse()
    {
        PropConfig.Current.Init();
        player.match3Data.level = 100;
        foreach (var type in new[] { HeadStartBoosterType.Move, HeadStartBoosterType.Rocket }) player.match3Data.AddHeadStartBoosterInfinity(type, 600);
        var box = Open<LevelStart>(PopupType.PopupLevelStart);
        // The endless rocket already lies ready as one Stripe. Touching its place must not take it
        // away, so the count stays 1.
        box.onPropTouch(box.props[0]);
        Assert.Equal((1, true, false), Ready());
        // Eleven minutes are 660 seconds, more than the 600 that both boosters were given. The
        // steps after it let the open popup notice; then the rocket is gone, and the offer of
        // extra moves takes the place of the endless ones.
        WallClock.Set(WallClock.Now.AddMinutes(11));
        Steps(120);
        Assert.Equal((0, false, true), Ready());

        (int, bool, bool) Ready() =>
            (GameManager_N.Instance!.SelectedStartPropDict.GetValueOrDefault(StartPropType.Stripe), box.EndlessMoves.Item.Active, box.extraMovesPlay.Item.Active);
    }

    /// <summary>He taps where a booster comes to lie, one that he has, or one that is for sale.</summary>
    [Theory, InlineData(2), InlineData(0)]
    public void WhoTapsOnTakesNothingAlongIntoTheHouse(int stock)
    {
        PropConfig.Current.Init();
        player.match3Data.level = 100;
        GameManager_N.Instance!.InitUser();
        UserModel.Current!.SetPropBase(SysteItemType.StartProp, StartPropType.Stripe, stock);
        var box = Open<LevelStart>(PopupType.PopupLevelStart);
        Steps(30);
        var place = ScreenPlace.InPixels(box.props[0].Rect).Center;
        // The taps go on for 150 steps in total, far longer than the pause of 60 that follows.
        // What keeps them without effect is therefore the short time between them and not the age
        // of the popup.
        for (var tap = 0; tap < 5; tap++)
        {
            Tap(place);
            Steps(30);
        }
        Assert.Equal((0, null), Taken());
        Steps(60);
        // After a pause the same tap works: with 2 in stock the booster is selected, with none the
        // box that sells it opens. Either one changes the pair.
        Tap(place);
        Assert.NotEqual((0, null), Taken());

        static (int, PropBuyBox?) Taken() => (GameManager_N.Instance!.SelectedStartPropDict.GetValueOrDefault(StartPropType.Stripe), World.First<PropBuyBox>());
    }

    [Fact]
    public void WhatIsBoughtForALevelOfTheHouseComesAlong()
    {
        PropConfig.Current.Init();
        player.match3Data.level = 100;
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        user.StarInfo.AddStar(50, default);
        // With none in stock, the touch below opens PropBuyBox instead of selecting the booster.
        // The stars were added before, so there is something to buy with.
        user.SetPropBase(SysteItemType.StartProp, StartPropType.Stripe, 0);
        var box = Open<LevelStart>(PopupType.PopupLevelStart);
        box.onPropTouch(box.props[0]);
        Steps(60);
        World.First<PropBuyBox>()!.OnBuyItem();
        Steps(60);
        // Buying also selects: the player need not touch the booster again to take it along.
        Assert.Equal(1, GameManager_N.Instance.SelectedStartPropDict.GetValueOrDefault(StartPropType.Stripe));
    }

    /// <summary>
    /// The first booster costs 20 gems: 19 buy nothing and stay whole, 20 leave 0 and give one. For
    /// a booster that has not come yet, 99 gems change nothing either.
    /// </summary>
    [Theory]
    [InlineData(0, 19, 19, 0)]
    [InlineData(0, 20, 0, 1)]
    [InlineData(2, 99, 99, 0)] // comes with level 17
    public void ABoosterIsBoughtWhole(int index, int gems, int gemsLeft, int count)
    {
        (player.gemCount, player.match3Data.headStartBoosterCounts) = (gems, [0, 0, 0]);
        Open<PopupGameStart>(PopupType.PopupGameStart).OnBoosterPressed(index);
        Assert.Equal((gemsLeft, count), (player.gemCount, player.match3Data.headStartBoosterCounts[index]));
    }

    [Theory]
    [InlineData(15, HeadStartBoosterType.Rocket)]
    [InlineData(17, HeadStartBoosterType.Bomb)]
    public void ANewBoosterIsTaughtOnceAndOnlyWhereItLies(int level, HeadStartBoosterType booster)
    {
        player.match3Data.level = level;
        Open<PopupGameStart>(PopupType.PopupGameStart);
        Steps(30);
        // Closes the popup after 30 steps, before the lesson has begun. The lesson must not turn
        // up later over an empty screen, nor count as given.
        PopupSystem.Instance!.CloseAllPopupsImmediately();
        Steps(120);
        Assert.Null(World.Find("Trigger"));

        Open<PopupGameStart>(PopupType.PopupGameStart);
        Steps(120);
        // Only this click marks the lesson as seen, which is why the third opening shows none.
        World.Find("Trigger")!.Get<Button>()!.Clicked.Call();
        Assert.True(player.match3Data.showTutorialStartBooster[(int)booster]);
        PopupSystem.Instance.CloseAllPopupsImmediately();
        Steps(30);
        Open<PopupGameStart>(PopupType.PopupGameStart);
        Steps(120);
        Assert.Null(World.Find("Trigger"));
    }

    /// <summary>Who still taps does not see it yet.</summary>
    [Fact]
    public void NoLessonLightsABoosterThatHasNotCome()
    {
        Open<PopupGameStart>(PopupType.PopupGameStart);
        for (var tap = 0; tap < 5; tap++)
        {
            Steps(30);
            // Taps near the edge of the screen, away from its middle. Each comes 30 steps after
            // the last, so the lesson waits until 120 steps have passed without one.
            Tap(new(Screen.Width / 2, Screen.Height - 10));
        }
        Assert.Null(World.Find("Trigger"));
        Steps(120);
        Assert.NotNull(World.Find("Trigger"));
    }

    [Fact]
    public void ABoosterLeavesTheStockOnlyWhenTheLevelTookItAndTheFirstMoveIsMade()
    {
        player.match3Data.headStartBoosterCounts = [2, 2, 2];
        LevelEngines.Current = new RocketsOnly();
        var start = Open<PopupGameStart>(PopupType.PopupGameStart);
        // Presses all three, in the order moves, rocket, bomb. The engine throws for moves and
        // accepts the rocket, and the bomb does not come before level 17.
        for (var i = 0; i < 3; i++) start.OnBoosterPressed(i);
        start.GiveBoosters();
        Assert.Equal([2, 2, 2], player.match3Data.headStartBoosterCounts);
        LevelDeal.Move();
        // GiveBoosters alone has taken nothing from the stock; the first move takes the one rocket
        // that the level accepted. The booster that failed stays with the player.
        Assert.Equal([2, 1, 2], player.match3Data.headStartBoosterCounts);
        // The exception for the moves is recorded as an error and must not keep the rocket from
        // being given.
        Assert.Single(Errors);
    }

    /// <summary>It is neither given nor taken from the stock, also when nobody has looked since.</summary>
    [Theory, InlineData(0), InlineData(70)]
    public void AnEndlessBoosterComesAlongUntilItsTimeIsOver(int steps)
    {
        player.match3Data.headStartBoosterCounts = [2, 2, 2];
        player.match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Rocket, 600);
        var level = new RocketsOnly();
        LevelDeal.Begin(level);
        var start = Open<PopupGameStart>(PopupType.PopupGameStart);
        Steps(2);
        // 700 seconds are past the 600 that were given. With 0 steps the popup gets no chance to
        // see this before GiveBoosters, so the time has to be checked there as well.
        WallClock.Set(WallClock.Now.AddSeconds(700));
        Steps(steps);
        start.GiveBoosters();
        LevelDeal.Move();
        // A rocket taken from the stock in place of the expired one would make the middle number
        // 1.
        Assert.Equal([2, 2, 2], player.match3Data.headStartBoosterCounts);
    }

    /// <summary>What was there at the touch comes along, however long the advert lasts.</summary>
    [Theory]
    [InlineData(100, PopupType.PopupGameStart)]
    [InlineData(102, PopupType.PopupLevelStart)]
    public void AnAdvertBeforeALevelCostsNoEndlessBooster(int level, PopupType type)
    {
        GameScenes.Register();
        _ = LoadSceneManager.Instance;
        PropConfig.Current.Init();
        GameManager_N.Instance!.InitUser();
        var adverts = new AdvertsStandIn();
        (Platform.Adverts, Platform.Mediation) = (adverts, new MediationStandIn());
        _ = AdvertisementManager.Instance;
        Steps(60);
        (player.match3Data.level, player.mainLevel, adverts.Delay) = (level, level, 4);
        // The rocket lasts 3 seconds and the advert 4, so it runs out while the advert is on.
        player.match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Rocket, 3);
        var brought = 0;
        GlobalEventObserver.UseHeadStartBoosterEvent += booster => brought += booster is HeadStartBoosterType.Rocket ? 1 : 0;
        // The two popups start the advert through different methods, so the one that was opened
        // decides which is called.
        if (Open<PopupBase>(type) is LevelStart box) box.OnExtraMovesPlay();
        else World.First<PopupGameStart>()!.OnEventButtonGamePlay3Moves();
        Until(static () => LoadSceneUtility.IsLoading);
        // Makes sure that the time really was over when the loading began; otherwise the last
        // assertion would prove nothing.
        Assert.Equal(0, player.match3Data.GetInfinityRemainingTime(HeadStartBoosterType.Rocket));
        Until(static () => LevelEngines.Current is not null && !LoadSceneUtility.IsLoading);
        LevelDeal.Move();
        // The house takes its own from what lies ready.
        Assert.Equal(1, brought + GameManager_N.Instance.SelectedStartPropDict.GetValueOrDefault(StartPropType.Stripe));
    }

    /// <summary>Also when the player goes on while the number still counts up.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatAnAdvertAddsToAWinIsPaidWholeAndOnce(bool isForGems)
    {
        (Platform.Adverts, Platform.Mediation) = (new AdvertsStandIn(), new MediationStandIn());
        _ = AdvertisementManager.Instance;
        (player.cointCount, player.gemCount) = (170, 46);
        var win = Open<PopupGameWin>(PopupType.PopupGameWin);
        win.SetBonusCoin(170);
        Steps(60);
        // The offer can be one, two or three times the bonus of 170, so the expected sum is built
        // from what the button says.
        var more = int.Parse(win.moreCoinText.Label.Text, CultureInfo.InvariantCulture);
        Assert.Contains(more, (int[])[170, 340, 510]);
        // Asks for the advert and for going on at every step, before, during and after the advert,
        // so a second payment at whatever moment would show in the sums.
        for (var i = 0; i < 600; i++)
        {
            if (isForGems) win.GetMoreGems();
            else win.GetMore50PercentCoin();
            win.OnPressContinue();
            Steps(1);
        }
        // The 170 coins the player had already contain the bonus, since SetBonusCoin adds nothing
        // to them. The gems go from 46 to 48.
        Assert.Equal(isForGems ? (170, 48) : (170 + more, 46), (player.cointCount, player.gemCount));
        Assert.Equal(1, Preferences.GetInt("win_count"));
    }

    /// <summary>Two adverts and the "or" between them, once nobody taps on.</summary>
    [Fact]
    public void WhatAWinOffersComesTogether()
    {
        var win = Open<PopupGameWin>(PopupType.PopupGameWin);
        win.SetBonusCoin(170);
        // Six taps, 30 steps apart, hold the offers back for 180 steps. The 60 quiet steps after
        // them are enough to bring all three.
        for (var tap = 0; tap < 6; tap++)
        {
            Steps(30);
            Tap(new(Screen.Width / 2, Screen.Height / 2));
        }
        Assert.Equal([0, 0, 0], Seen());
        Steps(60);
        Assert.Equal([1, 1, 1], Seen());

        float[] Seen() => [.. new SceneObject[] { win.moreCoinButton, win.orText, win.moreGemButton }.Select(static offer => offer.Get<FadeGroup>()!.Alpha)];
    }

    /// <summary>The heroine is not drawn behind the card, which gets shorter when the player goes on.</summary>
    [Fact]
    public void SheIsWholeAgainWhenTheCardOfAWinHasFolded()
    {
        var win = Open<PopupGameWin>(PopupType.PopupGameWin);
        win.SetBonusCoin(170);
        var whole = win.Window.Height;
        Steps(300);
        // The window has shrunk by itself during the 300 steps. Going on has to bring it back to
        // its first height within 40.
        Assert.True(win.Window.Height < whole);
        win.OnPressContinue();
        Steps(40);
        Assert.Equal(whole, win.Window.Height);
    }

    /// <summary>A chest that waits elsewhere is the player's already.</summary>
    [Fact]
    public void WhatIsStillToBeFoundIsNotCountedBefore()
    {
        LevelEngines.Current = new RocketsOnly { CoinsToFind = 1200 };
        player.cointCount = 1500;
        var win = Open<PopupGameWin>(PopupType.PopupGameWin);
        win.SetBonusCoin(170);
        // 1500 coins less the 1200 still to be found and the bonus of 170, which is counted up
        // from here.
        Assert.Equal(130, win.CoinPill.Value);
    }

    /// <summary>
    /// A name that belongs to the pieces follows the chosen pack, and the donut looks the same in
    /// each. Where the fruit pack has nothing for a name, the result is null and not the picture of
    /// the other pack.
    /// </summary>
    [Theory]
    [InlineData("jp", "N1_jp", "board/jelly-red")]
    [InlineData("fruit", "N1_jp", "board/jelly-red-fruit")]
    [InlineData("fruit", "item_donut", "board/donut")]
    [InlineData("fruit", "N7_jp", null)]
    public void GoalsWearThePlayersPiecesWhereTheyCan(string pieces, string name, string? picture)
    {
        player.match3Data.jewelPackId = pieces;
        Assert.Equal(picture, CollectIconTable.Instance!.GetSprite(name)?.Path);
    }

    /// <summary>The event that gathers pieces asks for them as they lie on the board.</summary>
    [Theory]
    [InlineData("jp", "board/jelly-yellow")]
    [InlineData("fruit", "board/jelly-yellow-fruit")]
    public void TheCollectorWearsThePlayersPieces(string pieces, string picture)
    {
        player.match3Data.jewelPackId = pieces;
        player.collectorData.colorType = ColorType.YELLOW;
        Assert.Equal(picture, CollectIconTable.Instance!.GetSprite(player.collectorData.PictureName)?.Path);
    }

    /// <summary>
    /// Measures in seconds of the game how long a popup stays. Tap stands in the place of Steps, so
    /// it has to move the clock on by itself. The loop has no limit and relies on the popup
    /// closing.
    /// </summary>
    private static float SecondsOf(PopupType type, bool isTouched)
    {
        var start = Clock.Now;
        Open<PassingPopup>(type);
        while (World.First<PassingPopup>() is not null)
        {
            if (isTouched) Tap(new(20, 20));
            else Steps(1);
        }
        return Clock.Now - start;
    }

    /// <summary>
    /// Opens without running a step, so a test that needs the popup to have come in calls Steps
    /// itself.
    /// </summary>
    private static T Open<T>(PopupType type) where T : PopupBase => PopupSystem.GetOpenBuilder().SetType(type).Open<T>()!;

    /// <summary>
    /// A level that accepts only rockets. Its settings say whether an attempt costs a life, whether
    /// leaving needs a question and how many coins are still to be found.
    /// </summary>
    private sealed class RocketsOnly : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals { get; init; } = [];
        public int WinBonus => 170;
        public int CoinsToFind { get; init; }
        public bool TakesLives { get; init; } = true;
        public bool IsAtStake { get; init; }
        public Action? Leave { get; private set; }

        /// <summary>
        /// Keeps the callback even when it returns false; a test calls it later to play the answer
        /// to the question.
        /// </summary>
        public bool AsksToStay(Action leave)
        {
            Leave = leave;
            return IsAtStake;
        }

        public void AddMoves(int count) { }

        /// <summary>
        /// Three outcomes for GiveBoosters to deal with: an exception for moves, a yes for the
        /// rocket and a plain no for the rest.
        /// </summary>
        public bool TakeHeadStart(HeadStartBoosterType type) => type switch
        {
            HeadStartBoosterType.Move => throw new InvalidOperationException("Moves cannot be added"),
            HeadStartBoosterType.Rocket => true,
            _ => false,
        };
    }
}
