/*
 * Plays small boards of the chip game and checks what boosters, touches, gem purchases and head
 * starts do to them. A test lays a board with Play, readies a booster through Use or UseBooster,
 * lets time pass with Steps or Settle, and then reads the board, the level and the player. World,
 * Board, Level, Pointer and PlayerData.current are global, so a value set in one place is seen by
 * the game everywhere. Where a booster is used by hand, it gets some steps to become selected
 * before the board is touched.
 */
using Match3;
using Popup;
using Velvet.ChipCore;
using Velvet.Popups;
using Velvet.Shop;

namespace Velvet.Tests.Chip;

/// <summary>Boosters of the tray, aimed with the pointer.</summary>
public sealed class AimedBoosterTests : ChipTest
{
    /// <summary>
    /// xUnit builds the class anew for each test, so gems spent or boosters bought by one test do
    /// not reach the next.
    /// </summary>
    public AimedBoosterTests()
    {
        PlayerData.current = new() { match3Data = { level = 50 } };
        PlayerData.current.match3Data.Repair();
    }

    [Fact]
    public void ARocketLeavesWhatIsBroughtDownOnItsCell()
    {
        // Rows are written from the top down and y counts from the bottom, so the d in the middle
        // row is the cell (0, 2) that the rocket is aimed at.
        Play([["b", "g"], ["o", "b"], ["d", "y"], ["r", "p"], ["@", "g"]]);
        Use<BoosterHBomb>(0, 2);
        Assert.Equal(ChipType.BringDown, Board.GetSlot(0, 2)!.GetChip()!.chipType);
        // Chips that the pool no longer counts as spawned are left out; one that is still spawned
        // must belong to a slot, or it would hang over the board without a place.
        Assert.All(World.All<Velvet.ChipCore.Chip>().Where(static chip => SpawnPool.IsSpawned(chip.Owner)), static chip => Assert.NotNull(chip.parentSlot));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("r*")]
    [InlineData("r!")]
    [InlineData("@")]
    [InlineData("l")]
    public void ARocketSetsOffThePowerOnItsCell(string power)
    {
        Play([["b", "g", "y"], ["o", "r", "b"], ["o", power, "p"], ["r", "p", "y"], ["p", "g", "g"]]);
        var before = Board.Chips().Count;
        // The sweet rolls up or down, not along the row.
        RandomSource.SetSeed(2);
        Use<BoosterHBomb>(1, 2);
        // The row holds three chips, so the rocket alone can account for three at most; a loss of
        // more than three shows that the power went off as well.
        Assert.True(before - Board.Chips().Count > 3, $"{before} before, {Board.Chips().Count} after");
        Assert.Empty(Errors);
    }

    /// <summary>
    /// In the first case the blow takes H2 down to H1 and the hammer is used up. The other two
    /// cells read the same afterwards, and the hammer stays in hand.
    /// </summary>
    [Theory]
    [InlineData("_:O11.5.H2", "_:O11.5.H1", true)]
    [InlineData("_:O12", "_:O12", false)]
    [InlineData("c", "c", false)]
    public void AHammerHitsOrIsNotSpent(string before, string after, bool isSpent)
    {
        Play([[before, "b", "@"]]);
        var booster = World.First<BoosterMagicHammer>()!;
        booster.UseBooster();
        Steps(20);
        Tap(ScreenPoint(0, 0));
        Settle();
        // Spending is read from onSelect: a hammer that has struck is no longer selected, one that
        // was refused still is.
        Assert.Equal((after, !isSpent), (ChipPicture.WordOf(Board.GetSlot(0, 0)), booster.onSelect));
    }

    [Fact]
    public void AHammerBreaksNoBagThatTheGoalNeeds()
    {
        // The goal asks for two O1 and the board shows only one, on the second cell. The other has
        // yet to come out of the bag, so a bag broken now would put the goal out of reach.
        Play([["_:O6.0.1", "b:O1", "g", "b", "@"]], goals: "O1:2");
        var (hammer, bag) = (World.First<BoosterMagicHammer>()!, World.First<PastryBag>()!);
        hammer.UseBooster();
        Steps(20);
        Tap(ScreenPoint(0, 0));
        Settle();
        Assert.Equal((false, true), (bag.isCrushed, hammer.onSelect));
        // The refused hammer is still selected and has to be put back first. Ending the turn then
        // lets the bag bring out what the goal needs, after which the same blow is accepted.
        hammer.CancelBooster();
        Level.TurnEnd();
        Settle();
        // Now both jails lie there.
        Use<BoosterMagicHammer>(0, 0);
        Assert.True(bag.isCrushed);
    }

