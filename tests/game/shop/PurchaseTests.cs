using System.Globalization;
using System.IO;
using Popup;
using Velvet.Popups;
using Velvet.Services;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Shop;

/// <summary>Money is taken once, and what it buys is there once, whatever happens in between.</summary>
public sealed class PurchaseTests : SaveTest
{
    /// <summary>
    /// This bundle pays 60 gems and three of the first booster, and counts as 1.99 spent.
    /// </summary>
    private const string SixtyGems = "bundle_1";
    /// <summary>
    /// Gets one line for each callback in the order of arrival, so a callback that runs twice or
    /// for the wrong product shows up in a comparison.
    /// </summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// Reads the current player on every use, since Begin loads the player anew and a kept
    /// reference could point to the one before.
    /// </summary>
    private static PlayerData Player => PlayerData.current!;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APurchaseThatWasPaidIsThereOnceAfterTheGameWasKilled(bool isSaved)
    {
        Begin();
        // These are the bytes from before the purchase. Writing them back later imitates a game
        // that was killed before it could save.
        var record = File.ReadAllBytes(PlayerData.GetFilePath());
        Buy(SixtyGems);
        // The reported price is 0.63 of what the player paid, 1.99 × 0.63 = 1.2537, while spentIAP
        // counts the full 1.99.
        Assert.Contains("attribution: aj_purchase aj_content_id=bundle_1 aj_quantity=1 aj_currency=USD aj_purchase_price=1.2537", ServiceDiary.Lines);
        // The store has not heard that the purchase was credited.
        Preferences.SetText("store_pending", Player.creditedPurchases[0]);
        // With the old file the player knows nothing of the purchase, and the pending entry must
        // bring it. With the new file the purchase is already among the credited ones, and the
        // same entry must add nothing.
        if (!isSaved) File.WriteAllBytes(PlayerData.GetFilePath(), record);
        // One run is enough to credit the purchase, and the other two would show a second credit.
        for (var run = 0; run < 3; run++) Begin();
        Assert.Equal((60, 3, 1.99f), (Player.gemCount, Player.match3Data.ingameBooster[0], Player.tempData.spentIAP));
        // The entry has to go in both cases, or the store would offer the same purchase at every
        // start.
        Assert.Equal("", Preferences.GetText("store_pending"));
    }

    [Fact]
    public void OneProductIsSoldAtATimeAndItsCallbacksEndWithIt()
    {
        Begin();
        var store = (StoreStandIn)Platform.Store;
        Ask("mini_gem_1");
        // The first purchase is still open, so this one is refused within the call, and its line
        // comes before the success of the first.
        Ask("mini_gem_2");
        Steps(3);
        store.Failure = PurchaseFailure.PaymentDeclined;
        // The same product fails this time. If the callbacks of the first sale were still
        // attached, another "bought" would be heard here.
        Buy("mini_gem_1");
        Ask("piggy_bank_1"); // it is empty
        Assert.Equal(["mini_gem_2 ExistingPurchasePending", "mini_gem_1 bought", "mini_gem_1 PaymentDeclined", "piggy_bank_1 ProductUnavailable"], heard);
        // A single mini_gem_1 was paid, which makes 100 gems. The refused and the declined
        // purchases add nothing.
        Assert.Equal(100, Player.gemCount);
    }

    /// <summary>Nobody is called back then, so nobody may wait for it either.</summary>
    [Fact]
    public void AStoreThatHasNotStartedHoldsNobodyUp()
    {
        Begin(StandInMood.LoadError);
        var shop = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open<PopupShop>()!;
        Steps(60);
        shop.Buy(SixtyGems);
        Buy("mini_gem_1");
        // Neither callback has run and no sale is marked as open. A sale left open here would keep
        // the shop from closing below.
        Assert.Equal((0, 0, false), (Player.gemCount, heard.Count, IAPManager.Instance!.IsSelling));
        shop.GoBack();
        Steps(60);
        Assert.Null(World.First<PopupShop>());
    }

