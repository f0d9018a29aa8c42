/*
 * Follows timed events through their life: chosen by the calendar, started on the map, kept over
 * restarts, closed by the clock or the server. Nearly every test calls Play, which restarts the
 * game at a given time for a player at level 150, with just two kinds of event registered. Time
 * then passes by setting WallClock and running steps, or by calling Play again with a later time.
 * Race and Wins are a small event of the tests' own, whose count of wins shows whether progress
 * was kept or begun afresh.
 */
using System.Globalization;
using System.IO;
using Velvet.Activities;
using Velvet.GridCore;
using Velvet.Home;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Tests.Map;

namespace Velvet.Tests.Events;

public sealed class ActivityTests : MapTest
{
    /// <summary>
    /// In seconds, as timeLeft is counted.
    /// </summary>
    private const int Hour = 3600;

    /// <summary>
    /// Noon on a day when the race is on. The tests reckon from here: three days later is a Monday,
    /// when the lucky streak runs.
    /// </summary>
    private static readonly DateTime Friday = new(2026, 12, 25, 12, 0, 0);

    private static string FilePath => Folders.PlayerData + "/activity_conf.db";
    /// <summary>
    /// Asked of the manager anew each time, so after another Play it gives the controller of the
    /// new game; null when there is none.
    /// </summary>
    private static IActivityController? Cars => ActivityManager.Instance!.GetController(ActivityType.ToyCarEvent);
    private static Wins Progress => ActivityManager.Instance!.GetUserModel<Wins>(ActivityType.ToyCarEvent)!;

    public ActivityTests() => Settings.Set("userFileKey", "a key for tests");

