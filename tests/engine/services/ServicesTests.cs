using System.IO;
using System.Threading;

namespace Velvet.Tests;

/// <summary>The stand-ins fail in every way that the real services can.</summary>
public sealed class ServicesTests
{
    private readonly List<string> heard = [];

    public ServicesTests()
    {
        World.Begin();
        Preferences.DeleteAll();
    }

    /// <summary>
    /// The course is the exact order of callbacks. Without an advert to show, the load callback
    /// gets null and the course ends at "error"; closing early leaves out the reward but not the
    /// closing.
    /// </summary>
    [Theory]
    [InlineData(StandInMood.Ready, false, "loaded, opened, reward, closed")]
    [InlineData(StandInMood.Ready, true, "loaded, opened, closed")]
    [InlineData(StandInMood.NoFill, false, "error")]
    [InlineData(StandInMood.DisplayError, false, "loaded, failed")]
    public void ARewardedAdvertRunsItsCourse(StandInMood mood, bool closesEarly, string course)
    {
        var network = new AdvertsStandIn { Mood = mood, ClosesEarly = closesEarly };
        IAdvert? advert = null;
        network.Load(AdvertFormat.Rewarded, "unit", (loaded, _) =>
        {
            heard.Add(loaded is null ? "error" : "loaded");
            advert = loaded;
        });
        // The answer must not come from within Load. The caller gets a step in which to finish its
        // own work first.
        Assert.Empty(heard);
        World.Step();
        if (advert is not null)
        {
            // Attached before Show, because the single step after it brings the whole course up to
            // the closing.
            advert.Opened += () => heard.Add("opened");
            advert.Closed += () => heard.Add("closed");
            advert.FailedToOpen += _ => heard.Add("failed");
            advert.Show(_ => heard.Add("reward"));
            World.Step();
            Assert.False(advert.CanShow);
        }
        Assert.Equal(course, string.Join(", ", heard));
        // However the advert ended, the sound must not stay paused.
        Assert.False(Audio.IsPaused);
    }

    [Fact]
    public void TheNetworkHearsThatTheProgramLeavesAndReturns()
    {
        var network = new AdvertsStandIn();
        // An ordinary event call would stop at this exception and the second handler would hear
        // nothing. Both changes must reach it all the same.
        network.ProgramStateChanged += _ => throw new InvalidOperationException("on purpose");
        network.ProgramStateChanged += isInFront => heard.Add($"{isInFront}");
        World.SetFocus(false);
        World.SetFocus(true);
        Assert.Equal(["False", "True"], heard);
    }

    [Fact]
    public void ReadinessBelongsToTheUnitAndEndsWithAShow()
    {
        var network = new MediationStandIn();
        network.Happened += told => heard.Add($"{told.Kind} {told.UnitId}");
        // Loading before Start is answered with a failure for that unit, not put off until the
        // network has started.
        network.Load(AdvertFormat.Interstitial, "early");
        World.Step();
        network.Start(() => heard.Add("started"));
        World.Step();
        network.Load(AdvertFormat.Interstitial, "a");
        World.Step();
        Assert.True(network.IsReady(AdvertFormat.Interstitial, "a"));
        Assert.False(network.IsReady(AdvertFormat.Interstitial, "b"));
        network.Show(AdvertFormat.Interstitial, "a");
        // Readiness ends with the call to Show itself, before any step. The second Show therefore
        // finds nothing loaded, and its failure is told after the first has run its course.
        Assert.False(network.IsReady(AdvertFormat.Interstitial, "a"));
        network.Show(AdvertFormat.Interstitial, "a");
        World.Step();
        Assert.Equal(["LoadFailed early", "started", "Loaded a", "Displayed a", "Revenue a", "Hidden a", "DisplayFailed a"], heard);
    }

