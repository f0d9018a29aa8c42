/*
 * Starts the calls to the level server, one static class for each address below the server's base.
 * A call fills a request packet, lets WebCommand turn it into a numbered command with address,
 * time limit and callback, and passes that to NetworkManager.StartNetwork. The language, table and
 * resume calls use MakeForm and so NetworkManager.URL; those for levels and boards use
 * MakeFormForMapTool, which takes MapToolURL and adds a query. While NetworkManager.Instance is
 * null the whole expression is skipped: no command is made, no number is used up and the callback
 * is not called.
 */
using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>Asks for the texts of a language.</summary>
public static class NetRequestLanguage
{
    public const string subUrl = "m_json_lang.php";

    public static void Request(string langCode, Action<ResPacketLanguage?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLanguage>.MakeForm(subUrl, new ReqPacketLanguage { lang = langCode }, callback));
}

/// <summary>Asks for the level table, or for one level.</summary>
public static class NetRequestLoadGameData
{
    public const string subUrl = "load_game";

    /// <summary>
    /// The packet names no level here; tryRetry sets IsRetry on the command, which the call for a
    /// single level leaves false.
    /// </summary>
    public static void Request(Action<ResPacketLoadGameData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLoadGameData>.MakeFormForMapTool(
            subUrl, new ReqPacketLoadGameData(), callback, tryRetry: true));

    public static void Request(int gid, Action<ResPacketLoadGameData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLoadGameData>.MakeFormForMapTool(
            subUrl, new ReqPacketReloadGameData { gid = gid }, callback));
}

/// <summary>Asks for all tables, or only for their versions.</summary>
public static class NetRequestLoadGameTable
{
    public const string subUrl = "game_data";

    /// <summary>
    /// Shares its address with Request below; patch = 1 in the body and the answer type set the two
    /// apart.
    /// </summary>
    public static void RequestCheckTableVersion(Action<ResPacketCheckTableVersion?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketCheckTableVersion>.MakeForm(subUrl, new ReqPacketLoadGameTable { patch = 1 }, callback));

    public static void Request(Action<ResPacketLoadGameTable?>? callback, string tableInfo) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLoadGameTable>.MakeForm(
            subUrl, new ReqPacketLoadGameTable { data_info = tableInfo }, callback));
}

/// <summary>Asks for the boards of all levels, or of one.</summary>
public static class NetRequestLoadMapData
{
    public const string subUrl = "load_map";

    public static void Request(Action<ResPacketLoadMapData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLoadMapData>.MakeFormForMapTool(
            subUrl, new ReqPacketLoadMapData(), callback, tryRetry: true));

    /// <summary>
    /// Same address as the call for all boards; the gid in the packet names the one level.
    /// </summary>
    public static void Request(int gid, Action<ResPacketLoadMapData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketLoadMapData>.MakeFormForMapTool(subUrl, new ReqPacketReloadMapData { gid = gid }, callback));
}

/// <summary>Tells that the game goes on.</summary>
public static class NetRequestResume
{
    public const string subUrl = "resume";

    /// <summary>
    /// With a null callback WebCommand.Complete returns at once, so no answer reaches the caller.
    /// </summary>
    public static void Request() => NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketBase>.MakeForm(subUrl, new ReqPacketBase(), null));
}

/// <summary>Saves a level.</summary>
public static class NetRequestSaveGameData
{
    public const string subUrl = "save_game";

    public static void Request(ReqPacketSaveGameData req, Action<ResPacketSaveGameData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketSaveGameData>.MakeFormForMapTool(subUrl, req, callback));
}

/// <summary>Saves a board, or deletes all of a level.</summary>
public static class NetRequestSaveMapData
{
    public const string subUrl = "save_map";

    public static void Request(ReqPacketSaveMapData req, Action<ResPacketSaveMapData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketSaveMapData>.MakeFormForMapTool(subUrl, req, callback));

    /// <summary>
    /// Goes to the same address as a save; the packet's preset del and mid tell it apart.
    /// </summary>
    public static void RequestClearAllMap(ReqPacketClearAllMapData req, Action<ResPacketSaveMapData?>? callback) =>
        NetworkManager.Instance?.StartNetwork(WebCommand<ResPacketSaveMapData>.MakeFormForMapTool(subUrl, req, callback));
}
