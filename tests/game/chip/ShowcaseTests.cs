/*
 * Plays each drawn move of the showcase and compares board, goal counts and errors with the
 * drawing. ShownSwap reads the text, Play sets up its left side, and FaultOf checks the right side
 * once the board has settled and the extra steps are over.
 */
using Velvet.ChipCore;
using Velvet.Tests.Board;

namespace Velvet.Tests.Chip;

/// <summary>The rules of the chip board, one prepared move each. Their boards are drawn in "showcase".</summary>
public sealed class ShowcaseTests : ChipTest
{
    public static TheoryData<string, string> Moves => Showcase.Read("moves");

    [Theory, MemberData(nameof(Moves))]
    public void AMoveLeavesTheBoardBesideIt(string rule, string text)
    {
        var move = new ShownSwap(text);
        Play([.. move.Before], move.Target, move.Goals);
        // Copied before the swap because the counters run down: 9 before and 6 after make a count
        // of 3.
        var wanted = Level.countOfEachTargetCount.ToArray();
        var (from, to) = (move.Swapped[0], move.Swapped[1]);
        Swap(Board.GetSlot(from.X, from.Y)!, Utils.straightSides.First(side => (from.X + Utils.SideOffsetX(side), from.Y + Utils.SideOffsetY(side)) == to));
        Settle();
        Steps(move.Lasts);
        Assert.True(move.FaultOf(Board) is not { } fault, $"{rule}:\n{move.FaultOf(Board)}");
        Assert.Equal(move.Counts, move.Counts.Keys.ToDictionary(static type => type, type => wanted[(int)type] - Level.countOfEachTargetCount[(int)type]));
        Assert.Empty(Errors);
    }
}
