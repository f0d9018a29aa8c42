using System.IO;
using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace VelvetEngine;

/// <summary>
/// Fetches an address, or a file by its "file://" address. All answers come to the main thread;
/// a routine can wait for the request. Files are always there in the next step.
/// </summary>
public sealed class WebRequest(string address) : IWaitable, IDisposable
{
    private const string FileScheme = "file://";

    private static readonly HttpClient Client = new();

    private readonly CancellationTokenSource stopping = new();
    private long received;

    public string Address { get; } = address;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What is posted as a form; none makes a plain fetch.</summary>
    public Dictionary<string, string>? Form { get; init; }

    /// <summary>Called on the main thread when the request is done.</summary>
    public Action<WebRequest>? Answered { get; init; }

    public bool IsDone { get; private set; }

    /// <summary>Bytes that have arrived so far.</summary>
    public long Received => Interlocked.Read(ref received);

    /// <summary>The server's answer code; 0 without an answer, 200 for a file.</summary>
    public int Status { get; private set; }

    /// <summary>There was no answer at all.</summary>
    public bool IsConnectionError { get; private set; }

    /// <summary>What went wrong; none when all is well.</summary>
    public string? Error { get; private set; }

    public byte[] Bytes { get; private set; } = [];
    public string Text => new StreamReader(new MemoryStream(Bytes), Encoding.UTF8).ReadToEnd();

    /// <summary>The answer as a picture; none and a line in the log when it is no picture.</summary>
    public Texture? ToTexture() => Texture.FromBytes(Path.GetFileNameWithoutExtension(Address), Bytes);

    /// <summary>The path that a file address names: percent signs decoded, '#' an ordinary letter, a drive letter without a slash before it.</summary>
    public static string? FilePathOf(string address)
    {
        if (!address.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase)) return null;
        var path = Uri.UnescapeDataString(address[FileScheme.Length..]);
        return path is ['/', var drive, ':', ..] && char.IsAsciiLetter(drive) ? path[1..] : path;
    }

    public WebRequest Send()
    {
        if (FilePathOf(Address) is { } file) MainThread.Post(() => ReadFile(file));
        else Task.Run(FetchAsync);
        return this;
    }

    /// <summary>Ends the request; it is then done with an error.</summary>
    public void Abort() => stopping.Cancel();

    public void Dispose()
    {
        Abort();
        Bytes = [];
    }

    private void ReadFile(string file)
    {
        if (stopping.IsCancellationRequested) End(0, [], "The request was aborted");
        else if (Files.ReadBytes(file) is { } bytes) End(200, bytes, null);
        else End(404, [], $"There is no file {file}");
    }

    private async Task FetchAsync()
    {
        try
        {
            using var message = new HttpRequestMessage(Form is null ? HttpMethod.Get : HttpMethod.Post, Address);
            if (Form is not null) message.Content = new FormUrlEncodedContent(Form);
            foreach (var (name, value) in Headers) message.Headers.TryAddWithoutValidation(name, value);
            using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stopping.Token);
            var bytes = await ReadAsync(await answer.Content.ReadAsStreamAsync(stopping.Token));
            var error = answer.IsSuccessStatusCode ? null : $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
            MainThread.Post(() => End((int)answer.StatusCode, bytes, error));
        }
        catch (Exception error)
        {
            // Whatever it was, the caller is told of it on the main thread.
            MainThread.Post(() => End(0, [], error.Message));
        }
    }

    private async Task<byte[]> ReadAsync(Stream stream)
    {
        var all = new MemoryStream();
        var part = new byte[16 * 1024];
        for (int count; (count = await stream.ReadAsync(part, stopping.Token)) > 0; Interlocked.Add(ref received, count)) all.Write(part, 0, count);
        return all.ToArray();
    }

    private void End(int status, byte[] bytes, string? error)
    {
        (Status, Bytes, Error, IsConnectionError, IsDone) = (status, bytes, error, status == 0, true);
        Interlocked.Exchange(ref received, bytes.Length);
        Guarded.Call(Answered, this);
    }
}
