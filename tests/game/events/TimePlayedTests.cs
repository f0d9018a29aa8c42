/*
 * Checks how time played earns presents: one for every ten minutes, six a day, with the count
 * starting over at midnight. The tests write the played seconds straight into Player.start, or let
 * them pass with Steps at 60 steps a second, and collect through Take. A change of day comes from
 * moving WallClock. What was reached but not taken is then paid into the purse by a save or by the
 * next read of Online, so the later tests compare coins and gems before and after.
 */
using Velvet.Activities;
using Velvet.App;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class TimePlayedTests : SaveTest
{
    /// <summary>
    /// Every test needs the loaded record, as Player reads PlayerData.current without a check for
    /// null.
    /// </summary>
    public TimePlayedTests() => Model.Instance.Load();

    private static PlayerData Player => PlayerData.current!;

    /// <summary>Ten minutes for each present, one a claim, whatever was played before the first of them.</summary>
    [Fact]
    public void SixPresentsADayComeInTheirOrder()
    {
        // The value is dropped: the read is made for its effect, and before start is set.
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 599;
        Assert.Null(Take(1));
        Player.start = 600;
        // The first present is worth 100 coins, so taking it twice over pays 200.
        Assert.NotNull(Take(2));
        Assert.Null(Take(1));
        Player.start = 3700;
        // 3700 seconds cover all six presents (6 * 600 = 3600). The five left bring 200 + 300 +
        // 900 = 1400 coins and, as the last, 5 gems.
        for (var i = 0; i < 5; i++) Assert.NotNull(Take(1));
        Assert.Null(Take(1));
        Assert.Equal((PlayerData.FirstCoins + 200 + 1400, 5), (Player.cointCount, Player.gemCount));
        WallClock.Set(Noon.AddDays(-1));
        Assert.Null(Take(1));
    }

    [Fact]
    public void TheTimeGoesOnOverRestarts()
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
    }

    /// <summary>Ten seconds through midnight: the sixth ends the old day, and its first ten minutes.</summary>
    [Fact]
    public void MidnightDividesWhatIsPlayed()
    {
        // Six seconds before midnight, 595 played seconds grow to 601 and reach the first present.
        // The other four of the ten seconds are all that the new day has.
        WallClock.Set(Noon.Date.AddDays(1).AddSeconds(-6));
        _ = new SceneObject("Saving") { new SerializeEventHandler() };
        Player.start = 595;
        Steps(600);
        Assert.Equal(4, RewardOnlineBonusUtility.Online, 0.1f);
        Assert.Equal(PlayerData.FirstCoins + 100, Player.cointCount);
        Player.start += 600;
        Assert.Equal(100, Take(1)!.Rewards[0].Count);
    }

    /// <summary>The game runs through midnight, or starts after it. A present that a window has shown is not paid then: it waits there.</summary>
    [Theory]
    [InlineData(1, 1900, false, true, 200 + 300)]
    [InlineData(1, 1900, false, false, 200 + 300)]
    [InlineData(1, 1900, true, true, 300)]
    [InlineData(0, 599, false, true, 0)]
    [InlineData(5, 9000, false, false, 5)]
    [InlineData(6, 9000, false, true, 0)]
    public void WhatWasReachedBeforeMidnightIsPaidWithTheNewDay(int taken, int played, bool isShown, bool goesOn, int paid)
    {
        _ = RewardOnlineBonusUtility.Online;
        // Enough for all six presents, so that any number of them can be taken before the time
        // under test is set.
        Player.start = 4000;
        for (var i = 0; i < taken; i++) Take(1);
        // At 1900 seconds three presents are reached. With one taken, 200 + 300 are due. If a
        // window holds the second, only the third is paid, and the second still pays its 200 when
        // carried out below.
        Player.start = played;
        var shown = isShown ? RewardOnlineBonusUtility.Note() : null;
        var before = Player.cointCount + Player.gemCount;
        Model.Instance.Save();
        if (!goesOn)
        {
            Restart();
            Model.Instance.Load();
        }
        WallClock.Set(Noon.Date.AddDays(1).AddMinutes(5));
        // The second save shows that nothing is paid twice.
        for (var i = 0; i < 2; i++) Model.Instance.Save();
        Assert.Equal(before + paid, Player.cointCount + Player.gemCount);
        if (isShown) Assert.Equal(200, Deals.CarryOut(shown!)!.Rewards[0].Count);
        Assert.Null(Take(1));
    }

    /// <summary>The game is not told when the computer falls asleep, and finds its clock ahead afterwards.</summary>
    [Fact]
    public void ANightAsleepBelongsToNoDay()
    {
        _ = RewardOnlineBonusUtility.Online;
        Steps(700 * 60);
        Assert.Equal(700, RewardOnlineBonusUtility.Online, 1f);
        WallClock.Set(Noon.Date.AddDays(1).AddHours(8));
        // Online has to stand before the coins: nothing else runs after the clock is moved, so
        // this read is what closes the old day and pays its present.
        Assert.Equal((0, PlayerData.FirstCoins + 100), ((int)RewardOnlineBonusUtility.Online, Player.cointCount));
    }

    [Fact]
    public void WhatTheOldDayHasBroughtCountsForNoQuestOfTheNewOne()
    {
        Player.match3Data.level = 12;
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 3000;
        _ = RewardOnlineBonusUtility.Online;
        WallClock.Set(Noon.Date.AddDays(1).AddMinutes(5));
        QuestUtility.Start();
        var quest = new QuestCoinChange { config = new() { targetCount = 300, actionType = ActionType.Earn } };
        Player.questData.allQuest = [quest];
        Player.questData.Open();
        Model.Instance.Save();
        // 3000 seconds are five presents, 1500 coins in all. They arrive while the quest is
        // already open, yet it must not count them. The 20 coins below prove that it does listen.
        Assert.Equal((PlayerData.FirstCoins + 1500, 0), (Player.cointCount, quest.Count));
        Player.AddCoin(20, "test");
        Assert.Equal(20, quest.Count);
    }

    private static Pack? Take(int times) => RewardOnlineBonusUtility.Note() is { } present ? Deals.CarryOut(present, times) : null;
}
