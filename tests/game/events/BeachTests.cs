/*
 * Drives the beach event through the activity manager, as a running game does. Play restarts the
 * game at a given time, and PlayLevel then sends one level through start, move, win, leave or
 * give-back. In between, the tests set the clock or the progress by hand, and they read the
 * outcome from Progress and User. After a change of the clock, Steps has to run before the
 * controller notices it by itself. Play comes first in each test, because it creates the player
 * and lets the activities begin.
 */
using Velvet.Activities;
using Velvet.GridCore;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Tests.Map;

namespace Velvet.Tests.Events;

public sealed class BeachTests : MapTest
{
    /// <summary>
    /// Periods count from 0 and level names from 1: period 1 without wins is "2-1", and the last
    /// period ends with "3-8".
    /// </summary>
    private const int Last = BeachActivityController.PERIOD_AMOUNT - 1;

    /// <summary>
    /// Noon on the first day of a party. The tests below still find it running on the morning of
    /// the 7th and over on the 8th.
    /// </summary>
    private static readonly DateTime FirstOfMonth = new(2027, 1, 1, 12, 0, 0);

    /// <summary>
    /// Looked up at each use, so that after a restart the tests read the controller that is current
    /// then and not one from before.
    /// </summary>
    private static BeachActivityController Party => BeachActivityController.Current!;
    private static BeachActivityUserModel Progress => Party.Progress;

    public BeachTests() => Settings.Set("userFileKey", "a key for tests");

    /// <summary>A level is begun with so many wins and shovels, and ends: what is left then.</summary>
    [Theory]
    [InlineData(1, 2, "won", 2, 2)]
    [InlineData(1, 2, "lost", 1, 1)]
    [InlineData(1, 2, "left", 1, 2)]
    [InlineData(5, 1, "won", 6, 1)]
    [InlineData(5, 1, "lost", 0, 0)]
    [InlineData(5, 1, "left", 5, 1)]
    [InlineData(5, 1, "stuck", 5, 1)]
    [InlineData(5, 0, "lost", 5, 0)]
    [InlineData(5, 0, "won", 5, 0)]
    public void ALevelPutsAShovelAtStake(int wins, int shovels, string end, int winsAfter, int shovelsAfter)
    {
        Play(FirstOfMonth);
        (Progress.winCount, Progress.energyLeft) = (wins, shovels);
        // A win adds one and keeps the shovel. A loss takes a shovel, and with the last one the
        // wins go too: (5, 1) becomes (0, 0). Leaving without a move or giving the level back
        // changes nothing. A level begun without shovels does not count, so (5, 0) stays even when
        // it is won.
        PlayLevel(end);
        Assert.Equal((winsAfter, shovelsAfter), (Progress.winCount, Progress.energyLeft));
    }

    /// <summary>Whoever wants to leave is told so.</summary>
    [Theory]
    [InlineData(1, 2, false)]
    [InlineData(0, 1, false)]
    [InlineData(1, 1, true)]
    public void TheLastShovelPutsTheFindsOfAStageAtStake(int wins, int shovels, bool isAtStake)
    {
        Play(FirstOfMonth);
        (Progress.winCount, Progress.energyLeft) = (wins, shovels);
        PlayLevel("lost");
        // Asked after the loss, when the last shovel and the wins are already gone from the
        // progress, so the answer has to rest on how the level began. With (1, 2) a shovel
        // remains, and with (0, 1) there is nothing to lose.
        Assert.Equal(isAtStake, Party.HasFindsAtStake);
    }

    /// <summary>A badge that leads to a map where nothing happens is a wrong one.</summary>
    [Fact]
    public void AnOpeningThatWaitsForTheNextHomecomingIsNoNewsYet()
    {
        Play(FirstOfMonth);
        Assert.True(ActivityManager.Instance!.HasNews);
        // Repeats until Greet returns false, so this homecoming has nothing more to show. The news
        // is back only when Begin starts the next one.
        while (Homecoming.Greet(static () => true)) { }
        Assert.False(ActivityManager.Instance.HasNews);
        Homecoming.Begin();
        Assert.True(ActivityManager.Instance.HasNews);
    }

