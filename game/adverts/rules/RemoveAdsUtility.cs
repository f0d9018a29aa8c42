namespace Velvet.Adverts;

/// <summary>The time without adverts that players earn.</summary>
public static class RemoveAdsUtility
{
    private const int Hour = 3600;

    public static bool IsFreeAdsTime => GetRemainingFreeAdsTime() > 0;

    /// <summary>In seconds.</summary>
    public static float GetRemainingFreeAdsTime() => PlayerData.current is { } player
        ? NotedMoment.Until(ref player.removeAds1dExpiredTime, DateTimeUtility.GetNow(), Hour) : 0;
}