    [Fact]
    public void APendingPurchaseIsDeliveredAgainAtTheNextStart()
    {
        StoreItem[] catalogue = [new("coins", ProductKind.Consumable, 2.99f), new("no_ads", ProductKind.NonConsumable, 1)];
        // Pending means that the listener has not finished with the purchase, so the store has to
        // offer it again.
        var shopper = new Shopper { Answer = PurchaseResult.Pending };
        var store = new StoreStandIn();
        store.Start(catalogue, shopper);
        World.Step();
        Assert.Equal("$2.99", store.Find("coins")!.LocalizedPrice);
        store.Buy(store.Find("coins")!);
        World.Step();

        shopper.Answer = PurchaseResult.Complete;
        // A new object plays the next start of the program. The unfinished coins come again
        // directly after "started", and this time the listener completes them.
        store = new();
        store.Start(catalogue, shopper);
        World.Step();
        store.Buy(store.Find("no_ads")!);
        // The first purchase of no_ads goes through, the second is refused as a duplicate, because
        // this kind is owned once and for good.
        store.Buy(store.Find("no_ads")!);
        World.Step();
        // Restoring delivers the owned no_ads again, but not the coins, which were completed and
        // are consumable. The final callback comes after the deliveries.
        store.Restore((done, _) => shopper.Heard.Add($"restored {done}"));
        World.Step();

        Assert.Equal(["started", "coins", "started", "coins", "no_ads", "DuplicateTransaction", "no_ads", "restored True"], shopper.Heard);
    }

    /// <summary>
    /// A forgetful store does not deliver what the player has bought, and the player's store does not deliver what was bought in the forgetful one.
    /// </summary>
    [Fact]
    public void AForgetfulStoreAndThePlayersKnowNothingOfEachOther()
    {
        StoreItem[] catalogue = [new("coins", ProductKind.Consumable, 2.99f), new("no_ads", ProductKind.NonConsumable, 1)];
        // Pending is the answer that makes a store deliver again, so a purchase that leaked from
        // one kind of store into the other would show up as an extra entry.
        var shopper = new Shopper { Answer = PurchaseResult.Pending };
        foreach (var product in new[] { "coins", "no_ads" })
        {
            // The first round checks that nothing is left over, the second buys in the forgetful
            // store, the third shows that the player's store has not heard of it. Each product
            // thus adds three starts and one delivery.
            foreach (var isForgetful in new[] { false, true, false })
            {
                var store = new StoreStandIn { IsForgetful = isForgetful };
                store.Start(catalogue, shopper);
                World.Step();
                if (isForgetful) store.Buy(store.Find(product)!);
                World.Step();
            }
        }
        Assert.Equal(["started", "started", "coins", "started", "started", "started", "no_ads", "started"], shopper.Heard);
    }

    [Fact]
    public void FetchedValuesCountOnceTheyAreActivated()
    {
        var config = new RemoteConfigStandIn { Server = { ["cost"] = "7", ["open"] = "true" } };
        config.SetDefaults(new Dictionary<string, object> { ["cost"] = 5, ["rate"] = 0.5 }, () => { });
        config.Fetch(TimeSpan.Zero, () => { });
        Assert.Equal(FetchStatus.Pending, config.LastFetch.Status);
        World.Step();
        // The fetched 7 has arrived by now but does not count before Activate; until then the
        // default 5 holds.
        Assert.Equal(5, config.Get("cost").Whole);
        config.Activate(isNew => heard.Add($"{isNew}"));
        World.Step();
        // "cost" and "open" come from the server, "rate" falls back to its default as text, and a
        // key that neither side knows gives an empty text instead of an error.
        Assert.Equal((7, true, "0.5", ""), (config.Get("cost").Whole, config.Get("open").Switch, config.Get("rate").Text, config.Get("none").Text));
        Assert.Equal(FetchStatus.Success, config.LastFetch.Status);

        config.Mood = StandInMood.NoFill;
        config.Fetch(TimeSpan.Zero, () => { });
        World.Step();
        Assert.Equal(FetchFailure.Throttled, config.LastFetch.Failure);
    }

