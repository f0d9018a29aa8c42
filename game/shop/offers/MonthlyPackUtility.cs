namespace Velvet.Shop;

/// <summary>In the last days of a month, once.</summary>
public static class MonthlyPackUtility
{
    private const int Match3LevelToShow = 20;
    private const int FirstDay = 20;

    public static bool Available() =>
        DateTimeUtility.GetUtcNow().Day >= FirstDay
        && PlayerData.current is { } player && player.monthlyPackPurchaseNo != GetMonthOfYear(DateTimeUtility.GetUtcNow()) && player.match3Data.level >= Match3LevelToShow;

    public static bool AvailableToShow() => Available() && !PlayerData.current!.dailyShowMonthly;

    /// <summary>Until the next month.</summary>
    public static float GetRemainingTimeInSeconds()
    {
        var now = DateTimeUtility.GetUtcNow();
        return (float)(now.Date.AddDays(1 - now.Day).AddMonths(1) - now).TotalSeconds;
    }

    /// <summary>The year and the month: no other month has this number.</summary>
    public static int GetMonthOfYear(DateTime now) => now.Year * 100 + now.Month;
}
