namespace Velvet.ChipCore;

/// <summary>A board as the board table holds it; <see cref="MapBoardData"/> reads its texts.</summary>
public sealed class PacketGameMapData
{
    /// <summary>The level, and the number of the board in it, from 1 on.</summary>
    public int gid;

    public int mid;

    /// <summary>81 cells, the lowest row first.</summary>
    public string? board_data;

    public string? road;
    public string? drop;
    public string? drop_block_prob;
    public string? moving;
    public string? rotation;
    public string? map_param;

    public PacketGameMapData() { }

    /// <summary>Writes a board down.</summary>
    public PacketGameMapData(int gid, int mid, GoalTarget goalTarget, MapBoardData boardData)
    {
        (this.gid, this.mid) = (gid, mid);
        board_data = boardData.GetBoardJsonFormat(goalTarget);
        road = boardData.GetRoadJsonFormat();
        drop_block_prob = boardData.GetDropBlockProbJsonFormat();
        moving = boardData.GetMovingJsonFormat();
        rotation = boardData.GetRotaitonJsonFormat();
        map_param = boardData.GetMapParamJsonFormat();
        var (plain, special) = (boardData.GetGeneratorDropJsonFormat(), boardData.GetGeneratorSpecialDropJsonFormat());
        drop = plain == "" ? special : $"{plain},{special}";
    }

    public PacketGameMapData Clone() => (PacketGameMapData)MemberwiseClone();
}
