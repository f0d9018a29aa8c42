using System.Globalization;

namespace Velvet.Shop;

/// <summary>From Friday to Sunday, once a week.</summary>
public static class WeeklyPackUtility
{
    private const int Match3LevelToShow = 15;

    public static bool Available() =>
        DateTimeUtility.GetUtcNow().DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday
        && PlayerData.current is { } player && player.weeklyPackPurchaseNo != GetWeekOfYear(DateTimeUtility.GetUtcNow()) && player.match3Data.level >= Match3LevelToShow;

    public static bool AvailableToShow() => Available() && !PlayerData.current!.dailyShowWeekly;

    /// <summary>Until Monday.</summary>
    public static float GetRemainingTimeInSeconds()
    {
        var now = DateTimeUtility.GetUtcNow();
        var daysSinceMonday = ((int)now.DayOfWeek + 6) % 7;
        return (float)(now.Date.AddDays(7 - daysSinceMonday) - now).TotalSeconds;
    }

    /// <summary>The year and the week, which begins on Monday and may belong to two years: no other week has this number.</summary>
    public static int GetWeekOfYear(DateTime now) => ISOWeek.GetYear(now) * 100 + ISOWeek.GetWeekOfYear(now);
}
