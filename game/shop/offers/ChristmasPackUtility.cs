/*
 * Tells whether the winter pack is on offer: from 20 November until 15 January begins, from level
 * 3 on, if not yet bought this winter.
 */
namespace Velvet.Shop;

/// <summary>Once a winter, whose year is the one in which it began.</summary>
public static class ChristmasPackUtility
{
    private const int Match3LevelToShow = 3;

    private static DateTime Begin => new(GetYearOfYear(), 11, 20);
    private static DateTime End => new(GetYearOfYear() + 1, 1, 15);

    public static bool Available()
    {
        var now = DateTimeUtility.GetNow();
        return now >= Begin && now <= End && PlayerData.current is { } player && player.match3Data.level >= Match3LevelToShow
            && NotedMoment.Latest(player.christmasPackPurchaseTime) < Begin;
    }

    public static float GetRemainingTimeInSeconds() => (float)(End - DateTimeUtility.GetNow()).TotalSeconds;

    /// <summary>
    /// January and February belong to the year before: 10 January 2025 gives 2024, so Begin is 20
    /// November 2024 and End 15 January 2025.
    /// </summary>
    public static int GetYearOfYear()
    {
        var now = DateTimeUtility.GetNow();
        return now.Month <= 2 ? now.Year - 1 : now.Year;
    }
}
