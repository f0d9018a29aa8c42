/*
 * Plays short levels through the real scene and looks at what the player has, sees and may do
 * afterwards. Begin makes a fresh player, turns Rows and RedGoal into a level, builds the scene
 * and waits until it takes moves. Drag and Tap then hand points on the board to the touch
 * simulator, and Until or Steps lets time pass before the result is read. Player, controller and
 * user are reached through static members, so a test that needs the user calls InitUser before
 * Begin. A goal of 3 is met by the first match, and a goal of 90 stays out of reach.
 */
using JxCore;
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Home;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

/// <summary>A level as a player meets it: touches, swaps, win and loss.</summary>
public sealed class LevelPlayTests : GridTest
{
    /// <summary>
    /// Begin replaces ID and NUM. The 3 moves are what the tests count from: after one swap that
    /// matches, 2 are left.
    /// </summary>
    private const string RedGoal = """{"id": ID, "moves": 3, "targets": [{"type": 3, "subType": 1, "color": 1, "num": NUM}], "props": []}""";

    private const int ExtraLevel = 100047;

    /// <summary>Dragging the red one down makes three; the green one to its right does nothing.</summary>
    private static readonly string[] Rows = ["g b y r y b", "b g g b r r", "y y b g b y", "g b y y g g"];

    private static TouchSimulator Finger => Controller.currGridView!.toucher!;
    private static LevelModel Level => Controller.level;

    /// <summary>A drag may end before it leaves its cell. A quick finger comes past the neighbour and the end of the board in one step.</summary>
    [Theory]
    [InlineData(2.6f, 3.3f), InlineData(-3, 3)]
    public void ADragThatMatchesCostsAMoveAndAnotherOneComesBack(float row, float col)
    {
        Begin(goal: 90);
        // Green and blue change places without a match, so neither the move nor the new order may
        // stay.
        Drag((3, 0), (3, 1));
        Until(static () => Controller.IsOperatable());
        Assert.Equal((3, ElementColor.Green), (Level.moves, Board[3, 0]!.element!.color));
        // The picture of the piece has to be back in column 0 as well, not just the piece in the
        // model.
        Assert.Equal(0, Controller.currGridView!.GetElement(Board[3, 0]!.element)!.Transform.LocalPosition.X);
        // The first case ends 0.4 of a cell down and 0.3 aside, the second far below the board.
        // Both must mean the neighbour below, where red meets the two reds of row 2.
        Drag((3, 3), (row, col));
        Until(static () => Controller.IsOperatable());
        Assert.Equal((2, 3), (Level.moves, Level.targets[0].numElim));
    }

    [Fact]
    public void TwoTapsSwapNeighboursAndTwoQuickOnesSetABombOff()
    {
        Begin(goal: 90, new() { [(0, 0)] = """{"element": {"type": 2, "subType": 1}}""" });
        Tap(3, 3);
        // A finger that slips by 0.35 of a cell still taps and does not drag.
        Tap(2, 3, slip: 0.35f);
        Until(static () => Controller.IsOperatable());
        Assert.Equal(2, Level.moves);
        Tap(0, 0);
        // At 60 steps a second this is more than a second, too long for the two taps to belong
        // together. The third tap follows the second at once and sets the bomb off.
        Steps(70);
        Tap(0, 0);
        Assert.Equal(2, Level.moves);
        Tap(0, 0);
        Until(static () => Controller.IsOperatable());
        Assert.Equal(1, Level.moves);
    }

    /// <summary>A marked jelly brings a template of its own, which is drawn at another scale.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(38)]
    public void APieceThatIsHeldComesTwiceAsLarge(int type)
    {
        Begin(goal: 90, new() { [(3, 3)] = $$$"""{"element": {"type": {{{type}}}, "color": 1}}""" });
        var held = Controller.currGridView!.GetElement(Board[3, 3]!.element)!.Transform;
        // The size is read before the touch, because the two templates differ in scale and only
        // the ratio can be compared.
        var size = held.LocalScale.XY;
        Finger.Began.Call(new(3, 3));
        Finger.LongPressed.Call(new(3, 3));
        Assert.Equal(size * 2, held.LocalScale.XY);
        Finger.Ended.Call(new(3, 3));
        Assert.Equal(size, held.LocalScale.XY);
    }

