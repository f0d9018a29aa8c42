namespace Velvet.Players;

/// <summary>Moments as records note them. One that lies farther ahead than it ever can was noted while the clock was wrong: it becomes now.</summary>
public static class NotedMoment
{
    /// <summary>Clocks are corrected by a little, and summer time ends.</summary>
    private const float Slack = 3600;

    /// <summary>Seconds until something comes; 0 when it is there, or was never noted.</summary>
    /// <param name="moment">When it comes, by the same clock as now.</param>
    /// <param name="now">Universal or local time.</param>
    /// <param name="longest">So many seconds ahead it can lie.</param>
    public static float Until(ref string moment, DateTime now, float longest)
    {
        if (moment.Length == 0) return 0;
        if (IsWrong(moment, now, longest)) moment = DateTimeUtility.ToText(now);
        return MathF.Max((float)(DateTimeUtility.Get(moment) - now).TotalSeconds, 0);
    }

    /// <summary>It lies farther ahead than it can.</summary>
    public static bool IsWrong(string moment, DateTime now, float longest) => (DateTimeUtility.Get(moment) - now).TotalSeconds > longest + Slack;

    /// <summary>When something has happened last, in local time: never after now. The earliest time of all when it never has.</summary>
    public static DateTime Latest(ref string moment)
    {
        var now = DateTimeUtility.GetNow();
        if (DateTimeUtility.Get(moment) > now) moment = DateTimeUtility.ToText(now);
        return DateTimeUtility.Get(moment);
    }
}
