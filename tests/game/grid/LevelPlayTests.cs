using JxCore;
using Popup;
using Velvet.App;
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Popups;

namespace Velvet.Tests.Grid;

/// <summary>A level as a player meets it: touches, swaps, win and loss.</summary>
public sealed class LevelPlayTests : GridTest
{
    private const string RedGoal = """{"moves": 3, "targets": [{"type": 3, "subType": 1, "color": 1, "num": NUM}], "props": []}""";

    /// <summary>Dragging the red one down makes three; the green one to its right does nothing.</summary>
    private static readonly string[] Rows = ["g b y r y b", "b g g b r r", "y y b g b y", "g b y y g g"];

    private static TouchSimulator Finger => Controller.currGridView!.toucher!;
    private static LevelModel Level => Controller.level;

    [Fact]
    public void ADragThatMatchesCostsAMoveAndAnotherOneComesBack()
    {
        Begin(goal: 90);
        Drag((3, 0), (3, 1));
        Until(static () => Controller.IsOperatable());
        Assert.Equal((3, ElementColor.Green), (Level.moves, Board[3, 0]!.element!.color));
        Assert.Equal(0, Controller.currGridView!.GetElement(Board[3, 0]!.element)!.Transform.LocalPosition.X);
        Drag((3, 3), (2, 3));
        Until(static () => Controller.IsOperatable());
        Assert.Equal((2, 3), (Level.moves, Level.targets[0].numElim));
    }

    [Fact]
    public void TwoTapsSwapNeighboursAndTwoQuickOnesSetABombOff()
    {
        Begin(goal: 90, new() { [(0, 0)] = """{"element": {"type": 2, "subType": 1}}""" });
        Tap(3, 3);
        Tap(2, 3);
        Until(static () => Controller.IsOperatable());
        Assert.Equal(2, Level.moves);
        Tap(0, 0);
        Steps(70);
        Tap(0, 0);
        Assert.Equal(2, Level.moves);
        Tap(0, 0);
        Until(static () => Controller.IsOperatable());
        Assert.Equal(1, Level.moves);
    }

    [Fact]
    public void AWinIsPaidOnceAlsoWhenItsFinaleIsSkipped()
    {
        var player = Begin(goal: 3);
        Drag((3, 3), (2, 3));
        Until(static () => Shown<PopupGameComplete>() is not null);
        Until(static () => Shown<PopupGameComplete>() is null);
        Steps(30);
        Controller.SkipJammingTime();
        Controller.SkipJammingTime();
        Until(static () => Shown<PopupGameWin>() is not null);
        Until(static () => Shown<PopupGameWin>()!.ContinueGroup.BlocksTouches);
        var reward = Controller.cashReward;
        Shown<PopupGameWin>()!.OnPressContinue();
        Steps(60);
        Assert.Equal((20, 100 + reward), (player.match3Data.level, player.cointCount));
        Assert.InRange(reward, 100, 1000);
    }

    [Fact]
    public void BoughtMovesGoOnWithALostLevel()
    {
        Begin(goal: 90);
        Level.moves = 1;
        Drag((3, 3), (2, 3));
        Until(static () => Shown<PopupGameOutOfMoves>() is not null);
        Assert.False(Controller.IsOperatable());
        Shown<PopupGameOutOfMoves>()!.ContinueWithGem();
        Until(static () => Controller.IsOperatable());
        Assert.Equal(5, Level.moves);
    }

    private static T? Shown<T>() where T : PopupBase => World.First<T>();

    private PlayerData Begin(int goal, Dictionary<(int, int), string>? more = null)
    {
        var player = PlayerData.current = new() { cointCount = 100, gemCount = 60, match3Data = { level = 19 }, stamina = { count = 5 } };
        player.match3Data.Repair();
        var level = new SmallLevel(Rows) { Level = RedGoal.Replace("NUM", $"{goal}") };
        foreach (var ((row, col), record) in more ?? []) level[row, col] = record;
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(level.Create());
        Until(static () => LevelController.current?.IsOperatable() is true);
        return player;
    }

    private static void Until(Func<bool> condition)
    {
        for (var i = 0; i < 6000 && !condition(); i++) World.Step();
        Assert.True(condition());
    }

    private static void Tap(int row, int col)
    {
        Finger.Began.Call(new(col, row));
        Finger.Ended.Call(new(col, row));
    }

    private static void Drag((int Row, int Col) from, (int Row, int Col) to)
    {
        Finger.Began.Call(new(from.Col, from.Row));
        Finger.Moved.Call(new(to.Col, to.Row));
        Finger.Ended.Call(new(to.Col, to.Row));
    }
}