    [Fact]
    public void ATouchEndsTheWordOfPraiseAfterAWin()
    {
        Begin(goal: 3);
        Drag((3, 3), (2, 3));
        // The goal is met and the finale has begun, but its window has not come yet.
        Until(static () => Controller.PlayStep is LevelPlayStep.JammingTime);
        var seconds = Controller.ShowCombAnim("big");
        Steps(30);
        Assert.Null(Shown<PopupGameComplete>());
        // This touch comes after half a second, while the word would stay for more than one. The
        // window 12 steps later is therefore owed to the touch and not to time running out.
        Pointer.Push(new(InputKind.Down, new(540, 960)));
        Steps(12);
        Assert.NotNull(Shown<PopupGameComplete>());
        Assert.Equal((true, false), (seconds > 1, Shown<ComboAnim>()!.bg.Owner.Active));
    }

    /// <summary>All that it brings is the player's before the finale, for those who leave in the middle of that.</summary>
    [Fact]
    public void AWinIsPaidOnceAlsoWhenItsFinaleIsSkipped()
    {
        GameManager_N.Instance!.InitUser();
        var stars = UserModel.Current!.StarInfo.Star;
        var player = Begin(goal: 3);
        // Seven items were gathered earlier in the level. With the three reds of the winning match
        // they make the 10 below.
        player.collectorData.itemCountTmp = 7;
        GameManager_N.Instance.CurrLevelStatus = UserModel.Current.LevelStatus;
        var finished = new List<(bool IsWon, int MovesLeft)>();
        // The list grows with each report of an end, so a win that is reported twice fails at
        // Assert.Single or at the count after the finale.
        GlobalEventObserver.FinishLevelEvent += (isWon, left) => finished.Add((isWon, left));
        Drag((3, 3), (2, 3));
        Until(static () => Shown<PopupGameComplete>() is not null);
        // Begin gave 100 coins, so the rest is the reward. It is read while the first window is
        // open, before the finale has run.
        var paid = player.cointCount - 100;
        // Three red pieces have come to them.
        Assert.Equal((10, (true, 2)), (player.collectorData.itemCount, Assert.Single(finished)));
        Until(static () => Shown<PopupGameComplete>() is null);
        Steps(30);
        // The second call stands for an impatient player and must not pay or report again.
        Controller.SkipJammingTime();
        Controller.SkipJammingTime();
        Until(static () => Shown<PopupGameWin>() is not null);
        // Until then the button to go on takes no touches.
        Until(static () => Shown<PopupGameWin>()!.ContinueGroup.BlocksTouches);
        var reward = Controller.cashReward;
        // What was paid early is the same sum that the last window names, and neither the event
        // nor the items came a second time.
        Assert.Equal((paid, 1, 10), (reward, finished.Count, player.collectorData.itemCount));
        Shown<PopupGameWin>()!.OnPressContinue();
        Steps(60);
        // Going on adds nothing more: the level rose once from 19, and the coins hold the reward
        // once.
        Assert.Equal((20, 100 + reward), (player.match3Data.level, player.cointCount));
        Assert.InRange(reward, 100, 1000);
        Assert.Equal(stars + Controller.gemReward, UserModel.Current!.StarInfo.Star);
        Assert.InRange(Controller.gemReward, 2, 5);
        // The next level begins with a record of its own.
        Assert.Equal((19, 0, 0), (UserModel.Current.CurrMaxLevel, UserModel.Current.LevelStatus.PlayCount, UserModel.Current.LevelStatus.PlayTime));
        Assert.Equal((1, LevelLogResult.Succ), (Controller.levelLog.challengeCount, Controller.levelLog.result));
    }

    [Fact]
    public void BoughtMovesGoOnWithALostLevelUntilNobodyBuysThem()
    {
        var player = Begin(goal: 90);
        Level.moves = 1;
        Drag((3, 3), (2, 3));
        var offer = AwaitOffer();
        Assert.False(Controller.IsOperatable());
        // Three answers in a row buy once: 5 moves, 50 of the 60 gems and no life.
        offer.OnAdd5Moves();
        offer.OnAdd5Moves();
        offer.OnAdd5MovesAds();
        Until(static () => Controller.IsOperatable());
        Assert.Equal((5, 10, 5), (Level.moves, player.gemCount, player.stamina.count));

        LevelDeal.Move();
        // The second loss is brought about without a swap: no moves are left and the board counts
        // as unstable, upon which the offer comes again.
        Level.moves = 0;
        Engine.Instance!.isStable = false;
        AwaitOffer().OnClose();
        Until(static () => Shown<PopupGameLose>() is not null);
        Steps(60);
        Controller.ComfirmQuitGame();
        // Only the refusal costs a life, and the gems that were spent before stay spent.
        Assert.Equal((4, 10, LevelLogResult.Failed), (player.stamina.count, player.gemCount, Controller.levelLog.result));
    }

