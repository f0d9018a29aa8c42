namespace Velvet.Tests;

/// <summary>How a first evening begins: the story, a first purchase, two levels, and the next thing from the list.</summary>
public sealed class EveningJourney : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ANewPlayerWinsLevelsAndSpendsWhatTheyPay()
    {
        player.Visit("first-evening.txt", "--clock", "2026-03-02T12:00");
        var record = player.Record!;
        var chapter = record["dressupData"]!["characters"]![0]!["chapters"]![0]!;
        Assert.Equal((3, 2), ((int)record["match3Data"]!["level"]!, chapter["items"]!.AsArray().Count));
    }
}
