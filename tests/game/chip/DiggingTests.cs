/*
 * Lets the board scroll by one line and checks what moves with it: cake, walls, picture masks and
 * the places where chips come in. Dig prepares a board with a single piece standing above three
 * full rows of cake, and most tests then crush that piece by hand between EventCounter and
 * TurnEnd, in place of a swap. A grown currentLineDataIndex shows that the line has been taken in.
 */
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>Boards that scroll as the player digs.</summary>
public sealed class DiggingTests : ChipTest
{
    private static readonly string[][] Chips = [.. new[] { "r y b r y b r y b", "g p o g p o g p o" }.Select(static row => row.Split(' '))];
    private static readonly string[] Cake = [.. Enumerable.Repeat("_:O8.H2", MapData.MaxWidth)];

    [Fact]
    public void TheBoardScrollsInTheTurnThatDigsOutTheTreasure()
    {
        Dig("_:O8.G1.T1");
        Assert.Equal(0, MapData.main.currentLineDataIndex);
        Level.EventCounter();
        Board.GetBlock(4, 3)!.BlockCrush(-1, -1);
        Level.TurnEnd();
        Settle();
        Assert.Equal(1, MapData.main.currentLineDataIndex);
        // The full cake rows lay at 0 to 2; one line further up, the highest is at 3.
        Assert.Equal(3, Board.SearchHighestDigBlock());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AWallGoesWithItsCell()
    {
        Dig("_:O8.H1:WH");
        Level.EventCounter();
        Board.GetBlock(4, 3)!.BlockCrush(-1, -1);
        Level.TurnEnd();
        Settle();
        // A wall shows as a missing neighbour. The crushed cell has moved from (4, 3) to (4, 4)
        // and has to take its closed top along, while the cell that follows it at (4, 3) is open.
        Assert.Null(Board.GetSlot(4, 4)![Side.Top]);
        Assert.NotNull(Board.GetSlot(4, 3)![Side.Top]);
    }

    [Fact]
    public void ANewLineIsHiddenBehindTheFrameOnlyWhileItComesIn()
    {
        Dig("_:O8.H1");
        Level.EventCounter();
        Board.GetBlock(4, 3)!.BlockCrush(-1, -1);
        Level.TurnEnd();
        // Stops at the step in which the index changes, so that the pictures of row 0 are looked
        // at while they still move; Settle would be too late.
        for (var i = 0; i < 600 && MapData.main.currentLineDataIndex == 0; i++) Steps(1);
        Steps(3);
        Assert.All(Pictures(), static picture => Assert.Equal(MaskUse.Inside, picture.MaskUse));
        Settle();
        Assert.All(Pictures(), static picture => Assert.Equal(MaskUse.None, picture.MaskUse));

        static SpriteRenderer[] Pictures() => [.. Board.GetSlot(4, 0)!.Owner.GetAllBelow<SpriteRenderer>()];
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void ChipsComeInAtTheSamePlacesWhereverTheBoardScrolls(int direction)
    {
        // The mark G makes the top row the one where chips come in. After the scroll, generators
        // must work in that row alone, not in the cells that were carried away from it.
        string[] top = [.. Chips[1].Select(static chip => chip + ":G")];
        Play(
            [top, Chips[0], Chips[1], Chips[0], Chips[1], Chips[0], Cake, Cake, Cake],
            GoalTarget.Digging,
            "O8:9",
            options: $"Direction:{direction}",
            next: [.. Enumerable.Repeat(Cake, MapData.MaxHeight)]);
        Level.StartRoutine(Board.ProcessDigMoveNextLine());
        Steps(120);
        Assert.Equal(1, MapData.main.currentLineDataIndex);
        Assert.All(Board.Cells(), static cell => Assert.Equal(cell.y == MapData.MaxHeight - 1, cell.Get<SlotGenerator>() is { Enabled: true }));
        Assert.Empty(Errors);
    }

    /// <summary>One piece of cake stands out of the ground.</summary>
    private static void Dig(string piece)
    {
        // A copy, because Chips is shared by the tests. The row is the sixth of nine from above,
        // so the piece ends up at (4, 3).
        string[] top = [.. Chips[1]];
        top[4] = piece;
        Play(
            [Chips[0], Chips[1], Chips[0], Chips[1], Chips[0], top, Cake, Cake, Cake],
            GoalTarget.Digging,
            "O8:9",
            options: "Direction:1",
            next: [.. Enumerable.Repeat(Cake, MapData.MaxHeight)]);
    }
}