    /// <summary>The offer has the same number as the counter, which falls as the last pieces land.</summary>
    [Fact]
    public void WhatTheLastMoveBroughtIsCountedBeforeMovesAreOffered()
    {
        Begin(goal: 90);
        Level.moves = 1;
        Drag((3, 3), (2, 3));
        // It does not wait for the offer to be fully open, since the counter must be right from
        // the first moment: 90 less the three reds is 87.
        Until(static () => Shown<AddFiveStep>() is not null);
        Assert.Equal((87, 87), (Controller.Goals[0].Left, Shown<Require>()!.num));
    }

    /// <summary>The shop, which may be open over the offer, notices the end of a membership and sells one. What is cheaper for a member stays so.</summary>
    [Theory]
    [InlineData(true, 50)]
    [InlineData(false, 25)]
    public void MovesCostWhatTheirOfferShows(bool wasMember, int price)
    {
        var player = Begin(goal: 90);
        (player.isSeniorMember, player.subSeniorMemberTime) = (wasMember, "03/01/2026 12:00:00");
        Level.moves = 1;
        Drag((3, 3), (2, 3));
        var offer = AwaitOffer();
        // Membership changes while the offer is open, so the first case ends at the full price of
        // 50 and the second at 25.
        player.isSeniorMember = !wasMember;
        // One step lets the label follow the change before it is read.
        Steps(1);
        var (shown, gems) = (offer.moneyCostLabel.Label.Text, player.gemCount);
        offer.OnAdd5Moves();
        // The number on the label and the gems that are taken must agree, whatever the player was
        // when the offer opened.
        Assert.Equal(($"{price}", price, ""), (shown, gems - player.gemCount, player.nextDiscountOutOfMoveTime));
    }

    [Fact]
    public void WhoDeclinesMoreMovesAlthoughAnEventAsksHasLost()
    {
        Begin(goal: 90);
        Level.moves = 1;
        Drag((3, 3), (2, 3));
        var clock = AwaitOffer().LabelCountdown.Label;
        PopupPanelManager.Show<ToyCarRacingLevelQuitConfirm>(new QuitRequest(QuitSource.GameFailedQuit));
        Until(static () => Shown<QuitPrompt>()?.IsShowingOrHiding() is false);
        // The countdown of the offer has to stand still while the question lies over it. In 180
        // steps, three seconds, it would otherwise have moved on.
        var left = clock.Text;
        Steps(180);
        Assert.Equal(left, clock.Text);
        Shown<QuitPrompt>()!.OnClose();
        Until(static () => Shown<PopupGameLose>() is not null);
    }

    /// <summary>They would be worth nothing there.</summary>
    [Fact]
    public void NoMovesAreSoldForABoardThatNobodyCanStir()
    {
        var player = Begin(goal: 90, rows: ["r r b r", "b g y g"]);
        Level.moves = 1;
        // Blue and red change places in the upper row and make three reds with the last move. The
        // goal of 90 is still far off, so the level is lost.
        Drag((1, 2), (1, 3));
        // It waits for either window, so that an unwanted offer fails at the assertion and not by
        // waiting in vain.
        Until(static () => Shown<LevelStart>() is not null || Shown<AddFiveStep>() is not null);
        Assert.Equal((null, 60, 5), (Shown<AddFiveStep>(), player.gemCount, player.stamina.count));
    }

