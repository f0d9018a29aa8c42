namespace Velvet.Activities;

/// <summary>The tables of the balloon that flies on bombs: whom a player flies against, and what there is to win. No event uses them yet.</summary>
public sealed class BalloonActivityConfig : Singleton<BalloonActivityConfig>
{
    private readonly List<PlayerGroupConf> playerGroups = [];
    private readonly Dictionary<string, NPCGroupConf> npcGroups = [];
    private readonly List<IReadOnlyList<SystemAwardItem>> baseAwards = [];
    private readonly List<RankAwardsConf> rankAwards = [];

    public static BalloonActivityConfig Current => Instance;

    /// <summary>Bombs for the first present.</summary>
    public int baseAwawrdBombCount { get; set; }

    public void Init()
    {
        Read("BalloonActivityCommonConf", "ReadCommonConf", (name, row) =>
        {
            if (name == "baseAwardBombCount") baseAwawrdBombCount = row.GetInt("v0");
        });
        playerGroups.Clear();
        Read(
            "BalloonActivityPlayerGroup",
            "ReadPlayerGroupsConf",
            (id, row) => playerGroups.Add(new(id, row.GetFloat("DailyPassCount"), [.. row["NPCGroups"].Texts()])));
        playerGroups.Sort(static (one, other) => other.dailyPassCount.CompareTo(one.dailyPassCount));
        npcGroups.Clear();
        Read(
            "BalloonActivityNPCGroup",
            "ReadNPCGroupsConf",
            (id, row) => npcGroups[id] = new(id, row.Members().ToDictionary(static value => value.Key, static value => value.Value.i)));
        baseAwards.Clear();
        Read("BalloonActivityBaseAwardsB", "ReadBaseAwardsConf", (_, row) => baseAwards.Add(AwardsOf(row)));
        rankAwards.Clear();
        Read("BalloonActivityRankAwards", "ReadRankAwardsConf", (_, row) => rankAwards.Add(new(row.GetInt("rank"), AwardsOf(row))));
        rankAwards.Sort(static (one, other) => one.rank.CompareTo(other.rank));
    }

    /// <summary>By the levels won on the day before; whoever won few belongs to the last group.</summary>
    public PlayerGroupConf? GetPlayerGroupConf(int lastDayLevelPassedCount) =>
        playerGroups.Find(group => group.dailyPassCount < lastDayLevelPassedCount) ?? playerGroups.LastOrDefault();

    public NPCGroupConf? GetNPCGroupConf(string groupId) => npcGroups.GetValueOrDefault(groupId);

    public IReadOnlyList<SystemAwardItem>? GetBaseAwards() => baseAwards.Count == 0 ? null : baseAwards[RandomSource.Range(0, baseAwards.Count)];

    /// <summary>Each entry counts for all ranks up to its own.</summary>
    public IReadOnlyList<SystemAwardItem>? GetRankAwards(int rank) => rankAwards.Find(entry => entry.rank >= rank)?.awards;

    private static List<SystemAwardItem> AwardsOf(JxJSONObject row) => [.. row["awards"].Entries().Select(SystemAwardItem.FromJson)];

    private static void Read(string table, string reader, Action<string, JxJSONObject> read) =>
        ConfigTable.Read(table, $"BalloonActivityConfig::{reader}: Config", read);

    public sealed record PlayerGroupConf(string groupId, float dailyPassCount, List<string> npcGroups);

    /// <summary>How computer players fly; the values have the names of the table's columns.</summary>
    public sealed record NPCGroupConf(string id, IReadOnlyDictionary<string, int> Values)
    {
        public int Of(string column) => Values.GetValueOrDefault(column);
    }

    public sealed record RankAwardsConf(int rank, IReadOnlyList<SystemAwardItem> awards);
}
