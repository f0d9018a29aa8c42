using Velvet.HomeMap;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Tests.Services;

public sealed class ReminderTests : GameTest
{
    /// <summary>
    /// At nine, twenty of the thirty minutes for a life have passed. With four lives the fifth
    /// comes in 600 seconds, with two it comes in 600 + 2 × 1800 = 4200.
    /// </summary>
    private readonly PlayerData player = new() { stamina = { count = 4, lastTimeAdded = "12/24/2026 08:40:00" } };

    public ReminderTests()
    {
        WallClock.Set(new(2026, 12, 24, 9, 0, 0));
        PlayerData.current = player;
    }

    /// <summary>Ten minutes of the next life are left.</summary>
    [Theory]
    [InlineData(4, 0, "lives 600")]
    [InlineData(2, 0, "lives 4200")]
    [InlineData(5, 300, "")]
    [InlineData(5, 301, "endless 1")]
    public void WhoLeavesIsCalledWhenLivesAreBackOrRunOut(int lives, int endless, string expected)
    {
        Texts.Load();
        player.stamina.count = lives;
        // The call comes 300 seconds before the endless lives end, so 301 leaves one second and
        // 300 leaves nothing to plan.
        if (endless > 0) player.stamina.AddInfinity(endless);
        _ = GameNotificationManager.Instance;
        Steps(1);
        // Whoever leaves twice is called once.
        foreach (var isAway in new[] { true, false, true }) World.SetFocus(!isAway);
        var planned = ((RemindersStandIn)Platform.Reminders).Scheduled;
        Assert.Equal(
            expected,
            string.Join(
                ", ",
                new[] { "lives", "endless" }.SelectMany(key =>
                    planned.Where(next => next.Text == Texts.Of("reminder." + key))
                        .Select(next => $"{key} {(next.Time - WallClock.Now).TotalSeconds:0}"))));
        // Eight has passed at nine, so the morning call moves to the next day, while the evening
        // call is still for today. Single also proves that leaving twice did not double them.
        Assert.Equal(
            [new(2026, 12, 25, 8, 0, 0), new(2026, 12, 24, 20, 0, 0)],
            new[] { "morning", "evening" }.Select(key => planned.Single(next => next.Title == Texts.Of("reminder." + key)).Time));
    }

    /// <summary>It is seven in the morning, and the call comes at eight.</summary>
    [Theory]
    [InlineData("12/23/2026 21:00:00", 24)]
    [InlineData("12/24/2026 06:30:00", 25)]
    public void WhoHasTakenTheRewardOfTheDayIsCalledForTheNextOne(string taken, int day)
    {
        WallClock.Set(new(2026, 12, 24, 7, 0, 0));
        Texts.Load();
        // A reward taken yesterday evening is ready again today, so the call is for this morning.
        // One taken at half past six today moves it to tomorrow.
        player.lastReceiveDailyBonusTime = taken;
        GameNotificationManager.Instance!.Initialize();
        var call = ((RemindersStandIn)Platform.Reminders).Scheduled.Single(static next => next.Text == Texts.Of("reminder.daily"));
        Assert.Equal(new(2026, 12, day, 8, 0, 0), call.Time);
    }

    /// <summary>It is nine in the morning, and the packs began yesterday at ten in the evening. Whoever leaves plans for another hour each time.</summary>
    [Theory]
    [InlineData(0, 24)]
    [InlineData(1, 25)]
    public void WhoHasTakenTheFreeGemsIsCalledWhenThereAreSomeAgain(int taken, int day)
    {
        Texts.Load();
        (player.freeGemAdCounter, player.nextFreeGemAdTime) = (taken, DateTimeUtility.ToText(DateTimeUtility.GetUtcNow().AddHours(13)));
        // The hour changes with each planning, so twenty rounds check the day for many hours. With
        // no gems taken it is today. With one taken, new packs come at ten this evening and the
        // call is for tomorrow.
        for (var i = 0; i < 20; i++)
        {
            GameNotificationManager.Instance!.Initialize();
            var call = ((RemindersStandIn)Platform.Reminders).Scheduled.Single(static next => next.Text == Texts.Of("reminder.gems.text"));
            Assert.Equal(day, call.Time.Day);
        }
    }

    [Fact]
    public void AGiftThatIsDueWaitsForWhoComesBack()
    {
        player.next3DaysGiftTime = "12/20/2026 10:00:00";
        GameNotificationManager.Instance!.Initialize();
        // A gift that is already due keeps its time, so that planning doesn't take it away.
        Assert.Equal("12/20/2026 10:00:00", player.next3DaysGiftTime);
        player.next3DaysGiftTime = "12/25/2026 10:00:00";
        GameNotificationManager.Instance.Initialize();
        // A gift still to come is counted anew, three days from now, and so lands at nine on the
        // 27th.
        Assert.Equal("12/27/2026 09:00:00", player.next3DaysGiftTime);
    }

