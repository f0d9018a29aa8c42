namespace Velvet.Activities;

/// <summary>The tables of the beach party: its levels and awards by stage, and how shovels come back.</summary>
public sealed class BeachActivityConfig : Singleton<BeachActivityConfig>
{
    private readonly List<List<int>> levels = [];
    private readonly List<List<SystemAwardItem>> awards = [];

    /// <summary>By stage, the crosses beside which the player's friend waits.</summary>
    public List<List<string>> corvinaStandPoints { get; } = [];

    public static BeachActivityConfig Current => Instance;

    /// <summary>Seconds until the shovels are back after the last one was spent.</summary>
    public int energyRecoverSec { get; set; }

    /// <summary>What a full set costs.</summary>
    public int energyPrice { get; set; }

    /// <summary>Without its levels and awards there is no party.</summary>
    public bool IsReady =>
        Math.Min(levels.Count, awards.Count) >= BeachActivityController.PERIOD_AMOUNT && levels.TrueForAll(static stage => stage.Count > 0);

    public List<int> GetLevels(int index) => levels[index];
    public List<SystemAwardItem> GetAwards(int index) => awards[index];

    public List<string>? GetCorvinaStandPoints(int index)
    {
        if (index < corvinaStandPoints.Count) return corvinaStandPoints[index];
        JxDebug.LogError($"index大于_corvinaStandPoints的长度,_corvinaStandPoints的长度{corvinaStandPoints.Count}，index : {index}");
        return null;
    }

    /// <summary>Reads all tables anew.</summary>
    public void Init()
    {
        Read("BeachActivityCommonConf", "ReadCommonConf", (name, row) =>
        {
            if (name == "energyRecoverSec") energyRecoverSec = row.GetInt("v0");
            else if (name == "energyPrice") energyPrice = row.GetInt("v0");
        });
        levels.Clear();
        Read("BeachActivityLevels", "ReadLevelsConf", (_, row) => levels.Add([.. row["levels"].Numbers()]));
        awards.Clear();
        Read("BeachActivityAwards", "ReadAwardsConf", (_, row) => awards.Add([.. row["awards"].Entries().Select(SystemAwardItem.FromJson)]));
        corvinaStandPoints.Clear();
        Read("BeachCorvinaStandPoint", "ReadCorvinaStandPointConf", (_, row) => corvinaStandPoints.Add([.. row["StandPoint"].Texts()]));
    }

    private static void Read(string table, string reader, Action<string, JxJSONObject> read) =>
        ConfigTable.Read(table, $"BeachActivityConfig::{reader}: Config", read);
}
