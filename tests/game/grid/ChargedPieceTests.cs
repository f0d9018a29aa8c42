using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Pieces that are set off, and what happens to a whole board after its last move. Nothing falls in.</summary>
public sealed class ChargedPieceTests : GridTest
{
    /// <summary>Three red jellies fill it. It clears its way to the edge, over gaps, and counts; an edge before it or no way at all does not stop it.</summary>
    [Theory]
    [InlineData(Direction.Right, 4)]
    [InlineData(Direction.Left, 0)]
    [InlineData(Direction.None, 0)]
    public void AFullLawnmowerClearsItsWay(Direction direction, int cleared)
    {
        var level = new SmallLevel("r r y b n p", "n k r g y b", "p b n p k g", "_ y b . n y")
        {
            Level = """{"targets": [{"type": 3, "subType": 37, "num": 2}]}""",
            [0, 0] = """{"element": {"type": 37, "color": 1, "hp": 3, "direction": """ + (int)direction + "}}",
        }.Create();
        Play(level);
        Engine.DoSwapping(Engine.TrySwapping(Board.GetCellAt(3, 2)!, Board.GetCellAt(2, 2)!)!);
        Settle();
        Assert.Equal((22 - 3 - cleared, 1), (Cells().Count(static cell => cell.HasElement()), level.targets[0].numElim));
        Assert.All(Cells(), static cell => Assert.False(cell.isReciveLocked || cell.isDropLocked));
    }

    /// <summary>Every move that is left becomes a bomb, and none is left in the end.</summary>
    [Fact]
    public void AWonLevelEndsWithItsBombs()
    {
        var level = new SmallLevel("b g p g b y", "g y b r b y", "b r y r g p", "b g r g p b")
        {
            Level = """{"moves": 3, "targets": [{"type": 3, "subType": 1, "color": 1, "num": 1}]}""",
        }.Create();
        Play(level);
        level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Jelly, ElementColor.Red);
        Controller.PlayStep = LevelPlayStep.JammingTime;
        Engine.StartRoutine(Engine.ShowGrandFinalBoom());
        World.Step();
        World.Step();
        var most = 0;
        while (Engine.isRoundRunning)
        {
            World.Step();
            most = System.Math.Max(most, Cells().Count(static cell => cell.element is { isCrossBomb: true }));
        }
        Assert.Equal((0, 3), (level.moves, most));
        Assert.DoesNotContain(Cells(), static cell => cell.element is { isBomb: true });
    }

    /// <summary>Whoever skips the finale gets the coins of all its bombs, also of those that have not come yet.</summary>
    [Theory, InlineData(2), InlineData(40), InlineData(80)]
    public void ASkippedFinalePaysForEveryMove(int steps)
    {
        Play(new SmallLevel("b g p g b y", "g y b r b y", "b r y r g p", "b g r g p b") { Level = """{"moves": 3}""" }.Create());
        Controller.PlayStep = LevelPlayStep.JammingTime;
        Engine.StartRoutine(Engine.ShowGrandFinalBoom());
        Steps(steps);
        Assert.Equal(3 * LevelSetConfig.Current.GetBombReward(BombType.Cross), Engine.SkipJammingTime());
    }

    /// <summary>One that counts for a goal is seen a little longer.</summary>
    [Theory]
    [InlineData(ElementType.Lamp, 1.5f)]
    [InlineData(ElementType.Door, 2)]
    public void TheCellsOfAnOpenedDoorStayEmptyUntilItHasLeft(ElementType goal, float seconds)
    {
        Play(new SmallLevel("r g b", "b _ _", "g _ _")
        {
            Level = $$"""{"targets": [{"type": 3, "subType": {{(int)goal}}, "num": 5}]}""",
            [0, 1] = """{"element": {"type": 33, "hp": 1, "rowSpan": 2, "colSpan": 2} }""",
        }.Create());
        var cell = Board.GetCellAt(1, 1)!;
        Engine.Run();
        Engine.EliminateCell(cell, ElimSource.None, false, null, null);
        Assert.Null(cell.element);
        var steps = Until(() => !cell.isForbidReceive || !Engine.isRoundRunning);
        Assert.Equal(seconds, steps / 60f, 0.05f);
    }
}
