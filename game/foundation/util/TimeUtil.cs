using System.Globalization;
using System.Text;

namespace Velvet.Foundation;

/// <summary>The home map's clock: moments are counts since 1970 in universal time. Also the texts of countdowns.</summary>
public static class TimeUtil
{
    public static readonly DateTime UTC_BASE = DateTime.UnixEpoch;

    public static DateTime GetUTCNow() => WallClock.UtcNow;
    public static DateTime GetNow() => WallClock.Now;

    /// <summary>Seconds until now, with fraction.</summary>
    public static double GetUTCTimestamp() => WallClock.ExactUtcSeconds;

    /// <summary>Seconds until a moment, which is local unless it says that it is universal.</summary>
    public static double GetUTCTimestamp(DateTime dt) => (dt.ToUniversalTime() - UTC_BASE).TotalSeconds;

    /// <summary>Whole seconds or milliseconds until now, halves to even.</summary>
    public static long GetUTCTimestamp(bool second)
    {
        var passed = GetUTCNow() - UTC_BASE;
        return (long)Math.Round(second ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    /// <summary>
    /// A stored count, or now when that lies ahead. Not for times to wait for: read once while the clock is behind, they would be over as soon as it is right.
    /// </summary>
    public static long GetFixUTCTimestamp(long checkTime, bool second) => Math.Min(GetUTCTimestamp(second), checkTime);

    /// <summary>The moment of a count of seconds, to the nearest millisecond.</summary>
    public static DateTime FromUTCTimestamp(double timestamp) =>
        UTC_BASE + TimeSpan.FromMilliseconds(Math.Round(timestamp * 1000, MidpointRounding.AwayFromZero));

    /// <summary>Reads a date as the game writes them, whatever the language of the device; the earliest date when it cannot be read.</summary>
    public static DateTime Get(string? s) =>
        DateTime.TryParse(s, CultureInfo.InvariantCulture, out var time) ? time : DateTime.MinValue;

    public static DateTime ConvertDatetimeFromStr(string? s) => Get(s);

    public static DateTime GetDayStart(DateTime dataTime) => dataTime.Date;
    public static DateTime GetDayEnd(DateTime dataTime) => dataTime.Date + new TimeSpan(23, 59, 59);
    public static bool IsDayEnd(DateTime dataTime) => dataTime is { Hour: 23, Minute: 59, Second: 59 };

    /// <summary>Whole hours of the local time ahead of universal time.</summary>
    public static int GetLocalTimeZone() => WallClock.OffsetHours;

    public static int GetLocalTimeZoneSeconds() => GetLocalTimeZone() * 3600;

    /// <summary>Writes "mm:ss" in place of what the buffer held. All countdowns stay at 0 once they have run out.</summary>
    public static void ToMinuteSecond(StringBuilder sb, int totalSecond)
    {
        sb.Clear();
        AppendMinuteSecond(sb, Math.Max(0, totalSecond));
    }

    /// <summary>Writes "hh:mm:ss", above 99 hours in full.</summary>
    public static void ToHourMinuteSecond(StringBuilder sb, int totalSecond)
    {
        totalSecond = Math.Max(0, totalSecond);
        sb.Clear();
        AppendTwoDigits(sb, totalSecond / 3600).Append(':');
        AppendMinuteSecond(sb, totalSecond % 3600);
    }

    /// <summary>The same as a text of its own.</summary>
    public static string HourMinuteSecond(float totalSecond)
    {
        var text = new StringBuilder();
        ToHourMinuteSecond(text, (int)totalSecond);
        return text.ToString();
    }

    /// <summary>Writes days and hours, as in "1d:02h"; no days are "00d".</summary>
    public static void ToDayHour(StringBuilder sb, float totalSecond)
    {
        totalSecond = Math.Max(0, totalSecond);
        var days = (int)(totalSecond / 86400);
        var hours = (int)((totalSecond - days * 86400) / 3600);
        sb.Clear();
        if (days != 0) sb.Append(days);
        else sb.Append("00");
        AppendTwoDigits(sb.Append("d:"), hours).Append('h');
    }

    internal static StringBuilder AppendTwoDigits(StringBuilder sb, int value)
    {
        if (value < 10) sb.Append('0');
        return sb.Append(value);
    }

    private static void AppendMinuteSecond(StringBuilder sb, int seconds) =>
        AppendTwoDigits(AppendTwoDigits(sb, seconds / 60).Append(':'), seconds % 60);
}
