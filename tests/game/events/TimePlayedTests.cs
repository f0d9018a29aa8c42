using Velvet.Activities;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class TimePlayedTests : SaveTest
{
    public TimePlayedTests() => Model.Instance.Load();

    private static PlayerData Player => PlayerData.current!;

    /// <summary>Ten minutes for each present, one a claim, whatever was played before the first of them.</summary>
    [Fact]
    public void SixPresentsADayComeInTheirOrder()
    {
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 599;
        Assert.Null(Take(1));
        Player.start = 600;
        Assert.NotNull(Take(2));
        Assert.Null(Take(1));
        Player.start = 3700;
        for (var i = 0; i < 5; i++) Assert.NotNull(Take(1));
        Assert.Null(Take(1));
        Assert.Equal((PlayerData.FirstCoins + 200 + 1400, 5), (Player.cointCount, Player.gemCount));
        WallClock.Set(Noon.AddDays(-1));
        Assert.Null(Take(1));
    }

    [Fact]
    public void TheTimeGoesOnOverRestartsAndBeginsAnewEachDay()
    {
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 1300;
        Assert.NotNull(Take(1));
        Steps(120);
        Model.Instance.Save();
        Restart();
        Model.Instance.Load();
        Assert.Equal(1302, RewardOnlineBonusUtility.Online, 1f);
        Assert.NotNull(Take(1));
        Steps(600);
        WallClock.Set(Noon.Date.AddDays(1).AddSeconds(4));
        Assert.Equal(4, RewardOnlineBonusUtility.Online, 1f);
        Player.start += 600;
        Assert.Equal(100, Take(1)!.Rewards[0].Count);
    }

    private static Pack? Take(int times) => RewardOnlineBonusUtility.Note() is { } present ? Deals.CarryOut(present, times) : null;
}
