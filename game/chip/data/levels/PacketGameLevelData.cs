namespace Velvet.ChipCore;

/// <summary>A level as the level table holds it; <see cref="MapData"/> reads its texts.</summary>
public sealed class PacketGameLevelData
{
    /// <summary>The number of the level.</summary>
    public int gid;

    /// <summary>A <see cref="GoalTarget"/>.</summary>
    public int game_mode;

    public int move_count;

    /// <summary>Goals with their counts: "N1:20,O1:10".</summary>
    public string? collect_data;

    /// <summary>Options of its kind: "KeepShow:2,Prob:50/50".</summary>
    public string? map_mode;

    public int map_count;
    public int arrival_time;
}
