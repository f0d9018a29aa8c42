/*
 * Loads the balloon tables into lists and a dictionary, then answers lookups from them. Init has
 * to run first, since until then the collections are empty and the lookups give null. It goes
 * through one shared reader that hands each row to a callback, and it sorts two of the lists
 * because their lookups take the first entry that fits. Player groups name their computer
 * opponents by id, and those ids are resolved through GetNPCGroupConf.
 */
namespace Velvet.Activities;

/// <summary>The tables of the balloon that flies on bombs: whom a player flies against, and what there is to win. No event uses them.</summary>
public sealed class BalloonActivityConfig : Singleton<BalloonActivityConfig>
{
    private readonly List<PlayerGroupConf> playerGroups = [];
    private readonly Dictionary<string, NPCGroupConf> npcGroups = [];
    private readonly List<IReadOnlyList<SystemAwardItem>> baseAwards = [];
    private readonly List<RankAwardsConf> rankAwards = [];

    public static BalloonActivityConfig Current => Instance;

    /// <summary>Bombs for the first present.</summary>
    public int baseAwawrdBombCount { get; set; }

    /// <summary>The present for everybody has two tables; the second one counts.</summary>
    public int baseAwardsGroupId { get; private set; }

    /// <summary>
    /// Each collection is cleared before it is filled, so a second call replaces the rows instead
    /// of doubling them.
    /// </summary>
    public void Init()
    {
        Read(BalloonActivityConfigEnumsFileEnum.BalloonActivityCommonConf, "ReadCommonConf", (name, row) =>
        {
            if (name == "baseAwardBombCount") baseAwawrdBombCount = row.GetInt(nameof(KeyBalloonActivityCommonConfEnum.v0));
        });
        playerGroups.Clear();
        Read(BalloonActivityConfigEnumsFileEnum.BalloonActivityPlayerGroup, "ReadPlayerGroupsConf", (id, row) => playerGroups.Add(new(
            id, row.GetFloat(nameof(KeyBalloonActivityPlayerGroupEnum.DailyPassCount)), [.. row[nameof(KeyBalloonActivityPlayerGroupEnum.NPCGroups)].Texts()])));
        // Highest threshold first, since the lookup takes the first group strictly below the
        // player's count. With thresholds 10, 5 and 0, a count of 7 gives the group of 5, while a
        // count of 5 gives that of 0. A count of 0 is above none and falls back to the last.
        playerGroups.Sort(static (one, other) => other.dailyPassCount.CompareTo(one.dailyPassCount));
        npcGroups.Clear();
        // Stored by id, so a repeated id keeps only its last row.
        Read(BalloonActivityConfigEnumsFileEnum.BalloonActivityNPCGroup, "ReadNPCGroupsConf", (id, row) => npcGroups[id] = new(id, row));
        baseAwardsGroupId = 1;
        baseAwards.Clear();
        // The group number is added to the enum value, so 1 picks the member numbered one above
        // BalloonActivityBaseAwardsA. The numbering of these members must stay consecutive.
        Read(BalloonActivityConfigEnumsFileEnum.BalloonActivityBaseAwardsA + baseAwardsGroupId, "ReadBaseAwardsConf", (_, row) => baseAwards.Add(AwardsOf(row)));
        rankAwards.Clear();
        Read(
            BalloonActivityConfigEnumsFileEnum.BalloonActivityRankAwards,
            "ReadRankAwardsConf",
            (_, row) => rankAwards.Add(new(row.GetInt(nameof(KeyBalloonActivityRankAwardsEnum.rank)), AwardsOf(row))));
        // Lowest rank first, so that the lookup stops at the nearest entry. With entries for 1, 3
        // and 10, rank 2 gets the awards of 3, and rank 11 gets null.
        rankAwards.Sort(static (one, other) => one.rank.CompareTo(other.rank));
    }

    /// <summary>By the levels won on the day before; whoever won few belongs to the last group.</summary>
    public PlayerGroupConf? GetPlayerGroupConf(int lastDayLevelPassedCount) =>
        playerGroups.Find(group => group.dailyPassCount < lastDayLevelPassedCount) ?? playerGroups.LastOrDefault();

    public NPCGroupConf? GetNPCGroupConf(string groupId) => npcGroups.GetValueOrDefault(groupId);

    /// <summary>
    /// Draws a row at random on each call, so a caller that needs the same present again must keep
    /// the result. Null when no rows were read.
    /// </summary>
    public IReadOnlyList<SystemAwardItem>? GetBaseAwards() => baseAwards.Count == 0 ? null : baseAwards[RandomSource.Range(0, baseAwards.Count)];

    /// <summary>Each entry counts for all ranks up to its own.</summary>
    public IReadOnlyList<SystemAwardItem>? GetRankAwards(int rank) => rankAwards.Find(entry => entry.rank >= rank)?.awards;

    private static List<SystemAwardItem> AwardsOf(JxJSONObject row) => [.. row["awards"].Entries().Select(SystemAwardItem.FromJson)];

    /// <summary>
    /// The enum's number is the index into fileNames, so both must keep the same order. The reader
    /// name only goes into the label.
    /// </summary>
    private static void Read(BalloonActivityConfigEnumsFileEnum table, string reader, Action<string, JxJSONObject> read) =>
        ConfigTable.Read(BalloonActivityConfigEnums.fileNames[(int)table], $"BalloonActivityConfig::{reader}: Config", read);

    public sealed record PlayerGroupConf(string groupId, float dailyPassCount, List<string> npcGroups);

    /// <summary>How computer players fly.</summary>
    public sealed class NPCGroupConf(string id, JxJSONObject row)
    {
        public string id { get; } = id;
        public int minDailyPass { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.minDailyPass);
        public int maxDailyPass { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.maxDailyPass);
        public int minBoomCountPerMission { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.minBombCountPerMission);
        public int maxBoomCountPerMission { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.maxBombCountPerMission);
        public int npcCount { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.npcCount);
        public int comboJudgeBoomCount { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.comboJudgeBombCount);
        public int minComboBoomPer { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.minComboBombPer);
        public int maxComboBoomPer { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.maxComboBombPer);
        public int minStartBombs { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.minStartBombs);
        public int maxStartBombs { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.maxStartBombs);
        public int refreshTime { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.refreshTime);
        public int refreshTimeGap { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.refreshTimeGap);
        public int minRefreshTimeDuration { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.minRefreshTimeDuration);
        public int maxRefreshTimeDuration { get; } = Of(row, KeyBalloonActivityNPCGroupEnum.maxRefreshTimeDuration);

        /// <summary>
        /// The member's name is itself the column key, so renaming a member of the enum changes
        /// which column is read.
        /// </summary>
        private static int Of(JxJSONObject row, KeyBalloonActivityNPCGroupEnum column) => row.GetInt(column.ToString());
    }

    public sealed record RankAwardsConf(int rank, IReadOnlyList<SystemAwardItem> awards);
}
