using Velvet.Adverts;
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Tests.Board;

public sealed class OlderPopupsTests : BoardTest
{
    private static GameManager Game => GameManager.Instance;

    /// <summary>
    /// Hands back the same popup, so that it can be made, shown and kept in one expression.
    /// </summary>
    private static T Show<T>(T popup) where T : Component
    {
        _ = new SceneObject("Older popups", new RectTransform()) { new Canvas(), popup.Owner };
        return popup;
    }

    /// <summary>
    /// Needs a piece in every cell, so it may only be asked while the board is settled.
    /// </summary>
    private static int Specials() =>
        Match.m_ListBoard.Count(static cell => cell.m_Item!.m_ItemType is ItemType.Line_X or ItemType.Line_Y or ItemType.Line_C or ItemType.Bomb or ItemType.Rainbow);

    [Fact]
    public void ALevelGoesOnOnlyWhenItStoodStillForTheBox()
    {
        Play(NewStage());
        var box = Show(UI_ADPresent.New());
        // The table of presents is not loaded yet, so the box stays hidden and must not halt the
        // level either.
        box.AppearADRewardBox();
        Assert.Equal((false, MatchState.Playing), (box.Visible, Match.m_MatchState));

        TableDataManager.Instance.Load_ADPresent();
        // A level that has already failed must still be failed when the box closes, not be set to
        // playing.
        Match.SetMatchState(MatchState.GameFail);
        box.AppearADRewardBox();
        box.BackButtonClick();
        Assert.Equal((false, MatchState.GameFail), (box.Owner.Active, Match.m_MatchState));

        Match.SetMatchState(MatchState.Playing);
        // The box has been closed once, so Init readies it before it appears again. This time it
        // halts a running level, and closing must let that level go on.
        box.Init();
        box.AppearADRewardBox();
        Assert.Equal((true, MatchState.PrepareGame), (box.Owner.Active, Match.m_MatchState));
        box.BackButtonClick();
        Assert.Equal((false, MatchState.Playing), (box.Owner.Active, Match.m_MatchState));
    }

    [Fact]
    public void TheBoxOpensOnceAndOnlyForWhoWatchesItsAdvert()
    {
        var adverts = new AdvertsStandIn { ClosesEarly = true };
        (Platform.Adverts, Platform.Mediation) = (adverts, new MediationStandIn());
        PlayerData.current = new() { match3Data = { level = 15 } };
        PlayerData.current.match3Data.Repair();
        _ = AdvertisementManager.Instance;
        Play(NewStage());
        TableDataManager.Instance.Load_ADPresent();
        var box = Show(UI_ADPresent.New());
        box.AppearADRewardBox();
        // The advert is closed early: no special piece is given, and the box can still be used.
        box.OnClickBox();
        Steps(60);
        Assert.Equal((true, 0), (box.CanUse, Specials()));

        adverts.ClosesEarly = false;
        // Two clicks at once, a third during the advert and the back key must together give one
        // special piece and close the box.
        box.OnClickBox();
        box.OnClickBox();
        Steps(20);
        box.OnClickBox();
        box.BackButtonClick();
        Steps(200);
        Settle();
        Assert.Equal((false, 1), (box.Owner.Active, Specials()));
    }

    [Theory]
    [InlineData(20, 0, 0, true)]
    [InlineData(21, 60, 0, true)]
    [InlineData(21, 59, 59, false)]
    public void GoingOnCostsGoldAfterTheFirstStages(int stage, int gold, int left, bool goesOn)
    {
        Play(NewStage());
        // Stage 20 is the last that is free; from 21 on it costs 60, so 59 gold is refused and
        // stays untouched.
        Match.StartTrial(NewStage(moves: 10), stage);
        Settle();
        Game.m_GameData.MyGold = gold;
        var offer = Show(GameContinuePop.New());
        offer.Open();
        offer.Continue();
        // The second call must neither pay nor add again: 60 gold ends at 0, and the limit grows
        // from 10 to 15, not to 20.
        offer.Continue();
        Steps(60);
        Assert.Equal((left, goesOn ? 15 : 10, !goesOn), (Game.m_GameData.MyGold, Match.m_CSD.LimitMove, offer.onclick));
    }

    [Fact]
    public void AResultPaysOnceHoweverItIsWatched()
    {
        (Platform.Adverts, Platform.Mediation) = (new AdvertsStandIn(), new MediationStandIn());
        PlayerData.current = new() { match3Data = { level = 15 } };
        PlayerData.current.match3Data.Repair();
        _ = AdvertisementManager.Instance;
        Play(NewStage());
        var (result, left) = (Show(GameResultPop.New()), 0);
        TableDataManager.Instance.Load_FoodTruck();
        result.Open(new(100, 2, 0, 500, 900, [10, 20, 40], TableDataManager.Instance.m_Foodtruck[1]), () => left++);
        // The gold is paid within Open, before any step. What follows on the screen only counts up
        // to a sum that is already owned.
        Assert.Equal(35, Game.m_GameData.MyGold);
        Steps(40);
        result.Skip();
        result.Skip();
        Assert.Equal("+35", result.rewardgold.Text);
        // Playing the result again must not pay again, neither in memory nor in what is saved.
        result.Restart();
        Steps(400);
        Assert.Equal(("+35", 35, 35), (result.rewardgold.Text, Game.m_GameData.MyGold, SecurityPlayerPrefs.GetInt("MyGold", 0)));
        Assert.False(result.m_resultstar[2].Item.Active);
        // Shown anew while the gold of an advert is still counted.
        result.GetMoreGold();
        // Waits until the figure starts to move, at most 200 steps, so that a missing advert fails
        // the test instead of hanging it.
        for (var i = 0; i < 200 && result.rewardgold.Text == "+35"; i++) Steps(1);
        // The advert adds 140, four times the 35 already paid. It is complete here although the
        // figure has only begun to count.
        Assert.Equal(175, Game.m_GameData.MyGold);
        // The restart cuts into that count, and the figure must still settle at +35.
        result.Restart();
        Steps(400);
        Assert.Equal("+35", result.rewardgold.Text);
        result.BackButtonClick();
        // The callback given to Open runs once, when the popup is left, and not at any restart.
        Assert.Equal(1, left);
    }

