using System;
using System.IO;
using System.Text.Json.Nodes;
using Xunit;

namespace Velvet.Tests;

/// <summary>How a first evening begins: the story, a first purchase, two levels, and the next thing from the list.</summary>
public sealed class EveningJourney : IDisposable
{
    private readonly string player = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    public void Dispose() => Directory.Delete(player, recursive: true);

    [Fact]
    public void ANewPlayerWinsLevelsAndSpendsWhatTheyPay()
    {
        var run = GameRun.Of(player, "--clock", "2026-03-02T12:00", "--speed", "30", "--window", "270x480", "--input", "first-evening.txt");
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
        var record = JsonNode.Parse(File.ReadAllText(Path.Combine(player, "dataplayerdata.txt")))!;
        var chapter = record["dressupData"]!["characters"]![0]!["chapters"]![0]!;
        Assert.Equal((3, 2), ((int)record["match3Data"]!["level"]!, chapter["items"]!.AsArray().Count));
    }
}
