/*
 * Checks the life of the piggy bank: how it fills, how its day begins, and what follows when it is
 * bought or missed. The tests set Bank directly, move the clock, and call
 * PiggyBankUtility.Initialize, which both begins a day and counts one that has passed. So it has
 * to run once before the clock moves and again after it, or there is no day to miss.
 */
using Popup;
using Velvet.HomeMap;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class PiggyBankTests : SaveTest
{
    private readonly PlayerData player;

    public PiggyBankTests()
    {
        Model.Instance.Load();
        player = PlayerData.current!;
        player.match3Data.level = 12;
    }

    private PiggyBankData Bank => player.piggyBankData;

    /// <summary>
    /// The bank holds 80 at this level, so 78 + 9 stops there. A day begins with the stash that
    /// first makes it full enough, as from 55 to 64; at 78 it already was, and no new day begins.
    /// </summary>
    [Theory]
    [InlineData(55, 9, 64, true)]
    [InlineData(78, 9, 80, false)]
    [InlineData(80, 9, 80, false)]
    public void ItsDayBeginsWhenItIsFirstFullEnough(int before, int bonus, int after, bool begins)
    {
        Bank.gemCount = before;
        PiggyBankUtility.OnStash(bonus);
        Assert.Equal((after, begins), (Bank.gemCount, PiggyBankUtility.Get_RemainingTime_To_PeriodExpired() == 86400));
    }

    /// <summary>
    /// Level 5 is the largest and comes back as itself. With 0 days to wait the next bank is there
    /// at once, so it is available even a second before noon.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 0)]
    [InlineData(2, 3, 1)]
    [InlineData(4, 5, 3)]
    [InlineData(5, 5, 1)]
    public void WhoBuysItGetsAllAndALargerOneComesBack(int level, int next, int days)
    {
        (Bank.level, Bank.gemCount) = (level, 900);
        PiggyBankUtility.Break(level, 900);
        Assert.Equal((0, next), (Bank.gemCount, Bank.level));
        WallClock.Set(Noon.AddDays(days).AddSeconds(-1));
        Assert.Equal(days == 0, PiggyBankUtility.Available());
        WallClock.Set(Noon.AddDays(days).AddSeconds(1));
        Assert.True(PiggyBankUtility.Available());
    }

    [Theory]
    [InlineData(1, 60, 1, 60)]
    [InlineData(3, 450, 2, 0)]
    [InlineData(5, 900, 4, 650)]
    public void AMissedDayIsCountedOnceAndTakesFromLargeBanks(int level, int gems, int then, int left)
    {
        (Bank.level, Bank.gemCount) = (level, gems);
        PiggyBankUtility.Initialize();
        Assert.True(PiggyBankUtility.Available());
        WallClock.Set(Noon.AddHours(25));
        for (var i = 0; i < 3; i++) PiggyBankUtility.Initialize();
        // One hour after the day's end the bank is shut, and three calls have counted one miss.
        // Level 1 keeps its gems, while level 5 falls to 4 and from 900 to 650.
        Assert.Equal((then, left, 1, false), (Bank.level, Bank.gemCount, Bank.missingCount, PiggyBankUtility.Available()));
        WallClock.Set(Noon.AddHours(37));
        PiggyBankUtility.Initialize();
        // At 37 hours each bank is available again, but a day only runs for one that still holds
        // gems.
        Assert.Equal((true, left > 0), (PiggyBankUtility.Available(), PiggyBankUtility.Get_RemainingTime_To_PeriodExpired() > 0));
    }

    /// <summary>Home begins the next day by itself, with a smaller bank than the popup shows.</summary>
    [Theory, InlineData(25), InlineData(37)]
    public void ThePopupGoesWithItsDay(int hours)
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        (Bank.level, Bank.gemCount) = (3, 450);
        PiggyBankUtility.Initialize();
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupPiggyBank).Open();
        Steps(60);
        WallClock.Set(Noon.AddHours(hours));
        PiggyBankUtility.Initialize();
        Steps(300);
        Assert.False(PopupSystem.Instance!.IsShowingPopup());
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(70, true)]
    public void ItsCardOnTheMapHasAClockOnlyWhileItCanBeOpened(int gems, bool hasClock)
    {
        Bank.gemCount = gems;
        var screen = new SceneObject("Screen", new RectTransform()) { new Canvas() };
        MapButtons.AddTo(screen, MapType.House);
        Steps(2);
        var card = screen.Find("Right cards/Piggy bank")!;
        // The clock and the news mark go together: 20 gems show neither, 70 show both.
        Assert.Equal((hasClock, hasClock), (card.Find("Clock")!.Active, card.Find("News")!.Active));
    }

    [Fact]
    public void TheSmallestIsGoneAfterSixMissedDays()
    {
        Bank.gemCount = 70;
        for (var day = 0; day <= 6; day++)
        {
            Assert.Equal(day < 6, PiggyBankUtility.Available());
            PiggyBankUtility.Initialize();
            // Each round moves 37 hours on, past the day and the pause after it, so each adds one
            // miss. After six rounds the bank is no longer available.
            WallClock.Set(Noon.AddHours(37 * (day + 1)));
            PiggyBankUtility.Initialize();
        }
        Assert.True(Bank.removed);
    }
}