    /// <summary>The birds' extra levels lie beside the road.</summary>
    [Theory]
    [InlineData(LevelGroupType.Main, 2411)]
    [InlineData(LevelGroupType.Bonus, 2410)]
    public void BehindTheLastLevelTheRoadGoesOnWithAnExtraOne(LevelGroupType type, int next)
    {
        GameManager_N.Instance!.InitUser();
        var player = Begin(goal: 3, id: ExtraLevel);
        player.match3Data.level = 2410;
        // Both cases play the same level, and only the type of its group differs: on the main road
        // 2410 becomes 2411, as a bonus it stays 2410.
        GameManager_N.Instance.CurrLevelStatus = new(UserModel.Current!, ExtraLevel, type);
        Drag((3, 3), (2, 3));
        Until(static () => Shown<PopupGameComplete>() is not null);
        Assert.Equal(next, player.match3Data.level);
    }

    /// <summary>The last round ends while the advert is watched, and nobody offers moves that are there.</summary>
    [Fact]
    public void MovesOfABalloonGoOnWithTheLevelThatHadJustRunOut()
    {
        Begin(goal: 90).match3Data.level = 20;
        _ = AdvertisementManager.Instance;
        Steps(300);
        // The falling count brings the balloon, and the 1 at the end makes the next swap the last.
        foreach (var left in new[] { 7, 6, 5, 4, 1 }) Level.moves = left;
        Assert.True(Controller.hotAirBalloon!.Owner.Active);
        Drag((3, 3), (2, 3));
        // The balloon is touched in the short time when the count is 0 but the round still runs.
        // Its 3 moves then arrive before the level is taken for lost.
        Until(static () => Level.moves == 0);
        Controller.OnClickRabbit();
        Until(static () => Controller.IsOperatable());
        Assert.Equal((3, 0), (Level.moves, Controller.levelLog.failedCount));
    }

    [Theory]
    [InlineData(GameResult.Pass, false)]
    [InlineData(GameResult.Fail, true)]
    [InlineData(GameResult.Quit, true)]
    public void ABalloonComesToThoseWhoHaveNotJustWon(GameResult last, bool comes)
    {
        Begin(goal: 90).match3Data.level = 20;
        // What is set after Begin still counts, as the result of the last level is looked at when
        // the moves run low.
        GameManager_N.Instance!.GameResult = last;
        Steps(300);
        foreach (var left in new[] { 7, 6, 5 }) Level.moves = left;
        Assert.Equal(comes, Controller.hotAirBalloon!.Owner.Active);
    }

    [Theory]
    [InlineData(false, 5, LevelLogResult.QuitLevelWithoutSwap)]
    [InlineData(true, 4, LevelLogResult.QuitLevel)]
    public void LeavingCostsALifeOnceTheLevelHasBegun(bool moves, int lives, LevelLogResult result)
    {
        var player = Begin(goal: 90);
        if (moves) Drag((3, 3), (2, 3));
        Until(static () => Controller.IsOperatable());
        Controller.UserChoseQuitLevel();
        // Without a swap no question is awaited. After one, the window must be fully open before
        // it is answered.
        Until(() => !moves || Shown<LevelQuit>()?.IsShowing() is false);
        Shown<LevelQuit>()?.OnQuitClick();
        // After a swap this comes on top of the answer in the window, and still only one life is
        // gone.
        Controller.ComfirmQuitGame();
        Assert.Equal((lives, result), (player.stamina.count, Controller.levelLog.result));
    }

    /// <summary>The pieces of the house would not wear it.</summary>
    [Fact]
    public void NobodyPaysInTheHouseForAnotherLookOfThePieces()
    {
        Begin(goal: 90);
        Assert.False(PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open<PopupSetting>()!.Pieces.Item.Active);
    }

