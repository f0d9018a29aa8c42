/*
 * Plays small drawn boards and checks what crows, pastry bags, slime, jars, yarn and other blocks
 * do, and when they must hold still. Play builds a board from rows of words, a test hits blocks
 * with BlockCrush or a booster, and EndTurn lets the turn run out before Row or CountOf reads the
 * result. The rows are drawn from the top, while y counts from the bottom, so the last row is y 0.
 * Tests that care about a moment within a turn call Level.TurnEnd and step the world themselves.
 */
using Match3;
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>What blocks do by themselves at the end of a turn, and what stops them.</summary>
public sealed class ActingBlocksTests : ChipTest
{
    /// <summary>Also before the first move, and what the player brings along waits too.</summary>
    [Fact]
    public void NothingHappensOnTheBoardWhileAPartOfItTurns()
    {
        // Counts the checks made while something turned; at zero the test would have proved
        // nothing, which is why it is asserted below.
        var held = 0;
        Play(
            [["b", "g", "r", "y", "o"], ["o", "p", "b", "g", "b"], ["g", "y", "o", "r", "r"]],
            turns: "11:3C",
            prepare: static () => Level.TakeHeadStart(HeadStartBoosterType.Bomb),
            watch: () =>
            {
                // During the first setting of the board the bomb brought along must not be there
                // yet, and while animate is above zero no match may run.
                if (!Level.isFirstBoardSetting) return;
                Assert.DoesNotContain(Board.Chips(), static chip => chip.chipType == ChipType.SimpleBomb);
                if (Level.animate == 0) return;
                held++;
                Assert.Equal(0, Level.matching);
            });
        Assert.True(held > 0);
        Assert.Contains(Board.Chips(), static chip => chip.chipType == ChipType.SimpleBomb);
    }

    /// <summary>The chip in it falls when the board has been at rest for a while.</summary>
    [Fact]
    public void ABoardIsStirredWhenAJailTakesTheLastMoveWithIt()
    {
        Play([["b:DDL", "r:O1", "r:DDL"], ["r:DDL", "_", "g:DDL"], ["g:DDL", "_", "y:DDL"]]);
        Assert.NotEmpty(GameMain.FindMoves(false));
        Level.EventCounter();
        // This is the jail in the middle of the top row: y is 2 for the first of three rows.
        Board.GetBlock(1, 2)!.BlockCrush(-1, -1);
        Steps(300);
        Assert.Equal(1, Level.shuffleOccurredCount);
        Assert.NotEmpty(GameMain.FindMoves(false));
    }

