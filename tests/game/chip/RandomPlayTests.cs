using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>
/// Plays moves by chance on the game's levels. CHIP_MOVES=10000 ./test game Chip.RandomPlay plays so many, where a run of all tests only has a look.
/// </summary>
public sealed class RandomPlayTests : ChipTest
{
    private const int MovesOfLevel = 5;

    private static readonly Powerup[] Powers = [Powerup.SimpleBomb, Powerup.ColorHBomb, Powerup.ColorVBomb, Powerup.RainbowBomb, Powerup.CandyChip, Powerup.Chameleon];

    private static readonly int Moves = int.Parse(Environment.GetEnvironmentVariable("CHIP_MOVES") ?? "60");

    [Fact]
    public void AnyMovesLeaveTheBoardAtRest()
    {
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        var (levels, faults) = (MapData.LevelCount, new List<string>());
        Assert.True(levels >= 60, "The levels are missing");
        for (var (left, game) = (Moves, 0); left > 0; left -= MovesOfLevel, game++)
        {
            // Few moves are spread over all levels, many go through them again and again.
            var level = 1 + game * int.Max(1, levels * MovesOfLevel / Moves) % levels;
            if (PlayLevel(level, game) is { } fault) faults.Add($"level {level}, seed {game}: {fault}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Powers lie under jails and slime when a level is won; all of them have to go off.</summary>
    [Fact]
    public void TheShowAfterAWinEnds()
    {
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        var (levels, faults) = (MapData.LevelCount, new List<string>());
        for (var level = 1; level <= levels; level += int.Max(1, 1200 / Moves))
        {
            if (PlayLevel(level, 2 * level + 1) is { } fault) faults.Add($"level {level}: {fault}");
            if (Level.isGameResult) continue;
            Array.Clear(Level.countOfEachTargetCount);
            Array.Clear(Level.countOfEachTargetCountPreValue);
            for (var step = 0; step < 6000 && World.First<PopupGameWin>() is null; step++) World.Step();
            if (World.First<PopupGameWin>() is null || Errors.Count > 0) faults.Add($"level {level}: the show does not end; {string.Join("; ", Errors)}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    private string? PlayLevel(int number, int seed)
    {
        World.Begin(seed);
        ServerDataTable.Instance!.LoadTableFromLocalFile();
        Errors.Clear();
        ChipStage.BuildScene(number);
        try
        {
            Settle();
            for (var i = 0; i < MovesOfLevel && !Level.isGameResult; i++)
            {
                // In every other game the board is full of powers, which meet everything else.
                if (seed % 2 == 1) Scatter(i * 2);
                var moves = GameMain.FindMoves(false);
                if (moves.Count == 0) return "no move after a shuffle";
                var move = moves[RandomSource.Range(0, moves.Count)];
                Swap(move.From, Utils.straightSides.First(side => move.From[side] == move.To));
                Settle();
            }
        }
        catch (TimeoutException stuck)
        {
            return string.Join("; ", [stuck.Message, .. Errors]);
        }
        return Errors.Count > 0 ? Errors[0] : FaultAtRest();
    }

    private static void Scatter(int count)
    {
        foreach (var cell in Board.Cells().Where(static cell => cell.GetChip() is SimpleChip && cell.GetBlock() == null)
            .OrderBy(static _ => RandomSource.Next()).Take(count).ToList())
            Board.AddPowerup(cell.x, cell.y, Powers[RandomSource.Range(0, Powers.Length)], -1);
        Settle();
    }

    /// <summary>Every cell and its chip know each other, and the record of the board tells the same.</summary>
    private static string? FaultAtRest()
    {
        if (Level.isGameResult) return null;
        foreach (var cell in Board.Cells())
        {
            if (cell.isPausingGravity) return $"({cell.x}, {cell.y}) is still held";
            if (cell.GetChip() is not { } chip) continue;
            if (chip == null || chip.parentSlot != cell.slotForChip) return $"({cell.x}, {cell.y}) holds a chip that is gone or elsewhere";
            if (!chip.IsHome) return $"the chip of ({cell.x}, {cell.y}) stands beside it";
            if (chip.chipType != ChipType.BringDown && Board.boardData.chips[cell.x, cell.y] != chip.id) return $"({cell.x}, {cell.y}) is noted in another colour";
        }
        var lost = Board.slotGroup!.GetAllBelow<Velvet.ChipCore.Chip>().Find(static chip => chip.parentSlot?.chip != chip);
        return lost is null ? null : $"{lost.Owner} belongs to no cell";
    }
}
