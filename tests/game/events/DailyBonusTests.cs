/*
 * Takes the daily bonus on a clock that the tests set, and checks what the player owns afterwards.
 * Take asks DailyBonusUtility.Note for a bonus and hands it to Deals.CarryOut; null means that
 * nothing was to be had. The constructor loads a profile first, because the tests read
 * PlayerData.current.
 */
using Match3;
using Velvet.Activities;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class DailyBonusTests : SaveTest
{
    public DailyBonusTests() => Model.Instance.Load();

    [Fact]
    public void EachDayGivesTheNextBonusOnceHoweverLongThePlayerWasAway()
    {
        var player = PlayerData.current!;
        var boosters = player.match3Data;
        var (moves, hammers) = (boosters.GetHeadStartBoosterCount(HeadStartBoosterType.Move), boosters.GetIngameBoosterCount(BoosterType.Hammer));
        var day = new DateTime(2026, 12, 24, 23, 59, 0);
        // Hours count from the bonus before, not from the start: one hour after 23:59 is already
        // the next day, and 120 hours away still lead to day 3.
        foreach (var (hours, multiplier) in new[] { (0, 1), (1, 2), (120, 1), (24, 1), (24, 1), (24, 2), (24, 1), (24, 1) })
        {
            WallClock.Set(day = day.AddHours(hours));
            Assert.NotNull(Take(multiplier));
            Assert.Null(Take(2));
        }
        // Coins came on days 1, 5 and 1 again, gems on the doubled day 2 and on day 7, hammers on the doubled day 6.
        Assert.Equal((PlayerData.FirstCoins + 1600, 70, 1), (player.cointCount, player.gemCount, player.currentDailyBonusDay));
        Assert.Equal(moves + 2, player.match3Data.GetHeadStartBoosterCount(HeadStartBoosterType.Move));
        Assert.Equal(hammers + 4, player.match3Data.GetIngameBoosterCount(BoosterType.Hammer));
    }

    [Fact]
    public void ABonusAndItsDayAreInTheSameFile()
    {
        Take(1);
        Restart();
        Model.Instance.Load();
        Assert.Equal((PlayerData.FirstCoins + 300, 1), (PlayerData.current!.cointCount, PlayerData.current.currentDailyBonusDay));
        Assert.Null(Take(1));
        // A clock that is set back brings no second bonus.
        WallClock.Set(Noon.AddDays(-1));
        Assert.Null(Take(1));
    }

    private static Pack? Take(int times) => DailyBonusUtility.Note() is { } bonus ? Deals.CarryOut(bonus, times) : null;
}
