namespace Velvet.Services;

/// <summary>
/// Reads links that open the game, and asks the game's server for what one of them brings. Only an answer of the server gives anything;
/// whoever knows a link's key can use it up, so it is never logged.
/// </summary>
public sealed class DeepLink : Component
{
    private const int NoResult = -1;
    private const int LongestKey = 64;

    private string url = "";
    private bool active;
    private string awardsKey = "";
    private bool requestingAwards;
    private int awardsStatus = NoResult;
    private List<SystemAwardItem>? awards;

    public static DeepLink Instance => SceneSearch.First<DeepLink>(out _) ?? SceneSearch.CreateLasting<DeepLink>("DeepLink");

    /// <summary>Always none: nothing on this system brings links to the game.</summary>
    public static string? GetDeepLinkURL() => null;

    /// <summary>The text between "://" and the next "/"; none when either is missing.</summary>
    public static string? GetHost(string url)
    {
        const string Start = "://";
        var from = url.IndexOf(Start, StringComparison.Ordinal) + Start.Length;
        var to = from < Start.Length ? -1 : url.IndexOf('/', from);
        return to < 0 ? null : url[from..to];
    }

    /// <summary>What stands behind the name of a parameter; none when it is missing.</summary>
    public static string? GetParamValue(string url, string name, bool trim)
    {
        foreach (var sign in "?&")
        {
            var start = url.IndexOf($"{sign}{name}=", StringComparison.Ordinal);
            if (start < 0) continue;
            var value = url[(start + name.Length + 2)..].Split('&')[0];
            return trim ? value.Trim() : value;
        }
        return null;
    }

    /// <summary>From now on links are followed, also one that came before.</summary>
    public void Activate()
    {
        if (active) return;
        active = true;
        OpenURL(url);
    }

    /// <summary>Links to help pages lead nowhere: the game has none of its own.</summary>
    public void OpenURL(string url)
    {
        this.url = url;
        if (!active || url.Length == 0) return;
        this.url = "";
        if (GetHost(url) == "award" && GetParamValue(url, "key", trim: true) is { } key && IsKey(key)) awardsKey = key;
    }

    /// <summary>Hands out once what a link has brought; false as long as nothing is known. The server is asked meanwhile.</summary>
    public bool TryGetAwards(out int status, out List<SystemAwardItem>? awards)
    {
        (status, awards) = (awardsStatus, this.awards);
        if (status == NoResult)
        {
            TryRequestAwards();
            return false;
        }
        (awardsStatus, this.awards) = (NoResult, null);
        return true;
    }

    /// <summary>Tells whether the server has been asked. After a failure the key is kept for the next time.</summary>
    public bool TryRequestAwards()
    {
        if (requestingAwards || awardsKey.Length == 0 || GameServerHelper.Instance is not { } server) return false;
        requestingAwards = true;
        var key = awardsKey;
        server.GetDeepLinkAward(key, (status, awards) =>
        {
            requestingAwards = false;
            if (status == NoResult) return;
            (awardsStatus, this.awards) = (status, awards);
            // Another link may have come meanwhile: it is next.
            if (awardsKey == key) awardsKey = "";
        });
        return true;
    }

    private static bool IsKey(string key) =>
        key.Length is > 0 and <= LongestKey && key.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');
}