    [Fact]
    public void BoughtCoinsAreCelebratedAndTheMusicGoesOn()
    {
        Begin();
        SoundManager_N.InitInstance();
        Steps(10);
        SoundManager_N.Instance!.PlaySocialBGM();
        Steps(60);
        var shop = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open<PopupShop>()!;
        Steps(60);
        shop.Buy("bundle_coin_1");
        Steps(60);
        var jingle = MusicPlayer.Current!;
        Assert.Equal("Purchase_Coins", jingle.Name);
        // The length is in seconds, so this runs the jingle to its end, after which the loop from
        // before has to be back.
        Steps((int)(jingle.Length * 60));
        Assert.Equal("Pellowick_Grangery_Social_Loop", MusicPlayer.Current?.Name);
    }

    /// <summary>They fly to it out of the gift, which comes later.</summary>
    [Fact]
    public void TheCounterInTheShopDoesNotMoveBeforeItsGemsFly()
    {
        Begin();
        var shop = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open<PopupShop>()!;
        Steps(60);
        var shown = World.First<CurrencyUIView>()!.gemButton.Number;
        shop.Buy(SixtyGems);
        // Waits up to 600 steps, ten seconds, for the reward popup and looks at the counter after
        // every single one, so that even a change for one frame is caught.
        for (var step = 0; step < 600 && World.First<PopupReward>() is null; step++)
        {
            Steps(1);
            Assert.Equal(0, shown.Value);
        }
        // The player's own count has the gems already, while the counter on the screen has stood
        // at 0. What is shown and what is owned are separate.
        Assert.Equal(60, Player.gemCount);
    }

    /// <summary>The popup that sells lets the player go, and the money is not lost.</summary>
    [Fact]
    public void AnAnswerThatComesMuchLaterIsCreditedOnce()
    {
        Begin();
        ((StoreStandIn)Platform.Store).Delay = 90;
        Ask("mini_gem_1");
        Steps(60);
        Assert.True(IAPManager.Instance!.IsSelling);
        Steps(60 * 60);
        // After 61 seconds the sale no longer counts as open, although the store needs 90 to
        // answer.
        Assert.False(IAPManager.Instance.IsSelling);
        // This brings the time to 101 seconds, past the answer. The gems are credited and the
        // callback given to Ask still runs, once.
        Steps(60 * 40);
        Assert.Equal((100, "mini_gem_1 bought"), (Player.gemCount, string.Join(", ", heard)));
    }

