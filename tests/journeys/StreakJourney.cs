using System.IO;
using Velvet.HomeMap;

namespace Velvet.Tests;

/// <summary>
/// The lucky streak through its days: it opens on a Monday, is won on the board, goes on after a restart,
/// is lost by leaving, and says goodbye at the weekend.
/// </summary>
public sealed class StreakJourney : IDisposable
{
    /// <summary>The first of three levels of the third board.</summary>
    private const int Level = 60;

    /// <summary>Enough for more moves, however the board falls.</summary>
    private const int Gems = 1000;

    private const int Finished = (int)TaskStatus.Finish;

    /// <summary>What has to be done in the house before, and a little more.</summary>
    private static readonly string[] Tasks =
    [
        "T_EntranceOpenDoor", "T_EntranceBeatDoormat", "T_EntranceLightLantern", "T_EntranceGreetVisitor", "T_EntranceSortShoes", "T_EntranceHangCoats",
        "T_EntrancePlantFlowers",
    ];

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WinsInARowLastOverARestartAndEndWithTheEvent()
    {
        player.Visit(Path.Combine("recordings", "start", "new-player.txt"), "--language", "en", "--clock", "2026-03-01T12:00", "--speed", "10", "--seed", "4");
        player.Change(static record =>
        {
            (record["match3Data"]!["level"], record["mainLevel"]) = (Level, Level);
            record["gemCount"] = Gems;
            record["noAds"] = true;
            record["localLastActivePopupTime"] = "03/08/2026 11:59:59";
        });
        player.ChangeHouse(static house =>
        {
            foreach (var task in Tasks) house["tasks"]![task] = JxJSON.Deserialize($$"""{"status": {{Finished}}}""");
            house["completedTutorialIds"] = JxJSON.Deserialize($"[{string.Join(',', Enumerable.Range(1, 40))}]");
        });
        Visit("streak/opens.txt", "2026-03-02T12:00");
        Assert.Equal((1, false), Read());
        Visit("streak/is-lost.txt", "2026-03-04T12:00");
        Assert.Equal((0, false), Read());
        Visit("streak/ends.txt", "2026-03-06T12:00");
        Assert.Equal((0, true), Read());
    }

    private (int Wins, bool IsOver) Read()
    {
        var run = player.House["activityData"].Members().Select(static member => member.Value).First(static record => record.Get("streakCount") is not null);
        return (run.GetInt("streakCount"), run.GetBool("isCloseCutsceneFinished"));
    }

    private void Visit(string recording, string clock) =>
        player.Visit(Path.Combine("recordings", recording), "--scene", "map", "--language", "en", "--clock", clock, "--speed", "10", "--seed", "4", "--quit-after", "200");
}
