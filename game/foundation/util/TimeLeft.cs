using System.Text;

namespace Velvet.Foundation;

/// <summary>How long something still runs.</summary>
public static class TimeLeft
{
    private const int Day = 86400;

    /// <summary>Days and hours, in the last day the seconds too.</summary>
    public static string Of(float seconds)
    {
        if (seconds <= Day) return TimeUtil.HourMinuteSecond(seconds);
        var time = new StringBuilder();
        DateTimeUtility.ToDayHour(time, seconds);
        return time.ToString();
    }
}
