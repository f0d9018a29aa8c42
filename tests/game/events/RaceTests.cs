/*
 * Checks the toy car race: how rivals drive by the clock, how hearts become score, how presents
 * and the final prize are paid once, and how a race survives restarts and wrong clocks. Most tests
 * call Play, which acts out a start of the game at a given time, and then move the clock or call
 * Play again with the same player. Race and Progress lead to the controller and saved state that
 * are current after that start. In awardsGotLog, 0 is a present not reached yet, 1 one that is
 * reached and 2 one that is paid.
 */
using System.Globalization;
using Velvet.Activities;
using Velvet.GridCore;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Tests.Grid;
using Velvet.Tests.Map;

namespace Velvet.Tests.Events;

public sealed class RaceTests : MapTest
{
    /// <summary>
    /// Noon of the first day. The race ends on Monday at 03:00, so adding 2.6 days gives 02:24,
    /// just before the end, and 2.7 days gives 04:48, just after it.
    /// </summary>
    private static readonly DateTime Friday = new(2026, 12, 25, 12, 0, 0);

    /// <summary>A level of the third board.</summary>
    private static readonly int Level = LevelRoad.LevelsOf(LevelBoard.Grid)[50];

    /// <summary>
    /// Read anew at each use, since Play starts the game again. It must not be used where no race
    /// exists; such places ask ToyCarRacingActivityController.Current with a null check.
    /// </summary>
    private static ToyCarRacingActivityController Race => ToyCarRacingActivityController.Current!;
    private static ToyCarRacingActivityUserModel Progress => Race.Progress;

    /// <summary>
    /// Places run evenly from 50 for the fewest hearts to 650 for the most: 25 between 10 and 70 is
    /// a quarter of the way, so 50 + 150 = 200. When all are equal there is no range to divide by,
    /// and the place is 350 without hearts and 500 with some.
    /// </summary>
    [Theory]
    [InlineData(40, 10, 70, 350)]
    [InlineData(10, 10, 70, 50)]
    [InlineData(25, 10, 70, 200)]
    [InlineData(70, 10, 70, 650)]
    [InlineData(0, 0, 0, 350)]
    [InlineData(12, 12, 12, 500)]
    public void CarsStandByTheirHearts(int score, int lowest, int highest, float place) =>
        Assert.Equal(place, ToyCarRacingActivityMainUI.PlaceOf(score, lowest, highest));

    /// <summary>A level every half an hour, since the morning of the day on which the race began, and never after its end.</summary>
    [Theory]
    [InlineData("2026-12-25 10:00", "2026-12-25 10:00", 30, 14)]
    [InlineData("2026-12-25 10:00", "2026-12-25 10:00", 6, 6)]
    [InlineData("2026-12-26 02:00", "2026-12-26 02:00", 60, 46)]
    [InlineData("2026-12-25 10:00", "2026-12-26 04:00", 6, 9)]
    [InlineData("2026-12-25 10:00", "2026-12-31 04:00", 6, 18)]
    public void RivalsDriveByTheClock(string begin, string now, int mostADay, int levels)
    {
        // A day of the race begins at 03:00. From there to 10:00 are seven hours, or fourteen
        // levels of half an hour, unless the daily limit is lower. The end is the last second that
        // still belongs to the race.
        var race = new ToyCarRacingActivityUserModel { startTime = Stamp(begin), endTime = Stamp("2026-12-28 03:00") - 1 };
        var rival = new NPCModel(race);
        // Equal lower and upper bounds leave nothing to chance: every rival has the same daily
        // limit and gets 2 hearts a level.
        rival.SetConf("one", new("one", mostADay, mostADay, 2, 2, refreshSpeed: 30));
        // The second look at the same time must add nothing. Time is held at the end of the race,
        // so the last case gives three days of 6 levels, 18, however late somebody looks.
        for (var look = 0; look < 2; look++) rival.RefreshPillowCount(Math.Min(Stamp(now), race.endTime));
        Assert.Equal(2 * levels, rival.score);
    }