    [Theory]
    [InlineData(true, 0), InlineData(true, 1)]
    [InlineData(false, 0), InlineData(false, 1)]
    public void RocketAndCandyBagOpenDrinksOfAnyColour(bool isRocket, int x)
    {
        // The drinks in columns 0 and 2 differ in their middle number, 5 and 1. Aimed at either
        // column 0 or column 1, both boosters must take the two of them from H3 to H2, one step
        // and no more.
        Play([["_:O11.5.H3", "b", "_:O11.1.H3", ".", "g", "@"]]);
        if (isRocket) Use<BoosterHBomb>(x, 0);
        else Use<BoosterCandyPack>(x, 0);
        Assert.Equal(("_:O11.5.H2", "_:O11.1.H2"), (ChipPicture.WordOf(Board.GetSlot(0, 0)), ChipPicture.WordOf(Board.GetSlot(2, 0))));
    }

    [Fact]
    public void TheCollectorCountsItsColour()
    {
        PlayerData.current!.collectorData.colorType = ColorType.GREEN;
        Play([["g", "r", "b", "r"], ["b", "p", "@", "y"]]);
        // The upper row is y 1, so the first blow lands on b and adds nothing, while the second
        // lands on g, the colour that is collected.
        Use<BoosterMagicHammer>(2, 1);
        Assert.Equal(0, PlayerData.current.collectorData.itemCountTmp);
        Use<BoosterMagicHammer>(0, 1);
        Assert.Equal(1, PlayerData.current.collectorData.itemCountTmp);
    }

    [Fact]
    public void WhoIsStillSurprisedPicksNoBooster()
    {
        Play([["r", "r", "b", "r"], ["b", "g", "@", "g"]]);
        var booster = World.First<BoosterMagicHammer>()!;
        HastyTouches.Surprise();
        booster.UseBooster();
        // Twenty steps are enough for a hammer to be selected elsewhere in these tests, so one
        // that is still unselected here was turned away and is not merely late.
        Steps(20);
        Assert.False(booster.onSelect);
    }

    [Fact]
    public void ASlipOfTheFingerUsesNeitherTheBoosterNorAMove()
    {
        // Exchanging the b at (2, 1) with the r on its right would make r r r, so a swap that
        // slipped through would show both in the row and in the move count.
        Play([["r", "r", "b", "r"], ["b", "g", "@", "g"]]);
        var booster = World.First<BoosterMagicHammer>()!;
        booster.UseBooster();
        Steps(20);
        var (from, to) = (ScreenPoint(2, 1), ScreenPoint(3, 1));
        // The finger goes down on one chip and is lifted on its neighbour, which without a booster
        // in hand would be a swipe. One step follows each event so that they are handled in turn.
        foreach (var touch in new InputEvent[] { new(InputKind.Down, from), new(InputKind.Move, to), new(InputKind.Up, to) })
        {
            Pointer.Push(touch);
            Steps(1);
        }
        Settle();
        Assert.Equal(
            (true, 30, "r r b r"),
            (booster.onSelect, Level.MoveCount, string.Join(' ', Enumerable.Range(0, 4).Select(static x => ChipPicture.WordOf(Board.GetSlot(x, 1))))));
    }

    [Fact]
    public void ATapBesideTheBoardIsNoSwipeOfTheChipThatWaits()
    {
        Play([["r", "b", "r", "r"], ["b", "g", "y", "g"]]);
        var from = ScreenPoint(1, 1);
        Tap(from, 3);
        Steps(15);
        // Twice the way from column 1 to column 0 ends at column -1, beside the board. Read as a
        // swipe to the left, it would exchange b and r, make r r r and cost a move.
        Tap(from + 2 * (ScreenPoint(0, 1) - from), 3);
        Settle();
        Assert.Equal(30, Level.MoveCount);
    }

    /// <summary>A finger slips a little, also over the rim, and from one step to the next it comes past the neighbour and the end of the board.</summary>
    [Theory]
    [InlineData(0, -35), InlineData(0.45f, 35)]
    public void AQuickSwipeOverTheEdgeSwaps(float rim, float slip)
    {
        Play([["r", "b", "r", "r"], ["b", "g", "y", "g"]]);
        var outwards = ScreenPoint(1, 1) - ScreenPoint(1, 0);
        // Row 1 is the top row, so this points off the board and is one cell long. A rim of 0.45
        // starts almost half a cell above the centre and slips 35 further out; a rim of 0 starts
        // at the centre and slips 35 inwards.
        var from = ScreenPoint(1, 1) + rim * outwards;
        // The finger ends three columns to the left of column 1, past both the neighbour and the
        // edge. The swap must still be made with the chip at (0, 1), which joins three r.
        var (slipped, beside) = (from + slip * outwards.Normalized, from + 3 * (ScreenPoint(0, 1) - ScreenPoint(1, 1)));
        foreach (var touch in new InputEvent[] { new(InputKind.Down, from), new(InputKind.Move, slipped), new(InputKind.Move, beside), new(InputKind.Up, beside) })
        {
            Pointer.Push(touch);
            Steps(1);
        }
        Settle();
        Assert.Equal(29, Level.MoveCount);
    }

