/*
 * Plays levels to their end and checks what the player gains or loses and which popups follow. A
 * test sets up a player with NewPlayer, starts a stage, then makes moves or sets the step directly
 * to Mission or Fail. Until lets the world run on until the expected popup is there, since popups
 * and flying pieces take time. PlayerData.current is shared with the game, so its counts show what
 * was paid.
 */
using Popup;
using Velvet.App;
using Velvet.BoardCore;
using Velvet.Sessions;

namespace Velvet.Tests.Board;

public sealed class LevelEndTests : BoardTest
{
    /// <summary>
    /// Null as long as no such popup is in the world, which the waiting conditions rely on.
    /// </summary>
    private static T? Shown<T>() where T : PopupBase => World.First<T>();

    /// <summary>
    /// The numbers are the starting point of later sums: 100 coins, 60 gems, level 4 and five
    /// lives.
    /// </summary>
    private static PlayerData NewPlayer()
    {
        var player = PlayerData.current = new() { cointCount = 100, gemCount = 60, match3Data = { level = 4 }, stamina = { count = 5 } };
        player.match3Data.Repair();
        return player;
    }

    /// <summary>
    /// Takes the first cell that has a possible swap, whichever colour it serves. A board without
    /// any move makes First throw.
    /// </summary>
    private static void MoveByHint()
    {
        var cell = Match.m_ListBoard.First(static cell => Match.GetCanSwitching(cell).Count > 0);
        Match.Switching(cell.m_Item!, Match.GetCanSwitching(cell)[0].m_Item!);
        Settle();
    }

    [Fact]
    public void AWonLevelPaysForItsMovesAndLeadsToTheNext()
    {
        var player = NewPlayer();
        var stage = NewStage(moves: 6);
        stage.missionInfo =
        [
            new() { type = MissionType.OrderN, kind = MissionKind.Red, count = 1 },
            new() { type = MissionType.OrderN, kind = MissionKind.Blue, count = 1 },
        ];
        Play(stage);
        while (Match.m_MatchState == MatchState.Playing) MoveByHint();
        Until(static () => Shown<PopupGameWin>() is not null);
        Assert.Equal(5, player.match3Data.level);

        // Each move left pays 5 coins on top of 150: with 4 left that is 170, and the player ends
        // with 270.
        var bonus = GameManager.RemainingMove * 5 + 150;
        // The button takes no touches while the popup is still coming in. It is then pressed
        // twice, and the reward must be paid once all the same.
        Until(static () => Shown<PopupGameWin>()!.ContinueGroup.BlocksTouches);
        Shown<PopupGameWin>()!.OnPressContinue();
        Shown<PopupGameWin>()!.OnPressContinue();
        Until(static () => Shown<PopupGameStart>() is not null);
        Assert.Equal((100 + bonus, 61), (player.cointCount, player.gemCount));
        Assert.Empty(Errors);
    }

    /// <summary>Moves are offered when it has landed, so that the offer has the same number as the counter.</summary>
    [Fact]
    public void APieceCountsForItsGoalWhileItStillFliesThere()
    {
        NewPlayer();
        Play(NewStage());
        // Without moves left, the Mission step has to end in the offer, and the piece is still on
        // its way at that moment.
        Match.m_CSD.limit_Move = 0;
        MissionManager.Instance.MissionApply(Match.m_ListBoard[0].m_Item!.Owner, MissionType.OrderN, MissionKind.Red, 1);
        // The goal itself counts at once, while the number on screen waits for the piece to land.
        Assert.Equal((998, 999), Counts());
        Match.SetStep(StepType.Mission);
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        Assert.Equal((998, 998), Counts());

        static (int Left, int Shown) Counts() => (Match.Goals[0].Left, MissionManager.Instance.List_MsInfo_UI[0].count);
    }

    /// <summary>Two specials carry jam to the last cell that lacks it as they are swapped, before the move is over.</summary>
    [Fact]
    public void TheMoveThatWinsPaysNoCoin()
    {
        NewPlayer();
        var stage = NewStage(moves: 6);
        (stage.items[40], stage.items[41]) = (ItemType.Line_X, ItemType.Line_Y);
        (stage.isJamMission, stage.missionInfo) = (true, [new() { type = MissionType.Jam, kind = MissionKind.Jam, count = 1 }]);
        // Jam lies everywhere but on cell 42, which is in the same row as the two specials at 40
        // and 41.
        for (var i = 0; i < stage.panels.Length; i++)
            if (i != 42) stage.panels[i].listinfo.Add(new() { paneltype = PanelType.Jam, defence = -1 });
        Play(stage);
        Assert.Null(LevelDeal.Won);
        Match.Switching(Match.m_ListBoard[40].m_Item!, Match.m_ListBoard[41].m_Item!);
        Until(static () => LevelDeal.Won is not null);
        // One of six moves is used, so 5 * 5 + 150 = 175 coins. A win that came before the move
        // was counted would pay 180.
        Assert.Equal((175, true), (LevelDeal.Won!.Coins, LevelDeal.HasMoved));
    }

