namespace Velvet.Adverts;

/// <summary>The time without adverts that players earn.</summary>
public static class RemoveAdsUtility
{
    public static bool IsFreeAdsTime => GetRemainingFreeAdsTime() > 0;

    /// <summary>In seconds.</summary>
    public static float GetRemainingFreeAdsTime() => PlayerData.current is { removeAds1dExpiredTime: { Length: > 0 } end }
        ? MathF.Max((float)(DateTimeUtility.Get(end) - DateTimeUtility.GetNow()).TotalSeconds, 0) : 0;
}
