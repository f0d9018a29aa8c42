using Popup;
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

/// <summary>The first level of the board, with everything that players see and touch.</summary>
public sealed class LessonTests : GridTest
{
    private const int FirstLevel = 19, LessonOfMoves = 26, LateLevel = 32;

    private static TutorManager Lessons => TutorManager.Instance!;

    [Fact]
    public void OnlyTheTaughtSwapIsTaken()
    {
        Begin(FirstLevel);
        var (from, to) = (Lessons.CtrlList[0], Lessons.CtrlList[1]);
        var moves = Controller.level.moves;
        foreach (var cell in Cells().Where(static cell => cell.swapable))
            foreach (var next in new[] { Board.GetActiveCellAt(cell.row + 1, cell.col), Board.GetActiveCellAt(cell.row, cell.col + 1) })
                if (next is { swapable: true } && !(Lessons.CtrlList.Contains(cell) && Lessons.CtrlList.Contains(next))) Drag(cell, next);
        Assert.Equal((moves, true), (Controller.level.moves, TutorManager.isTutorAct));

        Drag(from, to);
        Rest();
        Assert.Equal(moves - 1, Controller.level.moves);
    }

    /// <summary>Below them lies the button of the shop.</summary>
    [Fact]
    public void WhoTouchesTheWordsOpensNothing()
    {
        Begin(FirstLevel);
        Steps(60);
        Tap(ScreenPlace.InPixels(World.First<tutoBtn>()!.BottomPanel).Center, steps: 4);
        Assert.Equal((false, true), (PopupSystem.Instance!.IsShowingPopup(), TutorManager.isTutorAct));
    }

    /// <summary>The shop lies where "Play" lay. Its upper edge is seen above the words.</summary>
    [Fact]
    public void NobodyIsSentFromALessonToTheShop()
    {
        GridStage.BuildScene(RandomPlayTests.Load(1), FirstLevel);
        World.Step();
        var shop = LevelBottomBar.current!.GetItem(PropsType.Shop)!;
        for (var taps = 0; taps < 80; taps++) Tap(ScreenPlace.InPixels((RectTransform)shop.Transform).Center, steps: 5);
        Steps(60);
        shop.Get<LevelBottomBarItem>()!.OnCliked();
        Assert.Equal((false, true), (PopupSystem.Instance!.IsShowingPopup(), TutorManager.isTutorAct));
    }

    /// <summary>Its steps follow one another: swaps after the board has come to rest, what is to be read after a touch.</summary>
    [Fact]
    public void ALessonEndsAndDoesNotComeAgain()
    {
        GameManager_N.Instance!.InitUser();
        Begin(FirstLevel);
        for (var step = 0; step < 3; step++)
        {
            Assert.True(TutorManager.isTutorAct, $"step {step + 1} does not come");
            if (Lessons.CtrlList.Count > 0) Drag(Lessons.CtrlList[0], Lessons.CtrlList[1]);
            else Lessons.TutoDone();
            Rest();
        }
        Assert.False(TutorManager.isTutorAct);
        Assert.False(Lessons.Teaches(FirstLevel));
    }

    [Fact]
    public void WhoTapsOnDuringASwapIsLedThroughWhatIsToBeRead()
    {
        Begin(FirstLevel);
        Drag(Lessons.CtrlList[0], Lessons.CtrlList[1]);
        Rest();
        Drag(Lessons.CtrlList[0], Lessons.CtrlList[1]);
        for (var taps = 0; taps < 40; taps++) Tap(new Vector2(Screen.Width, Screen.Height) / 2, steps: 11);
        Assert.False(TutorManager.isTutorAct);
    }

    /// <summary>The lesson itself goes on, and no settings open in its dark.</summary>
    [Fact]
    public void TheBackKeyClosesOnlyWhatLiesOverALesson()
    {
        Begin(FirstLevel);
        SettingsBar.Current!.SwitchActiveState(playSound: false);
        PopupPanelManager.Show<LevelQuit>();
        Steps(60);
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open();
        for (var presses = 0; presses < 4; presses++)
        {
            Steps(60);
            Pointer.Push(new(InputKind.Key, Key: Key.Escape));
            Steps(1);
        }
        Assert.Equal((false, false, true), (Attention.IsElsewhere, SettingsBar.Current.IsOpen, TutorManager.isTutorAct));
    }

    /// <summary>The spoon stays in the hand, as its lesson waits for it.</summary>
    [Fact]
    public void TheBackKeyClosesTheSettingsOverALessonOfABooster()
    {
        GameManager_N.Instance!.InitUser();
        Begin(FirstLevel);
        LevelController.current!.MustUsePropWhenShowTutor = true;
        var bar = LevelBottomBar.current!;
        bar.Press(bar.GetItem(PropsType.Spoon)!.Get<LevelBottomBarItem>()!);
        SettingsBar.Current!.SwitchActiveState(playSound: false);
        Steps(60);
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        Steps(1);
        Assert.Equal((false, PropsType.Spoon), (SettingsBar.Current.IsOpen, bar.activeProp));
    }

    /// <summary>The moves of an advert come before the board has settled, whose lesson fits its first swap alone.</summary>
    [Fact]
    public void WhoBeginsWithMoreMovesIsTaughtInTime()
    {
        Begin(FirstLevel, moreMoves: 3);
        Assert.Equal((Controller.level.originalMoves + 3, true), (Controller.level.moves, TutorManager.isTutorAct));
    }

