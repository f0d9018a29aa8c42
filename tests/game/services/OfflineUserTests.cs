/*
 * Acts as the server itself to see what becomes of ben's unsent game in jxgsu.bin. The file and
 * the Server property must be set before GameServerHelper.Instance is read, because the helper
 * then works through the file during the steps. Each request is noted with its command and player.
 */
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.Services;

/// <summary>Somebody else has played on this machine, and the server has still to get their game.</summary>
public sealed class OfflineUserTests : GameTest, IGameServer
{
    private readonly List<string> asked = [];
    private string? copy;

    void IGameServer.Ask(string request, Action<int, string?> answered)
    {
        var json = JxJSON.Deserialize(request)!;
        asked.Add($"{json.GetString("cmd")} {json.GetString("devId")}");
        // Posted, so the answer comes after Ask has returned. Without a copy it is status 1 and
        // null.
        MainThread.Post(() => answered(copy is null ? 1 : 0, copy));
    }

    /// <summary>The server's copy was made with tables that are older by so many versions.</summary>
    [Theory]
    [InlineData(0, 1, "user ben, save ben", 0)]
    [InlineData(150, 1, "user ben, save ben", 0)]
    [InlineData(50, 1, "user ben", 0)]
    [InlineData(0, 90, "user ben", 0)]
    [InlineData(0, null, "user ben", 1)]
    public void TheirGameIsSentUnlessTheServerHasABetterOne(int older, int? level, string expected, int left)
    {
        var (path, version) = (Folders.PlayerData + "/jxgsu.bin", GameConfig.Instance!.confVersion);
        Files.WriteText(path, PlainJson.Write(new List<string> { "{torn", """{"devId": "ben", "dataVersion": 8, "syncIsDirty": true}""" }));
        // Level 1 is overwritten when its version is equal or 150 behind, but kept when it is 50
        // behind. Level 90 is kept too.
        if (level is not null) copy = $$$"""{"configVersion": {{{version - older}}}, "levelStatus": {"level": {{{level}}}}}""";
        GameServerHelper.Server = this;
        GameManager_N.Instance!.InitUser();
        _ = GameServerHelper.Instance;
        Steps(60);
        Assert.Equal(expected, string.Join(", ", asked.Where(static request => request.EndsWith("ben", StringComparison.Ordinal))));
        // The torn entry is dropped in any case. Ben's stays when the server gave no copy, to be
        // tried again.
        Assert.Equal(left, PlainJson.Read<List<string>>(Files.ReadText(path)!)!.Count);
    }
}
