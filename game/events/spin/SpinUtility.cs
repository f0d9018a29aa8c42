namespace Velvet.Activities;

/// <summary>When the wheel can be turned.</summary>
public static class SpinUtility
{
    /// <summary>Seconds until an advert gives a free turn again.</summary>
    public static float GetRemainingFreeSpinAdsDuration() => PlayerData.current is { nextFreeSpinAdsTime: { Length: > 0 } next }
        ? MathF.Max((float)(DateTimeUtility.Get(next) - DateTimeUtility.GetUtcNow()).TotalSeconds, 0) : 0;
}
