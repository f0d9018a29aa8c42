/*
 * Offers the pack once a year, from the start of 21 October to the midnight that begins 5
 * November, to players of level 10 or more whose noted purchase is not from this year.
 */
namespace Velvet.Shop;

/// <summary>Around the end of October, once a year.</summary>
public static class HalloweenPackUtility
{
    private const int Match3LevelToShow = 10;

    private static DateTime End => new(GetYearOfYear(), 11, 5);

    public static bool Available()
    {
        var now = DateTimeUtility.GetNow();
        return now >= new DateTime(GetYearOfYear(), 10, 21) && now <= End
            && PlayerData.current is { } player && player.halloweenPackPurchaseNo != GetYearOfYear() && player.match3Data.level >= Match3LevelToShow;
    }

    public static float GetRemainingTimeInSeconds() => (float)(End - DateTimeUtility.GetNow()).TotalSeconds;
    public static int GetYearOfYear() => DateTimeUtility.GetNow().Year;
}