    /// <summary>Also when the two touches lie close together, or one above the other.</summary>
    [Theory]
    [InlineData(30, 0, -30, 0), InlineData(0, -30, 0, 30)]
    public void TwoNeighboursThatAreTouchedChangePlaces(float x, float y, float nextX, float nextY)
    {
        Play([["r", "r", "b", "r"], ["b", "g", "@", "g"]]);
        // Both touches are full taps, so it is the pair of them that makes the swap. It completes
        // r r r and therefore counts, taking the moves from 30 to 29.
        Tap(ScreenPoint(2, 1) + new Vector2(x, y));
        Tap(ScreenPoint(3, 1) + new Vector2(nextX, nextY));
        Settle();
        Assert.Equal(29, Level.MoveCount);
    }

    [Fact]
    public void AChipAnswersATouchAlsoInItsNextLife()
    {
        Play([["b", "g", "@"]]);
        var chip = Board.GetSlot(0, 0)!.GetChip()!;
        chip.OnClick();
        chip.HideChip(false);
        var next = Board.GetNewSimpleChip(0, 0, Board.GetSlot(0, 0)!.Transform.Position, chip.id)!;
        // Without this the test would prove nothing: it has to be the very object that was clicked
        // and hidden, now back from the pool, and not a new one with a clean state.
        Assert.Same(chip, next);
        var events = Level.eventCount;
        next.OnClick();
        Assert.Equal(events + 1, Level.eventCount);
    }

    /// <summary>A curious touch of its card only tells what it does.</summary>
    [Theory]
    [InlineData(10, 0), InlineData(9, 9)]
    public void AShuffleIsPaidWithGemsOnceTheTrayIsTouched(int before, int after)
    {
        Play([["r", "o", "y", "g"], ["g", "r", "o", "y"], ["y", "g", "r", "o"], ["o", "y", "r", "r"]]);
        PlayerData.current!.gemCount = before;
        var (chips, moves) = (Board.Chips().ConvertAll(static chip => chip.id), Level.MoveCount);
        var shuffle = World.First<BoosterShuffle>()!;
        shuffle.UseBooster();
        Steps(60);
        // Selecting the shuffle costs nothing yet, so the gems are untouched in both cases. The
        // price is 10, and with 9 the shuffle is not selected at all.
        Assert.Equal((before, before >= 10), (PlayerData.current.gemCount, shuffle.onSelect));
        if (shuffle.onSelect) Tap(ScreenPoint(0, 0));
        Steps(180);
        Assert.Equal((after, moves), (PlayerData.current.gemCount, Level.MoveCount));
        // The two numbers are equal only in the case with 9 gems, where the chips must keep their
        // order; where 10 gems were paid, the order must have changed.
        Assert.Equal(before == after, chips.SequenceEqual(Board.Chips().ConvertAll(static chip => chip.id)));
        Assert.Empty(GameMain.FindSolutions());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(60, 0, 3), InlineData(59, 59, 0)]
    public void ABoosterThatIsMissingIsOfferedForGems(int before, int after, int count)
    {
        Play([["b", "g", "@"]]);
        var player = PlayerData.current!;
        (player.gemCount, player.match3Data.ingameBooster) = (before, [0, 2, 2, 0, 0]);
        // Gems and stock are changed after the board was laid, so the cards of the tray have to be
        // told to read their counts again.
        Match3GameUI.Instance.UpdateTextBoosterCount();
        // With no hammer in stock this opens the offer instead of selecting the booster. The offer
        // costs 60 gems for three hammers: 60 becomes 0 and 3, while 59 stays 59 and brings none.
        World.First<BoosterMagicHammer>()!.UseBooster();
        Steps(60);
        World.First<PopupPurchaseBooster>()!.BuyButtonPressed();
        Steps(240);
        Assert.Equal((after, count, count), (player.gemCount, player.match3Data.GetIngameBoosterCount(BoosterType.Hammer), Match3GameUI.Instance.Tray.Cards[0].Count));
        Assert.Equal(0, Level.throwingMoveEffectCount);
        Assert.Empty(Errors);
    }

