/*
 * Tries a small web server over real sockets: what a browser's form uploads, what can be read
 * back, and who is refused. xUnit makes a new object for each case, so each starts with its own
 * temporary folder, port and server. The constructor's server shares the folder "shared", and
 * secret.txt lies just above it, so a way out of the folder shows itself. Send posts a form and
 * Read fetches a page through one HttpClient; Get and the slow upload write to a socket
 * themselves. Dispose stops the server before the folder goes.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using JxCore.Net;

namespace Velvet.Tests;

public sealed class FileServerTests : IDisposable
{
    /// <summary>
    /// In the body two more hyphens stand before it, so a dividing line reads "------form7".
    /// </summary>
    private const string Boundary = "----form7";

    private readonly string home = Directory.CreateTempSubdirectory("velvet-files-").FullName;
    private readonly HttpClient browser = new() { Timeout = TimeSpan.FromSeconds(20) };
    private readonly SimpleHTTPServer server;
    private readonly string address;

    public FileServerTests()
    {
        Directory.CreateDirectory(Path.Combine(home, "shared", "inner"));
        File.WriteAllText(Path.Combine(home, "secret.txt"), "secret");
        // The limit lies between the one byte of the small uploads and the 300000 bytes of the one
        // that has to be refused.
        server = new(Path.Combine(home, "shared"), FreePort()) { MostUploaded = 200000 };
        Assert.True(server.Start());
        address = server.Address;
    }

    public void Dispose()
    {
        server.Stop();
        browser.Dispose();
        Directory.Delete(home, recursive: true);
    }

    /// <summary>Lines longer than any buffer, all kinds of line ends, and words that look like the end of the form.</summary>
    [Fact]
    public void AFileComesBackByteForByte()
    {
        // A fixed seed gives the same bytes in each run, so a round that fails can be repeated.
        var random = new Random(5);
        for (var round = 0; round < 40; round++)
        {
            var content = new MemoryStream();
            for (var i = 0; i < 12; i++)
            {
                // About one line in three has 4090 to 4101 bytes and so ends just before, at or
                // just after 4096; the others have 0 to 199.
                var line = new byte[random.Next(3) == 0 ? 4090 + random.Next(12) : random.Next(200)];
                random.NextBytes(line);
                content.Write(line);
                // The fifth end starts like the dividing line but goes on with an x, so it has to
                // be kept as content.
                content.Write(Encoding.ASCII.GetBytes(((string[])["\n", "\r\n", "\r", "\r\r\n", $"\r\n--{Boundary}x\r\n", ""])[random.Next(6)]));
            }
            // The name stays the same, so each round also has to replace the file of the round
            // before.
            Send("inner/", ("mixed.bin", content.ToArray()));
            Assert.Equal(content.ToArray(), Read(address + "inner/mixed.bin").Content);
        }
    }

    /// <summary>
    /// Folders before the name are dropped, with slashes as with backslashes, and %22 becomes a
    /// quotation mark. A null means that nothing is stored under the told name.
    /// </summary>
    [Theory]
    [InlineData("../../secret.txt", "secret.txt")]
    [InlineData("C:\\Users\\mila\\a b%22.txt", "a b\".txt")]
    [InlineData("", null)]
    [InlineData("..", null)]
    public void FilesLandInTheFolderOfThePage(string told, string? stored)
    {
        // The second file shows that the rest of the form is still read after a part without a
        // usable name.
        Send("", (told, [1]), ("next.txt", [2]));
        string[] expected = stored is null ? ["next.txt"] : [stored, "next.txt"];
        // GetFiles promises no order, so both sides are sorted.
        Assert.Equal(expected.Order(), Directory.GetFiles(Path.Combine(home, "shared")).Select(Path.GetFileName).Order());
        Assert.Equal("secret", File.ReadAllText(Path.Combine(home, "secret.txt")));
    }

    /// <summary>
    /// Ways out are tried through links inside the folder, through dots and slashes that are
    /// escaped, and with a zero character. Each gets the same plain 404, which does not tell
    /// whether something is there.
    /// </summary>
    [Fact]
    public void NothingOutsideOfTheFolderIsReached()
    {
        var shared = Path.Combine(home, "shared");
        File.CreateSymbolicLink(Path.Combine(shared, "link.txt"), Path.Combine(home, "secret.txt"));
        Directory.CreateSymbolicLink(Path.Combine(shared, "up"), home);
        foreach (var way in new[] { "link.txt", "up/", "up/secret.txt", "%2e%2e/secret.txt", "..%2Fsecret.txt", "%2Fetc/passwd", "a%00b" })
            Assert.Equal((HttpStatusCode.NotFound, "404 Not Found"), Get(way));

        // An upload with the name of a link must not write through it into the file it points to.
        Send("", ("link.txt", [1]));
        Assert.Equal("secret", File.ReadAllText(Path.Combine(home, "secret.txt")));
    }

    [Fact]
    public void PagesOfOthersAndLargeFilesAreRefused()
    {
        // The Origin header names the site whose page sends the form; another site gets 403 even
        // for a small file.
        Assert.Equal(HttpStatusCode.Forbidden, Send("", origin: "http://elsewhere.example", ("a.txt", [1])));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, Send("", origin: null, ("a.txt", new byte[300000])));
        // Neither refusal may leave a file behind, not even a part of one.
        Assert.Empty(Directory.GetFiles(Path.Combine(home, "shared")));
        // An Origin has no path, so the slash at the end of the address has to go.
        Assert.Equal(HttpStatusCode.OK, Send("", origin: address.TrimEnd('/'), ("a.txt", [1])));
    }

    /// <summary>Whoever is let in from other machines shows the token once; then the browser knows it.</summary>
    [Fact]
    public void OthersNeedTheToken()
    {
        var port = FreePort();
        // This server shares the whole home folder, so here secret.txt is an ordinary file that
        // may be read with the token.
        var open = new SimpleHTTPServer(home, port) { IsOpen = true };
        open.Start();
        var page = $"http://127.0.0.1:{port}/";
        Assert.Equal(HttpStatusCode.Forbidden, Read(page + "secret.txt").Status);
        Assert.Equal(HttpStatusCode.Forbidden, Read(page + "?token=0").Status);
        // The query of the server's own address carries the right token.
        Assert.Contains("secret.txt", Read(page + new Uri(open.Address).Query).Text);
        // The same request was refused above. It has no token now either, so it depends on what
        // the HttpClient kept from the last answer; by default it keeps cookies.
        Assert.Equal("secret", Read(page + "secret.txt").Text);
        open.Stop();
    }

    [Fact]
    public void ThePageShowsWhatIsThere()
    {
        // The name needs both kinds of escaping: in the link # becomes %23 and < becomes &lt;, in
        // the text only the latter. 1536 bytes are 1.5 times 1024, hence "1.5 KB".
        File.WriteAllBytes(Path.Combine(home, "shared", "inner", "a<b #1.PDF"), new byte[1536]);
        // The language decides the words of the page, and "Upload" is expected below.
        browser.DefaultRequestHeaders.Add("Accept-Language", "en-US,en");
        var page = Read(address + "inner").Text;
        Assert.Contains("<h2><a href=\"/\">[HOME]/</a><a href=\"/inner/\">inner/</a></h2>\n", page);
        Assert.Contains("<form id=\"upload-form\" action=\"/inner/\" method=\"post\"", page);
        Assert.Contains("value=\"Upload\"", page);
        Assert.Contains("<li style=\"background: #eeeeee;\"><a href=\"a&lt;b %231.PDF\">a&lt;b #1.PDF</a><span>1.5 KB &nbsp;&nbsp; ", page);
        // The ending in capitals must still be known as a PDF.
        var file = Read(address + "inner/a%3Cb%20%231.PDF");
        Assert.Equal(("application/pdf", 1536), (file.Type, file.Content.Length));
    }

    /// <summary>While somebody's upload stands still, others are served, and the file is the old one; it stays so when the upload breaks off.</summary>
    [Fact]
    public void ASlowUploadDisturbsNobody()
    {
        var shared = Path.Combine(home, "shared");
        File.WriteAllText(Path.Combine(shared, "a.txt"), "old");
        using (var slow = new TcpClient("127.0.0.1", new Uri(address).Port))
        {
            var part = $"--{Boundary}\r\nContent-Disposition: form-data; name=\"file\"; filename=\"a.txt\"\r\n\r\nnew\r\nand more\r\n";
            // 9999 bytes are promised and far fewer sent, without a closing line, so the server
            // goes on waiting for the rest.
            slow.GetStream().Write(Encoding.ASCII.GetBytes(
                $"POST / HTTP/1.1\r\nHost: localhost:{new Uri(address).Port}\r\nContent-Type: multipart/form-data; boundary={Boundary}\r\nContent-Length: 9999\r\n\r\n{part}"));
            // A second file beside a.txt shows that the upload is being written under another
            // name.
            Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(shared).Length == 2, TimeSpan.FromSeconds(20)));
            Assert.Equal("old", Read(address + "a.txt").Text);
        }
        // Leaving the block has closed the connection; the unfinished file has to vanish, and
        // a.txt must not have been replaced by it.
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(shared).Length == 1, TimeSpan.FromSeconds(20)));
        Assert.Equal("old", File.ReadAllText(Path.Combine(shared, "a.txt")));
    }

    /// <summary>
    /// Port 0 lets the system choose. The number is read while the listener is open, and the
    /// listener is closed on return so that the server can take the port.
    /// </summary>
    private static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    /// <summary>
    /// Copies the whole body before the answer is disposed. Error codes do not throw here, so tests
    /// can compare them.
    /// </summary>
    private Page Read(string page)
    {
        using var answer = browser.Send(new(HttpMethod.Get, page));
        var content = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(content);
        return new(answer.StatusCode, answer.Content.Headers.ContentType?.MediaType, content.ToArray());
    }

    private (HttpStatusCode, string) Get(string way)
    {
        // An address as it stands: HttpClient would tidy it.
        using var socket = new TcpClient("127.0.0.1", new Uri(address).Port);
        using var stream = socket.GetStream();
        // With HTTP/1.0 the connection ends after the answer, which is what lets ReadToEnd return.
        stream.Write(Encoding.ASCII.GetBytes($"GET /{way} HTTP/1.0\r\nHost: localhost:{new Uri(address).Port}\r\n\r\n"));
        var answer = new StreamReader(stream).ReadToEnd();
        // The second word of the answer is the code, as in "HTTP/1.0 404 Not Found"; the body
        // follows the first empty line.
        return ((HttpStatusCode)int.Parse(answer.Split(' ')[1]), answer.Split("\r\n\r\n")[1]);
    }

    private HttpStatusCode Send(string folder, params (string Name, byte[] Content)[] files) => Send(folder, null, files);

    /// <summary>As a browser's form does.</summary>
    private HttpStatusCode Send(string folder, string? origin, params (string Name, byte[] Content)[] files)
    {
        var body = new MemoryStream();
        foreach (var (name, content) in files)
        {
            body.Write(Encoding.UTF8.GetBytes($"--{Boundary}\r\nContent-Disposition: form-data; name=\"file\"; filename=\"{name}\"\r\nContent-Type: text/plain\r\n\r\n"));
            body.Write(content);
            // This line end belongs to the dividing line, not to the file; without it the file's
            // last bytes would run into the boundary.
            body.Write("\r\n"u8);
        }
        // Not every client ends the last line.
        body.Write(Encoding.UTF8.GetBytes($"--{Boundary}--{(files.Length == 1 ? "" : "\r\n")}"));
        using var form = new HttpRequestMessage(HttpMethod.Post, address + folder) { Content = new ByteArrayContent(body.ToArray()) };
        form.Content.Headers.TryAddWithoutValidation("Content-Type", "multipart/form-data; boundary=" + Boundary);
        if (origin is not null) form.Headers.Add("Origin", origin);
        using var answer = browser.Send(form);
        return answer.StatusCode;
    }

    private sealed record Page(HttpStatusCode Status, string? Type, byte[] Content)
    {
        public string Text => Encoding.UTF8.GetString(Content);
    }
}
