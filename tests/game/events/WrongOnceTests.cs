using System.Globalization;
using Match3;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>The clock was wrong during one start, or several: once it is right, everything goes on as if those had not been.</summary>
public sealed class WrongOnceTests : SaveTest
{
    private const double Hour = 1 / 24.0, Minute = Hour / 60;

    private static PlayerData Player => PlayerData.current!;

    [Theory]
    [InlineData("-2")]
    [InlineData("9")]
    [InlineData("24")]
    [InlineData("120")]
    [InlineData("99999")]
    [InlineData("-24")]
    [InlineData("-720")]
    [InlineData("-2 24 -720 72")]
    [InlineData("-720 -2")]
    [InlineData("-72 -3")]
    public void EverythingGoesOn(string hours)
    {
        // Somebody who was here on the days before.
        foreach (var day in new[] { -2.2, -1, 0 }) Start(day);
        Player.stamina.AddInfinity(3600);
        Player.match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Bomb, 3600);
        Player.collectorData.itemCount = 341;
        Player.questData.allQuest[4].Claim();
        Player.start = 700;
        (Player.piggyBankData.level, Player.piggyBankData.gemCount) = (3, 450);
        PiggyBankUtility.StartPeriod();
        TakeWhatIsOffered();
        TakeWhatIsEarned();
        var (before, endless) = (State(), Player.stamina.GetInfinityRemainingTime());
        foreach (var wrong in hours.Split(' ')) Start(double.Parse(wrong, CultureInfo.InvariantCulture) * Hour);
        Start(10 * Minute);
        Assert.Equal(before, State());
        Assert.Equal((endless - 600, 3000), (Player.stamina.GetInfinityRemainingTime(), Player.match3Data.GetInfinityRemainingTime(HeadStartBoosterType.Bomb)));
        Assert.False(WelcomeBackUtility.Available());
    }

    /// <summary>A month with all that it brings, and then the same days again, in both directions.</summary>
    [Fact]
    public void NobodyGainsByTurningTheClock()
    {
        var days = Enumerable.Range(0, 31).ToArray();
        foreach (var day in days)
        {
            Start(day);
            Player.start = 1300;
            Player.collectorData.itemCount += 600;
            foreach (var quest in Player.questData.allQuest.OfType<QuestLevelFinish>()) quest.currentCount = 99;
            TakeWhatIsOffered();
            // What is earned and left there is paid when the day is over.
            if (day % 2 == 0) TakeWhatIsEarned();
        }
        // Presents are what some quests ask for.
        for (var time = 0; time < 3; time++) TakeWhatIsEarned();
        var purse = Purse();
        foreach (var day in (int[])[.. days, .. days.Reverse(), 30, 0, 27, 3, 8, 1, 10, 0, 30])
        {
            Start(day);
            TakeWhatIsOffered();
            TakeWhatIsEarned();
            Assert.True(purse == Purse(), $"Day {day}: {Purse()} in place of {purse}");
        }
    }

    /// <summary>Three weeks of a machine whose clock is wrong at two starts a day, and then right.</summary>
    [Fact]
    public void EachDayHasItsPresentsHoweverOftenTheClockWasWrong()
    {
        double[] wrong = [1, -2 * Hour, 9 * Hour, -30, 10, 2, -1, 365, 3 * Hour, -365, 3, 21];
        Start(-1);
        for (var day = 0; day < 21; day++)
        {
            Start(day + wrong[day % wrong.Length]);
            Start(day + wrong[(day * 5 + 3) % wrong.Length]);
            Start(day);
            var bonus = DailyBonusUtility.Note();
            Assert.True(bonus is not null && SpinUtility.Available(), $"Day {day}");
            Deals.CarryOut(bonus);
            SpinUtility.TurnFree(PlayerDay.Now(Player));
        }
    }

    /// <summary>More days of a clock that was ahead than are kept. If nothing is known of the time before them, the first right day brings nothing.</summary>
    [Theory]
    [InlineData(15, 45, 0)]
    [InlineData(15, 365, 0)]
    [InlineData(0, 45, 1)]
    public void WeeksAheadTakeNoPresentsOfTheDaysBefore(int first, int ahead, int missing)
    {
        var without = 0;
        for (var day = 0; day < 45; day++)
        {
            Start(day >= first && day < first + 15 ? day + ahead : day);
            if (DailyBonusUtility.Note() is null) without++;
            TakeWhatIsOffered();
        }
        Start(30);
        Assert.Equal((missing, true), (without, DailyBonusUtility.Note() is null));
    }

    /// <summary>Somebody who comes every second week, for years.</summary>
    [Fact]
    public void SeldomVisitsDoNotFillTheRecord()
    {
        Start(0);
        for (var day = 14; day < 700; day += 14)
        {
            WallClock.Set(Noon.AddDays(day));
            PlayerDay.Follow(Player);
        }
        Assert.Equal((12, 12), (Player.dayTime.others.Length, Player.dayTime.past.Length));
    }

    [Fact]
    public void WhatIsDamagedCostsOnlyItself()
    {
        foreach (var day in new[] { 0, 1 }) Start(day);
        Player.dayTime.others[^1].record[0] = "{";
        Player.collectorData.itemCount = 17;
        Start(0);
        Assert.Equal(17, Player.collectorData.itemCount);
        Assert.Single(Errors);
    }

    /// <summary>Nothing is known of the days before, as in the record of an older game.</summary>
    [Fact]
    public void AMonthBehindBringsNothing()
    {
        Start(0);
        (Player.isSeniorMember, Player.subSeniorMemberTime, Player.nextFreeSeniorGiftTime) = (true, "12/01/2026 10:00:00", "12/22/2026 10:00:00");
        (Player.collectorData.time, Player.collectorData.itemCount) = (new(), 17);
        Start(-30);
        Assert.Equal(17, Player.collectorData.itemCount);
        TakeWhatIsOffered();
        SeniorMemberManager.Instance!.ApplySeniorMemberGift(force: false);
        var purse = Purse();
        foreach (var day in new[] { -30, 0, -30.1, 0, -31, 0 })
        {
            Start(day);
            TakeWhatIsOffered();
            Assert.False(SeniorMemberManager.Instance!.isGiftReady());
            Assert.Equal(purse, Purse());
        }
    }

    /// <summary>Endless lives last as long as they were granted, wherever the clock stands meanwhile.</summary>
    [Fact]
    public void EndlessTimesAreNotRenewed()
    {
        Start(0);
        Player.stamina.AddInfinity(600);
        Assert.Equal(600, Look(-1));
        Assert.Equal(300, Look(-1 + 5 * Minute));
        Assert.Equal(300, Look(-30));
        Assert.Equal(0, Look(-30 + 5 * Minute));
        Assert.Equal(0, Look(-40));
        Assert.Equal(540, Look(Minute));
        // The game has seen four minutes of it.
        Steps(4 * 60 * 60);
        Assert.Equal(360, Look(0));

        static int Look(double days)
        {
            WallClock.Set(Noon.AddDays(days));
            return Player.stamina.GetInfinityRemainingTime();
        }
    }

    /// <summary>Summer time ends, or the player travels west, while the window stays open.</summary>
    [Fact]
    public void ADayOfMoreHoursIsOneDay()
    {
        Start(-12 * Hour);
        Player.currentReward_Pack = 2;
        World.SetMinimised(minimised: false, secondsAway: 23.5 * 60 * 60);
        WallClock.Set(Noon.AddHours(10.5));
        World.SetMinimised(minimised: false, secondsAway: 60 * 60);
        PlayerDay.Follow(Player);
        Assert.Equal((false, 2), (QuestUtility.NeedToResetCurrentDate(), Player.currentReward_Pack));
        World.SetMinimised(minimised: false, secondsAway: 60 * 60);
        PlayerDay.Follow(Player);
        Assert.Equal((true, 0), (QuestUtility.NeedToResetCurrentDate(), Player.currentReward_Pack));
    }

    /// <summary>What was given while the clock was ahead lies on top of what it had ended.</summary>
    [Fact]
    public void WhatAWrongClockHasGivenIsNotLost()
    {
        Start(0);
        Player.stamina.AddInfinity(600);
        WallClock.Set(Noon.AddDays(1));
        Player.stamina.AddInfinity(900);
        WallClock.Set(Noon.AddMinutes(9));
        Assert.Equal(60, Player.stamina.GetInfinityRemainingTime());
        WallClock.Set(Noon.AddMinutes(11));
        Assert.Equal(900, Player.stamina.GetInfinityRemainingTime());
    }

    /// <summary>The clock is right again while the game runs, or at the next start.</summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(-1, true)]
    [InlineData(-24, false)]
    [InlineData(-24, true)]
    [InlineData(-720, false)]
    [InlineData(-720, true)]
    public void WhatBeginsWhileTheClockIsBehindIsNotLost(int hours, bool isNextStart)
    {
        Start(0);
        // By the wrong clock these endless lives have not begun yet.
        Player.stamina.AddInfinity(600);
        Start(hours * Hour);
        Player.stamina.AddInfinity(1800);
        Player.match3Data.AddHeadStartBoosterInfinity(HeadStartBoosterType.Bomb, 1800);
        RemoveAdsUtility.BeginFreeTime(Player);
        BecomeMember();
        (Player.piggyBankData.level, Player.piggyBankData.gemCount) = (3, 395);
        PiggyBankUtility.OnStash(40);
        Steps(600);
        if (isNextStart) Start(Minute);
        else WallClock.Set(Noon.AddMinutes(1));
        SeniorMemberManager.Instance!.EndWhenOver();
        PiggyBankUtility.Initialize();
        float[] left =
        [
            Player.stamina.GetInfinityRemainingTime() - 2400, Player.match3Data.GetInfinityRemainingTime(HeadStartBoosterType.Bomb) - 1800,
            RemoveAdsUtility.GetRemainingFreeAdsTime() - 3600, SeniorMemberManager.SecondsLeft - 7 * 86400, PiggyBankUtility.Get_RemainingTime_To_PeriodExpired() - 86400,
        ];
        Assert.All(left, static missing => Assert.InRange(missing, -12, 0));
        Assert.Equal((true, 435), (Player.isSeniorMember, Player.piggyBankData.gemCount));
    }

    /// <summary>A clock that is hours behind shows once more the time in which an earlier gift lasts, be that gift used up or not.</summary>
    [Theory]
    [InlineData(900, -5, 1200)]
    [InlineData(7200, -5, 1200)]
    [InlineData(7200, 30, 5400 + 1200)]
    public void NoEarlierGiftTakesTheNextOneAway(int earlier, int minutes, int left)
    {
        Start(0);
        Player.stamina.AddInfinity(earlier);
        Run(1200);
        Start(3 * Hour);
        Start(minutes * Minute);
        Player.stamina.AddInfinity(1800);
        Run(600);
        WallClock.Set(Noon.AddMinutes(190));
        Assert.InRange(Player.stamina.GetInfinityRemainingTime(), left - 2, left);

        static void Run(int seconds)
        {
            for (var second = 0; second < seconds; second += 60)
            {
                World.SetMinimised(minimised: false, secondsAway: 60);
                Player.stamina.GetInfinityRemainingTime();
            }
        }
    }

    /// <summary>Five weeks behind at first, and three days at the next start.</summary>
    [Fact]
    public void WhatWasPaidForOutlastsTwoWrongStarts()
    {
        Start(0);
        Start(-35);
        BecomeMember();
        Steps(600);
        Player.stamina.AddInfinity(1800);
        Start(-3);
        Start(0);
        SeniorMemberManager.Instance!.EndWhenOver();
        Assert.Equal((true, 1800), (Player.isSeniorMember, Player.stamina.GetInfinityRemainingTime()));
        Assert.InRange(SeniorMemberManager.SecondsLeft, 7 * 86400 - 12, 7 * 86400);
    }

    /// <summary>One start was nine days ahead. When that day comes, what runs by then goes on.</summary>
    [Fact]
    public void WhatAWrongClockHasBegunTakesNoPlaceLater()
    {
        foreach (var day in new[] { 0, 9.5, 0.1, 2.2, 4.4, 6.6, 9 }) Start(day);
        Player.collectorData.itemCount = 17;
        Start(9.6);
        Assert.Equal(17, Player.collectorData.itemCount);
    }

    /// <summary>A clock that is turned ahead brings lives, and no second time.</summary>
    [Fact]
    public void LivesComeBackOnceInEachHour()
    {
        Start(0);
        foreach (var lives in new[] { 5, 0, 0 })
        {
            WallClock.Set(Noon);
            Player.stamina.GetRemainingTime();
            Player.stamina.Add(-5, ignoreInfinity: true);
            WallClock.Set(Noon.AddHours(3));
            Player.stamina.GetRemainingTime();
            Assert.Equal(lives, Player.stamina.count);
        }
    }

    private static void BecomeMember()
    {
        _ = IAPManager.Instance;
        Steps(3);
        IAPManager.Instance!.PurchaseButtonClick(SeniorMemberManager.ProductId, static (_, _) => { }, static (_, _) => { });
    }

    private static void TakeWhatIsOffered()
    {
        if (DailyBonusUtility.Note() is { } bonus) Deals.CarryOut(bonus);
        Player.freeSpinCount = PlayerData.MaxFreeSpinCount;
        SpinUtility.TurnFree(PlayerDay.Now(Player));
        if (FreeGemAdsUtility.GetRewardCounter() == 0) FreeGemAdsUtility.Claim();
        WelcomeBackUtility.Claim();
    }

    private static void TakeWhatIsEarned()
    {
        while (RewardOnlineBonusUtility.Note() is { } present) Deals.CarryOut(present);
        for (var i = 0; i < QuestUtility.QuestsOfDay; i++) QuestUtility.Claim(i);
        for (var chest = 0; chest < QuestUtility.ChestAt.Length; chest++) QuestUtility.OpenChest(chest);
        for (var i = 0; i < CollectorUtility.CollectorCheckpoint.Count; i++) CollectorUtility.Claim(i);
    }

    private static string State()
    {
        Player.questData.Pack();
        var pig = Player.piggyBankData;
        return $"collector {Player.collectorData.itemCount}, {Player.collectorData.claimedPacks.Length} taken; quests {string.Join(",", Player.questData.data)}; "
            + $"pig {pig.level} {pig.gemCount} {pig.missingCount}; played {RewardOnlineBonusUtility.Online:0}, {Player.currentReward_Pack} taken; "
            + $"free {FreeGemAdsUtility.GetRewardCounter()}; bonus {DailyBonusUtility.Note() is not null}; "
            + $"wheel {SpinUtility.Available()}; lives {Player.stamina.count}; {Purse()}";
    }

    private static string Purse() =>
        $"{Player.cointCount} coins, {Player.gemCount} gems, {string.Join(' ', Player.match3Data.ingameBooster)}, {string.Join(' ', Player.match3Data.headStartBoosterCounts)}";

    /// <summary>What a start and a look at home do.</summary>
    private static void Start(double days)
    {
        if (PlayerData.current is not null) Model.Instance.Save();
        Restart();
        QuestPool.Instance.BuildDictionary();
        WallClock.Set(Noon.AddDays(days));
        Model.Instance.Load();
        Player.match3Data.level = 30;
        QuestUtility.Start();
        CollectorUtility.GetRemainingTimeInSeconds();
        PiggyBankUtility.Initialize();
        FreeGemAdsUtility.SetTimeResetPack();
        Player.stamina.GetRemainingTime();
        _ = RewardOnlineBonusUtility.Online + Player.stamina.GetInfinityRemainingTime() + Player.match3Data.GetInfinityRemainingTime(HeadStartBoosterType.Bomb);
        if (!LastVisit.IsLongAgo(Player)) LastVisit.Note(Player);
        Model.Instance.Save();
    }
}