    /// <summary>Lunch is at a minute past twelve. Alarms are set in whole seconds.</summary>
    [Theory]
    [InlineData(11, 0, "lunch 12:01")]
    [InlineData(11, 120, "lunch 12:01, build 13:00")]
    [InlineData(11, 90, "lunch 12:01")] // the build ends at 12:30
    [InlineData(11, 30, "build 11:30, lunch 12:01")]
    [InlineData(20, 120, "build 22:00, lunch 12:01")]
    [InlineData(21, 120, "lunch 12:01")] // the build ends at 23:00
    public void TheHomeMapCallsByDayAndNotTwiceInHalfAnHour(int hour, int minutesOfBuild, string expected)
    {
        // A build 29 minutes after lunch is left out, one 31 minutes before it stays. A build that
        // ends at 22:00 is called, one at 23:00 is not.
        const string Task = "T_EntranceSortShoes";
        GameConfig.Instance!.LoadAtOnce();
        WallClock.Set(new(2026, 12, 24, hour, 0, 0));
        GameManager_N.Instance!.InitUser();
        var build = UserModel.Current!.GetTaskInfo(Task);
        if (minutesOfBuild > 0) build.SetStatus(TaskStatus.Build, triggerEvent: false);
        // The field holds the start in seconds. Taking the task's build time off the wanted end
        // makes the build finish exactly minutesOfBuild from now.
        build.SBuildTime = (long)TimeUtil.GetUTCTimestamp() + 60 * minutesOfBuild - TaskConfig.Current.GetItem(Task)!.buildTime;
        _ = NotificationManager.Instance;
        Steps(1);
        foreach (var isAway in new[] { true, false, true }) World.SetFocus(!isAway);
        var lunch = new[] { Texts.Of("notification_lunchtime1"), Texts.Of("notification_lunchtime2") };
        // Compares the order too. The added second makes up for times cut to whole seconds, which
        // would show 12:00 for 12:01.
        Assert.Equal(
            expected,
            string.Join(
                ", ",
                ((RemindersStandIn)Platform.Reminders).Scheduled.Select(next =>
                    $"{(lunch.Contains(next.Text) ? "lunch" : "build")} {next.Time.AddSeconds(1):HH:mm}")));
    }

    /// <summary>At two in the night nobody is called: ten in the evening of that day will do.</summary>
    [Theory]
    [InlineData(9, "25 09:00, 27 09:00, 31 09:00, 08 09:00")]
    [InlineData(2, "25 22:00, 27 22:00, 31 22:00, 08 22:00")]
    [InlineData(23, "25 22:00, 27 22:00, 31 22:00, 08 22:00")]
    public void WhoStaysAwayIsCalledFourTimesAlsoAfterLeavingTheGame(int hour, string expected)
    {
        GameConfig.Instance!.LoadAtOnce();
        WallClock.Set(new(2026, 12, 24, hour, 0, 0));
        NotificationManager.Instance!.OnUserLogin();
        Steps(1);
        // The focus comes back at the end, and the four calls must still be planned.
        foreach (var isAway in new[] { true, false }) World.SetFocus(!isAway);
        string[] lunch = [Texts.Of("notification_lunchtime1"), Texts.Of("notification_lunchtime2")];
        var planned = ((RemindersStandIn)Platform.Reminders).Scheduled.Where(next => !lunch.Contains(next.Text));
        // The calls come 1, 3, 7 and 15 days after the 24th, the last one in the next month. 23:00
        // goes back to 22:00, and 2:00 moves on to 22:00 of the same day.
        Assert.Equal(expected, string.Join(", ", planned.Select(static next => $"{next.Time.AddSeconds(1):dd HH:mm}")));
    }

    [Fact]
    public void ACallThatSomebodyElseHasPlannedOutlivesTheGame()
    {
        const int Sale = 100;
        GameConfig.Instance!.LoadAtOnce();
        NotificationManager.Instance!.ScheduleLocalNotification(Sale, "A sale", 7200);
        // Leaving and returning must not remove a call that was planned from outside under its own
        // id. Cancelling that id does.
        foreach (var isAway in new[] { true, false }) World.SetFocus(!isAway);
        var planned = ((RemindersStandIn)Platform.Reminders).Scheduled;
        Assert.Contains(planned, static next => next.Text == "A sale");
        NotificationManager.Instance.CancelScheduledLocalNotification(Sale);
        Assert.DoesNotContain(((RemindersStandIn)Platform.Reminders).Scheduled, static next => next.Text == "A sale");
    }
}
