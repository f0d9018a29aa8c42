using System.IO;
using System.Text.Json.Nodes;
using Velvet.Activities;
using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Tools.Evening;

/// <summary>All that the files of a player tell between two visits.</summary>
internal sealed class Snapshot
{
    /// <summary>Where something can be met for the first time.</summary>
    private static readonly string[] SightPlaces = ["jellies", "chips", "grid", "home"];

    private readonly JxJSONObject house;

    public Snapshot(string folder)
    {
        var (record, map) = (RecordOf(folder), Path.Combine(folder, "data/user.db"));
        // A new player's record stands in for the one before the first visit.
        Player = File.Exists(record) ? PlainJson.Read<PlayerData>(File.ReadAllText(record))! : new() { cointCount = PlayerData.FirstCoins };
        house = File.Exists(map) ? JxJSON.Deserialize(JxXXTea.DecryptToString(File.ReadAllBytes(map), Settings.Get("userFileKey")!))! : JxJSONObject.CreateDict();
        Known = [.. Sights(folder), .. Chapters, .. Rooms, .. Events, .. People, .. Neighbours, .. Letters, .. OtherLooks];
    }

    public PlayerData Player { get; }

    /// <summary>
    /// Everything that she has met beside clothes and things of the house: pieces, games, chapters, rooms, events, people, letters and other looks.
    /// </summary>
    public HashSet<string> Known { get; }

    public int Clothes => Player.dressupData.characters.Sum(static who => who.chapters.Sum(static chapter => chapter.items.Length));
    public int Boosters => Player.match3Data.ingameBooster.Sum() + Player.match3Data.headStartBoosterCounts.Sum();
    public int Stars => house.Get("starInfo")?.GetInt("base") ?? 0;

    /// <summary>Those that were spent count, too.</summary>
    public int StarsWon => Stars + (house.Get("starInfo")?.GetInt("starSpent") ?? 0);

    /// <summary>Tasks of the house and the island that are done.</summary>
    public int Tasks => Done.Count();
    public int TasksOfIsland => Done.Count(static task => TaskConfig.Current.GetItem(task)?.areaId == "IMEntrance");
    public int Looks => OtherLooks.Count();
    public int Birds => house["bonusData"]?["birdsData"].Members().Sum(static bird => bird.Value.i) ?? 0;

    /// <summary>The chapters that have begun, by name.</summary>
    public IEnumerable<string> Chapters => Player.dressupData.characters.SelectMany(static who => who.chapters).Select(static chapter => "chapter " + chapter.id);

    private IEnumerable<string> Done => from task in house["tasks"].Members() where task.Value.GetInt("status") == (int)TaskStatus.Finish select task.Key;

    private IEnumerable<string> Rooms => house["tasks"].Members().Select(static task => "room " + TaskConfig.Current.GetItem(task.Key)?.areaId);

    private IEnumerable<string> Events => from run in Runs select $"event {run.Type}";

    private IEnumerable<string> People => house["characterInfos"].Members().Select(static who => "person " + who.Key);

    private IEnumerable<string> Neighbours => house["friendModels"].Members().Select(static who => "neighbour " + who.Key);

    /// <summary>Those that the story brings; the notes of neighbours are much like each other.</summary>
    private IEnumerable<string> Letters => house["mailData"] is not { } box ? []
        : from letter in box["mailList"].Entries().Select(static letter => letter.GetString("id")).Concat(box["settledMailIds"].Texts())
          where LocalMailsConfig.Instance.GetLocalMailData(letter ?? "") is not null
          select "letter " + letter;

    /// <summary>The first look of a thing comes with it.</summary>
    private IEnumerable<string> OtherLooks =>
        house["skins"].Members().SelectMany(static thing => thing.Value["ownSkins"].Numbers().Skip(1).Select(look => $"look {thing.Key}_{look}"));

    private IEnumerable<(ActivityType Type, JxJSONObject Run)> Runs =>
        from run in house["activityData"].Members()
        where int.TryParse(run.Key, out _)
        select ((ActivityType)(int.Parse(run.Key, System.Globalization.CultureInfo.InvariantCulture) / ActivityCalendar.IdsOfKind), run.Value);

    /// <summary>What the latest run of an event has counted.</summary>
    public int CountOf(ActivityType type, string count) => Runs.LastOrDefault(run => run.Type == type).Run?.GetInt(count) ?? 0;

    public static string RecordOf(string folder) => Path.Combine(folder, "dataplayerdata.txt");

    private static IEnumerable<string> Sights(string folder)
    {
        var file = Path.Combine(folder, "data/preferences.txt");
        var line = File.Exists(file) ? File.ReadLines(file).FirstOrDefault(static line => line.StartsWith("text\tFirstSight\t", StringComparison.Ordinal)) : null;
        return line is null ? [] : JsonNode.Parse(line.Split('\t')[2])!.AsObject().Select(static sight => NameOf(sight.Key));
    }

    /// <summary>What is kept of a first sight is its place and the key of its text in one word.</summary>
    private static string NameOf(string sight) =>
        $"{SightPlaces.First(place => sight.StartsWith(place, StringComparison.Ordinal))} {sight[(sight.LastIndexOf('.') + 1)..]}";
}
