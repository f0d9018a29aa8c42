using Velvet.Adverts;
using static Yq.AdButtonRemoteConfigHandler;

namespace Yq;

/// <summary>Interstitials that the game shows by itself, between levels and when something is given.</summary>
public static class AdButtonUtility
{
    /// <summary>Set by the first request that needs it: the time of play counts from there.</summary>
    private static DateTime? startPlayTime;

    static AdButtonUtility() => World.OnReset(static () => startPlayTime = null);

    /// <summary>A forced one does not wait for its turn, but needs an advert, and a player who is no beginner and not free of adverts.</summary>
    public static bool ReadyToShowAd(bool forceShowAd)
    {
        if (PlayerData.current is not { noAds: false } player || AdvertisementManager.IsFreeAdsTime()) return false;
        if (AdvertisementRemoteConfigHandler.skipfullads || !AdvertisementRemoteConfigHandler.fullAd || !yqbutton_show_ad) return false;
        if (player.match3Data.level < yqbutton_level || !AdvertisementManager.IsInterstitialAvailable) return false;
        return forceShowAd || IsItsTurn(player);
    }

    /// <summary>Shows an interstitial if one may come now. Nobody waits for it.</summary>
    public static void ShowAds(bool forceShowAd)
    {
        if (!ReadyToShowAd(forceShowAd)) return;
        AdvertisementManager.Instance?.ShowInterstitialAd(null, static () =>
        {
            SaveShowAdTime();
            Tracker.Tracker.TrackAdInterstitial("AdButton");
        }, null);
    }

    /// <summary>A full-screen advert has been seen just now.</summary>
    public static void SaveShowAdTime()
    {
        if (PlayerData.current is { } player) player.tempData.lastTimeYqButonShowAd = DateTimeUtility.GetNow().Ticks;
    }

    private static bool IsItsTurn(PlayerData player)
    {
        var (now, counts) = (DateTimeUtility.GetNow(), player.tempData);
        if (counts.rewardedVideoCount > yqbutton_rewarded || counts.spentIAP > yqbutton_iap) return false;
        startPlayTime ??= now;
        if (Math.Abs(Seconds(now.Ticks - startPlayTime.Value.Ticks)) < yqbutton_playtime) return false;
        if (now.Hour < yqbutton_hour_start || now.Hour > yqbutton_hour_end) return false;
        return counts.lastTimeYqButonShowAd < 1 || Seconds(now.Ticks - counts.lastTimeYqButonShowAd) > yqbutton_ad_period;
    }

    private static long Seconds(long ticks) => ticks / TimeSpan.TicksPerSecond;
}