    /// <summary>Only the party waits for whoever is in the settings by then.</summary>
    [Fact]
    public void ALevelIsWonBehindTheSettingsAndOnce()
    {
        var player = NewPlayer();
        player.match3Data.level = 28;
        GameScenes.Register();
        // It has to be there to hear of the scene.
        _ = LoadSceneManager.Instance;
        Scenes.Load(LoadSceneUtility.Match3SceneName);
        // The whole scene is loaded here instead of a bare board, so the test waits until it takes
        // touches and no popup is open.
        Until(static () => ReferenceEquals(LevelEngines.Current, Match) && Match is { m_CSD: not null, TakesTouches: true } && PopupSystem.Instance?.IsShowingPopup() is false);
        // With no goal left, the next Mission step wins the level.
        foreach (var goal in MissionManager.Instance.List_MsInfo_PC) goal.count = 0;
        World.First<CurrencyUIView>()!.settingButton.Clicked.Call();
        Assert.NotNull(Shown<PopupSetting>());
        Match.SetStep(StepType.Mission);
        Steps(180);
        // The level is already counted while the settings are open, but the party has not begun.
        Assert.Equal((29, true), (player.match3Data.level, Shown<PopupGameComplete>() is null));
        Shown<PopupSetting>()!.GoBack();
        Until(static () => Shown<PopupGameWin>() is not null);
        // The popup that follows must not count the level again.
        Assert.Equal(29, player.match3Data.level);
    }

    /// <summary>Pieces that cannot be stirred into a move are nobody's fault.</summary>
    [Fact]
    public void AStuckBoardCostsNoLifeAndIsOfferedAgain()
    {
        var player = NewPlayer();
        player.WinStreakCount = 3;
        Play(NewStage());
        // A move is made first, so that the level has really been played when it fails.
        MoveByHint();
        Match.SetStep(StepType.Fail);
        Until(static () => Shown<PopupGameStart>() is not null);
        // Neither a life nor the row of wins is lost, although the level ended in the Fail step.
        Assert.Equal((5, 3), (player.stamina.count, player.WinStreakCount));
    }

    /// <summary>The explosion lasts long enough for them to come.</summary>
    [Fact]
    public void SettingsThatAreAskedForWhileABombExplodesDoNotLoseTheLevelTwice()
    {
        NewPlayer();
        Play(NewStage());
        MissionManager.Instance.TimeBombOver = Match.m_ListBoard[0].m_Item;
        // The bomb starts to explode in this step, and the settings open before it is over.
        Match.SetStep(StepType.Mission);
        Match.StandStillDuring(PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open()!);
        Steps(180);
        // The explosion would have ended by now, so it is the open settings that hold the offer
        // back.
        Assert.Null(Shown<PopupGameOutOfMoves>());
        Shown<PopupSetting>()!.GoBack();
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        Assert.Contains(Texts.Of("level.bomb"), Shown<PopupGameOutOfMoves>()!.Owner.GetAllBelow<Label>().Select(static label => label.Text));
        // The offer must stay the same object. A second one would mean that the loss was handled
        // twice.
        var offer = Shown<PopupGameOutOfMoves>();
        Steps(180);
        Assert.Same(offer, Shown<PopupGameOutOfMoves>());
    }

    [Fact]
    public void MovesThatRanOutCanBeBoughtOnceMoreBeforeALifeIsLost()
    {
        var player = NewPlayer();
        Play(NewStage(moves: 1));
        MoveByHint();
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        Shown<PopupGameOutOfMoves>()!.ContinueWithGem();
        Until(static () => Match.TakesTouches);
        // Going on costs 50 of the 60 gems and gives five moves.
        Assert.Equal((5, 10, ""), (Match.m_CSD.LimitMove, player.gemCount, player.nextDiscountOutOfMoveTime));

        // The five bought moves are used up, and the offer comes a second time. It cannot be
        // closed at once, so the test waits for that before giving up.
        for (var i = 0; i < 5; i++) MoveByHint();
        Until(static () => Shown<PopupGameOutOfMoves>()?.CanClose() is true);
        Shown<PopupGameOutOfMoves>()!.GiveUp();
        Until(static () => Shown<PopupGameLose>() is not null);
        // The life is taken only now, and the second offer has cost no gems.
        Assert.Equal((4, 10), (player.stamina.count, player.gemCount));
        // A stage that is lost again and again gets easier.
        Assert.Equal(1, GameManager.Instance.m_GameData.SSD_GetData(Match.m_StageIndex).FailCount);
        Assert.Empty(Errors);
    }

    /// <summary>Also with endless lives, when nothing is at stake.</summary>
    [Fact]
    public void WhoComesBackFromTheShopFindsTheOfferAsHeLeftIt()
    {
        var player = NewPlayer();
        // Without gems, wanting to go on leads to the shop instead of buying moves.
        player.gemCount = 0;
        player.stamina.AddInfinity(600);
        Play(NewStage(moves: 1));
        MoveByHint();
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        // An offer that appears by itself may be hit by a tap meant for the board, so it counts as
        // a surprise. When the player comes back from the shop it is expected, and touches need
        // not be held off.
        Assert.True(HastyTouches.IsSurprise);
        Until(static () => Shown<PopupGameOutOfMoves>()!.buttonContinueAds.Item.Get<FadeGroup>()?.BlocksTouches is true);
        Shown<PopupGameOutOfMoves>()!.ContinueWithGem();
        Steps(60);
        // Escape closes the shop, and the offer has to come back in its place.
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        Assert.False(HastyTouches.IsSurprise);
    }

    [Fact]
    public void ALevelFarBehindTheRoadsEndIsNamedAndEasedLikeAnyOther()
    {
        const int Level = 10_003;
        NewPlayer();
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        BoardStage.Build(Level);
        // The title is filled in some time after the board is built, so its text is waited for.
        Until(static () => UI_ThreeMatch.Instance.Title.Text.Length > 0);
        Assert.Equal(Texts.Of("level.title", Level), UI_ThreeMatch.Instance.Title.Text);
        Settle();
        // The loss is taken directly, without playing. It must be recorded under the level's own
        // number, since that count makes a stage easier.
        Match.TakeLoss();
        Assert.Equal(1, GameManager.Instance.m_GameData.SSD_GetData(Level).FailCount);
        Assert.Empty(Errors);
    }
}
