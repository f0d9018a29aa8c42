using System.IO;
using Velvet.HomeMap;

namespace Velvet.Tests;

/// <summary>
/// The race of toy cars through a weekend: it opens on a Friday, a car is chosen and driven on by a level, goes on after a restart,
/// and pays when it is over.
/// </summary>
public sealed class RaceJourney : IDisposable
{
    /// <summary>It asks for more red jellies than the first present of the race, and another level of the third board follows.</summary>
    private const int Level = 173;

    /// <summary>Enough for more moves, however the board falls.</summary>
    private const int Gems = 1000;

    private const int Finished = (int)TaskStatus.Finish;

    /// <summary>What has to be done in the house before.</summary>
    private static readonly string[] Tasks =
    [
        "T_EntranceOpenDoor", "T_EntranceBeatDoormat", "T_EntranceLightLantern", "T_EntranceGreetVisitor", "T_EntranceSortShoes", "T_EntranceHangCoats",
        "T_EntrancePlantFlowers", "T_KitchenMendSink", "T_KitchenLightStove",
    ];

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void HeartsDriveTheCarOverAWeekend()
    {
        player.Visit(Path.Combine("recordings", "start", "new-player.txt"), "--language", "en", "--clock", "2026-03-01T12:00", "--speed", "10", "--seed", "4");
        player.Change(static record =>
        {
            (record["match3Data"]!["level"], record["mainLevel"]) = (Level, Level);
            record["gemCount"] = Gems;
            record["noAds"] = true;
            record["localLastActivePopupTime"] = "03/13/2026 11:59:59";
        });
        player.ChangeHouse(static house =>
        {
            foreach (var task in Tasks) house["tasks"]![task] = JxJSON.Deserialize($$"""{"status": {{Finished}}}""");
            house["completedTutorialIds"] = JxJSON.Deserialize($"[{string.Join(',', Enumerable.Range(1, 40))}]");
        });
        Visit("race/opens.txt", "2026-03-13T12:00");
        var (hearts, rivals) = (Run.GetInt("score"), Rivals);
        Assert.True(hearts >= 30);
        Assert.Equal((4, 2), (Run.GetInt("carId"), Run.GetInt("awards1GotLog")));
        // A level that is given up brings nothing, and the others go on by themselves.
        Visit("race/goes-on.txt", "2026-03-14T18:00");
        Assert.Equal((hearts, 4, 2), (Run.GetInt("score"), Run.GetInt("carId"), Run.GetInt("awards1GotLog")));
        Assert.True(Rivals > rivals);
        Visit("race/ends.txt", "2026-03-16T12:00");
        Assert.True(Run.GetBool("isCloseCutsceneFinished"));
        Assert.NotEqual(1, Run.GetInt("awards4GotLog"));
    }

    private JxJSONObject Run => player.House["activityData"].Members().Select(static member => member.Value).First(static record => record.Get("carId") is not null);
    private int Rivals => Run["npcData"].Entries().Sum(static rival => rival.GetInt("score"));

    private void Visit(string recording, string clock) =>
        player.Visit(Path.Combine("recordings", recording), "--scene", "map", "--language", "en", "--clock", clock, "--speed", "10", "--seed", "7", "--quit-after", "200");
}
