using System.IO;

namespace Velvet.Tests;

/// <summary>From home into an offer of these days, and through a membership to its end.</summary>
public sealed class ShopJourney : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AMembershipLastsAWeek()
    {
        Visit(Path.Combine("start", "new-player.txt"), "2026-09-10T10:00");
        player.Change(static record =>
        {
            record["match3Data"]!["level"] = 30;
            // No offer comes by itself so soon after another.
            record["localLastActivePopupTime"] = "09/11/2026 09:59:59";
        });

        Visit(Path.Combine("shop", "member.txt"), "2026-09-11T10:00");
        // Two gems come from the quests of the day before.
        Assert.Equal((true, true, 1502), State());
        Visit(Path.Combine("shop", "member-no-more.txt"), "2026-09-18T10:30");
        // Who was away for so long is welcomed with 50 gems; four are for quests.
        Assert.Equal((false, false, 1556), State());
    }

    private void Visit(string recording, string clock) =>
        player.Visit(Path.Combine("recordings", recording), "--language", "en", "--clock", clock, "--seed", "2", "--quit-after", "60");

    private (bool IsMember, bool NoAds, int Gems) State()
    {
        var record = player.Record!;
        return ((bool)record["isSeniorMember"]!, (bool)record["noAds"]!, (int)record["gemCount"]!);
    }
}
