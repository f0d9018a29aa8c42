/*
 * Checks requests to files and to a server, the links a game may open, and news about the network.
 * Nothing outside the machine is asked: the server is a listener on the loopback address that
 * answers one request from its own thread. Requests come to their end while the world is stepped,
 * so the tests step it themselves before they look at a result.
 */
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using WebRequest = VelvetEngine.WebRequest;

namespace Velvet.Tests;

public sealed class WebTests
{
    public WebTests() => World.Begin();

    [Fact]
    public void AFileIsThereInTheNextStep()
    {
        var folder = Directory.CreateTempSubdirectory("velvet # 1 %41").FullName;
        File.WriteAllText(Path.Combine(folder, "a b.txt"), "Ä");
        // Only the percent sign of the folder is escaped, or "%41" would be read as "A". The "#"
        // and the spaces stay as they are and must be taken as part of the path.
        var request = new WebRequest("file://" + folder.Replace("%", "%25") + "/a%20b.txt").Send();
        var missing = new WebRequest("file:///nowhere/at/all").Send();

        World.Step();

        // "Ä" is one letter but two bytes in UTF-8, hence 2 received.
        Assert.Equal((true, "Ä", null, 2L), (request.IsDone, request.Text, request.Error, request.Received));
        // A missing file is reported like a page that is not found, not as a broken connection.
        Assert.Equal((true, 404, false), (missing.IsDone, missing.Status, missing.IsConnectionError));
    }

    /// <summary>
    /// The slash before a drive letter is dropped, the one of a rooted path stays, and an address
    /// that is no file gives null.
    /// </summary>
    [Theory]
    [InlineData("file:///C:/Games/a%23b", "C:/Games/a#b")]
    [InlineData("file:///home/a#b", "/home/a#b")]
    [InlineData("https://example.org", null)]
    public void FileAddressesNamePaths(string address, string? path) => Assert.Equal(path, WebRequest.FilePathOf(address));

    [Fact]
    public void AServerIsHeardOnTheMainThread()
    {
        // Port 0 lets the system choose a free one, which is read back after the start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var port = ((IPEndPoint)listener.LocalEndpoint).Port;
        var asked = "";
        // The listener blocks while it waits, so it needs its own thread; this one has to step the
        // world.
        var server = new Thread(() => asked = AnswerOnce(listener));
        server.Start();
        var caller = 0;

        var request =
            new WebRequest($"http://127.0.0.1:{port}/a")
            {
                Headers = { ["X-Game"] = "yes" },
                Answered = _ =>
                caller = Environment.CurrentManagedThreadId
            }.Send();
        StepUntilDone(request);

        // A refusal by the server is still an answer: it has a status and a text, and the error is
        // no connection error.
        Assert.Equal((403, "no", "403 Forbidden", false), (request.Status, request.Text, request.Error, request.IsConnectionError));
        Assert.Equal(Environment.CurrentManagedThreadId, caller);
        // The thread writes what it heard only when it ends, so it has to be awaited before that
        // is read.
        server.Join();
        Assert.Contains("X-Game: yes", asked);

        // With the listener gone the same port takes no connection, which gives the other kind of
        // error.
        listener.Stop();
        var refused = new WebRequest($"http://127.0.0.1:{port}/a").Send();
        StepUntilDone(refused);
        Assert.True(refused.IsConnectionError);
        Assert.NotNull(refused.Error);
    }

    [Theory]
    [InlineData("http://example.org")]
    [InlineData("file:///etc/passwd")]
    [InlineData("market://details")]
    [InlineData("-https://example.org")]
    public void OnlySafeLinksLeaveTheGame(string address) => Assert.False(Links.Open(address));

    [Fact]
    public void AChangeOfTheNetworkIsToldOnce()
    {
        var told = "";
        Network.Changed += state => told += state + " ";
        Network.Pretend(Reach.Carrier);
        // Check and the step after it both meet the same state, but it may be told only once.
        Network.Check();
        World.Step();
        Network.Pretend(Reach.None);
        World.Step();
        Assert.Equal("Verified Offline ", told);
    }

    private static string AnswerOnce(TcpListener listener)
    {
        using var client = listener.AcceptTcpClient();
        using var stream = client.GetStream();
        // The request can arrive in several parts, so reading goes on until the empty line that
        // ends its head.
        var heard = new StringBuilder();
        var part = new byte[4096];
        while (!heard.ToString().Contains("\r\n\r\n")) heard.Append(Encoding.ASCII.GetString(part, 0, stream.Read(part)));
        stream.Write("HTTP/1.1 403 Forbidden\r\nContent-Length: 2\r\nConnection: close\r\n\r\nno"u8);
        return heard.ToString();
    }

    /// <summary>
    /// The world is stepped on the thread of the test, which is why answers are heard there. After
    /// 20 seconds SpinUntil gives false and the test fails instead of hanging.
    /// </summary>
    private static void StepUntilDone(WebRequest request) => Assert.True(SpinWait.SpinUntil(() =>
    {
        World.Step();
        return request.IsDone;
    }, TimeSpan.FromSeconds(20)));
}
