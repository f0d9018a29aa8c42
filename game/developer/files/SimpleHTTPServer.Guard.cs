using System.IO;
using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace JxCore.Net;

/// <summary>Who may do what, and which files exist for a browser.</summary>
public sealed partial class SimpleHTTPServer
{
    private const string TokenName = "token";

    private readonly string token = RandomNumberGenerator.GetHexString(16, lowercase: true);

    /// <summary>Why a request is not served; none when it is. The token comes with the first address and stays in a cookie.</summary>
    private HttpStatusCode? Refusal(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        if (IsOpen && IsToken(request.QueryString[TokenName]))
        {
            response.AddHeader("Set-Cookie", $"{TokenName}={token}; Path=/; HttpOnly; SameSite=Strict");
            response.RedirectLocation = request.Url!.AbsolutePath;
            return HttpStatusCode.SeeOther;
        }
        if (IsOpen && !IsToken(request.Cookies[TokenName]?.Value)) return HttpStatusCode.Forbidden;
        if (!request.HasEntityBody) return null;
        if (IsForeign(request)) return HttpStatusCode.Forbidden;
        return request.ContentLength64 < 0 || request.ContentLength64 > MostUploaded ? HttpStatusCode.RequestEntityTooLarge : null;
    }

    private bool IsToken(string? told) =>
        told is not null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(told), Encoding.UTF8.GetBytes(token));

    /// <summary>Whether a page of another site sends the request. Browsers tell where each form comes from; other programs need not.</summary>
    private static bool IsForeign(HttpListenerRequest request) =>
        request.Headers["Origin"] is { } origin && origin != request.Url!.GetLeftPart(UriPartial.Authority);

    /// <summary>The file or folder that an address names; none when it would lie outside, also behind a link.</summary>
    private string? PathOf(Uri address)
    {
        var steps = Uri.UnescapeDataString(address.AbsolutePath)[1..];
        if (steps.Contains('\0')) return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(docRoot));
        var path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(Path.Join(root, steps)));
        return IsWithin(root, path) && Path.Exists(path) && IsWithin(RealPath(root), RealPath(path)) ? path : null;
    }

    private static bool IsWithin(string root, string path) =>
        path == root || path.StartsWith(Path.EndsInDirectorySeparator(root) ? root : root + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>The same place without links on the way.</summary>
    private static string RealPath(string path)
    {
        var real = Path.GetPathRoot(path)!;
        foreach (var step in path[real.Length..].Split(Path.DirectorySeparatorChar, StringSplitOptions.RemoveEmptyEntries))
        {
            real = Path.Combine(real, step);
            if (File.ResolveLinkTarget(real, returnFinalTarget: true) is { } target) real = RealPath(target.FullName);
        }
        return real;
    }
}
