/*
 * Tests single parts around the board: the shuffle, the interface of each game state, the frame of
 * the stage, effects and their ends, goals and buttons. Most tests change a stage from NewStage
 * and hand it to Play, which returns when the board rests; then they call one part directly and
 * step until its effect shows. The limits on steps, sizes and counts are what the parts must keep
 * to.
 */
using Velvet.BoardCore;
using Velvet.Extras;

namespace Velvet.Tests.Board;

public sealed class BoardPartsTests : BoardTest
{
    private sealed class Root : UI_Base;

    /// <summary>A board without a move is repainted; of six colours the last one would else have a sixth of it.</summary>
    [Fact]
    public void AShuffleDealsTheRareColourSeldom()
    {
        Play(NewStage());
        Match.m_AppearColor.Add(ColorType.ORANGE);
        Match.m_CrazyColorProb = 3;
        var rare = 0;
        for (var i = 0; i < 4; i++)
        {
            // Columns beside each other share no colour.
            foreach (var cell in Match.m_ListBoard) cell.m_Item!.SetColor((ColorType)(1 + cell.X % 2 + 2 * (cell.Y % 3)));
            // True means that no move is left. Even columns hold colours 1, 3 and 5 by row and odd
            // ones 2, 4 and 6, so no swap of neighbours brings three alike together.
            Assert.True(Match.ShufflingCheck());
            // Settle steps on through this state, so the new colours are dealt before they are
            // counted.
            Match.SetMatchState(MatchState.Shuffling);
            Settle();
            rare += Match.m_ListBoard.Count(static cell => cell.m_Item!.m_Color == ColorType.ORANGE);
        }
        // Four shuffles deal four times all cells. An even share would be about a sixth of them; a
        // tenth is the most allowed, and at least one orange must turn up.
        Assert.InRange(rare, 1, MatchDefine.Cells * 4 / 10);
    }

    [Fact]
    public void EachStateHasItsInterfaceAndOneWithoutIsTheMainState()
    {
        Play(NewStage());
        var (game, map) = (GameManager.Instance, new Root { m_GameState = GAMESTATE.WorldMap });
        _ = new SceneObject("Map") { map };
        game.m_UIRootInfo.Add(map);
        Assert.Equal(GAMESTATE.ThreeMatch, game.GetGameState());

        game.SetGameState(GAMESTATE.WorldMap);
        Assert.Equal((true, false, GAMESTATE.WorldMap), (map.Owner.Active, UI_ThreeMatch.Instance.Owner.Active, game.GetGameState()));

        // No root is registered for this state, so both known roots go dark and the game reports
        // Main.
        game.SetGameState(GAMESTATE.CarPort);
        Assert.Equal((false, false, GAMESTATE.Main), (map.Owner.Active, UI_ThreeMatch.Instance.Owner.Active, game.GetGameState()));
    }