    [Fact]
    public void TheBackKeyBelongsToThePopupOnTopUnlessNothingMayBeDisturbed()
    {
        Play(NewStage());
        TableDataManager.Instance.Load_ADPresent();
        var (keys, box) = (new Popup_Manager(), Show(UI_ADPresent.New()));
        box.Owner.Add(keys);
        // CanEscape also acts: it closes the popup on top and answers whether the key was used up.
        // With nothing open it answers false.
        Assert.False(keys.CanEscape());
        box.AppearADRewardBox();
        // While touches are off the key still counts as used, but the popup stays open.
        Game.m_isTouch = false;
        Assert.Equal((true, true), (keys.CanEscape(), box.Owner.Active));
        Game.m_isTouch = true;
        Assert.Equal((true, false), (keys.CanEscape(), box.Owner.Active));
    }

    [Fact]
    public void AnOfferHoldsTheLevelEachTime()
    {
        Play(NewStage());
        Match.StartTrial(NewStage(moves: 10), 1);
        Settle();
        var offer = Show(GameContinuePop.New());
        // The second round shows that Continue leaves the offer fit to open again. Stage 1 costs
        // nothing, so no gold is needed.
        for (var i = 0; i < 2; i++)
        {
            offer.Open();
            Assert.Equal(MatchState.PrepareGame, Match.m_MatchState);
            offer.Continue();
            Steps(60);
            Settle();
            Assert.Equal(MatchState.Playing, Match.m_MatchState);
        }
    }

    [Fact]
    public void EachFreePresentRipensBeforeItCanBeHad()
    {
        Play(NewStage());
        TableDataManager.Instance.Load_FreeCoinReward();
        PlayerData.current = new();
        PlayerData.current.match3Data.Repair();
        var hammers = Hammers();
        var rows = FreeGifts.All;
        // Each present is free at first; taking it starts a wait, which must survive a Load and
        // end once the clock is past its cooltime.
        foreach (var i in Enumerable.Range(0, rows.Count))
        {
            Assert.Equal((i, null), (FreeGifts.Now, FreeGifts.Wait()));
            FreeGifts.Take();
            Assert.NotNull(FreeGifts.Wait());
            // Who comes back later finds the same clock.
            FreeGifts.Load();
            Assert.NotNull(FreeGifts.Wait());
            WallClock.Set(WallClock.Now.AddSeconds(rows[i].cooltime + 1));
            Assert.Null(FreeGifts.Wait());
        }
        // After the last row the turn returns to the first. One round brings 70 gold and one
        // hammer in all.
        Assert.Equal((0, 70, hammers + 1), (FreeGifts.Now, Game.m_GameData.MyGold, Hammers()));

        static int Hammers() => PlayerData.current!.match3Data.GetIngameBoosterCount(BoosterWords.Of(CashItem.Hammer).InLevel!.Value);
    }

    [Fact]
    public void AClearedMissionCountsForItselfAndForTheWay()
    {
        Play(NewStage());
        PlayerData.current = new() { mainLevel = 7, match3Data = { level = 7, turnPlay = 3 } };
        (Game.m_specialmissionchk, Game.m_GameData.NowMissionLevel) = (true, 2);
        Show(StageClearPop.New()).Init();
        Steps(200);
        // The mission level goes from 2 to 3 and is saved, and the flag is cleared so that the
        // same mission cannot count twice.
        Assert.Equal((false, 3, 3), (Game.m_specialmissionchk, Game.m_GameData.NowMissionLevel, SecurityPlayerPrefs.GetInt("nowmissionlevel", 0)));
        // The way moves on as well: both levels go from 7 to 8, and the turns played start again
        // at 0.
        Assert.Equal((8, 8, 0), (PlayerData.current.mainLevel, PlayerData.current.match3Data.level, PlayerData.current.match3Data.turnPlay));
    }

    [Fact]
    public void EachReasonToLeaveTheGameSparesOneAdvert()
    {
        Play(NewStage());
        _ = new SceneObject("Keys") { new Popup_Manager() };
        (Game.freemovechk, Game.m_ratechk) = (true, true);
        // Each time the game is left and entered again, one flag is used up, freemovechk before
        // m_ratechk.
        foreach (var then in new[] { (false, true), (false, false) })
        {
            World.SetMinimised(true);
            World.SetMinimised(false);
            Assert.Equal(then, (Game.freemovechk, Game.m_ratechk));
        }
    }
}
