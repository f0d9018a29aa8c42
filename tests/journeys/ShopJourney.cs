using System;
using System.IO;
using System.Text.Json.Nodes;
using Xunit;

namespace Velvet.Tests;

/// <summary>From home into an offer of these days, and through a membership to its end.</summary>
public sealed class ShopJourney : IDisposable
{
    private readonly string player = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    private string RecordFile => Path.Combine(player, "dataplayerdata.txt");

    public void Dispose() => Directory.Delete(player, recursive: true);

    [Fact]
    public void AMembershipLastsAWeek()
    {
        Visit(Path.Combine("start", "new-player.txt"), "2026-09-10T10:00");
        var record = Read();
        record["match3Data"]!["level"] = 30;
        // No offer comes by itself so soon after another.
        record["localLastActivePopupTime"] = "09/11/2026 09:59:59";
        File.WriteAllText(RecordFile, record.ToJsonString());

        Visit(Path.Combine("shop", "member.txt"), "2026-09-11T10:00");
        Assert.Equal((true, true, 1500), State());
        Visit(Path.Combine("shop", "member-no-more.txt"), "2026-09-18T10:30");
        Assert.Equal((false, false, 1500), State());
    }

    private void Visit(string recording, string clock)
    {
        var run = GameRun.Of(player, "--language", "en", "--clock", clock, "--speed", "10", "--seed", "2", "--quit-after", "60", "--input", Path.Combine("recordings", recording));
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
    }

    private JsonNode Read() => JsonNode.Parse(File.ReadAllText(RecordFile))!;

    private (bool IsMember, bool NoAds, int Gems) State()
    {
        var record = Read();
        return ((bool)record["isSeniorMember"]!, (bool)record["noAds"]!, (int)record["gemCount"]!);
    }
}
