using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>A level of the chip board with its boards.</summary>
public sealed record Tray(int Number, MapData Level)
{
    /// <summary>Its row in the table of levels.</summary>
    public PacketGameLevelData ToLevelRow() => new()
    {
        gid = Number,
        game_mode = (int)Level.target,
        move_count = Level.moveCount,
        collect_data = Level.GetCollectJsonFormat(),
        map_mode = Level.GetParamJsonFormat(),
        map_count = Level.SubMapCount,
    };

    /// <summary>Its rows in the table of boards.</summary>
    public IEnumerable<PacketGameMapData> ToBoardRows() => Level.listBoardData.Select((board, index) => new PacketGameMapData(Number, index + 1, Level.target, board));
}