    [Fact]
    public void BoughtBoostersCountWhenTheyArrive()
    {
        Play([["b", "g", "@"]]);
        PlayerData.current!.match3Data.AddIngameBooster(BoosterType.Hammer, 5);
        new RewardItemController(RewardType.IngameBoosterHammer, 5).CollectWithoutTarget();
        Steps(30);
        // The stock was raised before the reward was collected, and the card has to catch up with
        // it. The expected number is read from the stock, so it does not matter how many hammers
        // the player began with.
        Assert.Equal(PlayerData.current.match3Data.GetIngameBoosterCount(BoosterType.Hammer), Match3GameUI.Instance.Tray.Cards[0].Count);
    }

    [Fact]
    public void TheBackKeyPutsABoosterBackAndOpensNothing()
    {
        Play([["b", "g", "@"]]);
        var booster = World.First<BoosterMagicHammer>()!;
        booster.UseBooster();
        Steps(20);
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(2);
        // The key press must be used up by putting the hammer back; if it went further, the same
        // press would open a popup too.
        Assert.Equal((false, false), (booster.onSelect, PopupSystem.Instance!.IsShowingPopup()));
    }

    /// <summary>Of a thousand orders of so few colours, at times none is free of matches.</summary>
    [Fact]
    public void FourColoursCanBeShuffledAgainAndAgain()
    {
        // The rows are shifted by 0, 2, 5, 7, 10 and so on, which is 2 or 3 more from row to row.
        // With four colours no chip equals its neighbour beside or below it, so the board begins
        // without a match.
        Play([.. Enumerable.Range(0, 9).Select(static row => Enumerable.Range(0, 9).Select(column => $"{"royg"[(column + 2 * row + row / 2) % 4]}").ToArray())]);
        // Eight shuffles at 10 gems each use up exactly 80, so a remainder would mean that one of
        // them did not take place.
        PlayerData.current!.gemCount = 80;
        for (var i = 0; i < 8; i++)
        {
            World.First<BoosterShuffle>()!.UseBooster();
            Steps(20);
            Tap(ScreenPoint(0, 0));
            Steps(180);
        }
        Assert.Equal((0, 0), (PlayerData.current.gemCount, GameMain.FindSolutions().Count));
    }

    [Fact]
    public void AShuffleThatFindsNoBoardCostsNothing()
    {
        // Only the candy can do something here, wherever the others lie.
        Play([["r", "l", "g"]]);
        PlayerData.current!.gemCount = 10;
        World.First<BoosterShuffle>()!.UseBooster();
        Steps(20);
        Tap(ScreenPoint(0, 0));
        Settle();
        // Ten gems are the price of one shuffle, so having them still means that nothing was
        // charged. The level must also be playable after the search has failed.
        Assert.Equal((10, true), (PlayerData.current.gemCount, Level.isPlaying));
    }

    [Fact]
    public void MovesOfAnAdvertComeWithTheFirstMove()
    {
        Play([["b", "g", "@"]], prepare: static () => Level.AddAdvertMoves());
        // The level begins with 30 moves and the advert adds 4. None may still be in flight, or
        // the counter would go on changing.
        Assert.Equal(34, Level.MoveCount);
        Assert.Equal(0, Level.throwingMoveEffectCount);
    }

    [Fact]
    public void PowersBroughtAlongCanBeSwapped()
    {
        Play([["r:O1", "b", "o:O1", "b", "r:O1", "p:TN1", "g", "y", "@"]], prepare: static () => Level.TakeHeadStart(HeadStartBoosterType.Bomb));
        // Only g and y become bombs, and they lie side by side. Each b is free itself, but both
        // its neighbours carry O1, so a power there could not be swapped; p carries TN1 and is
        // passed over as well.
        Assert.Equal("r:O1 b o:O1 b r:O1 p g* y* @", string.Join(' ', Enumerable.Range(0, 9).Select(static x => ChipPicture.WordOf(Board.GetSlot(x, 0)))));
    }

    [Fact]
    public void PowersBroughtToARoadDoNotKeepItFromStarting()
    {
        Play(
            [["b", "g", "_:O6.1.1"], ["o", "r", "b"], ["p", "b", "p"]],
            GoalTarget.Lanternway,
            road: "00:20",
            prepare: static () => Level.TakeHeadStart(HeadStartBoosterType.Bomb));
        Assert.Equal(2, Board.Chips().Count(static chip => chip.chipType == ChipType.SimpleBomb));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWonLevelCannotBeGivenUp()
    {
        Play([["r", "r", "b", "r"], ["b", "g", "@", "g"]], goals: "N1:3");
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        Settle();
        Assert.True(Level.isGameResult);
        // The button is called directly and not through the pointer, so the popup cannot be
        // missing just because something covers the button.
        World.First<CurrencyUIView>()!.settingButton.Clicked.Call();
        Assert.Null(World.First<PopupSetting>());
    }
}