    [Fact]
    public void ShovelsComeBackByThemselvesOrForCoins()
    {
        Play(FirstOfMonth);
        var lost = FirstOfMonth.AddHours(1);
        WallClock.Set(lost);
        Progress.energyLeft = 1;
        PlayLevel("lost");
        // A moment with the clock behind changes nothing.
        foreach (var minutes in new[] { -50, 29 })
        {
            WallClock.Set(lost.AddMinutes(minutes));
            // Long enough for the look at the clock that comes once a second.
            Steps(70);
        }
        Assert.Equal(0, Progress.energyLeft);
        // The wait lasts 30 minutes from the loss: at minute 29 about 60 seconds are left, less
        // what the steps have used. Setting the clock back by 50 minutes first has neither
        // restarted nor shortened it.
        Assert.InRange(Party.RecoverSeconds, 50, 61);
        // An older game has ended between the file that coins leave and that into which shovels come.
        PlayerData.current!.cointCount = 700;
        // The due stands for shovels already paid for. The next start has to hand them over, or
        // the coins would be gone for nothing.
        PlayerData.current.mapDues = [$"shovels:{Party.GetConfig().Id}"];
        PlayerData.current.UpdateUserData();
        GameManager_N.Instance!.SaveData();
        // Still a minute before the wait would end, so the 3 shovels found next come from the due
        // and not from the clock.
        Play(lost.AddMinutes(29), keepsPlayer: true);
        Assert.Equal(3, Progress.energyLeft);
        Progress.energyLeft = 1;
        PlayLevel("lost");
        // The second loss fell at about minute 29, so its half hour is over by minute 60. The wait
        // brings back 3 shovels together, not one.
        WallClock.Set(lost.AddMinutes(60));
        Steps(70);
        Assert.Equal(3, Progress.energyLeft);
    }

