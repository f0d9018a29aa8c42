using System.Collections.Concurrent;
using System.Globalization;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace VelvetEngine;

/// <summary>Serves files over HTTP to this machine alone, whole or from a byte on, and can break off in the middle of them.</summary>
public sealed class FileServiceStandIn : IDisposable
{
    private const int PartLength = 16 * 1024;

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private long allowed;

    public FileServiceStandIn()
    {
        listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        Task.Run(ListenAsync);
    }

    public string Address { get; }

    /// <summary>By name; any other is not found.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = new(StringComparer.Ordinal);

    /// <summary>What was asked for, with the byte from which on.</summary>
    public ConcurrentQueue<(string Name, int From)> Asked { get; } = [];

    /// <summary>The connection breaks off after so many bytes of an answer; 0 never.</summary>
    public int BreaksAfter { get; set; }

    /// <summary>Sends only what <see cref="Allow"/> lets through, not as fast as it goes.</summary>
    public bool IsSlow { get; set; }

    /// <summary>Sends every file from its beginning, whatever was asked for.</summary>
    public bool SendsWholeFiles { get; set; }

    /// <summary>Lets so many more bytes through: a world that runs fast has a fast service. They are not saved up while nobody takes them.</summary>
    public void Allow(int bytes)
    {
        if (Interlocked.Read(ref allowed) < PartLength) Interlocked.Add(ref allowed, bytes);
    }

    public void Dispose() => listener.Stop();

    private async Task ListenAsync()
    {
        try
        {
            while (true) _ = AnswerAsync(await listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The service has been closed.
        }
    }

    private async Task AnswerAsync(TcpClient caller)
    {
        using (caller)
        {
            try
            {
                var (name, from) = await ReadQuestionAsync(new(caller.GetStream(), Encoding.ASCII));
                Asked.Enqueue((name, from));
                await AnswerAsync(caller.GetStream(), name, SendsWholeFiles ? 0 : from);
            }
            catch (IOException)
            {
                // The caller has gone.
            }
        }
    }

    private static async Task<(string Name, int From)> ReadQuestionAsync(StreamReader reader)
    {
        const string Range = "range: bytes=";
        var name = (await reader.ReadLineAsync() ?? "").Split(' ') is [_, ['/', .. var path], ..] ? path : "";
        var from = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            if (line.StartsWith(Range, StringComparison.OrdinalIgnoreCase))
                _ = int.TryParse(line[Range.Length..].TrimEnd('-'), CultureInfo.InvariantCulture, out from);
        }
        return (name, from);
    }

    private async Task AnswerAsync(Stream caller, string name, int from)
    {
        if (!Files.TryGetValue(name, out var file) || from > file.Length)
        {
            await caller.WriteAsync("HTTP/1.1 404 Not Found\r\nContent-Length: 7\r\nConnection: close\r\n\r\nnothing"u8.ToArray());
            return;
        }
        var status = from > 0 ? $"206 Partial Content\r\nContent-Range: bytes {from}-{file.Length - 1}/{file.Length}" : "200 OK";
        await caller.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {file.Length - from}\r\nConnection: close\r\n\r\n"));
        var end = BreaksAfter > 0 ? Math.Min(file.Length, from + BreaksAfter) : file.Length;
        for (var at = from; at < end; at += PartLength)
        {
            var length = Math.Min(PartLength, end - at);
            while (IsSlow && Interlocked.Read(ref allowed) < length) await Task.Delay(1);
            if (IsSlow) Interlocked.Add(ref allowed, -length);
            await caller.WriteAsync(file.AsMemory(at, length));
        }
    }
}
