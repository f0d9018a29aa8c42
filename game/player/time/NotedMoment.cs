namespace Velvet.Players;

/// <summary>
/// Reads noted moments on which nothing depends that the player has earned. One that lies farther ahead than it ever can was noted by a wrong clock, and counts
/// as past.
/// </summary>
public static class NotedMoment
{
    /// <summary>Clocks are corrected by a little, and summer time ends.</summary>
    private const float Slack = 3600;

    /// <summary>Seconds until something comes; 0 when it is there, or was never noted.</summary>
    /// <param name="moment">When it comes, by the same clock as now.</param>
    /// <param name="now">Universal or local time.</param>
    /// <param name="longest">So many seconds ahead it can lie.</param>
    public static float Until(string moment, DateTime now, float longest) =>
        (float)(DateTimeUtility.Get(moment) - now).TotalSeconds is > 0 and var left && left <= longest + Slack ? left : 0;

    /// <summary>When something has happened last, in local time. The earliest time of all when it never has.</summary>
    public static DateTime Latest(string moment) => DateTimeUtility.Get(moment) is var latest && latest <= DateTimeUtility.GetNow() ? latest : default;
}
