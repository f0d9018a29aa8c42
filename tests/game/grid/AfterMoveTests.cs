using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>What acts by itself once a match in the middle row has come to rest beside it. Nothing falls in.</summary>
public sealed class AfterMoveTests : GridTest
{
    /// <summary>A mouse whose box was hit runs to the next one, hides again in its own, or is found.</summary>
    [Theory]
    [InlineData(1, 1, 4, 0)]
    [InlineData(2, 0, 3, 0)]
    [InlineData(1, 0, -1, 1)]
    public void AMouseLooksForABox(int boxHp, int nextBoxHp, int hidesIn, int found)
    {
        var level = Swap(new("g b p g y", "r y r . .", "b r y b g")
        {
            [1, 3] = Piece(ElementType.MiceBox, boxHp),
            [1, 4] = nextBoxHp > 0 ? Piece(ElementType.MiceBox, nextBoxHp) : "{}",
            Board = """{"collections": [{"type": 3, "direction": 1, "row": 1, "col": 3, "rowSpan": 1, "colSpan": 1}]}""",
            Level = """{"targets": [{"type": 1, "subType": 3, "num": 9}]}""",
        });
        Assert.Equal((hidesIn, found), (Cells().Find(static cell => cell.HasMice)?.col ?? -1, level.targets[0].numElim));
    }

    /// <summary>An alarm clock counts every move; the last one loses the level.</summary>
    [Theory, InlineData(3, LevelFailReason.None), InlineData(1, LevelFailReason.ClockTimeUp)]
    public void AnAlarmClockCountsDown(int moves, LevelFailReason reason)
    {
        Swap(new("g b p g", "r y r k", "b r y b") { [2, 3] = """{"element": {"type": 28, "color": 3, "hp": 1, "subType": """ + moves + "}}" });
        Assert.Equal((moves - 1, reason), (Board.GetCellAt(2, 3)!.element!.subType, Controller.LevelFailState));
    }

    /// <summary>Moves that are bought are gained by the clocks, too, and that round takes none from them.</summary>
    [Fact]
    public void BoughtMovesWindTheClocks()
    {
        Play(new SmallLevel("g b p g", "r y r k", "b r y b") { [2, 3] = """{"element": {"type": 28, "color": 3, "hp": 1, "subType": 2}}""" }.Create());
        Assert.True(Engine.TryTriggerClockCountUp(5));
        Settle();
        Assert.Equal(7, Board.GetCellAt(2, 3)!.element!.subType);
    }

    [Fact]
    public void ATelephoneThatTheSpoonTookGetsNoTurn()
    {
        var telephone = Piece(ElementType.Telephone, 1);
        Play(new SmallLevel("g b p g", "r y r b") { [0, 0] = telephone, [0, 1] = telephone, [0, 2] = telephone }.Create());
        var silent = Board.telephoneCurrent!.Next!.Value;
        Engine.UseProps(PropsType.Spoon, Board.GetCellAt(silent.position)!);
        Settle();
        Board.NextTelephone();
        Assert.Equal((true, false), (silent.isDead, Board.telephoneCurrent!.Value.isDead));
    }

    private static string Piece(ElementType type, int hp) => $$$"""{"enable": true, "element": {"type": {{{(int)type}}}, "hp": {{{hp}}}}}""";

    private static LevelModel Swap(SmallLevel drawn)
    {
        var level = drawn.Create();
        Play(level);
        Engine.DoSwapping(Engine.TrySwapping(Board.GetCellAt(0, 1)!, Board.GetCellAt(1, 1)!)!);
        Settle();
        return level;
    }
}