    /// <summary>August 2026 begins on a Saturday, October on a Thursday.</summary>
    [Theory]
    [InlineData("2026-08-01 02:59", 200, "ToyCarEvent 07-31 03:00 to 08-01 03:00")]
    [InlineData("2026-08-01 03:00", 200, "Summer_Event_A 08-01 03:00 to 08-08 03:00")]
    [InlineData("2026-08-08 12:00", 200, "ToyCarEvent 08-07 03:00 to 08-10 03:00")]
    [InlineData("2026-08-10 02:59", 200, "ToyCarEvent 08-07 03:00 to 08-10 03:00")]
    [InlineData("2026-08-10 03:00", 200, "DailyEvent_LuckyStreak 08-10 03:00 to 08-14 03:00")]
    [InlineData("2026-09-30 12:00", 200, "DailyEvent_LuckyStreak 09-28 03:00 to 10-01 03:00")]
    [InlineData("2026-09-30 12:00", 70, "DailyEvent_LuckyStreak 09-28 03:00 to 10-02 03:00")]
    [InlineData("2026-08-01 12:00", 99, "ToyCarEvent 07-31 03:00 to 08-03 03:00")]
    [InlineData("2026-08-01 12:00", 69, "")]
    [InlineData("2026-08-03 12:00", 45, "DailyEvent_LuckyStreak 08-03 03:00 to 08-07 03:00")]
    [InlineData("2026-08-03 12:00", 44, "")]
    public void OneRunsAtATimeForWhoeverHasComeFarEnough(string now, int level, string expected)
    {
        // The level decides which events count at all: the cases put the race at 70 and the streak
        // at 45. It also decides the end. On 30 September the streak closes on 1 October for level
        // 200, because the summer event takes over, but on 2 October for level 70, which that
        // event passes by. A start is not moved: on 8 August the race still opens on the 7th.
        var run = ActivityCalendar.RunAt(DateTime.Parse(now, CultureInfo.InvariantCulture), next => next.Level <= level);
        Assert.Equal(expected, run is null ? "" : $"{run.Type} {Text(run.OpenTime)} to {Text(run.CloseTime)}");

        // Times are kept in UTC and shown in local time, so the expected texts hold in any time
        // zone.
        static string Text(long time) => TimeUtil.FromUTCTimestamp(time).ToLocalTime().ToString("MM-dd HH:mm", CultureInfo.InvariantCulture);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARestartKeepsTheRunEvenWithoutItsFile(bool isDamaged)
    {
        Play(Friday);
        // The id ends in year, month and day of the start, here 261225. From Friday noon to Monday
        // 03:00 there are 12 + 48 + 3 = 63 hours.
        Assert.Equal((ActivityStatus.Started, 1_020_261_225, 63 * Hour), (Cars!.GetActivityStatus(), Cars.GetConfig().Id, (int)Progress.timeLeft));
        Progress.wins = 5;
        GameManager_N.Instance!.SaveData();
        // The file is either cut off in the middle of its text or no longer there under its name.
        if (isDamaged) File.WriteAllText(FilePath, "[{\"activityID\": 10202");
        else File.Move(FilePath, FilePath + "_temp");
        Play(Friday.AddHours(10));
        Steps(70);
        Assert.Equal((5, ActivityStatus.Started), (Progress.wins, Cars!.GetActivityStatus()));
        // Ten of the 63 hours have gone by, and the steps since may have taken up to three seconds
        // more.
        Assert.InRange(Progress.timeLeft, 53 * Hour - 3, 53 * Hour);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARunEndsOnceAndTheNextBeginsFresh()
    {
        var ends = 0;
        Play(Friday);
        // Registered after Play, which begins with a restart.
        EventManager.RegisterEvent<ActivityType>(ActivityManager.EVT_ACTIVITY_CLOSE, _ => ends++);
        (Progress.wins, Progress.isOpenCutsceneTriggered) = (5, true);
        // Tuesday noon, more than a day after the end on Monday at 03:00. The many steps
        // afterwards would show an end that is announced twice.
        WallClock.Set(Friday.AddDays(4));
        Steps(200);
        Assert.Equal((1, ActivityStatus.Closed, 0), (ends, Cars!.GetActivityStatus(), (int)Progress.timeLeft));
        // The first week of January belongs to the beach, which is missing among the kinds here.
        GameManager_N.Instance!.SaveData();
        Play(Friday.AddDays(7));
        Assert.Equal((0, ActivityStatus.Started), (Progress.wins, Cars!.GetActivityStatus()));
        // The new run starts from zero, while the wins of the closed one can still be asked for.
        Assert.Equal(5, ActivityManager.Instance!.GetLastCloseUserModel<Wins>(ActivityType.ToyCarEvent)!.wins);
        GameManager_N.Instance!.SaveData();
        foreach (var week in new[] { 2, 3 }) Play(Friday.AddDays(7 * week));
        // Races of four weeks have been played by now, yet the file keeps only two entries.
        Assert.Equal(2, JxJSON.Deserialize(File.ReadAllText(FilePath), true)!.count);
    }

    /// <summary>The end that nobody has seen is kept for its day, also over a restart. What comes next waits for nobody, and neither does its first win.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void AnEndWaitsForItsDayAndTheNextEventForNothing(int days, bool isPast)
    {
        Play(Friday);
        Progress.isOpenCutsceneTriggered = true;
        GameManager_N.Instance!.SaveData();
        Play(Friday.AddDays(days));
        // The race closed on Monday at 03:00. On that Monday its closing scene is still to be
        // shown; on Tuesday it counts as finished without having been seen.
        Assert.Equal((ActivityStatus.Closed, isPast), (Cars!.GetActivityStatus(), Progress.isCloseCutsceneFinished));
        var streak = ActivityManager.Instance!.GetController(ActivityType.DailyEvent_LuckyStreak)!;
        // The streak runs at once, but its entry on the map stays hidden until the player has been
        // greeted at home below.
        Assert.Equal((ActivityStatus.Started, false), (streak.GetActivityStatus(), streak.GetIsCanShowMapEntry()));
        HomeScene.Begin(isMap: true);
        for (var greeting = 0; greeting < 2; greeting++) Homecoming.Greet(static () => true);
        Steps(1);
        Assert.True(streak.GetIsCanShowMapEntry());
    }

    [Fact]
    public void ARunThatTheServerDoesNotKnowEnds()
    {
        Play(Friday);
        // An empty list is handed over here, and five steps later the run must still be going.
        GameServerHelper.Instance!.GetVaildActivityIDs(JxJSONObject.CreateList());
        Steps(5);
        Assert.Equal(ActivityStatus.Started, Cars!.GetActivityStatus());
        // The answer names the race with an id other than that of the run, which ends it. The
        // unknown type beside it must do no harm.
        ActivityManager.Instance!.OnResponseActivityList(JxJSON.Deserialize("""[{"type": "ToyCarEvent", "activityID": 7}, {"type": "Nothing"}]"""));
        Assert.Equal(ActivityStatus.Closed, Cars!.GetActivityStatus());
    }

    [Fact]
    public void AWrongClockHarmsNothing()
    {
        Play(Friday);
        Progress.wins = 5;
        // A little back, and right again: no time is lost and none is won.
        foreach (var hours in new[] { -12, 1 })
        {
            // Twelve hours back is midnight, before the race opened at 03:00. One hour on is
            // 13:00, which leaves 63 - 1 = 62 hours.
            WallClock.Set(Friday.AddHours(hours));
            ActivityManager.Instance!.OnEnteredMapScene();
            Steps(70);
        }
        Assert.Equal(5, Progress.wins);
        Assert.InRange(Progress.timeLeft, 62 * Hour - 5, 62 * Hour);
        // What began in a year that has not come is not going on today, and begins when its time comes.
        WallClock.Set(Friday.AddDays(364));
        Steps(70);
        ActivityManager.Instance!.OnEnteredMapScene();
        // 364 days on is again a Friday, 24 December 2027, so a race of that day has begun. With
        // the clock back at 1 January 2027 it must give way to the race of that date.
        Assert.Equal(1_020_271_224, Cars!.GetConfig().Id);
        WallClock.Set(Friday.AddDays(7));
        ActivityManager.Instance.OnEnteredMapScene();
        Assert.Equal((1_020_270_101, ActivityStatus.Started), (Cars!.GetConfig().Id, Cars.GetActivityStatus()));
        Assert.Empty(Errors);
    }

    [Fact]
    public void NothingBeginsBeforeItsTaskIsDone()
    {
        Play(Friday, tasks: 0);
        Assert.Null(Cars);
        // No event is triggered, so it is the next entry to the map that has to notice the
        // finished task.
        User.GetTaskInfo("T_KitchenLightStove").SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        ActivityManager.Instance!.OnEnteredMapScene();
        Assert.Equal(ActivityStatus.Started, Cars!.GetActivityStatus());
    }

    [Theory]
    [InlineData(0, false, "")]
    [InlineData(3, true, "Square 1, Line 1, ColorBomb 1")]
    [InlineData(9, true, "Square 2, Line 2, ColorBomb 2")]
    public void ALevelPutsTheStreakAtStakeAndIsPlayedToItsEnd(int wins, bool hasAwards, string awards)
    {
        var monday = Friday.AddDays(3);
        Play(monday);
        var activities = ActivityManager.Instance!;
        var streak = (LuckyStreakActivityController)activities.GetController(ActivityType.DailyEvent_LuckyStreak)!;
        var progress = streak.GetUserModel<LuckyStreakActivityUserModel>()!;
        (progress.isOpenCutsceneFinished, progress.streakCount) = (true, wins);
        var game = GameManager_N.Instance!;
        game.GotoLevelScene(150, extraMoves: false);
        // Entering a level costs nothing yet. The first move sets the streak to 0 and keeps the
        // old count aside, from which the awards in the level are taken.
        Assert.Equal(wins, progress.streakCount);
        activities.OnLevelMove();
        Assert.Equal((0, wins, hasAwards), (progress.streakCount, progress.lastStreakCount, activities.GetIsShowAwardsInLevel(ActivityType.DailyEvent_LuckyStreak)));
        Assert.Equal(awards, string.Join(", ", streak.GetAwards(isPlayingLevel: true)!.Select(static piece => $"{piece.subType} {piece.num}")));
        // Saturday, after the streak's end on Friday at 03:00. During a level the refresh must not
        // close the event, so that the win can restore the old count and add one.
        WallClock.Set(monday.AddDays(5));
        activities.Controllers.Values.Single().Refresh(1);
        activities.OnLevelWin();
        Assert.Equal((wins + 1, ActivityStatus.Started), (progress.streakCount, streak.GetActivityStatus()));
        // A level of the beach neither adds nor costs anything.
        game.CurrLevelStatus = new(User, 110001, LevelGroupType.BeachActivity);
        activities.OnLevelStart();
        activities.OnLevelWin();
        Assert.Equal(wins + 1, progress.streakCount);
        LoadSceneManager.Instance!.Enter(LoadSceneUtility.DressupScene);
        // Once the level has been left, the same refresh closes the event.
        streak.Refresh(1);
        Assert.Equal(ActivityStatus.Closed, streak.GetActivityStatus());
    }

    /// <summary>Whoever leaves the box open over the end, on the map or after a level, is not promised what does not come.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheStartBoxPromisesNothingOfAStreakThatIsOver(bool isInLevel)
    {
        var monday = Friday.AddDays(3);
        Play(monday);
        var progress = ActivityManager.Instance!.GetUserModel<LuckyStreakActivityUserModel>(ActivityType.DailyEvent_LuckyStreak)!;
        (progress.isOpenCutsceneFinished, progress.streakCount) = (true, 3);
        PlayerData.current!.match3Data.Repair();
        PlayerData.current.match3Data.level = LevelRoad.FirstOf(LevelBoard.Grid, 150);
        // Both ways lead to the same box, once offered on the map and once from inside a level.
        if (isInLevel) GoToLevel(PlayerData.GetLevel());
        NextLevel.Offer();
        Steps(10);
        var box = World.First<LevelStart>()!;
        Assert.True(box.Strip.Active);
        WallClock.Set(monday.AddDays(5));
        // The box stays open meanwhile, so it has to take away its strip by itself.
        Steps(130);
        Assert.False(box.Strip.Active);
    }

    /// <summary>A level may outlast its event, as when the game stays open over night: nobody is to pay for moves that save nothing.</summary>
    [Fact]
    public void NobodyIsAskedToSaveAStreakThatIsOver()
    {
        var monday = Friday.AddDays(3);
        Play(monday);
        Begin();
        var progress = ActivityManager.Instance!.GetUserModel<LuckyStreakActivityUserModel>(ActivityType.DailyEvent_LuckyStreak)!;
        (progress.isOpenCutsceneFinished, progress.streakCount) = (true, 3);
        PlayerData.current!.match3Data.level = LevelRoad.FirstOf(LevelBoard.Grid, 150);
        GoToLevel(PlayerData.GetLevel());
        // While the event runs, quitting after a failed level brings up the offer. After its end
        // the same call must return false.
        Assert.True(ActivityFace.AskToStay(new(QuitSource.GameFailedQuit)));
        Await(static () => World.First<LuckyStreakPomptAddFive>());
        WallClock.Set(monday.AddDays(5));
        Steps(130);
        Assert.False(ActivityFace.AskToStay(new(QuitSource.GameFailedQuit)));
    }

    /// <summary>A new start of the game by somebody who is at level 150 and goes to the map.</summary>
    private static void Play(DateTime now, int tasks = 99)
    {
        // The order matters: the clock is set before anything asks for the time, and the two kinds
        // are in place before OnGameInited. Entering the map comes last, as that is where a run
        // begins.
        Restart();
        WallClock.Set(now);
        Settings.Set("userFileKey", "a key for tests");
        PlayerData.current = new() { mainLevel = 150, match3Data = { level = 150 } };
        Prepare();
        // Take accepts a number larger than the list, so 99 finishes up to that many tasks and 0
        // finishes none.
        foreach (var id in HomeMap.TaskConfig.Current.items.Keys.Take(tasks)) User.GetTaskInfo(id).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        var activities = ActivityManager.Instance!;
        activities.Kinds.Clear();
        activities.Kinds[ActivityType.ToyCarEvent] = static () => new Race();
        activities.Kinds[ActivityType.DailyEvent_LuckyStreak] = static () => new LuckyStreakActivityController();
        activities.OnGameInited();
        Steps(1);
        activities.OnEnteredMapScene();
    }

    /// <summary>
    /// Adds only its type and its progress, so what the tests see of opening and closing comes from
    /// ActivityController.
    /// </summary>
    private sealed class Race : ActivityController
    {
        private readonly Wins progress = new();

        public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;
        public override void Init() { }
        public override ActivityUserModel GetUserModel() => progress;
    }

    private sealed class Wins : ActivityUserModel
    {
        public int wins;

        public override void Reset()
        {
            base.Reset();
            wins = 0;
        }

        public override JxJSONObject SerializeToJson()
        {
            // Writes into the object that the base method returns and hands back _data, so both
            // have to be the same object or the wins would be lost.
            base.SerializeToJson()["wins"] = wins;
            return _data;
        }

        public override void DeserializeFromJson(JxJSONObject? data)
        {
            base.DeserializeFromJson(data);
            // Without any data the wins start at 0.
            wins = data?.GetInt("wins") ?? 0;
        }
    }
}
