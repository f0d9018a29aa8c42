namespace Velvet.Activities;

/// <summary>The tables of the toy-car race: what a heart is worth, against whom a player drives, and what there is to win.</summary>
public sealed class ToyCarActivityConfig : Singleton<ToyCarActivityConfig>
{
    private readonly List<PlayerGroupConf> playerGroups = [];
    private readonly Dictionary<string, NPCGroupConf> npcGroups = [];
    private readonly List<PersonalAwardsConf> personalAwards = [];
    private readonly List<IReadOnlyList<SystemAwardItem>> teamAwards = [];

    public static ToyCarActivityConfig Current => Instance;

    /// <summary>What each red jelly of a level is worth, to the player's car and to the others.</summary>
    public int scoreMagnification { get; private set; } = 1;

    public void Init()
    {
        Read("ToyCarActivityCommonConf", "ReadCommonConf", (name, row) =>
        {
            if (name == "scoreMagnification") scoreMagnification = row.GetInt("v0");
        });
        playerGroups.Clear();
        Read("ToyCarActivityPlayerGroup", "ReadPlayerGroupsConf", (id, row) => playerGroups.Add(new(
            id,
            row.GetInt("DailyMinPassCount"),
            [.. Enumerable.Range(1, ToyCarRacingActivityController.NPC_GROUP_COUNT).Select(i => row.GetString($"NPCGroup{i}", ""))])));
        playerGroups.Sort(static (one, other) => other.dailyMinPassCount.CompareTo(one.dailyMinPassCount));
        npcGroups.Clear();
        Read("ToyCarActivityNPCGroup", "ReadNPCGroupsConf", (id, row) => npcGroups[id] = ReadRival(id, row));
        personalAwards.Clear();
        Read("ToyCarActivityPersonalAwards", "ReadRankAwardsConf", (id, row) => personalAwards.Add(new(int.Parse(id), row.GetInt("score"), AwardsOf(row))));
        personalAwards.Sort(static (one, other) => one.score.CompareTo(other.score));
        teamAwards.Clear();
        Read("ToyCarActivityTeamAwards", "ReadBaseAwardsConf", (_, row) => teamAwards.Add(AwardsOf(row)));
    }

    /// <summary>By the levels won on the day before. Whoever won fewer than any group asks for drives with the last but one.</summary>
    public PlayerGroupConf? GetPlayerGroupConf(int lastDayLevelPassedCount) =>
        playerGroups.Find(group => group.dailyMinPassCount <= lastDayLevelPassedCount) ?? playerGroups.ElementAtOrDefault(Math.Max(playerGroups.Count - 2, 0));

    public NPCGroupConf? GetNPCGroupConf(string groupId) => npcGroups.GetValueOrDefault(groupId);
    public PersonalAwardsConf? GetPersonalAwards(int id) => personalAwards.Find(row => row.id == id);

    /// <summary>One of the lists for whoever wins the race.</summary>
    public IReadOnlyList<SystemAwardItem>? GetTeamAwards() => teamAwards.Count == 0 ? null : teamAwards[RandomSource.Range(0, teamAwards.Count)];

    private static NPCGroupConf ReadRival(string id, JxJSONObject row)
    {
        var rival = new NPCGroupConf(
            id,
            row.GetInt("minDailyPass"),
            row.GetInt("maxDailyPass"),
            row.GetInt("minPillowCountPerMission"),
            row.GetInt("maxPillowCountPerMission"),
            row.GetInt("refreshSpeed"));
        if (rival.refreshSpeed <= 0) JxDebug.LogError($"ToyCarActivityNPCGroup: \"{id}\" never moves, since its refreshSpeed is {rival.refreshSpeed}");
        return rival;
    }

    private static List<SystemAwardItem> AwardsOf(JxJSONObject row) => [.. row["awards"].Entries().Select(SystemAwardItem.FromJson)];

    private static void Read(string table, string reader, Action<string, JxJSONObject> read) =>
        ConfigTable.Read(table, $"ToyCarActivityConfig::{reader}: Config", read);

    public sealed record PlayerGroupConf(string groupId, int dailyMinPassCount, List<string> npcGroups);

    /// <summary>A rival wins a level every <paramref name="refreshSpeed"/> minutes, until it has had enough for the day.</summary>
    public sealed record NPCGroupConf(
        string id, int minDailyPass, int maxDailyPass, int minPillowCountPerMission, int maxPillowCountPerMission, int refreshSpeed);

    public sealed record PersonalAwardsConf(int id, int score, List<SystemAwardItem> awards);
}