    /// <summary>Whoever starts the game often has no quicker rivals.</summary>
    [Fact]
    public void RivalsHaveEnoughAlsoAfterARestart()
    {
        var race = new ToyCarRacingActivityUserModel { startTime = Stamp("2026-12-25 10:00") };
        // The wide range from 1 to 1000 makes it very unlikely that two separate draws agree. If
        // SetConf drew again after loading, the two limits would almost surely differ.
        var mood = new ToyCarActivityConfig.NPCGroupConf("one", 1, 1000, 2, 2, refreshSpeed: 30);
        var (before, after) = (new NPCModel(race), new NPCModel(race));
        before.SetConf("one", mood);
        after.DeserializeFromJson(before.SerializeToJson());
        after.SetConf("one", mood);
        Assert.Equal(before.maxLevelPerDay, after.maxLevelPerDay);
    }

    [Fact]
    public void HeartsCountOnceAndOnlyThoseOfWonLevels()
    {
        Play(Friday);
        var game = GameManager_N.Instance!;
        Assert.False(Race.Join(0));
        // Car 0 was refused and car 3 is taken. Once the player has joined, a further Join has to
        // fail.
        Assert.True(Race.Join(3));
        Assert.False(Race.Join(4));
        Assert.Equal(4, Progress.npcs.Select(static rival => rival.headPicPath).Distinct().Count());
        game.GotoLevelScene(PlayerData.GetLevel(), extraMoves: false);
        var controller = new LevelController();
        _ = new SceneObject("Level") { controller };
        controller.Take(new SmallLevel("g b p g", "r y r r", "b r y b").Create());
        // Hearts go into the level's log first and reach the score only when the race hears of the
        // win.
        Collect(7);
        Assert.Equal(0, Progress.score);
        Race.OnLevelWin();
        Assert.Equal(7, Progress.score);
        Collect(3);
        // The log now holds 10 hearts, of which 7 are already in the score. Only the 3 new ones
        // may be added; counting the whole log again would give 17.
        Race.OnLevelComplete();
        Assert.Equal(10, Progress.score);
        // A level of another group must leave the score alone, even when it is won.
        game.CurrLevelStatus = new(User, 110001, LevelGroupType.BeachActivity);
        Race.OnLevelStart();
        Race.OnLevelWin();
        Assert.Equal(10, Progress.score);
    }

    [Fact]
    public void PresentsArePaidOnceAlsoOverARestart()
    {
        Play(Friday);
        Race.Join(1);
        var before = User.Cash;
        Race.AddScoreAfterLevel(110);
        Assert.Equal([1, 1, 0, 0], Progress.awardsGotLog);
        Assert.True(Race.CheckSendAwards(0));
        Assert.False(Race.CheckSendAwards(0));
        Assert.Equal(before + 100, User.Cash);
        // The same player starts the game again on the next morning, so score, car and paid
        // presents have to come from the saved state.
        Play(Friday.AddHours(20), keepsPlayer: true);
        Assert.Equal((110, 1, true), (Progress.score, Progress.carId, Race.CheckSendAwards(ToyCarRacingActivityController.AllPersonalAwards)));
        Assert.False(Race.CheckSendAwards(ToyCarRacingActivityController.AllPersonalAwards));
        Assert.Equal([2, 2, 0, 0], Progress.awardsGotLog);
        // The first present gave 100 coins and the second 500, which makes 600 in all, with
        // nothing paid twice.
        Assert.Equal(before + 600, User.Cash);
    }

    /// <summary>An older game has saved these hearts, in which they did not reach the presents yet.</summary>
    [Fact]
    public void PresentsThatHaveComeNearerAreReached()
    {
        Play(Friday);
        Race.Join(1);
        // Writes the score past AddScoreAfterLevel, so the marks of the presents stay behind. The
        // next start has to bring them up to date.
        Progress.score = 110;
        GameManager_N.Instance!.SaveData();
        Play(Friday.AddHours(20), keepsPlayer: true);
        Assert.Equal([1, 1, 0, 0], Progress.awardsGotLog);
    }