    [Fact]
    public void TheLevelOfTheSceneStandsInItsFrame()
    {
        _ = new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -50) }) { new Camera() };
        // The level is given to the build and StartGame is not called, so the scene has to start
        // it by itself.
        BoardStage.Build(3);
        Steps(30);
        Assert.All(Match.m_ListBoard, static cell => Assert.Equal(MatchDefine.BoardWidth * cell.X, Match.GameField.Transform.PointToLocal(cell.GetBoardPos()).X, 0.01f));
    }

    [Fact]
    public void BlocksEndWhereTheFirstAndTheLastRowOfTheStageBegin()
    {
        var stage = NewStage();
        // Empties rows 0 and 1, which makes row 2 the first row of the stage.
        foreach (var cell in stage.panels.Take(2 * MatchDefine.MaxX)) cell.listinfo = [new() { paneltype = PanelType.Default_Empty }];
        Play(stage);
        // Both strips begin at the same place, so the distance between them afterwards is the work
        // of UIBlock.
        var (top, bottom) = (RectTransform.At(0, 0, 1080, 200), RectTransform.At(0, 0, 1080, 200));
        UI_ThreeMatch.Instance.Owner.Add(new SceneObject("Blocks", new RectTransform().Fill())
        {
            new UIBlock { Top_spr = top, Bottom_spr = bottom },
            new SceneObject("Top", top),
            new SceneObject("Bottom", bottom),
        });
        var cells = Velvet.Ui.ScreenPlace.PointOf(Match.GetBoard(0, 2)!.GetBoardPos()).Y - Velvet.Ui.ScreenPlace.PointOf(Match.GetBoard(0, 8)!.GetBoardPos()).Y;
        // Rows 2 and 8 lie six rows apart from centre to centre, but the stage spans seven rows.
        // The 200 is half the height of each strip. With rows 100 high, cells is 600 and the
        // strips must be 700 + 200 = 900 apart.
        Assert.Equal(cells / 6 * 7 + 200, top.AnchoredPosition.Y - bottom.AnchoredPosition.Y, 0.5f);
    }
    [Fact]
    public void ATrailEndsWithItsFlightAlthoughTheButterflyIsNeededAgainAtOnce()
    {
        Play(NewStage());
        var cell = Match.GetBoard(4, 4)!;
        AbilityManager.Instance.Ability_Butterfly(cell, ColorType.RED, ItemType.None);
        var butterfly = World.First<ButterFlyItem>()!;
        Until(() => !butterfly.Owner.Active);
        // The same object comes back, so a trail that watched only whether its butterfly is active
        // would go on with the new one.
        Assert.Same(butterfly, cell.CreateItem(ItemType.Butterfly, ColorType.RED));
        Settle();
        Steps(120);
        Assert.Empty(World.All<ParticleManager>());
    }

    [Fact]
    public void AScoreGoalTellsWhatIsMissing()
    {
        var stage = NewStage();
        (stage.isScoreMission, stage.missionInfo) = (true, [new() { type = MissionType.Score, kind = MissionKind.Score, count = 150 }]);
        Play(stage);
        var number = UI_ThreeMatch.Instance.GoalRow.GetBelow<Label>()!;
        Match.ScoreTextShow(60, null, ColorType.None);
        // Of 150 points 60 are made, so 90 are missing. The next 100 go past the goal, which shows
        // 0 and not -10, and hides the number.
        Assert.Equal("90", number.Text);
        Match.ScoreTextShow(100, null, ColorType.None);
        Assert.Equal(("0", false), (number.Text, number.Owner.ActiveInScene));
    }

    [Fact]
    public void TheOlderButtonsEndALevelAndBeginItAnew()
    {
        PlayerData.current = new();
        PlayerData.current.match3Data.Repair();
        Play(NewStage());
        Match.StartGame(1);
        Settle();
        // One move less than the stage grants, so that the full number further down can only come
        // from a new start.
        Match.m_CSD.limit_Move--;
        UI_ThreeMatch.Instance.ButtonClick(new("Button_Start"));
        Settle();
        Assert.Equal(DataManager.LoadStage(1)!.limit_Move, Match.m_CSD.LimitMove);
        UI_ThreeMatch.Instance.ButtonClick(new("Button_End"));
        // The end button fails the level for want of moves, although moves are left.
        Assert.Equal((MatchState.GameFail, FailType.Limit_Move), (Match.m_MatchState, MissionManager.Instance.m_FailType));
    }

    [Fact]
    public void AChargeThatNoShotFollowsClosesByItself()
    {
        Play(NewStage());
        EffectManager.Instance.GetLineEffect().CombineBrust_Sprite1(Vector3.Zero, ColorType.RED, cross: false);
        var steps = Until(static () => World.First<LineEffect>() is null);
        // Until gives the number of steps it took; times Clock.Delta these are seconds, and the
        // effect must close after 1.65 of them, give or take 0.05.
        Assert.Equal(1.65f, steps * Clock.Delta, 0.05f);
    }

    [Fact]
    public void AnOwlThatHasDoneItsWorkVanishes()
    {
        Play(NewStage());
        var cell = Match.GetBoard(4, 4)!;
        var owl = cell.GenItem(ItemType.Ghost)!;
        AbilityManager.Instance.Hammer(cell, null);
        var size = 1f;
        Until(() =>
        {
            // Read only while the owl is active, so the last value is its size just before it
            // vanishes. It begins at 1, so an owl that goes without shrinking fails the test.
            if (owl.Owner.Active) size = owl.Look.Transform.LocalScale.X;
            return !owl.Owner.Active;
        });
        Assert.Equal(0, size, 0.01f);
    }

    [Fact]
    public void EveryKeyFliesInALightOfTheSameSize()
    {
        var stage = NewStage();
        // The cage takes two hits, one for each key light that is measured.
        stage.panels[0].listinfo.Add(new() { paneltype = PanelType.Bottle_Cage, defence = 2 });
        Play(stage);
        var key = (KeyItem)Match.GetBoard(4, 4)!.CreateItem(ItemType.Key, ColorType.RED)!;
        var first = Light();
        // The first light has to be gone, or World.First could find it again instead of the
        // second.
        Steps(180);
        Assert.Equal(first, Light());

        float Light()
        {
            Velvet.BoardCore.Board.m_ListBottlePanel[0].BottleBrust(key);
            return World.First<ParticleManager>()!.Transform.Scale.X;
        }
    }
}
