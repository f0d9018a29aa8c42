namespace Velvet.Adverts;

/// <summary>The numbers stand in the table of adverts.</summary>
public enum AdFormat { OPENAD = 0, BANNER = 1, INTERSTITIAL = 2, REWARDED = 3, NATIVEAD = 4, REWARDED_INTERSTITIAL = 5, MREC = 6 }

internal static class AdFormats
{
    /// <summary>What networks call it.</summary>
    public static AdvertFormat AtNetwork(this AdFormat format) => format switch
    {
        AdFormat.OPENAD => AdvertFormat.AppOpen,
        AdFormat.BANNER => AdvertFormat.Banner,
        AdFormat.INTERSTITIAL => AdvertFormat.Interstitial,
        AdFormat.REWARDED => AdvertFormat.Rewarded,
        AdFormat.REWARDED_INTERSTITIAL => AdvertFormat.RewardedInterstitial,
        AdFormat.MREC => AdvertFormat.Rectangle,
        _ => throw new ArgumentOutOfRangeException(nameof(format)),
    };

    /// <summary>What reports of earnings call it.</summary>
    public static string InReports(this AdFormat format) => format switch
    {
        AdFormat.OPENAD => "APP_OPEN_AD",
        AdFormat.REWARDED => "REWARDED_VIDEO",
        AdFormat.MREC => "BANNER",
        AdFormat.NATIVEAD => "NATIVE_AD",
        _ => format.ToString(),
    };
}
