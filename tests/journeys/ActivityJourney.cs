using System.IO;
using Velvet.HomeMap;

namespace Velvet.Tests;

/// <summary>Visits to the map by somebody who has come far enough for its activities.</summary>
public abstract class ActivityJourney : IDisposable
{
    /// <summary>Enough for more moves, however the board falls.</summary>
    private const int Gems = 1000;

    private const int Finished = (int)TaskStatus.Finish;

    /// <summary>The entrance of the house.</summary>
    protected static readonly string[] FirstTasks =
    [
        "T_EntranceOpenDoor", "T_EntranceBeatDoormat", "T_EntranceLightLantern", "T_EntranceGreetVisitor", "T_EntranceSortShoes", "T_EntranceHangCoats",
        "T_EntrancePlantFlowers",
    ];

    private readonly Player player = new();

    /// <summary>What she has kept of the activity, which is known by one of its fields.</summary>
    protected JxJSONObject RunWith(string field) =>
        player.House["activityData"].Members().Select(static member => member.Value).First(run => run.Get(field) is not null);

    /// <summary>Lets her have reached a level and done tasks of the house since she began. No offer comes by itself soon after the given time.</summary>
    protected void ComeFar(int level, string[] tasks, string lastOffer)
    {
        player.Visit(Path.Combine("recordings", "start", "new-player.txt"), "--language", "en", "--clock", "2026-03-01T12:00", "--seed", "4");
        player.Change(record =>
        {
            (record["match3Data"]!["level"], record["mainLevel"]) = (level, level);
            record["gemCount"] = Gems;
            record["noAds"] = true;
            record["localLastActivePopupTime"] = lastOffer;
        });
        player.ChangeHouse(house =>
        {
            foreach (var task in tasks) house["tasks"]![task] = JxJSON.Deserialize($$"""{"status": {{Finished}}}""");
            house["completedTutorialIds"] = JxJSON.Deserialize($"[{string.Join(',', Enumerable.Range(1, 40))}]");
        });
    }

    protected void Visit(string recording, string clock, int seed) => player.Visit(
        Path.Combine("recordings", recording), "--scene", "map", "--language", "en", "--clock", clock, "--seed", $"{seed}", "--quit-after", "200");

    public void Dispose()
    {
        player.Dispose();
        GC.SuppressFinalize(this);
    }
}
