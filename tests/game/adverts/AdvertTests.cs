using Popup;
using Velvet.Adverts;
using Velvet.ChipCore;
using Velvet.Shop;
using Yq;
using Yq.Tracker;

namespace Velvet.Tests.Adverts;

/// <summary>Adverts pay once and only what was watched, and nobody waits for one that does not come.</summary>
public sealed class AdvertTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly AdvertsStandIn first = new();
    private readonly MediationStandIn second = new();

    public AdvertTests()
    {
        (Platform.Adverts, Platform.Mediation) = (first, second);
        PlayerData.current = new() { match3Data = { level = 15 } };
    }

    private string Heard => string.Join(", ", heard);
    private static AdvertisementManager Manager => AdvertisementManager.Instance!;

    [Theory]
    [InlineData(StandInMood.Ready, false, "paid")]
    [InlineData(StandInMood.Ready, true, "")]
    [InlineData(StandInMood.DisplayError, false, "failed")]
    public void ARewardedAdvertPaysWhoWatchesIt(StandInMood mood, bool closesEarly, string expected)
    {
        Load();
        (first.Mood, first.ClosesEarly) = (mood, closesEarly);
        PlayerData.current!.noAds = true;
        Manager.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));
        Steps(10);
        Assert.Equal(expected, Heard);
        // One that does not begin says so.
        Assert.Equal(expected == "failed", PopupSystem.Instance!.addOnTransform.GetChild(0).Owner.Active);
        Assert.Equal(expected == "paid" ? 1 : 0, PlayerData.current.tempData.rewardedVideoCount);
        Assert.True(AdvertisementManager.IsRewardedVideoAvailable);
    }

    [Theory]
    [InlineData(StandInMood.Ready)]
    [InlineData(StandInMood.NoFill)]
    public void AnAdvertThatDoesNotBeginInTimeHasFailedAndComesNoMore(StandInMood moodOfFirst)
    {
        first.Mood = moodOfFirst;
        Load();
        first.Delay = second.Delay = 10;
        Manager.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));
        Assert.True(AdvertisementManager.IsInFront);
        Manager.ShowRewardedAd(() => heard.Add("paid twice"), () => heard.Add("refused"));
        Steps(300);
        Assert.Equal(("refused, failed", false), (Heard, AdvertisementManager.IsInFront));
        Steps(600);
        Assert.Equal("refused, failed", Heard);
    }

    [Theory]
    [InlineData(StandInMood.Ready, "ad_unit_id=a-rewarded ")]
    [InlineData(StandInMood.NoFill, "ad_unit_id=b-rewarded ")]
    public void WhereOneHasNoneTheNextIsAsked(StandInMood moodOfFirst, string earned)
    {
        first.Mood = moodOfFirst;
        Load();
        Manager.ShowRewardedAd(() => heard.Add("paid"), null);
        Steps(10);
        Assert.Equal("paid", Heard);
        Assert.Contains(ServiceDiary.Lines, line => line.Contains(earned, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(StandInMood.Ready, false, "closed, seen")]
    [InlineData(StandInMood.DisplayError, false, "closed, failed")]
    [InlineData(StandInMood.Ready, true, "closed, failed")]
    public void AnInterstitialAlwaysLetsTheGameGoOnOnce(StandInMood mood, bool noAds, string expected)
    {
        Load();
        first.Mood = mood;
        PlayerData.current!.noAds = noAds;
        Manager.ShowInterstitialAd(() => heard.Add("closed"), () => heard.Add("seen"), () => heard.Add("failed"));
        Steps(10);
        Assert.Equal(expected, Heard);
    }

    [Theory]
    [InlineData(false, "closed, seen")]
    [InlineData(true, "closed")]
    public void WhoLeavesARewardedInterstitialGoesOnWithoutTheReward(bool closesEarly, string expected)
    {
        AdvertisementRemoteConfigHandler.rewardedInterAd = true;
        Load();
        first.ClosesEarly = closesEarly;
        Manager.ShowRewardedInterstitialAd(() => heard.Add("closed"), () => heard.Add("seen"), () => heard.Add("failed"));
        Steps(10);
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void ABoosterForAnAdvertIsNotToldOfAsGemsSpent()
    {
        Load();
        var stock = PlayerData.current!.match3Data;
        stock.Repair();
        var before = stock.GetIngameBoosterCount(BoosterType.Hammer);
        GlobalEventObserver.ChangeGemEvent += change => heard.Add($"{change}");
        var offer = BoosterInfo.Offer(BoosterType.Hammer)!;
        Steps(60);
        offer.AdsButtonPressed();
        Steps(10);
        Assert.Equal((before + 1, ""), (stock.GetIngameBoosterCount(BoosterType.Hammer), Heard));
    }

    /// <summary>Also after it has told its caller.</summary>
    [Fact]
    public void WithoutAnAdvertTheShopOpens()
    {
        first.Mood = second.Mood = StandInMood.NoFill;
        Load();
        Manager.ShowRewardedAd(null, () => heard.Add("failed"));
        Steps(3);
        Assert.Equal("failed", Heard);
        Assert.NotNull(World.First<PopupShop>());
    }

    /// <summary>A load gives up after some passes.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AdvertsComeBackWithTheConnectionOrWhenTheyAreAskedFor(bool hasNewConnection)
    {
        Network.Pretend(Reach.None);
        first.Mood = second.Mood = StandInMood.NoFill;
        Load();
        Steps(20 * 60);
        first.Mood = StandInMood.Ready;
        if (hasNewConnection) Network.Pretend(Reach.Local);
        else Manager.ShowRewardedAd(null, () => heard.Add("failed"));
        Steps(10);
        Assert.True(AdvertisementManager.IsRewardedVideoAvailable);
    }

    /// <summary>What is missing or odd in them costs no adverts.</summary>
    [Theory]
    [InlineData("""{ "adConfig": [null, { "adFormat": 3, "adUnitIds": ["other"] }] }""", "ad_unit_id=other ")]
    [InlineData("{ no placements", "ad_unit_id=a-rewarded ")]
    [InlineData("""{ "adPriority": [0, 1], "adFormatPriority": [{ "adFormat": 3, "adPriority": [0] }], "adConfig": [{ "adFormat": 3, "adUnitIds": ["a"] }, { "adNetwork": 1, "adFormat": 3, "adUnitIds": ["without-rank"] }] }""", "ad_unit_id=without-rank ")]
    public void PlacementsCanComeFromOutside(string placements, string earned)
    {
        Platform.RemoteConfig = new RemoteConfigStandIn { Server = { ["adConfig"] = placements } };
        Load();
        Manager.ShowRewardedAd(null, null);
        Steps(10);
        Assert.Contains(ServiceDiary.Lines, line => line.Contains(earned, StringComparison.Ordinal));
    }

    [Fact]
    public void ABannerHiddenWhileItLoadsStaysHidden()
    {
        Load();
        Manager.ShowBannerAd();
        Manager.HideBannerAd();
        Steps(10);
        Assert.False(Manager.IsBannerAdShowing());
        Manager.ShowBannerAd();
        Steps(10);
        Assert.True(Manager.IsBannerAdShowing());
    }

    /// <summary>What was removed is no longer there, also while the next one loads or when there is none.</summary>
    [Fact]
    public void ABannerThatWasRemovedAndFoundNoNewOneIsAskedForAgain()
    {
        AdvertisementRemoteConfigHandler.bannerHideInsteadOfDestroy = false;
        AdvertisementRemoteConfigHandler.retryMax = 1;
        first.Mood = StandInMood.NoFill;
        Load();
        foreach (var (mood, isShown) in new[] { (StandInMood.Ready, true), (StandInMood.NoFill, false), (StandInMood.NoFill, false), (StandInMood.Ready, true) })
        {
            second.Mood = mood;
            Manager.ShowBannerAd();
            Steps(10);
            Assert.Equal(isShown, Manager.IsBannerAdShowing());
            Manager.HideBannerAd();
        }
    }

    [Fact]
    public void WhatStandsWhereABannerComesMakesRoomAtOnceAndForGood()
    {
        Load();
        var part = new RectTransform { AnchoredPosition = new(0, 50) };
        Scenes.ComeToLife(() => _ = new SceneObject("Level") { new LevelBanner { Above = [part] }, new SceneObject("Part", part) });
        Assert.Equal(50 + LevelBanner.Rise, part.AnchoredPosition.Y);
        Steps(60);
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
        Steps(60);
        Assert.Equal(50 + LevelBanner.Rise, part.AnchoredPosition.Y);
    }

    [Fact]
    public void EverybodyWhoWaitsForConsentIsAnswered()
    {
        Platform.Consent = new ConsentStandIn { IsRequired = true };
        for (var i = 0; i < 2; i++) UMPManager.Instance!.Init(agreed => heard.Add($"{agreed}"), () => heard.Add("denied"));
        Steps(10);
        Assert.Equal("True, True", Heard);
    }

    [Fact]
    public void InterstitialsOfTheGameKeepTheirDistance()
    {
        WallClock.Set(new(2026, 12, 24, 10, 0, 0));
        Load();
        foreach (var level in new[] { 14, 15 })
        {
            PlayerData.current!.match3Data.level = level;
            Assert.Equal(level == 15, AdButtonUtility.ReadyToShowAd(forceShowAd: true));
        }
        foreach (var (seconds, isReady) in new[] { (0, false), (119, false), (121, true) })
        {
            WallClock.Set(new DateTime(2026, 12, 24, 10, 1, 0).AddSeconds(seconds));
            Assert.Equal(isReady, AdButtonUtility.ReadyToShowAd(forceShowAd: false));
        }
        AdButtonUtility.SaveShowAdTime();
        Assert.False(AdButtonUtility.ReadyToShowAd(forceShowAd: false));
    }

    [Fact]
    public void MeasuringNeverFailsIntoTheGame()
    {
        Platform.Analytics = new Broken();
        Tracker.TrackLevelWin(7, DateTime.Now);
        Assert.Contains(ServiceDiary.Lines, static line => line.StartsWith("attribution: aj_lv_win_07", StringComparison.Ordinal));
    }

    /// <summary>What is kept is a little less than the cent that its parts seem to make.</summary>
    [Theory]
    [InlineData(0.005f, 0.006, 1, 0)]
    [InlineData(0.004f, 0.006, 0, 0.01f)]
    public void RevenueIsToldOfFromACentOn(float kept, double revenue, int told, float left)
    {
        Preferences.SetFloat("TroasCache", kept);
        MMPTracker.LogTroasFirebaseAdRevenueEvent(revenue);
        Assert.Equal(told, ServiceDiary.Lines.Count(static line => line.Contains("Daily_Ads_Revenue", StringComparison.Ordinal)));
        Assert.Equal(left, Preferences.GetFloat("TroasCache"));
    }

    private static void Load()
    {
        _ = Manager;
        Steps(30);
    }

    private sealed class Broken : IAnalytics
    {
        public void Log(string name, params IReadOnlyList<KeyValuePair<string, object>> values) => throw new InvalidOperationException();
        public void SetProperty(string name, string value) => throw new InvalidOperationException();
        public void SetUser(string id) => throw new InvalidOperationException();
    }
}
