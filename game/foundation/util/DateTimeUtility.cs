using System.Globalization;
using System.Text;

namespace Velvet.Foundation;

/// <summary>The dress-up side's clock, which keeps moments as date texts, and its countdown texts.</summary>
public static class DateTimeUtility
{
    public static DateTime GetUtcNow() => WallClock.UtcNow;
    public static DateTime GetNow() => WallClock.Now;

    /// <summary>Reads a stored date; the earliest date when it cannot be read.</summary>
    public static DateTime Get(string? s) => TimeUtil.Get(s);

    /// <summary>A date as it is stored, in the same form on every device.</summary>
    public static string ToText(DateTime time) => time.ToString(CultureInfo.InvariantCulture);

    /// <summary>Seconds since a stored universal date; below 0 while it lies ahead.</summary>
    public static float CompareUtcNow(string? time) => (float)(GetUtcNow() - Get(time)).TotalSeconds;

    public static void ToMinuteSecond(StringBuilder sb, int totalSecond) => TimeUtil.ToMinuteSecond(sb, totalSecond);
    public static void ToHourMinuteSecond(StringBuilder sb, int totalSecond) => TimeUtil.ToHourMinuteSecond(sb, totalSecond);
    public static void ToDayHour(StringBuilder sb, float totalSecond) => TimeUtil.ToDayHour(sb, totalSecond);

    /// <summary>How far away a stored universal date is, before or after now, as in "1d 02h 05m".</summary>
    public static string ToHourMin(string? dateTime)
    {
        var distance = TimeSpan.FromSeconds(Math.Abs(CompareUtcNow(dateTime)));
        var days = distance.Days == 0 ? "" : $"{distance.Days}d ";
        return $"{days}{distance.Hours:00}h {distance.Minutes:00}m";
    }

    /// <summary>Two times of the day, as in "9:30-21:00", as moments of today.</summary>
    public static (DateTime, DateTime) ToDateTime(string timeSpan)
    {
        var halves = timeSpan.Split('-');
        return (Today(halves[0]), Today(halves[1]));
    }

    /// <summary>The first day of the week that holds a date.</summary>
    public static DateTime LastOfWeek(DateTime dt)
    {
        var passed = dt.DayOfWeek - CultureInfo.InvariantCulture.DateTimeFormat.FirstDayOfWeek;
        return dt.Date.AddDays(-(passed + 7) % 7);
    }

    private static DateTime Today(string clock)
    {
        var parts = Array.ConvertAll(clock.Split(':'), part => int.Parse(part, CultureInfo.InvariantCulture));
        return GetNow().Date.AddHours(parts[0]).AddMinutes(parts[1]);
    }
}