    /// <summary>The last present is the player's as soon as its box opens; two pieces lie beside its coins.</summary>
    [Fact]
    public void TheLastPresentIsPaid()
    {
        Play(Friday);
        Race.Join(1);
        // Stops one heart short of the 350 that the last present needs, so the claim has to fail
        // until one more is added.
        Race.AddScoreAfterLevel(349);
        Assert.False(Race.CheckSendAwards(2));
        Race.AddScoreAfterLevel(1);
        var (coins, pieces) = (User.Cash, User.PropsValue(true).Values.Sum());
        Assert.True(Race.CheckSendAwards(2));
        Assert.False(Race.CheckSendAwards(2));
        Assert.Equal((coins + 800, pieces + 2), (User.Cash, User.PropsValue(true).Values.Sum()));
    }

    /// <summary>An older game has ended between the file that coins came into and that with their marks.</summary>
    [Fact]
    public void NoPresentIsPaidAgainAfterAnEndBetweenTwoFiles()
    {
        Play(Friday);
        Race.Join(1);
        Race.AddScoreAfterLevel(110);
        // The entry says that the coins of present 1 have been credited already, while its mark
        // still says unpaid. The next start has to mark it as paid and add the missing piece, but
        // no coins.
        PlayerData.current!.mapDues = [$"race:{Race.GetConfig().Id}=1"];
        PlayerData.current.UpdateUserData();
        GameManager_N.Instance!.SaveData();
        var (coins, pieces) = (User.Cash, User.PropsValue(true).Values.Sum());
        Play(Friday.AddHours(1), keepsPlayer: true);
        Assert.Equal([1, 2, 0, 0], Progress.awardsGotLog);
        Assert.Equal((coins, pieces + 1), (User.Cash, User.PropsValue(true).Values.Sum()));
        Assert.Empty(PlayerData.current.deals);
    }

    /// <summary>A tie wins. Whoever comes back days later finds the rivals where they were at the end. Its scene has nothing more to give.</summary>
    [Theory]
    [InlineData(0, 1000)]
    [InlineData(-1, 0)]
    public void TheEndPaysWhoeverIsFirst(int ahead, int coins)
    {
        Play(Friday);
        Race.Join(1);
        (Progress.isOpenCutsceneTriggered, Progress.awardsGotLog[0], Progress.awardsGotLog[1], Progress.awardsGotLog[2]) = (true, 2, 2, 2);
        WallClock.Set(Friday.AddDays(2.6));
        Steps(70);
        Progress.RefreshNPCs();
        // The rivals get fixed hearts, and the latest possible refresh time keeps later refreshes
        // from adding more. Each of them stands at 500 when the race ends, so 500 is a tie and 499
        // is fifth place.
        foreach (var rival in Progress.npcs) (rival.score, rival.lastRefreshTime) = (500, long.MaxValue);
        Progress.score = 500 + ahead;
        GameManager_N.Instance!.SaveData();
        var before = User.Cash;
        Play(Friday.AddDays(5), keepsPlayer: true);
        Steps(70);
        Assert.Equal(ActivityStatus.Closed, Race.GetActivityStatus());
        // Execute runs twice, to show that neither the prize nor the entry in endings comes a
        // second time.
        for (var time = 0; time < 2; time++) ActivityManager.Instance!.Execute();
        Assert.Equal((before + coins, 0), (User.Cash, PlayerData.current!.stamina.GetInfinityRemainingTime()));
        var told = Assert.Single(PlayerData.current.endings);
        Assert.Equal((coins == 0 ? 5 : 1, coins == 0 ? "" : "StartProp-Square-2 StartProp-ColorBomb-1"), (told.place, string.Join(' ', told.things)));
    }

    /// <summary>By its scene on the map, or on the day after by a message to whoever was not there.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePlaceIsToldOnce(bool hasSeenTheEnd)
    {
        Play(Friday);
        Race.Join(1);
        Progress.isOpenCutsceneTriggered = true;
        WallClock.Set(Friday.AddDays(3));
        Steps(70);
        Assert.Equal(ActivityStatus.Closed, Race.GetActivityStatus());
        // On the day of the end itself no message comes, whether or not the scene was seen.
        Assert.False(Endings.Tell());
        Progress.isCloseCutsceneFinished = hasSeenTheEnd;
        WallClock.Set(Friday.AddDays(4));
        Assert.Equal(!hasSeenTheEnd, Endings.Tell());
        // There is a message only in the case where the scene was missed, hence the null check.
        // Either way nothing may be told afterwards.
        World.First<PopupMessage>()?.Accept();
        Steps(60);
        Assert.False(Endings.Tell());
    }

