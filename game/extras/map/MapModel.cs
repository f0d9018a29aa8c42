namespace Velvet.Extras;

/// <summary>The levels that a route of the map leads through.</summary>
public sealed class MapModel(JxJSONObject row)
{
    static MapModel() => World.OnReset(static () => Instance = null);

    /// <summary>The present route.</summary>
    public static MapModel? Instance { get; set; }

    public int id { get; } = row.GetInt("id");
    public int startID { get; } = row.GetInt("start");
    public int endID { get; } = row.GetInt("end");
    public int nodesCount => endID - startID + 1;
    public int currentLV { get; set; }
}
