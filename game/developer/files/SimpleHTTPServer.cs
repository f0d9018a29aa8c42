using System.IO;
using System.Net;
using System.Text;

namespace JxCore.Net;

/// <summary>
/// Shows a folder to a browser, which can take files from it and put files into it. Only this machine reaches it, unless it is open:
/// then others do as well, with the token that <see cref="Address"/> holds.
/// </summary>
public sealed partial class SimpleHTTPServer
{
    private readonly string docRoot;
    private readonly int httpPort;
    private readonly int reqHandlerNum;
    private readonly Dictionary<string, string?> mime = MimeTypes.ByEnding();
    private HttpListener? httpListener;

    public SimpleHTTPServer(string docRoot, int httpPort = 8888, int reqHandlerNum = 1) =>
        (this.docRoot, this.httpPort, this.reqHandlerNum) = (docRoot, httpPort, reqHandlerNum);

    public bool IsRunning => httpListener is not null;

    /// <summary>Lets other machines of the network in. What they need besides the address is drawn anew for each server.</summary>
    public bool IsOpen { get; init; }

    /// <summary>The most bytes that one upload may have.</summary>
    public long MostUploaded { get; init; } = 256L << 20;

    /// <summary>What to enter in a browser.</summary>
    public string Address => IsOpen ? $"http://{Dns.GetHostName()}:{httpPort}/?{TokenName}={token}" : $"http://localhost:{httpPort}/";

    private IEnumerable<string> Prefixes => IsOpen ? [$"http://+:{httpPort}/"] : [$"http://localhost:{httpPort}/", $"http://127.0.0.1:{httpPort}/"];

    /// <summary>False where the platform has no listener; a port that is taken is an error of the caller's.</summary>
    public bool Start()
    {
        if (!HttpListener.IsSupported) return false;
        if (IsRunning) return true;
        var listener = new HttpListener();
        foreach (var prefix in Prefixes) listener.Prefixes.Add(prefix);
        listener.Start();
        httpListener = listener;
        for (var i = 0; i < reqHandlerNum; i++) listener.BeginGetContext(OnHttpRequest, i);
        return true;
    }

    public void Stop()
    {
        var listener = httpListener;
        httpListener = null;
        listener?.Close();
    }

    /// <summary>Which type files of an ending have, as ".txt". To be told before the start.</summary>
    public void SetMimeType(string ext, string type) => mime[ext] = type;

    public void SetMimeTypeEqualTo(string ext, string toExt) => mime[ext] = GetMimeType(toExt);
    public string? GetMimeType(string ext) => mime.GetValueOrDefault(ext);

    /// <summary>Serves one request on a thread of the listener's. The next one does not wait for it: a client may be slow.</summary>
    private void OnHttpRequest(IAsyncResult result)
    {
        if (httpListener is not { } listener) return;
        HttpListenerContext? context = null;
        WhileListening(() => context = listener.EndGetContext(result));
        WhileListening(() => listener.BeginGetContext(OnHttpRequest, result.AsyncState));
        if (context is not null) WhileListening(() => Answer(context));
    }

    /// <summary>The client may go, and the server be stopped, at any moment: then nobody waits for an answer.</summary>
    private static void WhileListening(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is HttpListenerException or InvalidOperationException or ArgumentException)
        {
            Log.Info($"The file server leaves a request: {error.Message}");
        }
    }

    private void Answer(HttpListenerContext context)
    {
        try
        {
            if (Refusal(context) is { } refusal) WriteStatus(context.Response, refusal);
            else Serve(context.Request, context.Response);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file server could not serve {context.Request.Url}: {error.Message}");
            context.Response.Abort();
        }
    }

    private void Serve(HttpListenerRequest request, HttpListenerResponse response)
    {
        var path = PathOf(request.Url!);
        if (Directory.Exists(path))
        {
            Receive(request, path);
            response.ContentType = GetMimeType(".html");
            using var page = response.OutputStream;
            ListDirectory(path, page, LanguageOf(request));
        }
        else if (File.Exists(path))
        {
            response.ContentType = GetMimeType(Path.GetExtension(path).ToLowerInvariant()) ?? GetMimeType(".bin");
            WriteFile(path, response);
        }
        else
        {
            WriteStatus(response, HttpStatusCode.NotFound);
        }
    }

    private static string LanguageOf(HttpListenerRequest request) => request.UserLanguages is [var first, ..] ? first.Split('-')[0] : "zh";

    private static void Receive(HttpListenerRequest request, string folder)
    {
        const string Form = "multipart/form-data; boundary=";
        if (request.HttpMethod != "POST" || request.ContentType?.StartsWith(Form, StringComparison.Ordinal) != true) return;
        HandleMultipartFormData(request.InputStream, request.ContentType[Form.Length..], request.ContentEncoding, folder);
    }

    private static void HandleMultipartFormData(Stream inStream, string boundary, Encoding encoding, string uploadDir)
    {
        using var upload = new Upload(uploadDir, boundary, encoding);
        upload.Receive(inStream);
    }

    private static void WriteFile(string file, HttpListenerResponse response)
    {
        const int Piece = 4096;
        using var from = File.OpenRead(file);
        response.ContentLength64 = from.Length;
        using var to = response.OutputStream;
        from.CopyTo(to, Piece);
    }

    private void WriteStatus(HttpListenerResponse response, HttpStatusCode status)
    {
        (response.StatusCode, response.ContentType) = ((int)status, GetMimeType(".txt"));
        using var writer = new StreamWriter(response.OutputStream);
        writer.Write($"{(int)status} {response.StatusDescription}");
    }
}
