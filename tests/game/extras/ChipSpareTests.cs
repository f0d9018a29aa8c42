/*
 * Runs buffs, a pushed chip and a direct swap on a small board. The constructor plays the same
 * rows before each test, since xUnit makes a new instance for every case. Buffs run as routines of
 * the level, so steps must pass before their result can be read.
 */
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>What no level of chips does, on a board that stands.</summary>
public sealed class ChipSpareTests : ChipTest
{
    /// <summary>
    /// No three equal letters stand side by side in a row or column.
    /// </summary>
    private static readonly string[][] Rows = [["r", "g", "b", "y"], ["b", "y", "r", "r"], ["g", "b", "g", "y"]];

    public ChipSpareTests() => Play(Rows);

    [Theory]
    [InlineData(2, ChipType.CandyChip)]
    [InlineData(3, ChipType.HBomb)]
    [InlineData(4, ChipType.VBomb)]
    [InlineData(5, ChipType.SimpleBomb)]
    [InlineData(6, ChipType.RainbowBomb)]
    public void ABuffLeavesItsPowerOnTheBoard(int buff, ChipType made)
    {
        Level.StartRoutine(Level.playWithBuffItems(buff, 1));
        Steps(180);
        Assert.Single(Board.Chips(), chip => chip.chipType == made);
    }

    [Fact]
    public void ABuffOfMovesBringsThem()
    {
        Level.StartRoutine(Level.playWithBuffItems(12, 3));
        Steps(180);
        // The effect count has to be back at zero, so no thrown move is still on its way.
        Assert.Equal((33, 0), (Level.MoveCount, Level.throwingMoveEffectCount));
    }

    [Fact]
    public void APushedChipSwingsBackAndTheLevelWaitsForIt()
    {
        var chip = Board.GetSlot(1, 1)!.GetChip()!;
        chip.impulse = new(300, 0, 0);
        Steps(10);
        // While the chip is away from home it holds one count of the level's gravity, and the
        // level can wait again only once that is given back.
        Assert.Equal((false, 1), (chip.IsHome, Level.gravity));
        Steps(600);
        Assert.Equal((true, 0, true), (chip.IsHome, Level.gravity, Level.CanIWait()));
    }

    [Fact]
    public void TwoChipsChangeTheirCellsAtOnce()
    {
        var (near, far) = (Board.GetSlot(0, 0)!, Board.GetSlot(3, 2)!);
        var (a, b) = (near.GetChip(), far.GetChip());
        AnimationAssistant.SwapTwoItemNow(a, b);
        Assert.Equal((b, a), (near.GetChip(), far.GetChip()));
        // Slot and chip point at each other, so both links must change together.
        Assert.Equal((near.slotForChip, far.slotForChip), (b!.parentSlot, a!.parentSlot));
    }
}
