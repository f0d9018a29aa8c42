/*
 * Drives the advert manager against two simulated networks, of which the second is asked when the
 * first has nothing. A test sets moods, delays, connection and remote values, calls Load to bring
 * the manager up, shows something and steps the world. Settings made before Load decide what gets
 * loaded, and those made after it only how an advert is shown. Results are read from the
 * callbacks, which write into one list in the order they come, and from the diary of what the
 * services were told.
 */
using System.Reflection;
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
        // Level 15 is the first at which the game's own interstitials may come.
        PlayerData.current = new() { match3Data = { level = 15 } };
    }

    /// <summary>
    /// The joined text shows order and repeats at once, and is empty when no callback came.
    /// </summary>
    private string Heard => string.Join(", ", heard);
    private static AdvertisementManager Manager => AdvertisementManager.Instance!;

    [Theory]
    [InlineData(StandInMood.Ready, false, "paid")]
    [InlineData(StandInMood.Ready, true, "")]
    [InlineData(StandInMood.DisplayError, false, "failed")]
    public void ARewardedAdvertPaysWhoWatchesIt(StandInMood mood, bool closesEarly, string expected)
    {
        // The mood is set after loading, so with a display error the advert is there and fails
        // only when it is to be shown.
        Load();
        (first.Mood, first.ClosesEarly) = (mood, closesEarly);
        // Having bought off adverts must not stop those that a player asks for.
        PlayerData.current!.noAds = true;
        Manager.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));
        Steps(10);
        Assert.Equal(expected, Heard);
        // A message tells of an advert that does not begin.
        Assert.Equal(expected == "failed", PopupSystem.Instance!.addOnTransform.GetChild(0).Owner.Active);
        Assert.Equal(expected == "paid" ? 1 : 0, PlayerData.current.tempData.rewardedVideoCount);
        // It counts once, although the network tells twice: when it opens, and when it was seen.
        Assert.Equal(mood == StandInMood.Ready ? 1 : 0, ServiceDiary.Lines.Count(static line => line == "analytics: ads_reward_show_success"));
        // Whatever happened to this advert, the next one has to be loaded within the ten steps.
        Assert.True(AdvertisementManager.IsRewardedVideoAvailable);
    }

    /// <summary>Nobody has noted the reward for the next start, so it is given before the game ends.</summary>
    [Theory]
    [InlineData(true, "paid")]
    [InlineData(false, "")]
    public void AClosedWindowTakesNothingFromWhoHasWatched(bool isWatched, string expected)
    {
        Load();
        // The delay keeps the advert from finishing by itself before the game quits, so only the
        // watched mark can bring the reward.
        first.Delay = second.Delay = 10;
        Manager.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));
        if (isWatched) AdvertisementManager.NoteWatched();
        World.Quit();
        Assert.Equal(expected, Heard);
    }

    [Theory]
    [InlineData(StandInMood.Ready)]
    [InlineData(StandInMood.NoFill)]
    public void AnAdvertThatDoesNotBeginInTimeHasFailedAndComesNoMore(StandInMood moodOfFirst)
    {
        first.Mood = moodOfFirst;
        Load();
        // Set after loading, so that the advert is ready but begins too late. With the first
        // network empty it is the second one that dawdles.
        first.Delay = second.Delay = 10;
        Manager.ShowRewardedAd(() => heard.Add("paid"), () => heard.Add("failed"));
        Assert.True(AdvertisementManager.IsInFront);
        // A second request while the first is pending is refused at once, without touching the
        // first, so "refused" is heard before "failed".
        Manager.ShowRewardedAd(() => heard.Add("paid twice"), () => heard.Add("refused"));
        // Five seconds are enough for the manager to give up. The next ten go past the delay, and
        // the late advert must neither pay nor fail a second time.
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
        // Set before loading, so the first network really has nothing to offer.
        first.Mood = moodOfFirst;
        Load();
        Manager.ShowRewardedAd(() => heard.Add("paid"), null);
        Steps(10);
        Assert.Equal("paid", Heard);
        // The unit id in the diary tells which network earned. The space after it keeps a longer
        // id from matching.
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
        // Unlike a rewarded advert, an interstitial is held back from players without adverts,
        // although it is loaded.
        PlayerData.current!.noAds = noAds;
        Manager.ShowInterstitialAd(() => heard.Add("closed"), () => heard.Add("seen"), () => heard.Add("failed"));
        Steps(10);
        // "closed" comes first in every case, so the game goes on, and exactly one of "seen" and
        // "failed" follows.
        Assert.Equal(expected, Heard);
    }

    /// <summary>It only begins to throw once its advert has loaded.</summary>
    [Fact]
    public void ANetworkThatThrowsHoldsNobodyUp()
    {
        // With the first network empty, the banner and the interstitial come from the second,
        // which is the one replaced below.
        first.Mood = StandInMood.NoFill;
        Load();
        Manager.ShowBannerAd();
        Steps(10);
        Platform.Mediation = DispatchProxy.Create<IMediation, Thrower>();
        Manager.HideBannerAd();
        Manager.ShowInterstitialAd(() => heard.Add("closed"), () => heard.Add("seen"), () => heard.Add("failed"));
        // No step has passed: the failure must be caught and answered within the call itself.
        Assert.Equal("closed, failed", Heard);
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
        // Leaving early is neither seen nor failed, so only "closed" is heard.
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void ABoosterForAnAdvertIsNotToldOfAsGemsSpent()
    {
        Load();
        var stock = PlayerData.current!.match3Data;
        stock.Repair();
        var before = stock.GetIngameBoosterCount(BoosterType.Hammer);
        // Any change of gems would write into the list, so an empty list proves that none was
        // reported.
        GlobalEventObserver.ChangeGemEvent += change => heard.Add($"{change}");
        var offer = BoosterInfo.Offer(BoosterType.Hammer)!;
        Steps(60);
        offer.AdsButtonPressed();
        Steps(10);
        Assert.Equal((before + 1, ""), (stock.GetIngameBoosterCount(BoosterType.Hammer), Heard));
    }

    /// <summary>Whoever asked for the advert hears that it failed, too.</summary>
    [Fact]
    public void WithoutAnAdvertTheShopOpens()
    {
        first.Mood = second.Mood = StandInMood.NoFill;
        Load();
        // The missing reward callback is null on purpose; the failure still has to reach the
        // caller, and the shop opens as well.
        Manager.ShowRewardedAd(null, () => heard.Add("failed"));
        Steps(3);
        Assert.Equal("failed", Heard);
        Assert.NotNull(World.First<PopupShop>());
    }

    /// <summary>By then loading was given up after several attempts.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AdvertsComeBackWithTheConnectionOrWhenTheyAreAskedFor(bool hasNewConnection)
    {
        Network.Pretend(Reach.None);
        first.Mood = second.Mood = StandInMood.NoFill;
        Load();
        // Twenty seconds without any advert use up the attempts to load. After that a better mood
        // alone changes nothing until someone triggers a new load.
        Steps(20 * 60);
        first.Mood = StandInMood.Ready;
        // The request itself finds nothing yet, but has to set off loading again.
        if (hasNewConnection) Network.Pretend(Reach.Local);
        else Manager.ShowRewardedAd(null, () => heard.Add("failed"));
        Steps(10);
        Assert.True(AdvertisementManager.IsRewardedVideoAvailable);
    }

    /// <summary>What is missing or odd in them costs no adverts.</summary>
    [Theory]
    [InlineData("""{ "adConfig": [null, { "adFormat": 3, "adUnitIds": ["other"] }] }""", "ad_unit_id=other ")]
    [InlineData("{ no placements", "ad_unit_id=a-rewarded ")]
    [InlineData("""{ "adPriority": [0, 1], "adFormatPriority": [null, { "adFormat": 3, "adPriority": [0] }], "adConfig": [{ "adFormat": 3, "adUnitIds": ["a"] }, { "adNetwork": 1, "adFormat": 3, "adUnitIds": ["without-rank"] }] }""", "ad_unit_id=without-rank ")]
    public void PlacementsCanComeFromOutside(string placements, string earned)
    {
        // In the first case the null entry is skipped and "other" replaces the built-in id.
        // Unreadable text leaves the built-in ids in force. In the last case the priorities for
        // this format name network 0 alone, yet the unit of network 1 must still be used.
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
        // No step lies between showing and hiding, so the banner is still loading. When it arrives
        // it must stay hidden until it is asked for again.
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
        // Hiding now removes the banner, so each round of the loop has to load a new one.
        AdvertisementRemoteConfigHandler.bannerHideInsteadOfDestroy = false;
        AdvertisementRemoteConfigHandler.retryMax = 1;
        first.Mood = StandInMood.NoFill;
        Load();
        // The second network supplies all banners here. After one success come two rounds without
        // any, in which the removed banner must not count as showing, and the last round proves
        // that asking goes on.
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
        // Checked before any step, because the part must be lifted as the level comes to life and
        // not jump later.
        Assert.Equal(50 + LevelBanner.Rise, part.AnchoredPosition.Y);
        Steps(60);
        // A popup opening over the level must neither lift the part a second time nor put it back.
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open();
        Steps(60);
        Assert.Equal(50 + LevelBanner.Rise, part.AnchoredPosition.Y);
    }

    [Fact]
    public void EverybodyWhoWaitsForConsentIsAnswered()
    {
        Platform.Consent = new ConsentStandIn { IsRequired = true };
        // The second caller comes while the first is still waiting, and both must get the answer.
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
            // Forcing skips the distance in time but not the level: 14 is still too low.
            Assert.Equal(level == 15, AdButtonUtility.ReadyToShowAd(forceShowAd: true));
        }
        // The seconds count from 10:01, while the distance runs from the start at 10:00. So 60 +
        // 119 = 179 seconds are too few and 60 + 121 = 181 are enough.
        foreach (var (seconds, isReady) in new[] { (0, false), (119, false), (121, true) })
        {
            WallClock.Set(new DateTime(2026, 12, 24, 10, 1, 0).AddSeconds(seconds));
            Assert.Equal(isReady, AdButtonUtility.ReadyToShowAd(forceShowAd: false));
        }
        // Noting a shown advert starts the distance anew, so the same moment is no longer ready.
        AdButtonUtility.SaveShowAdTime();
        Assert.False(AdButtonUtility.ReadyToShowAd(forceShowAd: false));
    }

    /// <summary>The game listens only once for players who come back, however often the network was asked to start.</summary>
    [Fact]
    public void ANetworkThatDoesNotStartIsAskedAgainWithTheNextConnection()
    {
        Network.Pretend(Reach.None);
        // The second network is empty, so a rewarded advert can only come from the one that fails
        // its first start.
        var network = new Balky(first);
        (Platform.Adverts, second.Mood) = (network, StandInMood.NoFill);
        Load();
        Assert.False(AdvertisementManager.IsRewardedVideoAvailable);
        Network.Pretend(Reach.Local);
        Steps(20);
        Assert.True(AdvertisementManager.IsRewardedVideoAvailable);
        // Two attempts to start, but one listener: subscribing again with each attempt would
        // answer a returning player twice.
        Assert.Equal((2, 1), (network.Starts, network.Listeners));
        Assert.Equal((false, 1), (first.IsMuted, first.Volume));
    }

    /// <summary>Until it answers, its old values count, and adverts are there.</summary>
    [Fact]
    public void AServiceThatFailsOnceIsAskedAgain()
    {
        Network.Pretend(Reach.None);
        Platform.RemoteConfig = new Stumbling { Server = { ["levelStartAds"] = "33" } };
        Load();
        // The failed fetch leaves the old value of 5 and does not hold up the adverts. The 33
        // arrives with the next connection.
        Assert.Equal((5, true), (AdvertisementRemoteConfigHandler.levelStartAds, AdvertisementManager.IsRewardedVideoAvailable));
        Network.Pretend(Reach.Local);
        Steps(20);
        Assert.Equal((33, true), (AdvertisementRemoteConfigHandler.levelStartAds, AdvertisementManager.IsRewardedVideoAvailable));
    }

    /// <summary>The wand's price stays what it was, and so does a switch.</summary>
    [Theory]
    [InlineData("100 gems", 100, true)]
    [InlineData("", 100, true)]
    [InlineData("-50", 100, true)]
    [InlineData("0", 1, false)]
    public void WhatIsMistypedChangesNothing(string typed, int price, bool hasAdverts)
    {
        // The same text goes to a price and to a switch. Only "0" is accepted: it turns the switch
        // off, while the price is kept at 1 at least.
        Platform.RemoteConfig = new RemoteConfigStandIn { Server = { ["gemCost_MW"] = typed, ["appShowAds"] = typed } };
        Load();
        Assert.Equal((price, hasAdverts), (Velvet.Measuring.GameRemoteConfigHandler.gemCost_MW, AdvertisementRemoteConfigHandler.appShowAds));
    }

    [Fact]
    public void SmallDevicesGetTheMakersValuesAndNoAdverts()
    {
        (AdvertisementRemoteConfigHandler.lowEndRamMinimum, AdvertisementRemoteConfigHandler.lowEndGpuMinimum) = (int.MaxValue, int.MaxValue);
        Platform.RemoteConfig = new RemoteConfigStandIn { Server = { ["gemCost_MW"] = "70" } };
        _ = RemoteConfig.Instance;
        Load();
        // With minimums of int.MaxValue every machine counts as small. The remote price of 70
        // still has to arrive, and only the adverts are missing.
        Assert.Equal((70, false), (Velvet.Measuring.GameRemoteConfigHandler.gemCost_MW, AdvertisementManager.IsRewardedVideoAvailable));
    }

    /// <summary>A device is trusted again when it says so, or after some seconds.</summary>
    [Theory]
    [InlineData(1, MemoryUsage.Medium)]
    [InlineData(11 * 60, MemoryUsage.Critical)]
    public void WhoRunsOutOfMemoryIsNotLedToTheShopForAWhile(int steps, MemoryUsage later)
    {
        first.Mood = second.Mood = StandInMood.NoFill;
        Load();
        // Short of memory, the failed request opens no shop. With one step the device reports
        // relief, and in the other case it stays critical and 11 seconds have to be enough.
        MemoryWatch.Pretend(MemoryUsage.Critical);
        Manager.ShowRewardedAd(null, null);
        Steps(3);
        Assert.Null(World.First<PopupShop>());
        MemoryWatch.Pretend(later);
        Steps(steps);
        Manager.ShowRewardedAd(null, null);
        Steps(3);
        Assert.NotNull(World.First<PopupShop>());
    }

    [Theory]
    [InlineData(AdPosition.Bottom, 30, 310)]
    [InlineData(AdPosition.TopRight, 60, 80)]
    [InlineData(AdPosition.Center, 30, 115)]
    [InlineData((AdPosition)9, 0, 0)]
    public void ARectangleKeepsItsDistanceFromTheEdge(AdPosition position, int x, int y)
    {
        var places = new List<AdvertPlace>();
        // One start is already counted, so this network does not throw. It is used only to note
        // the place it is given.
        Platform.Adverts = new Balky(first) { Starts = 1, Placed = places.Add };
        Load();
        Manager.ShowMrecAd(position, new(0, 80));
        Steps(10);
        // The distance of 80 goes down from the top edge, so y is 80 there, and upwards from the
        // bottom and the centre. An unknown position gives (0, 0) and ignores the distance.
        Assert.Equal([AdvertPlace.At(x, y)], places);
    }

    [Theory]
    [InlineData(10, 0, 1)]
    [InlineData(4, 0, 2)]
    [InlineData(90, 600, 3)]
    public void TheFirstConditionThatHoldsSaysHowOftenAdvertsComeAfterWins(int level, double played, int count)
    {
        var table = PlainJson.Read<WinGameAdConfigs>("""
            { "configs": [null, { "condition": { "levelStart": 5, "levelEnd": 20 }, "winGameAdCount": 1 },
            { "condition": { "type": 1, "timePlayed": 300 }, "winGameAdCount": 3 }] }
            """)!;
        // Level 10 lies within 5 to 20 and gives 1. Level 4 with nothing played meets no condition
        // and gets the built-in 2. Level 90 fails the first condition but has played 600 of the
        // 300 needed, which gives 3. The null entry is passed over.
        Assert.Equal(count, table.GetCurrent(level, played).winGameAdCount);
    }

    [Fact]
    public void MeasuringNeverFailsIntoTheGame()
    {
        Platform.Analytics = new Broken();
        Tracker.TrackLevelWin(7, DateTime.Now);
        // The analytics throw on each event, yet the attribution service must still hear of the
        // win.
        Assert.Contains(ServiceDiary.Lines, static line => line.StartsWith("attribution: aj_lv_win_07", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void WhoTriesTheGameStaysOutOfTheAnalytics(bool debug, int told)
    {
        TrackerController.Instance!.debug = debug;
        Tracker.LogEvent(ML_EVENT_TYPE.Feature_selected_10_ads);
        var lines = ServiceDiary.Lines.Where(static line => line.Contains("Feature_selected_10_ads", StringComparison.Ordinal));
        // Lines of the revenue service are left out of the count. With debug on, exactly one of
        // the two other services falls silent.
        Assert.Equal(told, lines.Count(static line => !line.StartsWith("revenue", StringComparison.Ordinal)));
    }

    /// <summary>What is kept is a little less than the cent that its parts seem to make.</summary>
    [Theory]
    [InlineData(0.005f, 0.006, 1, 0)]
    [InlineData(0.004f, 0.006, 0, 0.01f)]
    public void RevenueIsToldOfFromACentOn(float kept, double revenue, int told, float left)
    {
        Preferences.SetFloat("TroasCache", kept);
        // The float nearest to 0.004 + 0.006 is about 0.0099999998, just under a cent, so it is
        // kept. With 0.005 the sum is 0.011, which is told and empties the store.
        MMPTracker.LogTroasFirebaseAdRevenueEvent(revenue);
        Assert.Equal(told, ServiceDiary.Lines.Count(static line => line.Contains("Daily_Ads_Revenue", StringComparison.Ordinal)));
        Assert.Equal(left, Preferences.GetFloat("TroasCache"));
    }

    private static void Load()
    {
        // Reading the instance is what brings the manager up, so everything it finds at its start
        // must be set before this.
        _ = Manager;
        Steps(30);
    }

    /// <summary>Starts at the second attempt.</summary>
    private sealed class Balky(IAdverts network) : IAdverts
    {
        /// <summary>
        /// Counts the attempts. Setting it to 1 beforehand skips the failing one.
        /// </summary>
        public int Starts { get; set; }
        public int Listeners { get; private set; }
        public Action<AdvertPlace> Placed { get; init; } = static _ => { };
        public bool IsMuted { get => network.IsMuted; set => network.IsMuted = value; }
        public float Volume { get => network.Volume; set => network.Volume = value; }

        public event Action<bool>? ProgramStateChanged
        {
            // Handlers are only counted and never called, as the tests ask how many there are.
            add => Listeners++;
            remove => Listeners--;
        }

        public void Start(Action started)
        {
            // The count rises before the throw, so the next attempt goes through to the network.
            if (Starts++ == 0) throw new InvalidOperationException("on purpose");
            network.Start(started);
        }

        public void Load(AdvertFormat format, string unitId, Action<IAdvert?, string?> loaded) => network.Load(format, unitId, loaded);
        public void LoadNative(string unitId, Action<INativeAdvert?, string?> loaded) => network.LoadNative(unitId, loaded);

        public IAdvertView NewView(AdvertFormat format, string unitId, Vector2 size, AdvertPlace place)
        {
            Placed(place);
            return network.NewView(format, unitId, size, place);
        }
    }

    /// <summary>Fails the first time that it is asked for anything.</summary>
    private sealed class Stumbling : IRemoteConfig
    {
        private readonly RemoteConfigStandIn service = new();
        private bool hasFailed;

        public Dictionary<string, string> Server => service.Server;
        public FetchInfo LastFetch => service.LastFetch;
        public IReadOnlyCollection<string> Keys => service.Keys;

        public void CheckDependencies(Action<string?> done) => service.CheckDependencies(done);
        public void SetDefaults(IReadOnlyDictionary<string, object> defaults, Action done) => service.SetDefaults(defaults, done);
        public void Activate(Action<bool> done) => service.Activate(done);
        public RemoteValue Get(string key) => service.Get(key);

        /// <summary>
        /// Only fetching can fail here; checks, defaults and values go straight to the service. The
        /// failure is thrown at the caller, so "done" is not called for it.
        /// </summary>
        public void Fetch(TimeSpan cacheTime, Action done)
        {
            if (hasFailed) service.Fetch(cacheTime, done);
            else
            {
                // Has to be set before the throw, or every later fetch would fail as well.
                hasFailed = true;
                throw new InvalidOperationException("on purpose");
            }
        }
    }

    /// <summary>
    /// DispatchProxy derives a class from this one at run time, so it must not be sealed. Every
    /// member of the interface, properties included, ends up in Invoke.
    /// </summary>
    public class Thrower : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => throw new InvalidOperationException("on purpose");
    }

    private sealed class Broken : IAnalytics
    {
        /// <summary>
        /// Reports no problem at once, so that measuring begins and reaches the methods that throw.
        /// </summary>
        public void CheckDependencies(Action<string?> done) => done(null);
        public void Log(string name, params IReadOnlyList<KeyValuePair<string, object>> values) => throw new InvalidOperationException();
        public void SetProperty(string name, string value) => throw new InvalidOperationException();
        public void SetUser(string id) => throw new InvalidOperationException();
    }
}
