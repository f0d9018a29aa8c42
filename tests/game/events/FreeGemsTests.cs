/*
 * Claims the free gem packs one after another and checks their order, their day, their button and
 * the price of the paid one. The constructor loads a profile and calls SetTimeResetPack, so each
 * test starts with a running day and no pack taken. Player.freeGemAdCounter is the index of the
 * next pack: Claim moves it on, and a purchase does so for pack 5.
 */
using Velvet.Activities;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class FreeGemsTests : SaveTest
{
    public FreeGemsTests()
    {
        Model.Instance.Load();
        FreeGemAdsUtility.SetTimeResetPack();
    }

    private static PlayerData Player => PlayerData.current!;

    [Fact]
    public void SevenPacksComeInTheirOrderAndTheOneForMoneyOnlyWhenItIsPaid()
    {
        var hammers = Player.match3Data.GetIngameBoosterCount(BoosterType.Hammer);
        for (var pack = 0; pack < 5; pack++) Assert.NotNull(FreeGemAdsUtility.Claim());
        Assert.Equal((PlayerData.FirstCoins + 100, 2, 900), (Player.cointCount, Player.gemCount, Player.stamina.GetInfinityRemainingTime()));
        Assert.Equal(hammers + 1, Player.match3Data.GetIngameBoosterCount(BoosterType.Hammer));

        // The store brings another one that was paid long ago: it counts, and the next pack is the same as before.
        foreach (var (purchase, gems) in new[] { ("first", 62), ("second", 122) })
        {
            // Each purchase adds 60 gems, from 2 to 62 and then to 122, but only the first moves
            // the counter, from 5 to 6.
            IAPManager.Instance!.OnPurchased(new("free_gem_bundle_1", ProductKind.Consumable, "") { Transaction = purchase });
            Assert.Equal((gems, 6), (Player.gemCount, Player.freeGemAdCounter));
        }

        FreeGemAdsUtility.Claim();
        // The seventh claim brings the counter back from 6 to 0.
        Assert.Equal((0, true), (Player.freeGemAdCounter, Player.tempData.push_freeGems7th_event));
    }

    [Fact]
    public void ADayAfterTheFirstLookTheyBeginAnew()
    {
        FreeGemAdsUtility.Claim();
        Restart();
        Model.Instance.Load();
        Assert.Equal((1, 86400f), (Player.freeGemAdCounter, FreeGemAdsUtility.GetRemainingFreeGemAdsDuration()));
        WallClock.Set(Noon.AddHours(24).AddSeconds(1));
        // When the day has run out, nothing is available until SetTimeResetPack begins the next
        // one.
        Assert.False(FreeGemAdsUtility.Available());
        FreeGemAdsUtility.SetTimeResetPack();
        Assert.Equal((true, 0, RewardType.CurrencyGem), (FreeGemAdsUtility.Available(), Player.freeGemAdCounter, FreeGemAdsUtility.GetCurrentRewardCount().rewardType));
    }

    /// <summary>Gems, coins and lives are free, hammers take an advert.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, true)]
    [InlineData(2, 0, false)]
    [InlineData(3, 0, true)]
    [InlineData(2, 25, true)]
    public void TheirButtonCallsForWhatIsFree(int taken, int hours, bool calls)
    {
        for (var pack = 0; pack < taken; pack++) FreeGemAdsUtility.Claim();
        WallClock.Set(Noon.AddHours(hours));
        // After 25 hours the button calls again although the hammers were next and no reset was
        // made.
        Assert.Equal(calls, FreeGemAdsUtility.HasGift);
    }

    [Fact]
    public void TheDiscountIsCountedFromTheProduct()
    {
        var pack = FreeGemAdsUtility.rewardsData[5] with { discountPercent = 80 };
        // With 80 percent off, $1.99 is a fifth of the full price: 1.99 / 0.2 = 9.95.
        Assert.Equal(("$1.99", "$9.95"), (pack.Price, pack.FullPrice));
    }
}
