/*
 * Checks how tasks at home are begun, paid, and ended by the clock. Each test gets a new user with
 * ten stars and the table below, and moves time with WallClock.Set. Writing the user to JSON and
 * creating it again stands for closing and opening the game, after which Builders.FinishDue ends
 * what is ready.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Home;

public sealed class BuildersTests : GameTest
{
    /// <summary>
    /// The door has no buildTime and so ends as soon as it is begun. The castle costs more than the
    /// ten stars there are.
    /// </summary>
    private const string Table = """
        {"door": {"star": 2}, "a": {"star": 1, "buildTime": 60}, "b": {"star": 1, "buildTime": 60}, "c": {"star": 1, "buildTime": 90}, "d": {"star": 1, "buildTime": 60}, "castle": {"star": 99}}
        """;

    private UserModel user;

    public BuildersTests()
    {
        TaskConfig.Current.Init(JxJSON.Deserialize(Table));
        user = UserModel.Create(true, null, UserDataDeserializeType.Local);
        user.StarInfo.Base = 10;
    }

    [Fact]
    public void ThreeTasksAreBuiltSideBySideAndNothingIsPaidTwice()
    {
        // Three tasks fill the builders, so d is refused although 7 stars are left. The door needs
        // no builder, but cannot be begun twice. Paid are 1 + 1 + 1 + 2, which leaves 5.
        Assert.Equal([true, true, true, false, true, false, false], new[] { "a", "b", "c", "d", "door", "door", "castle" }.Select(Begin));
        Assert.Equal(5, user.StarInfo.Star);
        Assert.Equal(["door"], user.EndedBuilds);
    }

    /// <summary>Also while the game is closed: whoever comes back finds what is ready, and sees each end once.</summary>
    [Fact]
    public void WhatIsReadyEndsByItself()
    {
        Begin("a");
        Begin("c");
        var record = user.SerializeToJson(UserDataSerializeType.Local);
        // After 61 seconds a, with 60, is due, and c, with 90, has 29 left.
        WallClock.Set(WallClock.Now.AddSeconds(61));
        user = UserModel.Create(true, record, UserDataDeserializeType.Local);
        Builders.FinishDue(user);
        Assert.Equal((TaskStatus.Finish, TaskStatus.Build), (user.GetTaskInfo("a").Status, user.GetTaskInfo("c").Status));
        Assert.Equal(["a"], user.EndedBuilds);
        Assert.InRange(Builders.TimeLeft(user.GetTaskInfo("c")), 28, 29);
        Builders.MarkSeen(user, "a");
        // What was seen must also stay seen after another save and load.
        Assert.Empty(UserModel.Create(true, user.SerializeToJson(UserDataSerializeType.Local), UserDataDeserializeType.Local).EndedBuilds);
    }

    [Fact]
    public void WorkThatAWrongClockHasBegunTakesNoLonger()
    {
        var now = WallClock.Now;
        WallClock.Set(now.AddYears(1));
        Begin("a");
        WallClock.Set(now);
        Builders.FinishDue(user);
        // The start lies a year ahead of the clock, and the time left must still not exceed the 60
        // seconds of the task.
        Assert.InRange(Builders.TimeLeft(user.GetTaskInfo("a")), 59, 60);
    }

    /// <summary>The game was started while the clock was wrong by so many hours.</summary>
    [Theory]
    [InlineData(-720)]
    [InlineData(-2, -720, -1)]
    public void WorkGoesOnWhereItWasWhenTheClockIsRightAgain(params int[] hours)
    {
        World.SetMinimised(minimised: false, secondsAway: 60 * 60);
        var now = WallClock.Now;
        Begin("c");
        foreach (var wrong in hours) Return(now.AddHours(wrong));
        Return(now.AddSeconds(30));
        // Only the 30 seconds by the right clock count, so 60 of 90 are left, however many wrong
        // clocks came between.
        Assert.InRange(Builders.TimeLeft(user.GetTaskInfo("c")), 59, 60);
        // A clock that stays behind only shows another time.
        Return(now.AddDays(-3));
        // From here time is measured on the late clock: 58 seconds are too few for the remaining
        // 60, and 61 are enough.
        Return(now.AddDays(-3).AddSeconds(58));
        Assert.Equal(TaskStatus.Build, user.GetTaskInfo("c").Status);
        Return(now.AddDays(-3).AddSeconds(61));
        Assert.Equal(TaskStatus.Finish, user.GetTaskInfo("c").Status);
    }

    /// <summary>
    /// Opens the game again at the given time. The user is replaced, so tasks have to be asked for
    /// anew afterwards.
    /// </summary>
    private void Return(DateTime now)
    {
        WallClock.Set(now);
        user = UserModel.Create(true, user.SerializeToJson(UserDataSerializeType.Local), UserDataDeserializeType.Local);
        Builders.FinishDue(user);
    }

    private bool Begin(string task) => Builders.Begin(user, TaskConfig.Current.GetItem(task)!);
}
