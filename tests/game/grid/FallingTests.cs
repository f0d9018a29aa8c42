/*
 * Checks how pieces come to rest and how the streams they fall along are laid out again in one
 * part of a board.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

public sealed class FallingTests : GridTest
{
    /// <summary>
    /// The gift falls from [1, 0] to [0, 0] and is due to open there, but the level has no gift
    /// generator. It must remain a gift, with one report.
    /// </summary>
    [Fact]
    public void AGiftThatTurnsOutToBeEmptyStaysWhereItLands()
    {
        Play(new ShownMove("G = Gift 1 1 Red\nG . | _ .\n_ . | G .").CreateLevel());
        Board.GetCellAt(1, 0)!.element!.willElimGift = true;
        Engine.isStable = false;
        Settle();
        Assert.Equal(ElementType.Gift, Board.GetCellAt(0, 0)!.element!.type);
        Assert.Equal(["The gift generator is NULL. Lv: 1"], Errors);
    }

    /// <summary>Each part of a board keeps its own streams when the water of another one sinks.</summary>
    [Fact]
    public void StreamsAreFoundAnewInAPartOfTheBoard()
    {
        Play(new ShownMove("r g | r g\nb y | b y\ny r | y r\ng b | g b").CreateLevel());
        // Only the lower two rows are reset. Each pair of rows then has its own heads above (rows
        // 1 and 3) and tails below (rows 0 and 2), and posWeight counts up from the tail: 0, then
        // 1.
        Board.ResetStreams(new(0, 0, 2, 2));
        Assert.Equal([(1, 0), (1, 1), (3, 0), (3, 1)], Board.heads.Select(static cell => (cell.row, cell.col)).Order());
        Assert.Equal([(0, 0), (0, 1), (2, 0), (2, 1)], Board.tails.Select(static cell => (cell.row, cell.col)).Order());
        Assert.All(Board.AllCells(), static cell => Assert.Equal(cell.row % 2, cell.posWeight));
        Assert.All(Board.AllCells(), static cell => Assert.Contains(cell.root, Board.heads));
    }
}
