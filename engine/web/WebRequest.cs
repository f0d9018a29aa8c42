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
    private readonly MemoryStream body = new();
    private volatile int status;

    public string Address { get; } = address;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What is posted as a form; none makes a plain fetch.</summary>
    public Dictionary<string, string>? Form { get; init; }

    /// <summary>Called on the main thread when the request is done.</summary>
    public Action<WebRequest>? Answered { get; init; }

    public bool IsDone { get; private set; }

    /// <summary>Bytes that have arrived so far.</summary>
    public long Received
    {
        get
        {
            lock (body) return body.Length;
        }
    }

    /// <summary>The server's answer code, as soon as it is known; 0 without an answer, 200 for a file.</summary>
    public int Status => status;

    /// <summary>There was no answer at all.</summary>
    public bool IsConnectionError { get; private set; }

    /// <summary>What went wrong; none when all is well.</summary>
    public string? Error { get; private set; }

    /// <summary>The whole answer, or as much of it as came before it broke off.</summary>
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

    /// <summary>What has arrived so far, also of a request that goes on.</summary>
    public byte[] TakeArrived()
    {
        lock (body) return body.ToArray();
    }

    public void Dispose()
    {
        Abort();
        Bytes = [];
    }

    private void ReadFile(string file)
    {
        if (stopping.IsCancellationRequested)
        {
            End("The request was aborted");
            return;
        }
        var bytes = Files.ReadBytes(file);
        status = bytes is null ? 404 : 200;
        body.Write(bytes);
        End(bytes is null ? $"There is no file {file}" : null);
    }

    private async Task FetchAsync()
    {
        try
        {
            using var message = new HttpRequestMessage(Form is null ? HttpMethod.Get : HttpMethod.Post, Address);
            if (Form is not null) message.Content = new FormUrlEncodedContent(Form);
            foreach (var (name, value) in Headers) message.Headers.TryAddWithoutValidation(name, value);
            using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stopping.Token);
            status = (int)answer.StatusCode;
            await ReadAsync(await answer.Content.ReadAsStreamAsync(stopping.Token));
            var error = answer.IsSuccessStatusCode ? null : $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
            MainThread.Post(() => End(error));
        }
        catch (Exception error)
        {
            // Whatever it was, the caller is told of it on the main thread.
            MainThread.Post(() => End(error.Message));
        }
    }

    private async Task ReadAsync(Stream stream)
    {
        var part = new byte[16 * 1024];
        for (int count; (count = await stream.ReadAsync(part, stopping.Token)) > 0;)
            lock (body) body.Write(part, 0, count);
    }

    private void End(string? error)
    {
        (Bytes, Error, IsConnectionError, IsDone) = (TakeArrived(), error, status == 0, true);
        Guarded.Call(Answered, this);
    }
}