    /// <summary>Staying away wins nothing: the day after the player has won many levels the rivals are quick, even if nobody looks.</summary>
    [Fact]
    public void RivalsDriveToTheEndAlsoWhileTheGameIsClosed()
    {
        Play(Friday);
        Race.Join(1);
        // Twelve passed levels are counted at the time of the last refresh, which is what makes
        // the rivals quick on the following day.
        for (var level = 0; level < 12; level++) Progress.CountPassedLevel(Progress.lastRefreshTime);
        (Progress.isOpenCutsceneTriggered, Progress.score) = (true, 200);
        GameManager_N.Instance!.SaveData();
        Play(Friday.AddDays(5), keepsPlayer: true);
        Steps(70);
        Assert.Equal((ActivityStatus.Closed, ToyCarRacingActivityUserModel.Open), (Race.GetActivityStatus(), Progress.awardsGotLog[ToyCarRacingActivityUserModel.TeamAward]));
        // The rivals must have been moved on to within the last day of the race, 86400 seconds
        // before its end, although the game was closed all that time.
        Assert.All(Progress.npcs, rival => Assert.InRange(rival.lastRefreshTime, Progress.endTime - 86400, Progress.endTime));
    }

    /// <summary>It goes on with its rivals as they were, and its end gives only what no other end has given.</summary>
    [Theory]
    [InlineData("0.4")]
    [InlineData("1")]
    [InlineData("4")]
    [InlineData("7")]
    [InlineData("40")]
    [InlineData("-2")]
    [InlineData("-30")]
    [InlineData("4 7 14 -30")]
    public void ARaceGoesOnAfterAWrongClock(string wrong)
    {
        Play(Friday.AddDays(1.5));
        Race.Join(1);
        Progress.isOpenCutsceneTriggered = true;
        Race.AddScoreAfterLevel(1074);
        Progress.RefreshNPCs();
        var (rivals, left) = (Hearts(), Progress.timeLeft);
        // The offsets count from the right time and not from one another. With 0.4 or 1 the race
        // is still running, so the rivals may drive on there, and yet they have to be back at
        // their former hearts afterwards. Invariant parsing keeps the decimal point independent of
        // the machine's language.
        foreach (var days in wrong.Split(' ').Select(static days => double.Parse(days, CultureInfo.InvariantCulture)))
        {
            GameManager_N.Instance!.SaveData();
            Play(Friday.AddDays(1.5 + days), keepsPlayer: true);
            Steps(70);
            // At some of these times there may be no race at all, so Progress, which requires one,
            // cannot be used here.
            ToyCarRacingActivityController.Current?.Progress.RefreshNPCs();
        }
        GameManager_N.Instance!.SaveData();
        Play(Friday.AddDays(1.5), keepsPlayer: true);
        Steps(70);
        Progress.RefreshNPCs();
        Assert.Equal((1074, ActivityStatus.Started, rivals), (Progress.score, Race.GetActivityStatus(), Hearts()));
        Assert.Equal(left, Progress.timeLeft, 3.0);
        // The wrong clocks may have started other races. Single also fails if one of them still
        // runs beside this one.
        Assert.Single(ActivityManager.Instance!.Controllers.Values, static run => run.GetActivityStatus() == ActivityStatus.Started);

        Race.Close(byServer: false);
        Assert.Equal(ToyCarRacingActivityUserModel.Claimed, Progress.awardsGotLog[ToyCarRacingActivityUserModel.TeamAward]);
        var coins = PlayerData.current!.cointCount;
        GameManager_N.Instance!.SaveData();
        // Closing the race again after a restart must not add coins, since the prize was paid by
        // the first Close.
        Play(Friday.AddDays(1.6), keepsPlayer: true);
        Race.Close(byServer: false);
        Assert.Equal(coins, PlayerData.current!.cointCount);

        static string Hearts() => string.Join(' ', Progress.npcs.Select(static rival => rival.score));
    }

