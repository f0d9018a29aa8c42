namespace Velvet.HomeMap;

/// <summary>What events need to know of each map, by its name.</summary>
public sealed class MapConfig : Singleton<MapConfig>
{
    public static MapConfig Current => Instance;

    /// <summary>Where the race passes.</summary>
    public Dictionary<string, string> CarRacingMapPos { get; } = [];

    /// <summary>What is hidden to make room for it.</summary>
    public Dictionary<string, string> CarRacingHideMapGO { get; } = [];

    /// <summary>Where the animals of bonus levels come from.</summary>
    public Dictionary<string, string> BonusLevelMapAnimalArea { get; } = [];

    public void Init()
    {
        Clear();
        ConfigTable.Read("MapConfig", "[MapConfig] Init ObjectConfig", (_, row) => AddData(row));
    }

    public void Clear()
    {
        CarRacingMapPos.Clear();
        CarRacingHideMapGO.Clear();
        BonusLevelMapAnimalArea.Clear();
    }

    public void AddData(JxJSONObject row)
    {
        var map = row.GetString("MapType", "");
        CarRacingMapPos.Add(map, row.GetString("CarRacingMapPos", ""));
        CarRacingHideMapGO.Add(map, row.GetString("CarRacingHideMapGO", ""));
        BonusLevelMapAnimalArea.Add(map, row.GetString("BonusLevelMapAnimalArea", ""));
    }
}
