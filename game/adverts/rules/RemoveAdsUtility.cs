/*
 * Grants an hour without adverts and tells how much is left, reading both from the player's data
 * through one TimedPart.
 */
namespace Velvet.Adverts;

/// <summary>The time without adverts that players earn.</summary>
public static class RemoveAdsUtility
{
    /// <summary>
    /// In seconds, as used by AddSeconds below.
    /// </summary>
    private const int Hour = 3600;

    private static readonly TimedPart<PlayerData> FreeTime = new(nameof(PlayerData.removeAds1dExpiredTime))
    {
        Kind = TimeKind.Duration,
        Own = static player => player.withoutAdvertsTime,
        Time = static player => Lasting.Until(player.removeAds1dExpiredTime, Hour),
        Move = static (player, seconds) => player.removeAds1dExpiredTime = Lasting.Later(player.removeAds1dExpiredTime, seconds),
    };

    /// <summary>
    /// False without a current player, since the remaining time is then 0.
    /// </summary>
    public static bool IsFreeAdsTime => GetRemainingFreeAdsTime() > 0;

    /// <summary>In seconds.</summary>
    public static float GetRemainingFreeAdsTime() => PlayerData.current is { } player ? FreeTime.Left(player) : 0;

    /// <summary>The caller saves.</summary>
    public static void BeginFreeTime(PlayerData player)
    {
        // Must come first, because the next line overwrites the stored expiry. Begun at 10:00 UTC,
        // the new one is 11:00 UTC, whatever stood there before.
        FreeTime.SetAside(player);
        player.removeAds1dExpiredTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(Hour));
    }
}