    [Fact]
    public void ADailyReminderComesBackTomorrow()
    {
        WallClock.Set(new(2026, 12, 24, 7, 59, 59));
        var reminders = (RemindersStandIn)Platform.Reminders;
        reminders.AddChannel(new("daily", "Daily", "", 4));
        reminders.Schedule("daily", new("Good morning", "Tea is ready", new(2026, 12, 24, 8, 0, 0), TimeSpan.FromDays(1)));
        reminders.StartAlarm(10, 60, "Velvet Parade", "Lives are full");
        for (var i = 0; i < 180; i++) World.Step();
        // The steps carry the clock past eight, so the daily reminder now waits for day 25, while
        // the alarm is still ahead. The 10 is only a label that the projection gives to the other
        // reminder.
        Assert.Equal([10, 25], reminders.Scheduled.Select(next => next.Text == "Tea is ready" ? next.Time.Day : 10));
    }

    [Fact]
    public void AMinimisedGameRemindsOnTheDesktop()
    {
        if (!OperatingSystem.IsLinux()) return;
        var folder = Directory.CreateTempSubdirectory("velvet-desktop-").FullName;
        // A script of this name in a folder at the front of PATH is found before the system's own
        // messenger. It writes its third and fourth arguments, title and text, to a file.
        var (messenger, shown, path) = (Path.Combine(folder, "notify-send"), Path.Combine(folder, "shown"), Environment.GetEnvironmentVariable("PATH"));
        File.WriteAllText(messenger, $"#!/bin/sh\necho \"$3: $4\" >> '{shown}'\n");
        File.SetUnixFileMode(messenger, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // Has to exist beforehand, as the wait below may read it before the script has written
        // anything.
        File.WriteAllText(shown, "");
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        WallClock.Set(new(2026, 12, 24, 8, 0, 0));
        Platform.Reminders.StartAlarm(9, -60, "Velvet Parade", "Who plays does not read this, nor who gets another one");
        // The backticks and quotes must arrive unchanged, which shows that no shell interprets the
        // text on its way.
        Platform.Reminders.StartAlarm(10, 0, "Velvet Parade", "Lives are full; `touch` \"them\"");
        World.SetMinimised(true);
        for (var i = 0; i < 60; i++) World.Step();
        // The script runs as a process of its own, so its line may come after the steps. The line
        // break at the end tells that it is complete.
        SpinWait.SpinUntil(() => File.ReadAllText(shown).EndsWith('\n'), TimeSpan.FromSeconds(20));
        Assert.Equal("Velvet Parade: Lives are full; `touch` \"them\"\n", File.ReadAllText(shown));
        Environment.SetEnvironmentVariable("PATH", path);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Region and encoding do not matter for German, but for Chinese the region or script decides
    /// between the two ways of writing. Of a list such as "vi:en" the first entry counts, and "C"
    /// names no language.
    /// </summary>
    [Theory]
    [InlineData("de_AT.UTF-8", SystemLanguage.German)]
    [InlineData("zh_TW", SystemLanguage.ChineseTraditional)]
    [InlineData("zh-Hans-SG", SystemLanguage.ChineseSimplified)]
    [InlineData("zh", SystemLanguage.Chinese)]
    [InlineData("vi:en", SystemLanguage.Vietnamese)]
    [InlineData("C.UTF-8", SystemLanguage.Unknown)]
    public void TheSystemTellsItsLanguage(string name, SystemLanguage language) => Assert.Equal(language, SystemLanguages.Parse(name));

    private sealed class Shopper : IStoreListener
    {
        /// <summary>
        /// May change between two starts, so that one shopper leaves a purchase open and completes
        /// it later.
        /// </summary>
        public PurchaseResult Answer { get; set; }
        public List<string> Heard { get; } = [];

        public void OnStoreStarted() => Heard.Add("started");
        /// <summary>
        /// Failures go into the same list as successes, so an unexpected one breaks the comparison
        /// of the whole course.
        /// </summary>
        public void OnStoreFailed(StoreFailure reason, string message) => Heard.Add($"{reason}");
        public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) => Heard.Add($"{reason}");

        public PurchaseResult OnPurchased(StoreProduct product)
        {
            Heard.Add(product.Id);
            return Answer;
        }
    }
}
