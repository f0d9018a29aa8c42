using System.IO;
using Xunit.Abstractions;

namespace Velvet.Tests;

/// <summary>Levels of the third board, from home and back, and what they leave in both saved records.</summary>
public sealed class GardenJourney : IDisposable
{
    private const int Level = 31, MainLevel = 35;

    /// <summary>Five more moves do not win it by chance.</summary>
    private const int HardLevel = 54, MainHardLevel = 59;
    private const int Coins = 1000, Gems = 60;

    private readonly ITestOutputHelper output;
    private readonly Player player = new();

    public GardenJourney(ITestOutputHelper output)
    {
        this.output = output;
        Visit(Path.Combine("start", "new-player.txt"));
        player.Change(static record =>
        {
            (record["match3Data"]!["level"], record["mainLevel"]) = (Level, MainLevel);
            (record["cointCount"], record["gemCount"]) = (Coins, Gems);
            // Neither adverts nor offers come between.
            record["noAds"] = true;
            record["localLastActivePopupTime"] = "03/02/2026 11:59:59";
        });
    }

    public void Dispose() => player.Dispose();

    /// <summary>A line that was taken along is spent, and the finale is cut short by a touch.</summary>
    [Fact]
    public void AWinPaysOnce()
    {
        var (before, after) = Play("garden-won.txt");
        Assert.Equal((Level + 1, 5, Gems + 1, before.Lines - 1), (after.Level, after.Lives, after.Gems, after.Lines));
        Assert.InRange(after.Coins - before.Coins, 100, 600);
        Assert.InRange(after.Stars - before.Stars, 2, 5);
    }

    [Fact]
    public void ALossCostsALifeAndMovesTheirPrice()
    {
        player.Change(static record => (record["match3Data"]!["level"], record["mainLevel"]) = (HardLevel, MainHardLevel));
        var (before, after) = Play("garden-lost.txt");
        Assert.Equal(before with { Gems = Gems - 50, Lives = 4 }, after);
    }

    /// <summary>In the middle of the praise, and while more moves are on offer.</summary>
    [Fact]
    public void WhoClosesTheWindowHasWonOrRefused()
    {
        var (before, won) = Play("garden-closed-after-win.txt");
        Assert.Equal((Level + 1, 5, Gems + 1), (won.Level, won.Lives, won.Gems));
        Assert.InRange(won.Stars - before.Stars, 2, 5);
        player.Change(static record => (record["match3Data"]!["level"], record["mainLevel"]) = (HardLevel, MainHardLevel));
        Play("garden-closed-without-moves.txt");
        var (_, lost) = Play("come-back.txt");
        Assert.Equal(won with { Level = HardLevel, Lives = 4 }, lost);
    }

    /// <summary>Left before the first move, and once after it.</summary>
    [Fact]
    public void OnlyALevelThatHasBegunCostsALife()
    {
        var (before, after) = Play("garden-left.txt");
        Assert.Equal(before with { Lives = 4 }, after);
    }

    private (Purse Before, Purse After) Play(string recording)
    {
        var before = Read();
        Visit(Path.Combine("levels", recording));
        var after = Read();
        output.WriteLine($"{recording}\nbefore {before}\nafter  {after}");
        return (before, after);
    }

    private void Visit(string recording) =>
        player.Visit(Path.Combine("recordings", recording), "--language", "en", "--clock", "2026-03-02T12:00", "--seed", "5");

    private Purse Read()
    {
        var (record, house) = (player.Record!, player.House);
        return new(
            (int)record["match3Data"]!["level"]!,
            (int)record["cointCount"]!,
            (int)record["gemCount"]!,
            (int)record["stamina"]!["count"]!,
            house["starInfo"]!.GetInt("base"),
            house["props"]!.GetInt("StartProp-Stripe"));
    }

    private sealed record Purse(int Level, int Coins, int Gems, int Lives, int Stars, int Lines);
}
