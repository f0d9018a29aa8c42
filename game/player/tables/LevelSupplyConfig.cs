namespace Velvet.Players;

/// <summary>The icon on the way to the next reward, as it stands in tables.</summary>
public enum LevelProgressIconType
{
    Bear = 1,
    Compote,
    Cup,
    MusicBox,
    Sofa,
    Vase,
    Compote2,
    Cup2,
    Sofa2,
    Vase2,
}

/// <summary>Which level shows which icon: its own one, or the next one of a loop.</summary>
public sealed class LevelSupplyConfig : Singleton<LevelSupplyConfig>
{
    private readonly Dictionary<int, int> icons = [];
    private List<int> loop = [];

    public static LevelSupplyConfig Current => Instance;

    public void Init() => Init(ConfigTable.Rows("LevelSupply", "LevelSupplyConfig::Init: Config"));

    public void Init(JxJSONObject? rows)
    {
        icons.Clear();
        loop = [];
        ConfigTable.Read("LevelSupply", rows, (_, row) =>
        {
            if (!row.TryGet("LevelId", out var level)) return;
            if (level!.i == 0) loop = [.. row["ProgressIconId"].Numbers()];
            else icons.Add(level.i, row.GetInt("ProgressIconId", (int)LevelProgressIconType.Bear));
        });
    }

    public LevelProgressIconType GetProgressID(int level)
    {
        var icon = icons.TryGetValue(level, out var own) ? own : loop.Count > 0 ? loop[Math.Max(level - 1, 0) % loop.Count] : 0;
        if (icon is >= (int)LevelProgressIconType.Compote and <= (int)LevelProgressIconType.Vase2) return (LevelProgressIconType)icon;
        JxDebug.LogError("LevelSupplyConfig::GetOrderProgerssID: Index is out of range.");
        return LevelProgressIconType.Vase;
    }
}
