namespace Velvet.Activities;

/// <summary>The tables of the balloon that flies on bombs: whom a player flies against, and what there is to win. No event uses them yet.</summary>
public sealed class BalloonActivityConfig : Singleton<BalloonActivityConfig>
{
    private readonly List<PlayerGroupConf> _playerGroups = [];
    private readonly Dictionary<string, NPCGroupConf> _npcGroups = [];
    private readonly List<IReadOnlyList<SystemAwardItem>> _baseAwards = [];
    private readonly List<RankAwardsConf> _rankAwards = [];

    public static BalloonActivityConfig Current => Instance;

    /// <summary>Bombs for the first present.</summary>
    public int baseAwawrdBombCount { get; set; }

    public void Init()
    {
        Read("BalloonActivityCommonConf", "ReadCommonConf", (name, row) =>
        {
            if (name == "baseAwardBombCount") baseAwawrdBombCount = row.GetInt("v0");
        });
        _playerGroups.Clear();
        Read("BalloonActivityPlayerGroup", "ReadPlayerGroupsConf", (id, row) => _playerGroups.Add(new(id, row.GetFloat("DailyPassCount"), [.. row["NPCGroups"].Texts()])));
        _playerGroups.Sort(static (one, other) => other.dailyPassCount.CompareTo(one.dailyPassCount));
        _npcGroups.Clear();
        Read("BalloonActivityNPCGroup", "ReadNPCGroupsConf", (id, row) => _npcGroups[id] = new(id, row.Members().ToDictionary(static value => value.Key, static value => value.Value.i)));
        _baseAwards.Clear();
        Read("BalloonActivityBaseAwardsB", "ReadBaseAwardsConf", (_, row) => _baseAwards.Add(AwardsOf(row)));
        _rankAwards.Clear();
        Read("BalloonActivityRankAwards", "ReadRankAwardsConf", (_, row) => _rankAwards.Add(new(row.GetInt("rank"), AwardsOf(row))));
        _rankAwards.Sort(static (one, other) => one.rank.CompareTo(other.rank));
    }

    /// <summary>By the levels won on the day before; whoever won few belongs to the last group.</summary>
    public PlayerGroupConf? GetPlayerGroupConf(int lastDayLevelPassedCount) =>
        _playerGroups.Find(group => group.dailyPassCount < lastDayLevelPassedCount) ?? _playerGroups.LastOrDefault();

    public NPCGroupConf? GetNPCGroupConf(string groupId) => _npcGroups.GetValueOrDefault(groupId);

    public IReadOnlyList<SystemAwardItem>? GetBaseAwards() => _baseAwards.Count == 0 ? null : _baseAwards[RandomSource.Range(0, _baseAwards.Count)];

    /// <summary>Each entry counts for all ranks up to its own.</summary>
    public IReadOnlyList<SystemAwardItem>? GetRankAwards(int rank) => _rankAwards.Find(entry => entry.rank >= rank)?.awards;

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
