/*
 * Tests powers and teleports at the moments when they can upset the board's bookkeeping: a restart
 * in the middle of a mix, a target cell that is taken, a chip already at work. Most tests lay the
 * powers with AddPowerup, let the board settle, swap and then look at the counters of the level or
 * at the link between chip and cell. Where timing matters they take a fixed number of steps
 * instead of settling.
 */
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

public sealed class PowerTests : ChipTest
{
    private static readonly string[][] Tray = [.. new[] { "r y b r y b", "g p o g p o", "r y b r y b", "g p o g p o" }.Select(static row => row.Split(' '))];

    /// <summary>What holds the level and its cells lets go of them when the board is taken away in the middle.</summary>
    [Theory]
    [InlineData(Powerup.SimpleBomb, Powerup.SimpleBomb), InlineData(Powerup.ColorHBomb, Powerup.ColorVBomb), InlineData(Powerup.RainbowBomb, Powerup.RainbowBomb)]
    [InlineData(Powerup.RainbowBomb, Powerup.ColorHBomb), InlineData(Powerup.CandyChip, Powerup.CandyChip), InlineData(Powerup.CandyChip, Powerup.SimpleBomb)]
    public void ANewLevelBeginsWhileTwoPowersMix(Powerup first, Powerup second)
    {
        // The restart comes at four different moments, from the first steps of the mix to 100
        // steps in, as each may leave other work unfinished.
        foreach (var steps in new[] { 5, 20, 60, 100 })
        {
            World.Begin();
            Play(Tray);
            Board.AddPowerup(2, 2, first, -1);
            Board.AddPowerup(3, 2, second, -1);
            Settle();
            Swap(Board.GetSlot(2, 2)!, Side.Right);
            Steps(steps);
            Level.StartProto(1);
            Settle();
            // Whatever the broken mix had counted up must be back at zero, or the new level would
            // go on waiting for work that no longer exists.
            Assert.Equal((0, 0, 0, 0, false), (Level.animate, Level.matching, Level.gravity, Level.rolling, Level.isLockDrop));
            Assert.Equal(Tray.Sum(static row => row.Length), Board.Chips().Count);
        }
    }

    [Theory]
    [InlineData(Powerup.ColorHBomb, 2), InlineData(Powerup.SimpleBomb, 1)]
    public void RocketsThatMixCountAsLaunched(Powerup other, int launched)
    {
        Play(Tray);
        Board.AddPowerup(2, 2, Powerup.ColorHBomb, -1);
        Board.AddPowerup(3, 2, other, -1);
        Settle();
        var count = 0;
        // Listens only after the board has settled, so that nothing but the swap is counted: two
        // rockets give 2, a rocket with a bomb gives 1.
        GlobalEventObserver.TriggerSpecialAbilityEvent += _ => count++;
        Swap(Board.GetSlot(2, 2)!, Side.Right);
        Settle();
        Assert.Equal(launched, count);
    }

    [Fact]
    public void AChameleonChangesItsColourAfterEachMove()
    {
        // Swapping the blue chip at (2, 2) to the right lines up three reds in the top row. The
        // chameleon lies at the bottom left, outside that match, and starts as colour 4, blue, so
        // only its own change can alter it.
        Play([["r", "r", "b", "r", "."], ["g", "y", "p", "b", "."], ["b", "g", "p", "y", "."]]);
        var place = Board.GetSlot(0, 0)!;
        Board.AddPowerup(0, 0, Powerup.Chameleon, 4);
        Settle();
        Swap(Board.GetSlot(2, 2)!, Side.Right);
        Settle();
        Assert.True(place.GetChip() is SimpleChip { subType: SimpleChipSubType.Chameleon, id: not 4 });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATeleportedChipStandsInItsNewCellAsLargeAsBefore(bool growsBackFirst)
    {
        Play([["r", "y", "b"]]);
        var (chip, target) = (Board.GetSlot(0, 0)!.GetChip()!, Board.GetSlot(2, 0)!);
        // Taken before the first teleport, since the size changes on the way.
        var size = chip.Transform.LocalScale;
        if (growsBackFirst)
        {
            // Its place is taken; it becomes free before the chip has its size again.
            AnimationAssistant.main.TeleportChip(chip, target);
            Steps(10);
        }
        target.SetChip(null);
        AnimationAssistant.main.TeleportChip(chip, target);
        Steps(60);
        Assert.Equal((target.slotForChip, size), (chip.parentSlot, chip.Transform.LocalScale));
        Assert.Null(World.First<Lightning>());
    }

    /// <summary>It moves from a cell to another one, as what falls does.</summary>
    [Fact]
    public void TheTurnWaitsForATeleportedChip()
    {
        Play([["r", "y", "b"]]);
        var target = Board.GetSlot(2, 0)!;
        target.SetChip(null);
        AnimationAssistant.main.TeleportChip(Board.GetSlot(0, 0)!.GetChip()!, target);
        Steps(3);
        // The flight has to hold up the turn after three steps and must have released it after 60
        // in all.
        Assert.False(Level.CanIWait());
        Steps(57);
        Assert.True(Level.CanIWait());
    }

    /// <summary>Under a crow it would belong to no cell.</summary>
    [Fact]
    public void NoChipIsSentOntoABlock()
    {
        Play([["r", "y", "_:O12"]]);
        var cell = Board.GetSlot(0, 0)!;
        var chip = cell.GetChip()!;
        // The target number counts twelve to a column: 2 * 12 + 1 is the cell (2, 0), which a
        // block covers here.
        cell.Owner.Add(new SlotTeleport { targetID = 2 * 12 + 1 });
        Steps(60);
        Assert.Equal((cell.slotForChip, null), (chip.parentSlot, Board.GetSlot(2, 0)!.GetChip()));
    }

    [Fact]
    public void APowerThatIsAtWorkIsNotSentOn()
    {
        Play([["r*", "r-", ".", "_", "_"]]);
        var cell = Board.GetSlot(1, 0)!;
        // The teleport is added right before the swap, with no step between them, so it meets the
        // line chip when that is already mixing. Its target (3, 0) is empty and lies behind a gap,
        // so a chip seen there in any of the 60 steps must have been sent.
        cell.Owner.Add(new SlotTeleport { targetID = 3 * 12 + 1 });
        Swap(Board.GetSlot(0, 0)!, Side.Right);
        for (var step = 0; step < 60; step++)
        {
            Steps(1);
            Assert.Null(Board.GetSlot(3, 0)!.GetChip());
        }
    }
}
