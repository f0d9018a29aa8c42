using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Players;

/// <summary>The levels of the home map, and what their rules share.</summary>
public sealed partial class GameConfig
{
    private const int FirstBonusLevel = 100001;

    /// <summary>From here on levels belong to the beach party.</summary>
    public const int FirstSideLevel = 110001;

    private readonly Dictionary<int, LevelConfig> mainLevels = [];
    private readonly Dictionary<int, LevelConfig> sideLevels = [];

    /// <summary>Tutorials are on.</summary>
    public bool enableTutor { get; set; } = true;

    /// <summary>The main levels of this board that are open, in their order.</summary>
    public int[] levelIdList => [.. LevelRoad.LevelsOf(LevelBoard.Grid).ToArray().Where(static level => level <= LevelSetConfig.Current.MaxOpenedLevel)];

    /// <summary>In the order of their table.</summary>
    public List<LevelConfig> bonusLevel { get; } = [];
    public partial IReadOnlyList<int> BonusLevelIds => [.. bonusLevel.Select(static level => level.id)];

    /// <summary>Takes the levels of a table. Main levels that are not open yet are left out.</summary>
    public void ParseLevels(JxJSONObject? table)
    {
        mainLevels.Clear();
        sideLevels.Clear();
        bonusLevel.Clear();
        if (table?["levels"] is not { count: > 0 }) JxDebug.LogError("GameConfig::ParseLevels: levels has no items.");
        foreach (var row in table?["levels"].Entries() ?? [])
        {
            try
            {
                File(new LevelConfig(row));
            }
            catch (Exception error) when (ConfigTable.IsFaultOfRow(error))
            {
                JxDebug.LogError($"Table levels: level {row["id"]} is left out: {error.Message}");
            }
        }
    }

    /// <summary>The main, side or bonus level of a number; none when there is no such level.</summary>
    public LevelConfig? GetLevel(int level)
    {
        if (mainLevels.TryGetValue(level, out var found) || sideLevels.TryGetValue(level, out found)) return found;
        return bonusLevel.Find(config => config.id == level)
            ?? (level < GameManager_N.LastNumberedLevel ? null : bonusLevel.Find(static config => config.id == GameManager_N.LevelAfterAll));
    }

    /// <summary>The template that most pieces share.</summary>
    public static string GetSkelElementResName() => PieceLook.Shared;

    public static bool IsStartPropUnlock(StartPropType type, int level) => PropConfig.Current.IsPropUnlock(type, level);

    private void File(LevelConfig level)
    {
        if (level.id >= FirstSideLevel) sideLevels.Add(level.id, level);
        else if (level.id >= FirstBonusLevel) bonusLevel.Add(level);
        else if (level.id <= LevelSetConfig.Current.MaxOpenedLevel) mainLevels.Add(level.id, level);
    }
}
