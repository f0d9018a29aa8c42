namespace Velvet.Players;

/// <summary>Settings that all levels share.</summary>
public sealed partial class LevelSetConfig : Singleton<LevelSetConfig>
{
    private const int FirstLevels = 60;

    /// <summary>Coins for a colour bomb, a cross, a line and a square that go off after a won level.</summary>
    private List<int> bombRewards = [];

    public static LevelSetConfig Current => Instance;

    public int PassLevelReward { get; set; }
    public bool OpenTutor { get; set; } = true;

    /// <summary>The last main level that there is for the player.</summary>
    public int MaxOpenedLevel { get; set; } = FirstLevels;

    /// <summary>A colour bomb goes off when another bomb hits it.</summary>
    public bool IsColorBombTirggerByBomb { get; set; }

    public void Init()
    {
        Reset();
        ConfigTable.Read("LevelSetConf", "LevelSetConfig::Init: Config", (name, row) => InitValue(name, row["Value"]));
    }

    public void Reset() => (bombRewards, OpenTutor, MaxOpenedLevel) = ([], true, FirstLevels);

    public void InitValue(string name, JxJSONObject? value)
    {
        if (value is null) return;
        switch (name)
        {
            case "PassLevelReward": PassLevelReward = value.i; break;
            case "BombReward": bombRewards = [.. value.Numbers()]; break;
            case "hintInterval": GameConfig.HINT_INTERVAL = value.i; break;
            case "OpenTutor": OpenTutor = value.i != 0; break;
            case "maxOpenedLevel": MaxOpenedLevel = value.i; break;
            case "IsColorBombTirggerByBomb": IsColorBombTirggerByBomb = value.i != 0; break;
        }
    }
}
