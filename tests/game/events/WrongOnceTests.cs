using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>The clock was wrong during one start: once it is right, everything goes on as if that start had not been.</summary>
public sealed class WrongOnceTests : SaveTest
{
    [Theory, InlineData(-2 / 24.0), InlineData(-30), InlineData(1), InlineData(5), InlineData(5000)]
    public void EverythingGoesOn(double days)
    {
        Start();
        PlayerData.current!.match3Data.level = 30;
        PlayerData.current.stamina.AddInfinity(3600);
        CollectorUtility.GetRemainingTimeInSeconds();
        PlayerData.current.collectorData.itemCount = 341;
        QuestUtility.Start();
        PlayerData.current.questData.allQuest[4].Claim();
        var before = Now();
        Model.Instance.Save();
        Start(days);
        QuestUtility.Start();
        CollectorUtility.GetRemainingTimeInSeconds();
        var wrong = Now();
        Model.Instance.Save();
        Start(10 / 1440.0);
        QuestUtility.Start();
        CollectorUtility.GetRemainingTimeInSeconds();
        // What its end has paid meanwhile lies on top.
        Assert.Contains(Now(), new[] { before.Replace("3600", "3000"), before });
        Assert.True(days == -2 / 24.0 || wrong != before);
    }

    /// <summary>Turning the clock to and fro pays nothing a second time.</summary>
    [Fact]
    public void NobodyGainsByTurningTheClock()
    {
        Start();
        PlayerData.current!.match3Data.level = 30;
        CollectorUtility.GetRemainingTimeInSeconds();
        PlayerData.current.collectorData.itemCount = 1200;
        QuestUtility.Start();
        foreach (var quest in PlayerData.current.questData.allQuest.OfType<QuestLevelFinish>()) quest.currentCount = 99;
        Model.Instance.Save();
        var purse = new List<(int, int)>();
        foreach (var day in new[] { 4, 0, 4, 0, 8, 0, -9, 0 })
        {
            Start(day);
            QuestUtility.Start();
            CollectorUtility.GetRemainingTimeInSeconds();
            Model.Instance.Save();
            purse.Add((PlayerData.current!.cointCount, PlayerData.current.gemCount));
        }
        Assert.NotEqual(0, purse[0].Item2);
        Assert.Equal((PlayerData.FirstCoins + 700, purse[0].Item2), purse[^1]);
    }

    private static string Now()
    {
        PlayerData.current!.questData.Pack();
        return $"{PlayerData.current.stamina.GetInfinityRemainingTime()} {PlayerData.current.collectorData.itemCount} {string.Join(",", PlayerData.current.questData.data)}";
    }

    private static void Start(double days = 0)
    {
        Restart();
        QuestPool.Instance.BuildDictionary();
        WallClock.Set(Noon.AddDays(days));
        Model.Instance.Load();
    }
}