    /// <summary>The next level helps those who gave one up, whichever way they went.</summary>
    [Theory]
    [InlineData(false, GameResult.Pass)]
    [InlineData(true, GameResult.Quit)]
    public void ALevelThatIsLeftThroughTheSettingsWasNotWon(bool moves, GameResult result)
    {
        Begin(goal: 90);
        // It starts as a win, so the first case shows that leaving without a swap keeps the result
        // and the second that a swap turns it into Quit.
        GameManager_N.Instance!.GameResult = GameResult.Pass;
        if (moves) Drag((3, 3), (2, 3));
        Until(static () => Controller.IsOperatable());
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameReplay).Open<PopupGameReplay>()!.PressRoomcraft();
        Assert.Equal(result, GameManager_N.Instance.GameResult);
    }

    [Fact]
    public void WhoIsAskedWhetherToLeaveWhileTheLastGoalIsMetStaysForTheParty()
    {
        var player = Begin(goal: 3);
        Drag((3, 3), (2, 3));
        // The move is counted but the pieces are still on their way, so the question comes up
        // before the win is known.
        Until(static () => Level.moves == 2);
        Controller.UserChoseQuitLevel();
        Until(static () => Controller.PlayStep is LevelPlayStep.JammingTime && Shown<LevelQuit>()?.IsShowing() is false);
        // The answer comes when the finale has already begun. It must cost no life and must not
        // take the win away.
        Shown<LevelQuit>()!.OnQuitClick();
        Until(static () => Shown<PopupGameComplete>() is not null);
        Assert.Equal((5, 20), (player.stamina.count, player.match3Data.level));
    }

    [Fact]
    public void AnAttemptThatTheGameIsLeftInIsNotedUntilItEnds()
    {
        var game = GameManager_N.Instance!;
        game.InitUser();
        Begin(goal: 90);
        Until(static () => Controller.IsOperatable());
        game.User!.OnUserLogout(throughDay: true);
        // The note holds the attempt as it stands, with all 3 moves left. Leaving properly
        // afterwards has to remove it.
        Assert.Equal((LevelLogResult.QuitApp, 3), (game.User.OfflinelevelLog?.result, game.User.OfflinelevelLog?.currMoves));
        Controller.ComfirmQuitGameWithoutMove();
        Assert.Null(game.User.OfflinelevelLog);
    }

    /// <summary>Lines come as a pair, as soon as there is room for both. While they are endless, they cost nothing.</summary>
    [Theory, InlineData(false, 1), InlineData(true, 2)]
    public void PropsThatWereTakenAlongLieOnTheFirstBoard(bool isEndless, int left)
    {
        var counted = new List<HeadStartBoosterType>();
        GlobalEventObserver.UseHeadStartBoosterEvent += counted.Add;
        var game = GameManager_N.Instance!;
        game.InitUser();
        // Stock and choice have to be there before Begin, which lays the props on the board.
        game.User!.SetPropBase(SysteItemType.StartProp, StartPropType.Stripe, 2);
        game.AddSelectedStatrProp(StartPropType.Stripe, 1);
        if (isEndless) game.EndlessStartProps.Add(StartPropType.Stripe);
        Begin(goal: 90);
        Until(static () => Controller.IsOperatable());
        // One prop gives both directions. They are sorted because their cells are chosen elsewhere
        // and may come in either order.
        Assert.Equal(
            [BombType.Horizontal, BombType.Vertical],
            Board.AllCells().Where(static cell => cell.element?.type is ElementType.Bomb).Select(static cell => (BombType)cell.element!.subType).Order());
        // Lying on the board costs nothing yet. The prop is taken from the stock with the first
        // swap, so a player who leaves before it keeps both.
        Assert.Equal(2, game.User.GetStartProp(StartPropType.Stripe, true));
        Drag((3, 3), (2, 3));
        Until(static () => Level.moves == 2);
        Assert.Equal((left, 0), (game.User.GetStartProp(StartPropType.Stripe, true), game.SelectedStartPropDict.Count));
        Assert.Equal([HeadStartBoosterType.Rocket], counted);
    }

    [Fact]
    public void WhatIsTakenAlongIsSeenWhileThereIsRoomBeforeTheCurtains()
    {
        Begin(goal: 90);
        foreach (var cell in Board.AllCells().Where(static cell => cell.row < 2)) cell.Curtain = new(new(isOpen: false), cell.row, cell.col);
        // Curtains hide the 12 cells of rows 0 and 1, and the 12 above are free. The first 6 cells
        // to be chosen must therefore all be free ones.
        Assert.DoesNotContain(Controller.GetCellsPropReplace()!.Take(6), static cell => cell.IsUnderClosedCurtain);
    }

    [Fact]
    public void TheBoardGetsAsDarkForAPropThatIsPressedTwiceInAHurry()
    {
        Begin(goal: 90);
        var veil = Controller.gridMaskForUseProp!;
        veil.Show(PropsType.Spoon);
        Steps(60);
        // A showing that nobody disturbed gives the measure for the hurried one below.
        var dark = Darkness(veil);
        veil.Hide();
        veil.Show(PropsType.Spoon);
        // Three steps stop the veil in the middle of its way. A new showing that took this half
        // darkness for its goal would end too light.
        Steps(3);
        veil.Hide();
        veil.Show(PropsType.Spoon);
        Steps(60);
        Assert.Equal(dark, Darkness(veil));
        // It goes as softly as it comes.
        veil.Hide();
        Steps(3);
        // After 3 steps it must be neither gone nor still at full darkness, which shows that it
        // fades.
        Assert.InRange(Darkness(veil)[0], 0.1f, dark[0] - 0.1f);
        Steps(30);
        Assert.False(veil.Owner.Active);

        static List<float> Darkness(GridMaskForUseProp veil) => [.. veil.GetAllBelow<SpriteRenderer>().Select(static part => part.Color.A)];
    }

    [Fact]
    public void EscapeAtTheQuestionOfAnEventMeansToStay()
    {
        Begin(goal: 90);
        foreach (var ask in new Action<QuitRequest>[]
        {
            static request => PopupPanelManager.Show<LuckyStreakPomptAddFive>(request),
            static request => PopupPanelManager.Show<ToyCarRacingLevelQuitConfirm>(request),
            static request => PopupPanelManager.Show<SummerPromptQuitLevel>(request),
        })
        {
            // Leaving would run this action and fail the test, so staying shows in its silence.
            ask(new(QuitSource.QuitWithMove, static () => Assert.Fail("The player has left")));
            Until(static () => Shown<PopupPanel>()?.IsShowingOrHiding() is false);
            // Despite its name, this call is what sends the window away. The next one opens only
            // after that, as Shown finds the first panel there is.
            Shown<PopupPanel>()!.CanEscape();
            Until(static () => Shown<PopupPanel>() is null);
        }
    }

    [Fact]
    public void WhoIsStillSurprisedPicksNoProp() => Assert.Equal(PropsType.None, PressSpoon(HastyTouches.Surprise).activeProp);

    /// <summary>An aimed prop would glow over the question, too.</summary>
    [Fact]
    public void WhoAsksToLeaveAimsNoMore()
    {
        var props = AimSpoon();
        Controller.UserChoseQuitLevel();
        Assert.Equal(PropsType.None, props.activeProp);
    }

    [Fact]
    public void TheBackKeyPutsAPropAwayThenOpensTheDrawerAndClosesIt()
    {
        var props = AimSpoon();
        // The first press puts the spoon away and leaves the drawer shut, the second opens it, the
        // third closes it.
        foreach (var isOpen in new[] { false, true, false })
        {
            // A second press in a hurry does nothing.
            for (var press = 0; press < 2; press++)
            {
                Pointer.Push(new(InputKind.Key, Key: Key.Escape));
                // Nine steps are too few for another press to count. With the 30 after the loop
                // enough time has passed for the next one.
                Steps(9);
            }
            Steps(30);
            Assert.Equal((PropsType.None, isOpen), (props.activeProp, SettingsBar.Current!.IsOpen));
        }
    }

    /// <summary>Neither plays on the board yet, where a prop may be aimed.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void ATouchOrASwipeBesideTheDrawerOnlyClosesIt(int way)
    {
        var props = AimSpoon();
        SettingsBar.Current!.SwitchActiveState(playSound: false);
        Steps(60);
        // With 0 the finger stays where it is, with 100 it swipes. In both cases the drawer closes
        // and the spoon stays aimed.
        foreach (var (kind, x) in new[] { (InputKind.Down, 540), (InputKind.Move, 540 + way), (InputKind.Up, 540 + way) })
        {
            Pointer.Push(new(kind, new(x, 900)));
            Steps(2);
        }
        Assert.Equal((PropsType.Spoon, false), (props.activeProp, SettingsBar.Current.IsOpen));
    }

    private static AddFiveStep AwaitOffer()
    {
        // No offer yet gives null, which is not false, so the wait covers both its coming and its
        // opening.
        Until(static () => Shown<AddFiveStep>()?.IsShowingOrHiding() is false);
        return Shown<AddFiveStep>()!;
    }

    /// <summary>
    /// The first of its kind in the world, or null. A base type such as QuitPrompt or PopupPanel
    /// finds the windows derived from it.
    /// </summary>
    private static T? Shown<T>() where T : Component => World.First<T>();

    /// <summary>Who is still busy with the board would touch the first finales away.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void TheFirstFinalesAreSeenToTheirEnd(int level, bool canBeSkipped)
    {
        Begin(goal: 3, id: level);
        Drag((3, 3), (2, 3));
        Until(static () => Shown<PopupGameComplete>() is not null);
        // Once the word of completion has gone the finale plays, and the trigger that takes a
        // touch to skip it must be active from level 5 on only.
        Until(static () => Shown<PopupGameComplete>() is null);
        Assert.Equal(canBeSkipped, Controller.trigger!.Active);
    }

    /// <summary>What is sold after many losses can be used in the next attempt: the spoon comes with level 26, before all others.</summary>
    [Theory]
    [InlineData(25, false)]
    [InlineData(26, true)]
    public void NothingIsOfferedThatIsStillLocked(int level, bool isOffered)
    {
        GameManager_N.Instance!.InitUser();
        PropConfig.Current.Init();
        // The level is set after Begin, which makes a new player at level 19.
        Begin(goal: 90).match3Data.level = level;
        GameManager_N.Instance.CurrLevelStatus = UserModel.Current!.LevelStatus;
        // Four attempts stand for the many losses after which something is offered.
        UserModel.Current.LevelStatus.PlayCount = 4;
        Controller.OfferAgain();
        Steps(30);
        Assert.Equal(isOffered, Shown<PropBuyBox>() is not null);
    }

    /// <summary>
    /// Returns the player with the amounts that tests count from: 100 coins, 60 gems, 5 lives and
    /// level 19. Records in more are keyed by row and column with row 0 at the bottom, so (3, 3) is
    /// the red piece in the top row of Rows.
    /// </summary>
    private PlayerData Begin(int goal, Dictionary<(int, int), string>? more = null, int id = 1, string[]? rows = null)
    {
        // The player has to be in place before the scene is built, as the level reads and pays
        // this one.
        var player = PlayerData.current = new() { cointCount = 100, gemCount = 60, mainLevel = 21, match3Data = { level = 19 }, stamina = { count = 5 } };
        player.match3Data.Repair();
        AddMovesConfig.Instance.Init();
        var level = new SmallLevel(rows ?? Rows) { Level = RedGoal.Replace("NUM", $"{goal}").Replace("ID", $"{id}") };
        // These come after the rows and take precedence over the words there.
        foreach (var ((row, col), record) in more ?? []) level[row, col] = record;
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(level.Create());
        Until(static () => LevelController.current?.IsOperatable() is true);
        return player;
    }

    private LevelBottomBar AimSpoon()
    {
        var props = PressSpoon(static () => { });
        Assert.Equal(PropsType.Spoon, props.activeProp);
        return props;
    }

    /// <summary>
    /// Gives the user one spoon, begins a level and presses the spoon's button. What is passed as
    /// before runs when the board is ready, right before the press, and can so make the press fail.
    /// </summary>
    private LevelBottomBar PressSpoon(Action before)
    {
        GameManager_N.Instance!.InitUser();
        UserModel.Current!.SetPropBase(SysteItemType.Prop, PropsType.Spoon, 1);
        Begin(goal: 90);
        var props = Controller.bottomBar!;
        before();
        props.GetItem(PropsType.Spoon)!.Get<LevelBottomBarItem>()!.OnCliked();
        return props;
    }

    /// <summary>
    /// Points have the column as x and the row as y. No step passes between touch and release, so
    /// the time between two taps is just what a test puts there.
    /// </summary>
    private static void Tap(int row, int col, float slip = 0)
    {
        Finger.Began.Call(new(col, row));
        Finger.Moved.Call(new(col + slip, row));
        Finger.Ended.Call(new(col + slip, row));
    }

    /// <summary>
    /// The target is a fraction so that a drag can end within a cell or beyond the board. The
    /// caller has to let time pass, as nothing is stepped here.
    /// </summary>
    private static void Drag((int Row, int Col) from, (float Row, float Col) to)
    {
        Finger.Began.Call(new(from.Col, from.Row));
        // A finger slips aside a little before it goes.
        Finger.Moved.Call(new(from.Col + 0.35f, from.Row));
        Finger.Moved.Call(new(to.Col, to.Row));
        Finger.Ended.Call(new(to.Col, to.Row));
    }
}
