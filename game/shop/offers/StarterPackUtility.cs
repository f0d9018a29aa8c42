/*
 * Offers the pack from level 10 until it is bought, with a 24-hour countdown whose end is kept as
 * text in the player's data.
 */
namespace Velvet.Shop;

/// <summary>Once for each player. Its countdown begins anew each day until it is bought.</summary>
public static class StarterPackUtility
{
    private const int Match3LevelToShow = 10;
    private const int ExpiredDuration = 86400;

    public static bool Available() => PlayerData.current is { purchasedStartPack: false } player && player.match3Data.level >= Match3LevelToShow;
    public static bool AvailableToShow() => Available() && !PlayerData.current!.dailyShowStarter;

    /// <summary>
    /// Reading the time can also start it: when nothing is left until the noted end, a new end is
    /// written 86400 s ahead and the full day is returned. Without a player the result is 0 and
    /// nothing is written.
    /// </summary>
    public static int GetRemainingTimeInSeconds()
    {
        if (PlayerData.current is not { } player) return 0;
        if (NotedMoment.Until(player.starterPackExpiredTime, DateTimeUtility.GetUtcNow(), ExpiredDuration) is > 0 and var remaining) return (int)remaining;
        player.starterPackExpiredTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(ExpiredDuration));
        return ExpiredDuration;
    }
}