    /// <summary>Whoever was never taught makes one special piece and uses it in a later level, and another in the next.</summary>
    [Fact]
    public void WhoComesLateIsTaughtWhereThePiecesTurnUp()
    {
        GameManager_N.Instance!.InitUser();
        Begin(LateLevel);
        var (from, to) = (Lessons.CtrlList[0], Lessons.CtrlList[1]);
        Drag(from, to);
        Rest();
        var piece = Assert.Single(Lessons.CtrlList);
        Assert.True(piece.element!.isBomb);
        Lessons.DoStep();
        Rest();
        Assert.False(TutorManager.isTutorAct);
        Assert.Single(Enumerable.Range(FirstLevel, LateLevel - FirstLevel), static level => UserModel.Current!.IsTutorPassed(level));
    }

    /// <summary>The move that makes a piece may draw a curtain over it: a lesson that asks for it would never end.</summary>
    [Fact]
    public void NobodyIsAskedToTouchWhatACurtainHides()
    {
        GameManager_N.Instance!.InitUser();
        Begin(LateLevel);
        var (from, to) = (Lessons.CtrlList[0], Lessons.CtrlList[1]);
        Drag(from, to);
        foreach (var cell in Cells().Where(cell => cell.col == from.col || cell.col == to.col)) cell.Curtain = new(new(isOpen: true), cell.row, cell.col);
        Rest();
        Assert.False(TutorManager.isTutorAct);
    }

    /// <summary>The lesson would wait for a touch on what has gone.</summary>
    [Fact]
    public void ABoosterOnTheTaughtPieceEndsItsLesson()
    {
        GameManager_N.Instance!.InitUser();
        Begin(LateLevel);
        Drag(Lessons.CtrlList[0], Lessons.CtrlList[1]);
        Rest();
        var bar = LevelBottomBar.current!;
        bar.Press(bar.GetItem(PropsType.Spoon)!.Get<LevelBottomBarItem>()!);
        Assert.True(bar.UsingProps(Assert.Single(Lessons.CtrlList)));
        Rest();
        Assert.False(TutorManager.isTutorAct);
        Assert.All(Cells(), static cell => Assert.True(Lessons.IsAllowMove(cell)));
    }

    [Fact]
    public void WhoHasLearntItAllIsLeftAlone()
    {
        GameManager_N.Instance!.InitUser();
        for (var level = FirstLevel; level <= LessonOfMoves; level++) UserModel.Current!.SetTutorPassed(level);
        Begin(LateLevel);
        Assert.False(TutorManager.isTutorAct);
    }

    /// <summary>It would lie below the veil and take the touches that the lesson asks for.</summary>
    [Fact]
    public void TheDrawerOfSettingsIsClosedDuringALesson()
    {
        Begin(FirstLevel);
        Drag(Lessons.CtrlList[0], Lessons.CtrlList[1]);
        Assert.False(TutorManager.isTutorAct);
        SettingsBar.Current!.SwitchActiveState(playSound: false);
        Rest();
        Assert.Equal((true, false), (TutorManager.isTutorAct, SettingsBar.Current.IsOpen));
        Pointer.Push(new(InputKind.Key, Key: Key.Escape));
        World.Step();
        Assert.False(SettingsBar.Current.IsOpen);
    }

    /// <summary>What was lifted over the veil goes back to its place, also when the player leaves in the middle.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhatWasLiftedGoesBack(bool isRead)
    {
        Begin(LessonOfMoves);
        var card = Lessons.GetTutorObj(TutorObj.Level)!["moves"]!.Transform;
        Assert.Equal("ActiveLayer", card.Parent!.Owner.Name);
        if (isRead) Lessons.TutoDone();
        else World.Destroy(World.First<TutorLayer>()!.Owner);
        // What the first step has said goes before the next one lifts the card again.
        Steps(12);
        Assert.Equal(isRead ? "ActiveLayer" : "TopBar", card.Parent!.Owner.Name);
        Assert.Equal(isRead, TutorManager.isTutorAct);
    }

    /// <summary>The lessons outlive the level: the next one would take no move.</summary>
    [Fact]
    public void WhoLeavesBeforeTheTaughtSwapCanMoveEverythingAgain()
    {
        Begin(FirstLevel);
        Assert.Contains(Cells(), static cell => !Lessons.IsAllowMove(cell));
        World.Destroy(World.First<TutorLayer>()!.Owner);
        World.Step();
        Assert.All(Cells(), static cell => Assert.True(Lessons.IsAllowMove(cell)));
    }

    private static void Begin(int level, int moreMoves = 0)
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(RandomPlayTests.Load(LevelRoad.OwnNumber(level)), level);
        World.Step();
        Controller.OnExtraMoveStart(moreMoves);
        Rest();
    }

    /// <summary>As a finger does it.</summary>
    private static void Drag(CellModel from, CellModel to)
    {
        Pointer.Push(new(InputKind.Down, OnScreen(from)));
        World.Step();
        Pointer.Push(new(InputKind.Move, OnScreen(to)));
        World.Step();
        Pointer.Push(new(InputKind.Up, OnScreen(to)));
        Steps(2);
    }

    private static Vector2 OnScreen(CellModel cell) => Camera.Main!.WorldToScreen(Controller.board!.PointToWorld(new(cell.col, cell.row, 0))).XY;

    /// <summary>Until the board rests, and the player could read or see what to do.</summary>
    private static void Rest()
    {
        Steps(200);
        Settle();
        Steps(200);
    }
}
