using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Shop;
using Remote = Velvet.Measuring.GameRemoteConfigHandler;

namespace Velvet.Levels;

/// <summary>The adverts around a level. Whatever becomes of one, the game goes on after it, once.</summary>
public static class LevelAdverts
{
    /// <summary>So many watched adverts for more moves are a milestone.</summary>
    private const int Milestone = 5;

    /// <summary>An interstitial of a won level comes before the party, unless the maker wants it afterwards. Then the pig shows what it was fed.</summary>
    public static void BeforeParty(Action then) =>
        ShowOfWin(!Remote.showInterAdsAfterPopupWin, () => PopupPiggyBankCollect.Open(LevelDeal.Won?.Pig, then));

    public static void AfterParty(Action then) => ShowOfWin(Remote.showInterAdsAfterPopupWin, then);

    public static void BeforeRetry(int level, Action then)
    {
        var isSpared = AdvertisementRemoteConfigHandler.showadsall != 0
            && (level <= AdvertisementRemoteConfigHandler.levelStartAds || Remainder(level, AdvertisementRemoteConfigHandler.wingame_ads) != 0);
        if (isSpared) then();
        else Show("retry", then);
    }

    /// <summary>Counts an advert that gave more moves, and tells of the milestone once.</summary>
    public static bool CountExtraMoves(PlayerData player)
    {
        if (++player.tempData.extra3MovesRewardCount != Milestone) return false;
        AppEventTracker.PushEvent5RewardVideos3Move();
        return true;
    }

    /// <summary>The remainder of a level's number. With a divisor of 0 it is the number itself.</summary>
    internal static int Remainder(int level, int divisor) => divisor == 0 ? level : level % divisor;

    private static void ShowOfWin(bool isPlace, Action then)
    {
        if (!isPlace || AdvertisementManager.Instance is not { } adverts || !adverts.ShouldShowInterAdOnWin()) then();
        else Show("win", () =>
        {
            adverts.lastLevelShowAd = PlayerData.GetLevel();
            then();
        });
    }

    /// <summary>The advert always closes, also when there was none to show.</summary>
    private static void Show(string place, Action then)
    {
        if (AdvertisementManager.Instance is { } adverts)
            adverts.ShowInterstitialAd(
                then, () => AppEventTracker.LogEventInterstitialAd(place, true), () => AppEventTracker.LogEventInterstitialAd(place, false));
        else then();
    }
}