    /// <summary>Four races later nothing else is known of it. There is none in the first week of a month.</summary>
    [Fact]
    public void ARaceThatHasBeenDoesNotBeginOnceMore()
    {
        // Six Fridays, from December 25 to January 29. January 1 has no race, which leaves four
        // after the first one. The player is new in week 0 and kept from then on.
        for (var week = 0; week <= 5; week++)
        {
            Play(Friday.AddDays(7 * week), keepsPlayer: week > 0);
            GameManager_N.Instance!.SaveData();
        }
        Play(Friday, keepsPlayer: true);
        Assert.NotEqual(ActivityStatus.Started, ActivityManager.Instance!.GetActivityStatus(ActivityType.ToyCarEvent));
    }

    /// <summary>As happens when the race was another player's.</summary>
    [Fact]
    public void ARaceThatIsWithdrawnDoesNotComeBack()
    {
        Play(Friday);
        Race.Kill();
        GameManager_N.Instance!.SaveData();
        // Entering the map an hour later, well within the time of the race, is an occasion to
        // start it again, and that must not happen.
        WallClock.Set(Friday.AddHours(1));
        ActivityManager.Instance!.OnEnteredMapScene();
        Assert.NotEqual(ActivityStatus.Started, ActivityManager.Instance.GetActivityStatus(ActivityType.ToyCarEvent));
    }

    /// <summary>What was begun in time counts; whoever goes from level to level has no longer race than others.</summary>
    [Fact]
    public void ARaceEndsBetweenTwoLevels()
    {
        Play(Friday.AddDays(2.6));
        Race.Join(1);
        var game = GameManager_N.Instance!;
        game.GotoLevelScene(PlayerData.GetLevel(), extraMoves: false);
        WallClock.Set(Friday.AddDays(2.7));
        // The end passes while the level is open and the race goes on. Starting the next level is
        // what closes it.
        Steps(130);
        Assert.Equal(ActivityStatus.Started, Race.GetActivityStatus());
        game.GotoLevelScene(PlayerData.GetLevel(), extraMoves: false);
        Assert.Equal(ActivityStatus.Closed, Race.GetActivityStatus());
    }

    /// <summary>
    /// Reads the text as the player's local time and turns it into whole seconds, so expected
    /// values hold in any time zone.
    /// </summary>
    private static long Stamp(string time) =>
        (long)TimeUtil.GetUTCTimestamp(DateTime.SpecifyKind(DateTime.Parse(time, CultureInfo.InvariantCulture), DateTimeKind.Local));

    /// <summary>
    /// Needs a LevelController in the scene. It changes the level's log only; the score follows
    /// when the race is told of the result.
    /// </summary>
    private static void Collect(int hearts)
    {
        for (var i = 0; i < hearts; i++) LevelController.current!.levelLog.AddRedElementElimCount();
    }

    /// <summary>A new start of the game by somebody who goes to the map, and has seen the race open.</summary>
    private static void Play(DateTime now, bool keepsPlayer = false)
    {
        // The player is picked up before Restart and put back after it, which is how progress
        // outlives the simulated end of the game.
        var player = PlayerData.current;
        Restart();
        WallClock.Set(now);
        Settings.Set("userFileKey", "a key for tests");
        PlayerData.current = keepsPlayer ? player : new() { mainLevel = Level, match3Data = { level = Level } };
        Prepare();
        // All tasks of the map count as finished, and without their events, so the home map has no
        // part in what a test sees.
        foreach (var id in HomeMap.TaskConfig.Current.items.Keys) User.GetTaskInfo(id).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        ActivityManager.Instance!.OnGameInited();
        Steps(1);
        ActivityManager.Instance.OnEnteredMapScene();
        // Does nothing when the chosen time has no race.
        ToyCarRacingActivityController.Current?.Progress.isOpenCutsceneFinished = true;
    }
}
