/*
 * Tests what helps the player in a level: boosters aimed at a cell, pieces brought along at the
 * start, and the offers that adverts pay for. Begin sets up the player and starts a numbered
 * level, while the tests of pieces brought along build their own world for each seed. A booster
 * goes through Press, which changes the touch state to CashItemUse, and then CashItemUse with a
 * cell, which spends it and changes the state back to Switching.
 */
using Velvet.Adverts;
using Velvet.BoardCore;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Tests.Board;

public sealed class BoosterTests : BoardTest
{
    /// <summary>All three are open here, and there is no lesson.</summary>
    private const int Level = 28;

    /// <summary>
    /// The player's data must be in place before the level starts, since it decides which boosters
    /// are open. It replaces the data of the player before, so counts begin afresh.
    /// </summary>
    private static void Begin(int level)
    {
        PlayerData.current = new() { match3Data = { level = level } };
        PlayerData.current.match3Data.Repair();
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build();
        Steps(2);
        Assert.True(Match.StartGame(level));
        Settle();
        // Touches of the cards count once the player could see the board.
        Steps(60);
    }

    [Theory]
    [InlineData(CashItem.Hammer)]
    [InlineData(CashItem.Bomb)]
    [InlineData(CashItem.Lightning)]
    public void ABoosterIsUsedUpWhereItIsAimedAndCostsNoMove(CashItem booster)
    {
        Begin(Level);
        // The casts here rely on CashItem and BoosterType numbering these boosters alike.
        var stock = PlayerData.current!.match3Data.GetIngameBoosterCount((BoosterType)booster);
        var (moves, before) = (Match.m_CSD.LimitMove, Match.GameScore);

        UIGamePlay.Instance.Press(booster);
        Assert.Equal(TouchState.CashItemUse, Match.m_TouchState);
        UIGamePlay.Instance.CashItemUse(Match.m_ListBoard.First(static cell => cell.m_Item is { m_ItemType: ItemType.Normal }));
        // Touches are refused from the moment of use, which also keeps Settle from returning
        // before the booster has done its work.
        Assert.False(Match.TakesTouches);
        Settle();

        Assert.Equal(
            (stock - 1, moves, TouchState.Switching),
            (PlayerData.current.match3Data.GetIngameBoosterCount((BoosterType)booster), Match.m_CSD.LimitMove, Match.m_TouchState));
        Assert.True(Match.GameScore > before);
        // No move is spent, yet the deal counts as begun.
        Assert.True(LevelDeal.HasMoved);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheCollectorCountsItsColour()
    {
        Begin(Level);
        var data = PlayerData.current!.collectorData;
        data.colorType = ColorType.GREEN;
        // A blue piece must not count for a green collector.
        AbilityManager.Instance.Hammer(Match.m_ListBoard.First(static cell => cell.m_Item is { m_ItemType: ItemType.Normal, m_Color: ColorType.BLUE }), null);
        // Looked at before the board settles, because pieces that fall afterwards may match and
        // burst green ones.
        Assert.Equal(0, data.itemCountTmp);
        Settle();
        // Read anew for the same reason: the blue hammer may have led to green bursts.
        var before = data.itemCountTmp;
        AbilityManager.Instance.Hammer(Match.m_ListBoard.First(static cell => cell.m_Item is { m_ItemType: ItemType.Normal, m_Color: ColorType.GREEN }), null);
        Settle();
        // The piece that is hit counts for one; up to eight more may come from matches that
        // follow.
        Assert.InRange(data.itemCountTmp, before + 1, before + 9);
    }

    [Fact]
    public void AHammerThatNothingFeelsIsKept()
    {
        Begin(Level);
        var stock = PlayerData.current!.match3Data.GetIngameBoosterCount(BoosterType.Hammer);
        UIGamePlay.Instance.Press(CashItem.Hammer);
        // The cell holds nothing a hammer could hit, so the stock stays and the booster remains
        // chosen for another aim.
        UIGamePlay.Instance.CashItemUse(Match.m_ListBoard.First(static cell => !cell.IsPanelItemExist));
        Assert.Equal((stock, TouchState.CashItemUse), (PlayerData.current.match3Data.GetIngameBoosterCount(BoosterType.Hammer), Match.m_TouchState));
    }

    [Fact]
    public void NoBoosterIsChosenWhilePiecesChangePlaces()
    {
        Begin(Level);
        var cell = Match.m_ListBoard.First(static cell => Match.GetCanSwitching(cell).Count > 0);
        Match.Switching(cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
        // After two steps the swap is still under way, which is when the press must be refused.
        Steps(2);
        UIGamePlay.Instance.Press(CashItem.Hammer);
        Assert.Equal(TouchState.Switching, Match.m_TouchState);
        // Its card refuses with a shake.
        Steps(5);
        Assert.NotEqual(0, UIGamePlay.Instance.Cards[(int)CashItem.Hammer].Item.Find("Card/Button/Face/Icon")!.Transform.LocalAngles.Z);
    }

    [Fact]
    public void WhoIsStillSurprisedPicksNoBooster()
    {
        Begin(Level);
        HastyTouches.Surprise();
        UIGamePlay.Instance.Press(CashItem.Hammer);
        Assert.Equal(TouchState.Switching, Match.m_TouchState);
    }

    [Fact]
    public void BoughtBoostersCountWhenTheyArrive()
    {
        Begin(Level);
        PlayerData.current!.match3Data.AddIngameBooster(BoosterType.Bomb, 6);
        new RewardItemController(RewardType.IngameBoosterBomb, 6).CollectWithoutTarget();
        Steps(30);
        // Compared with the data and not with a fixed number, as the level begins with a stock of
        // its own.
        Assert.Equal(PlayerData.current.match3Data.GetIngameBoosterCount(BoosterType.Bomb), UIGamePlay.Instance.Cards[(int)BoosterType.Bomb].Count);
        Assert.Empty(Errors);
    }

    /// <summary>Nobody would look for a match before the first move.</summary>
    [Fact]
    public void WhatIsBroughtAlongMatchesNothingWhereItLands()
    {
        // Where the pieces land depends on chance, so twelve seeds are tried, each in a fresh
        // world.
        for (var seed = 1; seed <= 12; seed++)
        {
            World.Begin(seed);
            _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
            BoardStage.Build();
            Steps(2);
            // Has to be set before StartGame, which places the pieces. The two ones bring one line
            // piece and one bomb, the two counted below.
            Match.HeadStartBooster = [0, 1, 1];
            Match.StartGame(NewStage());
            Settle();
            Steps(30);
            Assert.Equal(2, Match.m_ListBoard.Count(static cell => cell.m_Item is LineItem or BombItem));
            Assert.All(Match.m_ListBoard, static cell => Assert.Empty(cell.FindMatchesAround(2)));
        }
    }

    /// <summary>Four cells with a single move, which a rocket in another colour takes away.</summary>
    [Fact]
    public void WhatIsBroughtAlongLeavesAMove()
    {
        for (var seed = 1; seed <= 8; seed++)
        {
            World.Begin(seed);
            _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
            BoardStage.Build();
            Steps(2);
            var stage = NewStage();
            // Only the first four cells of the top row remain.
            foreach (var cell in stage.panels.Skip(4)) cell.listinfo[0].paneltype = PanelType.Default_Empty;
            // Swapping the first two cells gives blue, red, red, red, the only move there is. A
            // line piece of another colour in place of any red leaves just two reds and no match.
            ColorType[] row = [ColorType.RED, ColorType.BLUE, ColorType.RED, ColorType.RED];
            row.CopyTo(stage.colors, 0);
            Match.HeadStartBooster = [0, 1, 0];
            Match.StartGame(stage);
            Settle();
            // The pieces arrive after the board has first come to rest, so it is given time and
            // settled a second time.
            Steps(30);
            Settle();
            // False means that a move exists.
            Assert.False(Match.ShufflingCheck());
        }
    }

    [Fact]
    public void ALockedBoosterStaysWhereItIs()
    {
        // At this level the hammer is not open yet, so the press must leave the touch state alone.
        Begin(level: 8);
        UIGamePlay.Instance.Press(CashItem.Hammer);
        Assert.Equal(TouchState.Switching, Match.m_TouchState);
    }

    [Fact]
    public void NothingOfAnEffectStays()
    {
        Begin(Level);
        // The index spreads the five pieces over columns 0, 2, 4, 6 and 8 of one row, and each is
        // burst at once.
        foreach (var (i, kind) in new[] { ItemType.Butterfly, ItemType.Bomb, ItemType.Line_C, ItemType.Ghost, ItemType.Rainbow }.Index())
        {
            Match.GetBoard(2 * i, 2)!.GenItem(kind, ColorType.RED);
            Match.GetBoard(2 * i, 2)!.Brust(false, 0, true, false, ItemType.None);
        }
        // Bursting cells by hand is no move, so the board is told to go on matching before it can
        // settle.
        Match.MatchAgain();
        Settle();
        Steps(240);
        Assert.Null(World.First<ParticleManager>());
        Assert.Null(World.First<LineEffect>());
        Assert.Empty(Errors);
    }

    [Fact]
    public void EachLevelOffersMovesForAdvertsAnew()
    {
        // As if the offers had been used up in an earlier level; the start has to set the count
        // back, or the button would stay hidden.
        AppTempData.watch_ads_reward_3moves_count = AppTempData.watch_ads_reward_3moves_limit;
        Begin(Level);
        Match.ShowOutOfMoves();
        Assert.True(World.First<PopupGameOutOfMoves>()!.buttonContinueAds.Item.Active);
    }

    /// <summary>The player taps twice a second from the goals on, where the button for a free hammer comes to lie.</summary>
    [Fact]
    public void WhoTapsTheGoalsAwayWatchesNoAdvert()
    {
        _ = new SceneObject("Events") { new EventSystem() };
        Begin(Level);
        // The place of the button is taken only once an advert is ready to be offered.
        Until(static () => AdvertisementManager.IsRewardedVideoAvailable);
        var hammer = ScreenPlace.InPixels((RectTransform)World.Find("Free hammer")!.Transform).Center;
        // Started again without settling, so the taps below fall into the time when the goals are
        // shown.
        Match.StartGame(Level);
        var hammers = Count();
        for (var tap = 0; tap < 10; tap++)
        {
            // Thirty steps are half a second.
            Steps(30);
            Tap(hammer);
        }
        Steps(90);
        // None of the ten taps may have earned a hammer.
        Assert.Equal(hammers, Count());
        // The same tap works now, which proves that the taps before it were aimed at the right
        // place.
        Tap(hammer);
        Until(() => Count() > hammers);

        static int Count() => PlayerData.current!.match3Data.GetIngameBoosterCount(BoosterType.Hammer);
    }

    [Fact]
    public void ABalloonComesAfterTheThirdMoveAndWithFewMovesLeft()
    {
        Begin(Level);
        // The start brings the adverts, which take a while to load.
        _ = AdvertisementManager.Instance;
        for (var move = 1; move <= 3; move++)
        {
            // Checked before each event, so the balloon must stay away until the third one. The
            // events report 19, 18 and 17 moves left.
            Assert.False(UIGamePlay.Instance.Balloon.Owner.Active);
            GlobalEventObserver.InvokeM3MoveChangeEvent(20 - move);
        }
        Steps(60);
        Assert.True(UIGamePlay.Instance.Balloon.Owner.Active);
        // Few moves left change the gift to three more moves.
        GlobalEventObserver.InvokeM3MoveChangeEvent(5);
        Steps(90);
        Assert.Equal("+3", UIGamePlay.Instance.Balloon.giftLabel.Text);

        var moves = Match.m_CSD.LimitMove;
        UIGamePlay.Instance.OnClickRabbit();
        // The advert runs for an unknown time, so this steps until the moves change, at most 6000
        // times.
        for (var i = 0; i < 6000 && Match.m_CSD.LimitMove == moves; i++) World.Step();
        Assert.Equal(moves + 3, Match.m_CSD.LimitMove);
    }
}
