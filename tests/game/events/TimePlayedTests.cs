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
        Assert.Null(RewardOnlineBonusUtility.Claim(1));
        Player.start = 600;
        Assert.NotNull(RewardOnlineBonusUtility.Claim(2));
        Assert.Null(RewardOnlineBonusUtility.Claim(1));
        Player.start = 3700;
        for (var i = 0; i < 5; i++) Assert.NotNull(RewardOnlineBonusUtility.Claim(1));
        Assert.Null(RewardOnlineBonusUtility.Claim(1));
        Assert.Equal((PlayerData.FirstCoins + 200 + 1400, 5), (Player.cointCount, Player.gemCount));
        WallClock.Set(Noon.AddDays(-1));
        Assert.Null(RewardOnlineBonusUtility.Claim(1));
    }

    [Fact]
    public void TheTimeGoesOnOverRestartsAndBeginsAnewEachDay()
    {
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 1300;
        Assert.NotNull(RewardOnlineBonusUtility.Claim(1));
        Steps(120);
        RewardOnlineBonusUtility.EndRun(Player);
        Model.Instance.Save();
        Restart();
        Model.Instance.Load();
        Assert.Equal(1302, RewardOnlineBonusUtility.Online, 1f);
        Assert.NotNull(RewardOnlineBonusUtility.Claim(1));
        WallClock.Set(Noon.AddDays(1));
        Assert.Equal(0, RewardOnlineBonusUtility.Online, 1f);
        Player.start += 600;
        Assert.Equal(100, RewardOnlineBonusUtility.Claim(1)!.Rewards[0].Count);
    }
}