    /// <summary>Otherwise what waits for a free screen, such as the gift for what has ended, would come behind the question.</summary>
    [Fact]
    public void APackThatEndsStaysUntilThePlayerHasAnsweredTheStore()
    {
        Begin();
        Platform.Stage = new StandInStage();
        Player.match3Data.level = 30;
        // The monthly pack has ten seconds left when the player presses buy, so its end falls into
        // the time in which the store's question is open.
        WallClock.Set(new(2026, 9, 30, 23, 59, 50));
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMonthlyPack).Open<PopupTimedPack>()!.BuyButtonPress();
        Steps(90 * 60);
        Assert.True(PopupSystem.Instance!.IsOpen(PopupType.PopupMonthlyPack));
        // Dismissing the question is an answer too. The sale is over with it, and the pack may
        // close within the next three seconds.
        World.First<ServiceQuestion>()!.Dismiss();
        Steps(3 * 60);
        Assert.False(PopupSystem.Instance.IsOpen(PopupType.PopupMonthlyPack));
    }

    /// <summary>The store asks, and time goes on: its answer pays what was asked for, and marks the day, week or month in which that was.</summary>
    [Theory]
    [InlineData("piggy_bank_3", "2026-12-31T23:59:50", 20, 450, "4 0")]
    [InlineData("piggy_bank_3", "2026-12-31T23:59:50", 70, 450, "2 0")]
    [InlineData("monthly_pack", "2026-12-31T23:59:50", 20, 1000, "202612")]
    [InlineData("weekly_pack", "2026-12-27T23:59:50", 20, 500, "202652")]
    [InlineData("christmas_pack", "2027-01-14T23:59:50", 20, 1000, "01/14/2027 23:59:50")]
    public void TheCalendarChangesNothingAboutWhatIsAsked(string product, string asked, int seconds, int gems, string marked)
    {
        Begin();
        WallClock.Set(DateTime.Parse(asked, CultureInfo.InvariantCulture));
        (Player.match3Data.level, Player.piggyBankData.level) = (30, 3);
        PiggyBankUtility.OnStash(450);
        // The period of the piggy bank ends in ten seconds, before either delay of 20 or 70 is
        // over.
        Player.piggyBankData.periodExpireTime = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddSeconds(10));
        ((StoreStandIn)Platform.Store).Delay = seconds;
        Ask(product);
        // The purchase was asked for ten seconds before midnight, so 15 seconds lead into the next
        // day, and with it out of the month, the week or the Christmas sale. The bank's period is
        // over as well.
        WallClock.Set(WallClock.Now.AddSeconds(15));
        // Runs one second longer than the delay, so that the answer has surely come.
        for (var second = 0; second <= seconds; second++)
        {
            Steps(60);
            // The home behind the question looks at its pig.
            PiggyBankUtility.Initialize();
        }
        // All four marks are collected for every product, and a row names the one that its
        // purchase has to leave. The bank goes from level 3 to 4 when the answer takes 20 seconds
        // and ends at 2 when it takes 70, yet 450 gems are paid both times.
        string[] marks =
        [
            $"{Player.piggyBankData.level} {Player.piggyBankData.gemCount}", $"{Player.monthlyPackPurchaseNo}", $"{Player.weeklyPackPurchaseNo}", Player.christmasPackPurchaseTime,
        ];
        Assert.Equal(gems, Player.gemCount);
        Assert.Contains(marked, marks);
        // A purchase that has been paid must leave no deal behind.
        Assert.Empty(Player.deals);
    }

    /// <summary>The level ends before the first of its moves.</summary>
    [Fact]
    public void MovesOfARescuePackThatNobodyMadeArePaidInGems()
    {
        Begin();
        LevelDeal.Move();
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameOutOfMoves).Open<PopupGameOutOfMoves>()!.Buy(PopupGameOutOfMoves.productId);
        Steps(3);
        // The pack pays 100 gems at once. The moves stay open until the level closes, and unused
        // they are worth the other 50.
        Assert.Equal(100, Player.gemCount);
        LevelDeal.Close();
        Assert.Equal(150, Player.gemCount);
    }

    [Fact]
    public void APiggyBankGivesWhatIsInItAndGrows()
    {
        Begin();
        Player.piggyBankData.gemCount = 75;
        Buy("piggy_bank_1");
        // The bank pays its content, not a fixed amount. It is empty afterwards and one level
        // higher, so the next product is piggy_bank_2, which is refused as long as there is
        // nothing in it.
        Assert.Equal((75, 0, 2), (Player.gemCount, Player.piggyBankData.gemCount, Player.piggyBankData.level));
        Ask("piggy_bank_2");
        Assert.Equal(["piggy_bank_1 bought", "piggy_bank_2 ProductUnavailable"], heard);
    }

    [Fact]
    public void ARestoreSaysWhetherAnythingCameBack()
    {
        Begin();
        Assert.Equal("There was nothing to bring back.", Restore());
        Buy("no_ads");
        Assert.Equal("Your purchases are back!", Restore());

        // Starts a restore, gives it three steps to finish and returns the text of the message
        // popup that tells the result.
        static string Restore()
        {
            IAPManager.Instance!.RestorePurchases();
            Steps(3);
            return World.First<PopupLiteMessage>()!.Plate.Text;
        }
    }

    [Fact]
    public void AdvertsRemovedForGoodComeBackWithARestoreAndOutliveAMembership()
    {
        Begin();
        Buy(SeniorMemberManager.ProductId);
        // A membership takes the adverts away, raises the lives to 6 and gives 1500 gems.
        Assert.Equal((true, 6, 1500), (Player.noAds, Player.stamina.count, Player.gemCount));
        Buy("no_ads");
        // The end of the membership takes the sixth life back. The adverts stay away, because they
        // were also bought on their own.
        SeniorMemberManager.Instance!.ResetSeniorMemeber();
        Assert.Equal((true, 5), (Player.noAds, Player.stamina.count));

        // The new player has no purchases of his own, but the store still knows them. That is why
        // noAds is false until the restore.
        ForgetPlayer();
        Begin();
        Assert.False(Player.noAds);
        IAPManager.Instance!.RestorePurchases();
        Steps(3);
        // Another start shows that the restored purchase was saved and was not just set in memory.
        Begin();
        Assert.True(Player.noAds);
    }

    [Fact]
    public void AMembershipEndsWithItsWeekAndComesBackWithoutASecondWelcome()
    {
        Begin();
        Buy(SeniorMemberManager.ProductId);
        // A date far in the past lets the membership end without waiting for its week.
        Player.seniorMemberExpiredTime = "01/01/2020 00:00:00";
        SeniorMemberManager.Instance!.EndWhenOver();
        Assert.Equal((false, false), (Player.noAds, SeniorMemberManager.Instance.isSeniorMember()));
        Buy(SeniorMemberManager.ProductId);
        // The adverts are gone again, but the gems stay at 1500, since the welcome is given once
        // to a player.
        Assert.Equal((true, 1500), (Player.noAds, Player.gemCount));
    }

    [Fact]
    public void AMembershipThatAWrongClockEndedIsThereAgain()
    {
        Begin();
        Buy(SeniorMemberManager.ProductId);
        WallClock.Set(Noon.AddYears(3));
        SeniorMemberManager.Instance!.EndWhenOver();
        Assert.False(SeniorMemberManager.Instance.isSeniorMember());
        // One player goes through these days in this order. A day after the purchase he is a
        // member again although the wrong clock had ended it, after eight days the week is over,
        // and a clock set to 30 days before the purchase gives no membership either.
        foreach (var (day, isMember) in new[] { (1, true), (8, false), (-30, false) })
        {
            WallClock.Set(Noon.AddDays(day));
            SeniorMemberManager.Instance.EndWhenOver();
            Assert.Equal((isMember, isMember), (SeniorMemberManager.Instance.isSeniorMember(), Player.noAds));
        }
    }

    /// <summary>
    /// A life costs 60 gems here. With 59 nothing happens, with 60 the fifth life is bought, and
    /// with five lives the offer is +0 and the gems stay.
    /// </summary>
    [Theory]
    [InlineData(4, 59, "+1: 4 59")]
    [InlineData(4, 60, "+1: 5 0")]
    [InlineData(5, 60, "+0: 5 60")]
    public void LivesAreOnlySoldToWhoLacksSome(int lives, int gems, string expected)
    {
        Begin();
        (Player.stamina.count, Player.gemCount) = (lives, gems);
        // Starts the waiting time for the next life now, so that none is added by elapsed time and
        // mixed up with a bought one.
        Player.stamina.lastTimeAdded = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow());
        var store = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupStaminaStore).Open<PopupStaminaStore>()!;
        // The label is read before Refill, since it has to tell what was offered and not what is
        // left to offer.
        var offer = store.ManyCount.Label.Text;
        store.Refill();
        Assert.Equal(expected, $"{offer}: {Player.stamina.count} {Player.gemCount}");
    }

    /// <summary>A new run of the program with the same files.</summary>
    private static void Begin(StandInMood moodOfStore = StandInMood.Ready)
    {
        Restart();
        ((StandIn)Platform.Store).Mood = moodOfStore;
        Model.Instance.Load();
        // Writes the file at once, so that a test can read its bytes right after Begin.
        Model.Instance.Save();
        // Reading the property brings the manager to life. The store's mood has to be set before,
        // as the manager meets the store in the steps below.
        _ = IAPManager.Instance;
        Steps(3);
    }

    private void Ask(string product) =>
        IAPManager.Instance!.PurchaseButtonClick(product, (_, _) => heard.Add(product + " bought"), (_, reason) => heard.Add($"{product} {reason}"));

    private void Buy(string product)
    {
        // Three steps are enough for a store without a delay. With a delay, use Ask and run the
        // time yourself.
        Ask(product);
        Steps(3);
    }
}