    [Fact]
    public void ACrowChangesPlacesWithItsOnlyNeighbour()
    {
        // The crow has a chip on one side alone, so it can but go back and forth: it trades places
        // with b in the first turn and again in the second.
        Play([["_:O4", "b", ".", "@", "g"]]);
        EndTurn();
        Assert.Equal("b _:O4 . @ g", Row(0));
        EndTurn();
        Assert.Equal("_:O4 b . @ g", Row(0));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoCrowsNeverCarryTheSameChip()
    {
        Play([["_:O4", "b", "_:O4", ".", "@", "g"]]);
        // Six turns give both crows many chances to reach for the chip between them; afterwards
        // both crows and exactly one such chip must be left.
        for (var turn = 0; turn < 6; turn++) EndTurn();
        Assert.Equal(2, Board.Cells().Count(static cell => cell.GetBlock() is Crow));
        Assert.Single(Board.Chips(), static chip => chip.id == 4);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AMagicalCrowDestroysAPowerBesideItInsteadOfMoving()
    {
        // In the first turn the power goes and the crow stays at x 1. With no power left beside
        // it, it trades places with r in the second.
        Play([["b-", "_:O7", "r", ".", "@", "g"]]);
        EndTurn();
        Assert.Equal("_ _:O7 r . @ g", Row(0));
        EndTurn();
        Assert.Equal("_ r _:O7 . @ g", Row(0));
    }

    [Fact]
    public void APastryBagShootsAfterItsPauseAndNotWhenStunned()
    {
        // The 1 in the middle is the pause: the first turn passes without a shot and the second
        // brings a jail.
        Play([["_:O6.1.1", ".", "b", "g", "b", "@"]]);
        EndTurn();
        Assert.Equal(0, CountOf<ChocolateJail>());
        EndTurn();
        Assert.Equal(1, CountOf<ChocolateJail>());
        // The hit stuns the bag: two turns pass without a new jail, and the third brings the
        // second one.
        Board.GetBlock(0, 0)!.BlockCrush(-1, -1);
        EndTurn();
        EndTurn();
        Assert.Equal(1, CountOf<ChocolateJail>());
        EndTurn();
        Assert.Equal(2, CountOf<ChocolateJail>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheTurnWaitsForABagThatComesToItself()
    {
        // The bag on the left has no pause and the one at the far end a long one, so the single
        // jail expected comes from the left.
        Play([["_:O6.0.1", "b", "g", "b", "@", "_:O6.9.1"]]);
        Board.GetBlock(0, 0)!.BlockCrush(-1, -1);
        EndTurn();
        Level.TurnEnd();
        // Looks at every step of the second turn: the player may not act before the jail has
        // landed.
        Settle(watch: static () => Assert.False(ControlAssistant.MayAct() && CountOf<ChocolateJail>() == 0));
        Assert.Equal(1, CountOf<ChocolateJail>());
    }

    [Fact]
    public void NoPastryBagShootsInATurnInWhichAJailWasHit()
    {
        // With a pause of 0 the bag would shoot in the first turn; the jail hit at x 2 puts that
        // off to the second.
        Play([["_:O6.0.1", ".", "b:O1", "g", "b", "@"]]);
        Level.EventCounter();
        Board.GetBlock(2, 0)!.BlockCrush(-1, -1);
        EndTurn();
        Assert.Equal(0, CountOf<ChocolateJail>());
        EndTurn();
        Assert.Equal(1, CountOf<ChocolateJail>());
    }

    [Fact]
    public void SlimeSpreadsEveryTurnUntilOneOfItsChildrenIsRemoved()
    {
        Play([["_:O9", "b", "g", "b", "g", ".", "@", "g"]]);
        // One chip is covered as soon as the board has settled, before any turn has ended.
        Assert.Equal("_:O9 b: g b g . @ g", Row(0));
        EndTurn();
        Assert.Equal("_:O9 b: g: b g . @ g", Row(0));
        // Removing a child costs the slime its next spread: x 1 stays bare for that turn while x 2
        // keeps its cover, and the turn after that covers x 1 again.
        Board.GetBlock(1, 0)!.BlockCrush(-1, -1);
        EndTurn();
        Assert.Equal("_:O9 b g: b g . @ g", Row(0));
        EndTurn();
        Assert.Equal("_:O9 b: g: b g . @ g", Row(0));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheHammerRemovesWhatTheLastTurnHasBrought()
    {
        Play([["_:O9", "b", "g", "b", "g", ".", "@", "g"]]);
        EndTurn();
        Assert.Equal("_:O9 b: g: b g . @ g", Row(0));
        // Takes off the cover at x 2 that the turn has just brought. The older one at x 1 stays,
        // and the hammer does not make the slime spread.
        Use<BoosterMagicHammer>(2, 0);
        Assert.Equal("_:O9 b: g b g . @ g", Row(0));
    }

    [Fact]
    public void AFullJarTurnsThreeChipsIntoItsColourAndFillsAnew()
    {
        // No three chips are neighbours, or the new ones could burst at once.
        Play([["O3.1", ".", "b", "g", "@", "b", "g", "@"]]);
        var jar = (CandyFactory)Board.GetBlock(0, 0)!;
        for (var hit = 0; hit < 3; hit++)
        {
            // The two hits of a round must count as one. Counted singly they would make four after
            // two rounds, more than the three needed, and red chips would be there by the third
            // check.
            Assert.Equal(0, Reds());
            Level.EventCounter();
            jar.BlockCrush(-1, -1);
            jar.BlockCrush(-1, -1);
            EndTurn();
        }
        Assert.Equal(3, Reds());
        Assert.Equal(3, jar.needCreateCandyCount);
        Assert.Equal((0, false, true), (Level.SpewingCandyFactoryCount, Level.canBombCandyFactory, Level.completeBombCandyFactory));
        Assert.Empty(Errors);

        static int Reds() => Board.Chips().Count(static chip => chip.id == 0);
    }

    /// <summary>
    /// The load is six, twice the usual three, whether three hits or one are missing, and the jar
    /// then needs three again.
    /// </summary>
    [Theory]
    [InlineData(3), InlineData(1)]
    public void AJarUnderTheHammerThrowsADoubleLoadWhateverIsInIt(int missing)
    {
        string[] row = [.. Enumerable.Range(0, 8).Select(static x => x % 2 == 0 ? "b" : "g")];
        Play([["O3.1", ".", .. row[..7]], [.. row, "@"]]);
        var jar = (CandyFactory)Board.GetBlock(0, 1)!;
        jar.needCreateCandyCount = missing;
        Use<BoosterMagicHammer>(0, 1);
        Assert.Equal((6, 3), (jar.listObjDropEffect.Count, jar.needCreateCandyCount));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABagThatGoesInTheMiddleOfItsShotLeavesTheJailAndLetsPlayGoOn()
    {
        Play([["_:O6.0.1", ".", "b", "@"]]);
        Level.TurnEnd();
        // Stops as soon as isPlaying falls, which catches the bag during its shot; the limit of
        // 600 steps keeps the loop from running forever.
        for (var step = 0; step < 600 && Level.isPlaying; step++) World.Step();
        World.Destroy(Board.GetBlock(0, 0)!.Owner);
        Settle();
        // Asks for exactly one jail, which must also be visible although the bag that threw it is
        // gone.
        var jail = Board.Cells().Select(static cell => cell.GetBlock()).OfType<ChocolateJail>().Single();
        Assert.True(jail.GetBelow<SpriteRenderer>()!.Enabled);
    }

    [Fact]
    public void ANewLevelBeginsWhileBlocksAct()
    {
        Play([["_:O6.0.1", "_:O4", "b", "@", "O3.1", ".", "g", "b", "g"]]);
        Board.listCandyFactory[0].needCreateCandyCount = 0;
        // Starts the level anew after a different number of steps each time, so that crow, bag and
        // jar are interrupted at various points.
        foreach (var steps in new[] { 20, 60, 120, 200 })
        {
            Level.EventCounter();
            Board.listCandyFactory[0].SpewCandyByBooster(BoosterType.Hammer);
            Level.TurnEnd();
            Steps(steps);
            Level.StartProto(1);
            Settle();
            // A count left over from the old level would hold up the new one, so all have to be
            // back at rest.
            Assert.Equal((0, 0, 0, false), (Level.animate, Level.matching, Level.SpewingCandyFactoryCount, Level.isLockDrop));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void FullJarsThrowOneAfterTheOther()
    {
        Play([["O3.1", "O3.2", ".", "b", "g", "b", "g", "@", "b"]]);
        // Each jar lacks a single hit, so the hits below fill both in the same turn.
        foreach (var jar in Board.listCandyFactory) jar.needCreateCandyCount = 1;
        Level.EventCounter();
        foreach (var jar in Board.listCandyFactory) jar.BlockCrush(-1, -1);
        Level.TurnEnd();
        var most = 0;
        for (var step = 0; step < 900; step++)
        {
            World.Step();
            most = int.Max(most, Level.SpewingCandyFactoryCount);
        }
        // Exactly one shows both that the jars did throw and that they never did so together.
        Assert.Equal(1, most);
        Settle();
    }

    [Fact]
    public void CrossedLinesOfYarnComeUndoneWithoutLeavingAPieceBehind()
    {
        // The words with a number are buttons, and the number gives their layers; those without
        // are the yarn between them.
        string[] line = ["_:YARN.1", "_:YARN", "_:YARN", "_:YARN", "_:YARN.2"];
        string[] across = [".", "_:YARN", ".", "_:YARN", "."];
        Play([[".", "_:YARN.1", ".", "_:YARN.1", ".", ".", "."], line, across, line, [".", "_:YARN.3", ".", "_:YARN.3", ".", "@", "g"]]);
        // Both rows are cut at once, and the columns from above at the same time.
        foreach (var (x, y) in new[] { (0, 3), (0, 1), (1, 4), (3, 4) }) Board.GetBlock(x, y)!.BlockCrush(-1, -1);
        Steps(600);
        // What is left hangs on a button that can be hit.
        for (var hit = 0; hit < 3; hit++)
            foreach (var yarn in Board.Cells().Select(static cell => cell.GetBlock()).OfType<Yarn>().ToList()) yarn.BlockCrush(-1, -1);
        Steps(300);
        Assert.Equal(0, CountOf<Yarn>());
        // Yarn that has gone must not leave a cell in which chips cannot fall.
        Assert.All(Board.Cells(), static cell => Assert.True(cell.gravity));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFarButtonKeepsItsLayersWhileAnotherStrandHoldsIt()
    {
        Play([["_:YARN.1", "_:YARN", "_:YARN.3", "_:YARN", "_:YARN.2", ".", "@", "g"]]);
        // The button at x 0 has one layer, so this hit undoes the strand as far as x 2. The button
        // there is still held by the strand to x 4 and keeps all three layers.
        Board.GetBlock(0, 0)!.BlockCrush(-1, -1);
        Steps(300);
        Assert.Equal("_ _ _: _: _: . @ g", Row(0));
        Assert.Equal(3, ((Yarn)Board.GetBlock(2, 0)!).clothButtonLevel);
        // Three hits for three layers; then the other strand goes too, and with it the button at x
        // 4, which was never hit.
        for (var hit = 0; hit < 3; hit++) Board.GetBlock(2, 0)!.BlockCrush(-1, -1);
        Steps(300);
        Assert.Equal("_ _ _ _ _ . @ g", Row(0));
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void ADrinkShowsHowFullItIs(int hits)
    {
        Play([[$"_:O11.2.H{hits}", "b", "@"]]);
        var drink = (SpriteDrink)Board.GetBlock(0, 0)!;
        // The pictures count from 0, so a drink hit once shows levelSprites[0].
        Assert.Same(drink.levelSprites[hits - 1], drink.spriteRenderer!.Sprite);
    }

    [Fact]
    public void AGingermanIsFreedOnceNothingCoversHim()
    {
        // The gingerman lies under the top two cells, one covered by a jail and the other by rock
        // candy. Crushing the candy leaves the goal at 9; only when the jail goes as well does it
        // fall to 8.
        Play([["b:O1:RB12"], ["g:B1"], ["."], ["@"], ["g"]], goals: "RB:9");
        Board.GetSlot(0, 3)!.CrushRockCandy();
        Steps(180);
        Assert.Equal(9, Level.countOfEachTargetCount[(int)CollectBlockType.RescueGingerMan]);
        Level.EventCounter();
        Board.GetBlock(0, 4)!.BlockCrush(-1, -1);
        Steps(300);
        Assert.Equal(8, Level.countOfEachTargetCount[(int)CollectBlockType.RescueGingerMan]);
        Assert.Empty(Errors);
    }

    /// <summary>Also when it is his turn to stir.</summary>
    [Fact]
    public void AGingermanWhoLayGetsUpAndWavesWhenHeIsFreed()
    {
        Play([["b:B1:RB21", "g"], ["g", "@"]], goals: "RB:9");
        var man = Board.ObjRescueGingerMan.Values.Single();
        var look = man.GetBelow<LookAnimator>()!;
        Board.GetSlot(0, 1)!.CrushRockCandy();
        // Asks for the idle animation right after he is freed; the rotation has to win over it.
        man.Get<AnimationGingermanUnderTile>()!.PlayIdleAnimation(AnimationController.IdleAnimationType.GingermanUnderTile, new());
        Steps(30);
        Assert.True(look.Plays("Rotation"));
        // Measures the distance to the nearest full turn: 350 degrees gives 350 - 360 = -10, and
        // so 10.
        Assert.InRange(float.Abs(look.Transform.Angles.Z - 360 * MathF.Round(look.Transform.Angles.Z / 360)), 0, 20);
    }

    [Fact]
    public void TheFrameFadesWhileAPlateTurnsAndNeverFlashes()
    {
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        ChipStage.BuildScene(31);
        var (last, highest, lowest) = (1f, 0f, 1f);
        for (var step = 0; step < 400; step++)
        {
            World.Step();
            // Keeps the lowest alpha and the largest jump between two steps. The frame must reach
            // 0 and end at 1, with no jump above 0.1; at least 0.01 shows that it moved at all.
            var alpha = Board.slotGroup!.Transform.Children.Single(static part => part.Owner.Name == "outline").GetAllBelow<SpriteRenderer>()[0].Color.A;
            (highest, lowest, last) = (float.Max(highest, float.Abs(alpha - last)), float.Min(lowest, alpha), alpha);
        }
        Assert.Equal((0, 1), (lowest, last));
        Assert.InRange(highest, 0.01f, 0.1f);
    }

    [Fact]
    public void MilkRisesToTheBellAndLetsCrackersCome()
    {
        Play([["b", ".", "."], ["_:O10", "g:BDE", "."], ["_:O10", "b:MK", "@"]], GoalTarget.CollectCracker, "N0O:2");
        var carton = Board.listMilkCarton[0];
        Assert.False(Level.canMakeCreamCracker);
        // One hit is enough: two steps later no carton and no bell is left, and crackers may come.
        carton.BlockCrush(-1, -1);
        Steps(2);
        Assert.True(Level.canMakeCreamCracker);
        Assert.Equal(0, CountOf<MilkCarton>());
        Assert.Empty(Board.listCowBell);
    }

    /// <summary>
    /// Returns when the board is at rest, so whatever the blocks do of themselves is done by then.
    /// </summary>
    private static void EndTurn()
    {
        Level.TurnEnd();
        Settle();
    }

    /// <summary>
    /// Cells without a block do not count, and kinds derived from T do.
    /// </summary>
    private static int CountOf<T>() where T : BlockInterface => Board.Cells().Count(static cell => cell.GetBlock() is T);

    /// <summary>
    /// Reads the full width that a map may have and cuts the empty end off, so expected rows stop
    /// at the last cell in use; dots further in are kept.
    /// </summary>
    private static string Row(int y) => string.Join(' ', Enumerable.Range(0, MapData.MaxWidth).Select(x => ChipPicture.WordOf(Board.GetSlot(x, y)))).TrimEnd('.', ' ');
}
