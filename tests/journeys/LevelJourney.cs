using System.IO;
using Xunit.Abstractions;

namespace Velvet.Tests;

/// <summary>From home through won and lost levels, and what they leave in the saved record.</summary>
public sealed class LevelJourney(ITestOutputHelper output) : IDisposable
{
    /// <summary>What new players lack to buy moves.</summary>
    private const int GemsForMoves = 50;

    /// <summary>Late enough for banners, and for an advert after the win.</summary>
    private const int LevelOfChips = 16;

    /// <summary>The first main level that is a room to fix.</summary>
    private const int RoomLevel = 5;

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void LevelsPayAndCostToTheCoin()
    {
        var first = Play("first-won.txt", seed: 1);
        Assert.Equal((2, 1, 5), (first.Level, first.Gems, first.Lives));
        AssertBonus(first.Coins - 250);

        Change("gemCount", first.Gems + GemsForMoves);
        var second = Play("second-lost-and-won.txt", seed: 8);
        Assert.Equal((3, 2, 4), (second.Level, second.Gems, second.Lives));
        AssertBonus(second.Coins - first.Coins);

        // A level of chips pays 200 coins, and 5 for each move that was left.
        Change("match3Data", LevelOfChips, "level");
        var third = Play("chips-won.txt", seed: 3);
        Assert.Equal((LevelOfChips + 1, 4), (third.Level, third.Lives));
        Assert.True(third.Coins - second.Coins is >= 200 and < 400, $"A level of chips paid {third.Coins - second.Coins} coins.");

        Change("mainLevel", RoomLevel);
        var room = Play("room-fixed.txt", seed: 3);
        Assert.Equal((RoomLevel + 1, third.Coins + 300, third.Gems + 1), (room.MainLevel, room.Coins, room.Gems));
    }

    /// <summary>150 coins, and 5 for each move that was left.</summary>
    private static void AssertBonus(int coins) => Assert.True(coins is >= 150 and < 260 && coins % 5 == 0, $"A level paid {coins} coins.");

    private Record Play(string recording, int seed)
    {
        if (player.Record is not null) output.WriteLine($"Before {recording}: {Read()}");
        // No holiday, on which offers come by themselves; and long levels, after which an advert is due.
        player.Visit(Path.Combine("recordings", "levels", recording), "--clock", "2026-03-02T12:00", "--clock-speed", "10", "--seed", $"{seed}");
        output.WriteLine($"After {recording}: {Read()}");
        return Read();
    }

    private Record Read()
    {
        var record = player.Record!;
        return new(
            (int)record["match3Data"]!["level"]!,
            (int)record["mainLevel"]!,
            (int)record["cointCount"]!,
            (int)record["gemCount"]!,
            (int)record["stamina"]!["count"]!);
    }

    /// <summary>Sets a number of the saved record.</summary>
    private void Change(string field, int value, string? part = null) => player.Change(record =>
    {
        if (part is null) record[field] = value;
        else record[field]![part] = value;
    });

    private sealed record Record(int Level, int MainLevel, int Coins, int Gems, int Lives);
}