    [Theory]
    [InlineData(MapType.Island, true)]
    [InlineData(MapType.BeachParty, false)]
    public void WhoComesFromTheBeachIsNotInvitedThere(MapType from, bool isInvited)
    {
        Play(FirstOfMonth);
        Progress.lastAutoShowMainUITime = 1;
        foreach (var map in new[] { from, MapType.House })
        {
            User.CurrentMap = map;
            // Called for both maps, because the check below is given only the house: the
            // controller itself must remember which map came before it.
            Party.OnEnteredMapScene();
        }
        Assert.Equal(isInvited, Party.CheckFinalMapSceneAutoShow(MapType.House));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStageIsPaidOnceAndLeftOnce(bool isRestarted)
    {
        Play(FirstOfMonth);
        // A stage has eight levels, so 7 wins leave one to go.
        Progress.winCount = 7;
        var coins = User.Cash;
        PlayLevel("won");
        // The 500 coins come with the eighth win itself, while the period stays 0 until the chest
        // is closed, another level starts or the game is started anew.
        Assert.Equal((coins + 500, 0), (User.Cash, Progress.period));
        if (isRestarted)
        {
            GameManager_N.Instance!.SaveData();
            Play(FirstOfMonth.AddHours(1), keepsPlayer: true);
        }
        else
        {
            Party.CheckShowOpenGiftView();
            // The next level is begun before the chest has gone.
            PlayLevel("left");
            // Both the level begun above and this closing of the chest can lead on to the next
            // stage. Together they may do so only once, which is why the period is 1 and not 2
            // below.
            EventManager.ExecuteEvent(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, RewardBoxSourceType.BeachActivity);
        }
        Assert.Equal((1, 0, "2-1", coins + 500), (Progress.period, Progress.winCount, BeachActivityController.NameOfLevel(Party.GetLevelId()), User.Cash));
    }

    [Fact]
    public void WhoLeavesBeforeTheLastFindOfAStageIsShownComesBackToSmoothSand()
    {
        Play(FirstOfMonth);
        Progress.winCount = 7;
        PlayLevel("won");
        // Without a status the start below is not that of a beach level, and still it must take
        // the player past the finished stage and leave no win to be shown.
        GameManager_N.Instance!.CurrLevelStatus = null;
        ActivityManager.Instance!.OnLevelStart();
        Assert.Equal((1, 0), (Progress.period, Party.WinsToShow));
    }

    [Fact]
    public void AllThreeStagesEndTheDigging()
    {
        Play(FirstOfMonth);
        // Three stages of eight levels. Wins cost no shovel, so those of the beginning last for
        // all 24.
        for (var i = 0; i < 24; i++)
        {
            PlayLevel("won");
            EventManager.ExecuteEvent(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, RewardBoxSourceType.BeachActivity);
        }
        // Past the last win the period stays at Last: there is no fourth stage to move to.
        Assert.Equal((ActivityStatus.Completed, Last, "3-8"), (Party.GetActivityStatus(), Progress.period, BeachActivityController.NameOfLevel(Party.GetLevelId())));
        Assert.False(User.IsLockSkin("IMEntranceHut", 3));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoHasTheLookOfAChestFindsItsPrice()
    {
        Play(FirstOfMonth);
        // Owned before the chest comes, so the chest pays the price of the look on top of its 500
        // coins, and CoinsInChest must name the same sum.
        User.GetSkin("IMEntranceParasol_3", default, newSkin: false);
        Progress.winCount = 7;
        var (coins, chest) = (User.Cash, 500 + SkinConfig.Current.GetItem("IMEntranceParasol_3")!.coinCost);
        PlayLevel("won");
        Assert.Equal((coins + chest, chest), (User.Cash, Party.CoinsInChest));
    }

    [Fact]
    public void TheCastleIsHeardOnceAlsoAtTheNextParty()
    {
        Play(FirstOfMonth);
        Progress.isOpenCutsceneTriggered = Progress.isCloseCutsceneFinished = true;
        WallClock.Set(FirstOfMonth.AddMonths(1));
        Steps(70);
        ActivityManager.Instance!.OnEnteredMapScene();
        // The new party starts with 3 shovels and no wins, whatever the last one left.
        Assert.Equal((ActivityStatus.Started, 3, 0), (Party.GetActivityStatus(), Progress.energyLeft, Progress.winCount));
        Begin();
        EventManager.ExecuteEvent(VariableLevelCollider.TouchedEvent);
        Await(static () => BeachActivityStatusUI.instance);
        Steps(30);
        // A listener that stayed from the first party beside that of the second would open two
        // panels for one touch.
        Assert.Single(World.All<BeachActivityStatusUI>());
    }

    /// <summary>A game that stays open for a month has never shown the chest: it would lead past the first stage, and past what that pays.</summary>
    [Fact]
    public void TheNextPartyBeginsWithoutTheChestOfTheLast()
    {
        Play(FirstOfMonth);
        Progress.winCount = 7;
        PlayLevel("won");
        WallClock.Set(FirstOfMonth.AddMonths(1));
        Steps(70);
        ActivityManager.Instance!.OnEnteredMapScene();
        Assert.Equal((ActivityStatus.Started, false), (Party.GetActivityStatus(), Party.CheckShowOpenGiftView()));
    }

    /// <summary>Nobody begins a level of a party that is over, and whoever has lost one is sold no shovels for it.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void LevelsOfTheBeachGoWithTheParty(bool isPlayed, bool isLostBefore)
    {
        Play(FirstOfMonth);
        PlayerData.current!.match3Data.Repair();
        Begin();
        if (isPlayed) GoToLevel(Party.GetLevelId());
        else LevelStart.OpenBeside(Party.GetLevelId());
        if (isLostBefore)
        {
            // Without shovels OfferAgain opens the offer to buy some, and it is open when the
            // party ends. In the case without this step, OfferAgain is called only after the end
            // and must open nothing.
            Progress.energyLeft = 0;
            LevelController.current!.OfferAgain();
            Await(static () => BeachActivityBuyEnergyUI.instance);
        }
        WallClock.Set(FirstOfMonth.AddDays(8));
        Steps(130);
        Assert.False(ActivityFace.AskToStay(new(QuitSource.GameFailedQuit)));
        if (isPlayed && !isLostBefore) LevelController.current!.OfferAgain();
        Steps(60);
        Assert.Equal((null, null), (World.First<LevelStart>(), World.First<BeachActivityBuyEnergyUI>()));
    }

    /// <summary>The clock is looked at once a second, and not at all behind an advert.</summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void NoTouchLeadsIntoALevelOfAPartyThatIsOver(int days, bool isLetIn)
    {
        Play(FirstOfMonth);
        PlayerData.current!.match3Data.Repair();
        Begin();
        var box = LevelStart.OpenBeside(Party.GetLevelId())!;
        Steps(30);
        // Date drops the noon, so 7 gives 7 January at 04:00 and 8 gives 8 January at 04:00. No
        // steps follow, so OnPlay has to look at the clock itself.
        WallClock.Set(FirstOfMonth.Date.AddDays(days - 1).AddHours(4));
        box.OnPlay();
        Assert.Equal(isLetIn, LoadSceneUtility.IsLoading);
    }

    /// <summary>The game may stay open over the end, in a level or in the offer itself. The last win of a stage brings its chest all the same.</summary>
    [Theory]
    [InlineData(6, true)]
    [InlineData(7, false)]
    public void WhoIsOfferedMovesForAPartyThatIsOverIsTold(int wins, bool isTold)
    {
        Play(FirstOfMonth);
        Begin();
        Progress.winCount = wins;
        ActivityManager.Instance!.OnEnteredMapScene();
        GoToLevel(Party.GetLevelId());
        PopupPanelManager.Show<AddFiveStep>();
        var words = Await(static () => World.First<AddFiveStep>()).Words.Label;
        Steps(2);
        var before = words.Text;
        WallClock.Set(FirstOfMonth.AddDays(8));
        Steps(70);
        Assert.Equal((isTold, isTold), (words.Text != before, words.Text == Texts.Of("Summer_Event_EndPop")));
        ActivityManager.Instance.OnLevelMove();
        ActivityManager.Instance.OnLevelWin();
        // From 7 wins this one completes the stage and is paid although the party is over. From 6
        // it would be only the seventh, and no award comes.
        Assert.Equal(!isTold, Progress.GetIsGotPeriodAwards(0));
    }

    [Fact]
    public void ASceneOfTheBeachThatIsLeftCountsAsSeen()
    {
        Play(FirstOfMonth);
        Progress.isBeachSceneOpenCutsceneFinished = true;
        PlayLevel("won");
        User.CurrentMap = MapType.BeachParty;
        Begin();
        // The show must be playing before the scene is left, or the test would say nothing about
        // one that is cut short.
        Await(static () => MapShow.Current is { IsPlaying: true } show ? show : null);
        Scenes.Register("elsewhere", static () => { });
        Scenes.Load("elsewhere");
        Steps(2);
        // Indexes count from 0, so this is the scene of the first win.
        Assert.Equal(0, Progress.lastLevelWinCutsceneIndex);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// "lost" has no call of its own: the first move already puts the shovel at stake, and only a
    /// win or a give-back afterwards makes up for it. Any word not tested for here therefore ends
    /// as a loss.
    /// </summary>
    private static void PlayLevel(string end)
    {
        GameManager_N.Instance!.CurrLevelStatus = new(User, Party.GetLevelId(), LevelGroupType.BeachActivity);
        var activities = ActivityManager.Instance!;
        activities.OnLevelStart();
        if (end == "left") activities.OnLevelLeaveWithoutMove();
        else activities.OnLevelMove();
        if (end == "won") activities.OnLevelWin();
        if (end == "stuck") activities.OnLevelGivenBack();
    }

    /// <summary>A new start of the game by somebody who goes to the map.</summary>
    private static void Play(DateTime now, bool keepsPlayer = false)
    {
        // Taken before the restart and put back after it. With keepsPlayer it is the same object
        // in memory, not one read from the file.
        var player = PlayerData.current;
        Restart();
        WallClock.Set(now);
        Settings.Set("userFileKey", "a key for tests");
        PlayerData.current = keepsPlayer ? player : new() { mainLevel = 150, match3Data = { level = 150 } };
        Prepare();
        foreach (var id in TaskConfig.Current.items.Keys) User.GetTaskInfo(id).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        ActivityManager.Instance!.OnGameInited();
        Steps(1);
        ActivityManager.Instance.OnEnteredMapScene();
    }
}
