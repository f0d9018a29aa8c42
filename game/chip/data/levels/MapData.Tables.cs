namespace Velvet.ChipCore;

public sealed partial class MapData
{
    /// <summary>The levels that teach something new are not repeated.</summary>
    private const int Lessons = 10;

    public static Dictionary<int, PacketGameLevelData> dicServerGameData = [];

    /// <summary>The boards of each level, the one it begins with first.</summary>
    public static Dictionary<int, PacketGameMapData[]> dicArrayServerMapData = [];

    /// <summary>The numbers of levels that can be played, in order.</summary>
    private static List<int> playable = [];

    public static int LevelCount => dicServerGameData.Count;

    /// <summary>The level of a number. Past the last one earlier levels come again; without any it is a blank one.</summary>
    public MapData(int gid)
    {
        if (dicServerGameData.Count == 0)
        {
            isNewLevel = true;
            CurrentMapBoardData.isNewMap = true;
        }
        else if (gid > 0 && playable.Count > 0)
        {
            Read(dicServerGameData[Playable(gid)]);
            this.gid = gid;
        }
    }

    private MapData(PacketGameLevelData level) => Read(level);

    /// <summary>Replaces the level table. The first of two levels with the same number counts.</summary>
    public static void ReceiveServerGameData(IReadOnlyList<PacketGameLevelData> levels)
    {
        dicServerGameData = [];
        foreach (var level in levels) dicServerGameData.TryAdd(level.gid, level);
        playable = [.. dicServerGameData.Keys.Order()];
    }

    /// <summary>Replaces the boards of all levels. Each level is tried once, so that a damaged one is told now and left out.</summary>
    public static void ReceiveServerMapData(IReadOnlyList<PacketGameMapData> boards)
    {
        if (dicServerGameData.Count == 0) ServerDataTable.Instance?.LoadGameLevelDataFromLocalFile();
        dicArrayServerMapData = boards
            .Where(static board => board.mid > 0 && dicServerGameData.ContainsKey(board.gid))
            .GroupBy(static board => board.gid)
            .ToDictionary(static level => level.Key, InOrder);
        playable = [.. dicServerGameData.Keys.Where(CanBePlayed).Order()];
    }

    /// <summary>The <see cref="GoalTarget"/> of a level as a number.</summary>
    public static int GetGoalTarget(int gid) => dicServerGameData.TryGetValue(gid, out var level) ? level.game_mode : 0;

    public static bool IsHardLevel(int gid) => dicServerGameData.ContainsKey(gid);

    /// <summary>Whether the level asks for power-ups to be made.</summary>
    public static bool IsCollectMakeSpecial(int gid) =>
        dicServerGameData.TryGetValue(gid, out var level) && level.game_mode == (int)GoalTarget.Score
        && (level.collect_data ?? "").Split(',').Any(static goal => goal.Split(':') is ["N0B" or "N0H" or "N0L" or "N0W", _]);

    /// <summary>The last one of a number counts.</summary>
    private static PacketGameMapData[] InOrder(IEnumerable<PacketGameMapData> boards) =>
        [.. boards.GroupBy(static board => board.mid).OrderBy(static same => same.Key).Select(static same => same.Last())];

    private static bool CanBePlayed(int gid)
    {
        try
        {
            if (new MapData(dicServerGameData[gid]).listBoardData.Count > 0) return true;
            JxDebug.LogError($"Level {gid} of the chip board has no board and is left out.");
        }
        catch (FormatException error)
        {
            JxDebug.LogError($"Level {gid} of the chip board is damaged and left out: {error.Message}");
        }
        return false;
    }

    /// <summary>
    /// The number itself, or that of the level that stands in for it. Repeated levels are odd in number: who meets this board at every
    /// second level sees all of them in two rounds.
    /// </summary>
    private static int Playable(int gid)
    {
        if (playable.BinarySearch(gid) >= 0) return gid;
        var first = playable.FindIndex(static level => level > Lessons);
        if (first < 0) first = 0;
        if ((playable.Count - first) % 2 == 0) first++;
        var count = playable.Count - first;
        var past = (gid - playable[^1] - 1) % count;
        return playable[first + (past < 0 ? past + count : past)];
    }
}
