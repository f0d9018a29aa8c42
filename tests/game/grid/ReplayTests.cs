/*
 * Checks that a played level can be recorded, written as text, read back and stepped through in a
 * ReplayScene. The constructor puts one tracker into the scene beside the object pools and steps
 * the world once. Except for the test of a single cell's number, the tests then call PlayTwoMoves,
 * which leaves three boards and two moves in that tracker. A ReplayScene made afterwards shows the
 * tracker's own board objects, so each test records first and builds the scene after.
 */
using Velvet.Assets;
using Velvet.Developer;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

/// <summary>An attempt that was written down, and what the replay makes of it.</summary>
public sealed class ReplayTests : GridTest
{
    private readonly GamePlayTracker tracker = new();

    public ReplayTests()
    {
        _ = new SceneObject("Tracker") { tracker };
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        World.Step();
    }

    [Fact]
    public void ACellIsANumber()
    {
        var row = new SmallLevel("r g", "g r").Create();
        Play(row);
        var green = Cells().First(static cell => cell.element!.color is ElementColor.Green);
        // The sum is 196865, or 0x30101. Existence, type and colour are read back out of this one
        // number, and a missing cell gives 0.
        Assert.Equal(1UL + (1 << 8) + (3 << 16), CellWord.Of(green).Bits);
        Assert.Equal((true, ElementType.Jelly, ElementColor.Green), (CellWord.Of(green).Exists, CellWord.Of(green).Type, CellWord.Of(green).Color));
        Assert.Equal(0UL, CellWord.Of(null).Bits);
    }

    [Fact]
    public void AnAttemptComesBackFromItsText()
    {
        PlayTwoMoves();
        tracker.UploadGamePlayTrack(GameResult.Quit);
        Assert.Matches(@"^0\((\d+/\d+ ; )+\)\(0\)$", tracker.target);
        var text = tracker.GetJSONData(GameResult.Quit).ToString();

        var reader = new GamePlayTracker();
        var entry = JxJSONObject.CreateDict();
        // The record goes in as a string under "snapshot", not as a nested object, and the reader
        // takes a list of such entries.
        entry.Add("snapshot", text);
        reader.ReplayDataJObj = JxJSONObject.CreateList();
        reader.ReplayDataJObj.Add(entry);
        reader.ParseJSONData();
        // Writing the parsed record again has to give the same text, so a value lost or changed
        // while reading shows up here.
        Assert.Equal(text, reader.GetJSONData(GameResult.Quit).ToString());
        Assert.Equal(tracker.ReplayDataGridState[0].State, reader.ReplayDataGridState[0].State);
    }

    /// <summary>Boards and moves follow one another; the way back leads to the board with which the level began.</summary>
    [Fact]
    public void AReplayStepsBackToTheFirstBoard()
    {
        PlayTwoMoves();
        var replay = new ReplayScene { Board = new() };
        _ = new SceneObject("Board") { replay.Board };
        _ = new SceneObject("Replay") { replay };
        World.Step();
        // The replay starts on round 1, so Count - 1 steps reach the last round: with three
        // rounds, 2 and 3. As many steps lead back.
        for (var round = 2; round <= replay.Rounds.Count; round++) replay.NextStep();
        Assert.Same(tracker.ReplayDataGridState[^1], replay.State);
        Assert.Equal((null, GameResult.Quit), (replay.Next, tracker.Result));
        for (var round = replay.Rounds.Count; round > 1; round--) replay.PriorStep();
        Assert.Same(tracker.ReplayDataGridState[0], replay.State);
        Assert.Equal((1, Cells().Count(static cell => cell.available)), (replay.Shown, Cells().Count(cell => replay.Board.PieceAt(cell.row, cell.col) is not null)));
        Assert.Empty(Errors);
    }

    /// <summary>On a board that does not begin in the corner, too.</summary>
    [Fact]
    public void ABoosterIsSeenOnItsCell()
    {
        PlayTwoMoves();
        var cell = Cells().First(static cell => cell.CanUseProp(PropsType.Spoon));
        Engine.UseProps(PropsType.Spoon, cell);
        Settle();
        var replay = new ReplayScene { Board = new() };
        _ = new SceneObject("Board") { replay.Board };
        _ = new SceneObject("Replay") { replay };
        World.Step();
        // Single fails unless exactly one booster was recorded. Its roundId is the round at which
        // to stop, for one step later the spoon is gone.
        var used = tracker.ReplayDataOperation.Single(static done => done.OperType is OperationItem.Prop).roundId;
        while (replay.Shown < used) replay.NextStep();
        var spoon = World.Find("PropSpoon")!.Transform.LocalPosition;
        // The spoon lies relative to the corner of the active range, x for the column and y for
        // the row: row 5, column 3 in a range from row 3, column 2 gives y 2, x 1.
        Assert.Equal((cell.row - Board.activeRange.minRow, cell.col - Board.activeRange.minCol), ((int)spoon.Y, (int)spoon.X));
        replay.NextStep();
        World.Step();
        Assert.Null(World.Find("PropSpoon"));
    }

    [Fact]
    public void AfterARefusedSwapTheNextOneIsMarked()
    {
        PlayTwoMoves();
        for (var swap = 0; swap < 2; swap++)
        {
            // At 60 steps a second this is five seconds, which keeps the refused swaps apart in
            // time.
            Steps(300);
            tracker.TrackExchangeOperation(0, 0, 0, 1, success: false);
        }
        var replay = new ReplayScene { Board = new() };
        _ = new SceneObject("Board") { replay.Board };
        _ = new SceneObject("Replay") { replay };
        World.Step();
        while (replay.Shown < replay.Rounds.Count - 1) replay.NextStep();
        Steps(100);
        Assert.Equal((replay.Rounds.Count - 1, true), (replay.Shown, World.Find("Swap") is not null));
    }

    private void PlayTwoMoves()
    {
        Play(RandomPlayTests.Load(1));
        tracker.StartTrackGamePlay();
        // Marked unstable once tracking runs, so that Settle works through the board again before
        // the first move.
        Engine.isStable = false;
        Settle();
        for (var move = 0; move < 2; move++)
        {
            var pair = Engine.GetAllSwapablePairs(Board.activeRange)![0];
            Controller.Swap(pair.activeCell, pair.passiveCell);
            Steps(20);
            Settle();
        }
        // One board before the first move and one after each: 1 + 2 = 3.
        Assert.Equal((3, 2), (tracker.ReplayDataGridState.Count, tracker.ReplayDataOperation.Count));
    }
}
