using Velvet.Activities;
using Velvet.Tests.Map;

namespace Velvet.Tests.Events;

/// <summary>Somebody who has come far enough comes to the map every day at noon, with all events as they are.</summary>
public sealed class CalendarTests : MapTest
{
    private static readonly DateTime FirstDay = new(2027, 2, 27, 12, 0, 0);

    private static ActivityType? Running => ActivityManager.Instance!.Controllers.Values
        .Where(static activity => activity.GetActivityStatus() == ActivityStatus.Started).Select(static activity => (ActivityType?)activity.GetActivityType()).SingleOrDefault();

    public CalendarTests()
    {
        WallClock.Set(FirstDay);
        Settings.Set("userFileKey", "a key for tests");
        PlayerData.current = new() { mainLevel = 150, match3Data = { level = 150 } };
        Prepare();
        foreach (var id in HomeMap.TaskConfig.Current.items.Keys) User.GetTaskInfo(id).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        ActivityManager.Instance!.OnGameInited();
        Steps(1);
    }

    [Fact]
    public void AMonthBringsWhatTheCalendarSays()
    {
        for (var day = 0; day < 40; day++)
        {
            var now = FirstDay.AddDays(day);
            Come(now);
            var expected = now.Day <= 7 ? ActivityType.Summer_Event_A
                : now.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday ? ActivityType.ToyCarEvent
                : ActivityType.DailyEvent_LuckyStreak;
            Assert.True(Running == expected, $"{now:ddd d MMM}: {Running} in place of {expected}");
        }
        Assert.Empty(Errors);
    }

    /// <summary>Whatever the clock was set to meanwhile: what is not over goes on, and the next one comes on its day.</summary>
    [Theory]
    [InlineData(-1, ActivityType.ToyCarEvent)]
    [InlineData(-40, ActivityType.ToyCarEvent)]
    [InlineData(1, ActivityType.ToyCarEvent)]
    [InlineData(400, ActivityType.ToyCarEvent)]
    public void AClockThatWasSetHarmsNothing(int days, ActivityType? today)
    {
        Come(FirstDay);
        Come(FirstDay.AddDays(days));
        Come(FirstDay);
        Assert.Equal(today, Running);
        Come(FirstDay.AddDays(2));
        Assert.Equal(ActivityType.Summer_Event_A, Running);
        Assert.InRange(ActivityManager.Instance!.GetController(ActivityType.Summer_Event_A)!.GetUserModel().timeLeft, 6 * 86400, 7 * 86400);
        Assert.Empty(Errors);
    }

    private static void Come(DateTime now)
    {
        WallClock.Set(now);
        Steps(70);
        ActivityManager.Instance!.OnEnteredMapScene();
        // Scenes have no map here: they are over at once.
        for (var time = 0; time < 3; time++) ActivityManager.Instance.Execute();
    }
}
