/*
 * Describes what is sent to the level server and what comes back. A request derives from
 * ReqPacketBase, and WebCommand.Pack writes it whole as JSON; an answer derives from ResPacketBase
 * and is the type argument of the command. The save packets copy their values out of a level or
 * board in their constructors, so later edits to it do not reach the request. An answer that
 * implements IPacketBaseError can keep the callback from being called.
 */
using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>An answer that can tell of an error.</summary>
public interface IPacketBaseError
{
    /// <summary>
    /// WebCommand.Complete drops the answer without calling OnComplete when this is true and
    /// crypt_fail is below 1.
    /// </summary>
    bool IsError();
}

public class ReqPacketBase : PacketBase
{
    public string device = "goi ham get store market";
    public string device_id = ":)";
    public string userversion = "";
    public string signed_key = "";
    public string access_token = "";
    public int order;
    /// <summary>
    /// MakeForm reads this: 1 marks the answer as compressed for UnPack.
    /// </summary>
    public int zip;
}

public sealed class ReqPacketLanguage : ReqPacketBase
{
    public string lang = "EN";
}

public sealed class ReqPacketLoadGameData : ReqPacketBase
{
    public string ab_test = "a";
}

public sealed class ReqPacketLoadMapData : ReqPacketBase
{
    public string ab_test = "a";
}

public sealed class ReqPacketReloadGameData : ReqPacketBase
{
    public string ab_test = "a";
    public int gid;
}

public sealed class ReqPacketReloadMapData : ReqPacketBase
{
    public string ab_test = "a";
    public int gid;
}

public sealed class ReqPacketLoadGameTable : ReqPacketBase
{
    public int patch;
    public string data_info = "";
}

/// <summary>Saves a level.</summary>
public sealed class ReqPacketSaveGameData : ReqPacketBase
{
    public int gid;
    public int game_mode;
    public int move_count;
    public string collect_data = "";
    public string map_mode = "";
    public string type = "";

    public ReqPacketSaveGameData() { }

    /// <summary>
    /// The target goes out as a bare number, so its numeric values must stay stable; type is not
    /// filled from the level.
    /// </summary>
    public ReqPacketSaveGameData(MapData level)
    {
        (gid, game_mode, move_count) = (level.gid, (int)level.target, level.moveCount);
        (collect_data, map_mode) = (level.GetCollectJsonFormat(), level.GetParamJsonFormat());
    }
}

/// <summary>Saves a board of a level.</summary>
public sealed class ReqPacketSaveMapData : ReqPacketBase
{
    public string ab_test = "a";
    public int gid;
    public int mid;
    public string? road;
    public string? drop_block_prob;
    public string? moving;
    public string? rotation;
    public string? board_data;
    public string? drop;
    public string? map_param;

    public ReqPacketSaveMapData() { }

    public ReqPacketSaveMapData(int gid, int mid, GoalTarget goalTarget, MapBoardData boardData)
    {
        // PacketGameMapData is also the element type of ResPacketLoadMapData.map, so a board is
        // saved in the same texts in which it is loaded.
        var board = new PacketGameMapData(gid, mid, goalTarget, boardData);
        (this.gid, this.mid) = (gid, mid);
        (road, drop_block_prob, moving, rotation) = (board.road, board.drop_block_prob, board.moving, board.rotation);
        (board_data, drop, map_param) = (board.board_data, board.drop, board.map_param);
    }
}

/// <summary>Deletes all boards of a level.</summary>
public sealed class ReqPacketClearAllMapData : ReqPacketBase
{
    public string ab_test = "a";
    public int gid;
    public int mid = 999999;
    public int del = 1;

    public ReqPacketClearAllMapData() { }

    /// <summary>
    /// Sets just the level; mid and del keep their initial values, which mark the packet as a
    /// deletion.
    /// </summary>
    public ReqPacketClearAllMapData(int gid) => this.gid = gid;
}

public sealed class ReqPacketLevelClearRateLog : ReqPacketBase
{
    public int gid;
}

public sealed class ResPacketCheckTableVersion : ResPacketBase
{
    public PacketDataTableVersion[] m_DATA_VERSION = [];
}

public sealed class PacketDataTableVersion
{
    public int seq;
    public string table_name = "";
    public int table_version;
}

public sealed class ResPacketLanguage : ResPacketBase, IPacketBaseError
{
    public PacketDataLanguage m_SPEC_LANG = new();

    /// <summary>
    /// True for any result but "success", so a packet that was never filled in counts as an error.
    /// </summary>
    public bool IsError() => m_SPEC_LANG.IsError;
}

public sealed class ResPacketLoadGameData : ResPacketBase
{
    public PacketGameLevelData[] game = [];
}

public sealed class ResPacketLoadMapData : ResPacketBase
{
    public PacketGameMapData[] map = [];
}

public sealed class ResPacketSaveGameData : ResPacketBase
{
    public string mid = "";
}

public sealed class ResPacketSaveMapData : ResPacketBase
{
    public string mid = "";
}
