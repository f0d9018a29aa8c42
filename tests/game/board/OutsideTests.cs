using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using VekOrvane;
using VekUtil;
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Tests.Board;

/// <summary>What the board has to do with services of others.</summary>
public sealed class OutsideTests : BoardTest
{
    private const string Password = "Tulle4Silk";

    /// <summary>
    /// xUnit makes a new object for each test, so the list starts empty every time.
    /// </summary>
    private readonly List<(int Id, string Answer)> heard = [];

    /// <summary>Contents travel sealed; an answer that somebody has changed is heard as an empty one.</summary>
    [Theory]
    [InlineData("{\"success\":true}", false, "{\"success\":true}")]
    [InlineData("{\"success\":true}", true, "")]
    [InlineData("", false, "request error : response length <= 0")]
    public void TheOlderServiceAnswersOneQuestionAfterTheOther(string answer, bool isChanged, string expected)
    {
        // A changed answer is imitated by sealing it with another password than the one in
        // Settings. An empty answer is sent as it is, to reach the error for a missing body.
        var sealedAnswer = answer.Length == 0 ? "" : VekCrypt.AESEncrypt256(answer, isChanged ? "Silk4Tulle" : Password, 32);
        // Port 0 lets the system pick a free one, which is read back for the address below.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var body = "";
        // The server needs its own thread, because post returns only when the answer has been
        // heard; on one thread both would wait for each other.
        var asked = Task.Run(() => body = Serve(server, sealedAnswer));
        Settings.Set("orvaneAddress", $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/");
        Settings.Set("orvanePassword", Password);
        // Opened text can still carry the zeros that filled its last block, so they are cut off
        // before comparing.
        VekOrvaneRest.Instance.OnOrvaneResponse += (id, text) => heard.Add((id, text.TrimEnd('\0')));
        VekOrvaneRest.Instance.post(7, "coupon", "{}");
        Assert.Equal([(7, expected)], heard);
        // What follows an "await" would wait for a step of the world, which nobody does here.
        Assert.True(SpinWait.SpinUntil(() => asked.IsCompleted, TimeSpan.FromSeconds(20)));
        Assert.StartsWith("serviceName=pantrypop&function=coupon&data=", body);
        // The length is that of the text before sealing, 2 for "{}".
        Assert.EndsWith("&length=2", body);
        Assert.Equal("{}", VekCrypt.AESDecrypt256(body.Split("&data=")[1].Split("&length")[0], Password, 32).TrimEnd('\0'));
    }

    [Fact]
    public void WhatIsSealedOpensAgain()
    {
        Assert.Equal("Törtchen", Encrypt.DecryptString(Encrypt.EncryptString("Törtchen", "password"), "password"));
        // Bytes come back filled with zeros to a whole block, 3 + 13 = 16, so a caller has to know
        // the true length.
        Assert.Equal([1, 2, 3, .. new byte[13]], Encrypt.DecryptByteArray(Encrypt.EncryptByteArray([1, 2, 3])));
        Assert.Equal("Törtchen", SecurityPlayerPrefs.Decrypt(SecurityPlayerPrefs.Encrypt("Törtchen")));
    }

    [Fact]
    public void NobodyIsAskedWithoutAnAddressOrForWhatIsNoFunction()
    {
        VekOrvaneRest.Instance.OnOrvaneResponse += (id, text) => heard.Add((id, text));
        // Without an address the question is dropped silently.
        VekOrvaneRest.Instance.post(1, "coupon", "{}");
        // An "&" in the name would add a field of its own to the body, so it is refused with an
        // exception.
        Assert.Throws<ArgumentException>(() => VekOrvaneRest.Instance.post(2, "coupon&function=mail", "{}"));
        Settings.Set("orvaneAddress", "http://example.com/");
        Settings.Set("orvanePassword", Password);
        // Plain http is turned down for a foreign host and leaves an error, although the local
        // server above may be asked that way.
        VekOrvaneRest.Instance.post(3, "coupon", "{}");
        Assert.Empty(heard);
        Assert.Contains(Errors, static error => error.Contains("https"));
    }

    [Fact]
    public void WhoSignsInIsRememberedAndARefusalEndsTheWish()
    {
        Play(NewStage());
        var account = new PlayerAccountStandIn { Mood = StandInMood.LoadError };
        Platform.Account = account;
        var manager = new GPGS_Manager();
        _ = new SceneObject("Services") { manager };
        var game = GameManager.Instance;
        // The wish is set beforehand, to show that a refused login takes it back.
        game.m_Achivementloginchk = true;
        manager.LoginGPGS();
        Steps(5);
        Assert.Equal((false, false, false), (manager.bLogin, game.m_GameData.LoginChk, game.m_Achivementloginchk));
        account.Mood = StandInMood.Ready;
        manager.LoginGPGS();
        Steps(5);
        Assert.NotNull(GPGS_Manager.GetNameGPGS());
        // Success is noted in three places: the manager, the game data and the saved settings.
        Assert.Equal((true, true, true), (manager.bLogin, game.m_GameData.LoginChk, SecurityPlayerPrefs.GetBool("Login", false)));
    }

    /// <summary>Reads one question whole, answers it, and tells its body.</summary>
    private static string Serve(TcpListener server, string answer)
    {
        using var client = server.AcceptTcpClient();
        using var stream = client.GetStream();
        using var reader = new StreamReader(stream, Encoding.ASCII);
        var length = 0;
        // The head ends at the first empty line, or at null if the connection closes.
        for (var line = reader.ReadLine(); line is { Length: > 0 }; line = reader.ReadLine())
            if (line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase)) length = int.Parse(line.Split(':')[1]);
        // In ASCII one character is one byte, so Content-Length can count characters, here and in
        // the answer. The body is read to its end before answering, as closing with unread data
        // may reset the connection.
        var body = new char[length];
        reader.ReadBlock(body);
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {answer.Length}\r\nConnection: close\r\n\r\n{answer}"));
        return new(body);
    }
}
