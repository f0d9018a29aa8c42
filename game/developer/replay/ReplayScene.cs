using Velvet.GridCore;

namespace Velvet.Developer;

/// <summary>Plays back the level that was played last: each board as it came to rest, and each swap between two of them.</summary>
public sealed partial class ReplayScene : Component
{
    /// <summary>Milliseconds in which two pieces change places.</summary>
    private const float ExchangeTotalTime = 400;

    private static readonly (int, int) Nowhere = (-1, -1);

    private readonly List<RoundData> roundDataList = [];
    private IReadOnlyList<GridStateItem> states = [];
    private IReadOnlyList<OperationItem> operations = [];

    /// <summary>How many rounds have been shown.</summary>
    private int curRoundId;

    /// <summary>Where the playback is, in milliseconds of the level.</summary>
    private double clock;
    private Exchange? operation;
    private bool showsSwaps;

    static ReplayScene() => World.OnReset(static () => Instance = null);

    public static ReplayScene? Instance { get; private set; }

    public required ReplayBoard Board { get; init; }
    public bool IsPlaying { get; private set; }
    public float PlaySpeed { get; set; } = 1;

    /// <summary>Milliseconds until something happens.</summary>
    public double UntilNext => Next is { } next ? Math.Max(0, next.roundTime - clock) : 0;
    public double Time => clock;
    public int Shown => curRoundId;
    public IReadOnlyList<RoundData> Rounds => roundDataList;
    public RoundData? Next => curRoundId < roundDataList.Count ? roundDataList[curRoundId] : null;

    /// <summary>The board that is seen.</summary>
    public GridStateItem? State { get; private set; }

    private static GamePlayTracker? Tracker => GamePlayTracker.Instance;

    /// <summary>
    /// Begins with the first board; nothing happens when no level was written down. Only the last level is kept, and always shown from its beginning,
    /// whatever level and time are asked for.
    /// </summary>
    public void StartGameReplay(int level = 0, long time = 0)
    {
        StopGameReplay();
        if (Tracker is not { ReplayDataGridState: [var first, ..] } tracker) return;
        (states, operations) = (tracker.ReplayDataGridState, tracker.ReplayDataOperation);
        if (first.roundId != 1) JxDebug.LogError("StartGameReplay error: first round is not grid state!");
        RefreshRoundDataList();
        (IsPlaying, clock) = (true, first.time);
        Play(roundDataList[0]);
    }

    public void StopGameReplay()
    {
        (IsPlaying, operation, State, curRoundId) = (false, null, null, 0);
        Board.Clear();
    }

    /// <summary>Does not wait for what comes next.</summary>
    public void NextStep()
    {
        if (Next is not { } next) return;
        End();
        clock = next.roundTime;
        Play(next);
    }

    /// <summary>Goes back by a round, to the board that lay there then.</summary>
    public void PriorStep()
    {
        if (curRoundId < 2) return;
        operation = null;
        curRoundId--;
        var shown = roundDataList.FindLastIndex(curRoundId - 1, static round => round.roundType is RoundType.State);
        clock = roundDataList[curRoundId - 1].roundTime;
        Show(states[roundDataList[Math.Max(0, shown)].subId]);
    }

    /// <summary>Stands still, or goes on.</summary>
    public void Hold(bool held) => IsPlaying = !held && Next is not null;

    /// <summary>Shows all swaps that are possible.</summary>
    public void Pause() => ShowSwaps(true);

    /// <summary>Shows only the next one.</summary>
    public void Continue() => ShowSwaps(false);

    protected override void OnCreate() => Instance = this;
    protected override void OnFirstFrame() => StartGameReplay();

    protected override void OnFrame()
    {
        if (!IsPlaying) return;
        var passed = Clock.Delta * 1000 * PlaySpeed;
        if (operation is { } running)
        {
            if (!running.Move(passed)) End();
            return;
        }
        clock += passed;
        if (Next is not { } next) IsPlaying = false;
        else if (clock >= next.roundTime)
        {
            clock = next.roundTime;
            Play(next);
        }
    }

    /// <summary>All rounds in their order, whichever list holds them.</summary>
    private void RefreshRoundDataList()
    {
        roundDataList.Clear();
        roundDataList.AddRange(states.Select(static (state, index) => new RoundData(state.roundId, RoundType.State, state.time, index)));
        roundDataList.AddRange(operations.Select(static (done, index) => new RoundData(done.roundId, RoundType.Operation, done.time, index)));
        roundDataList.Sort(static (one, other) => one.roundId.CompareTo(other.roundId));
    }

    private void Play(RoundData round)
    {
        curRoundId++;
        var isState = round.roundType is RoundType.State;
        if (round.roundId != curRoundId)
            JxDebug.LogError($"StartGameReplay error: {(isState ? "state round is not grid state" : "operation round is not operation")}!");
        if (isState) Show(states[round.subId]);
        else operation = Exchange.Of(operations[round.subId], Board);
    }

    private void Show(GridStateItem state)
    {
        State = state;
        Board.Show(state, Tracker!.GridRangeRow, Tracker.GridRangeCol);
        Mark();
    }

    private void End()
    {
        operation?.Finish();
        operation = null;
        // After a refused swap the same board waits for the next one.
        if (Next is { roundType: RoundType.Operation }) Mark();
        else Board.HideMarks();
    }

    private void ShowSwaps(bool all)
    {
        showsSwaps = all;
        Mark();
    }

    private void Mark()
    {
        Board.HideMarks();
        if (State is not { } state) return;
        var coming = Next is { roundType: RoundType.Operation } next && operations[next.subId] is { OperType: OperationItem.Swap } swap
            ? ((swap.c1, swap.r1), (swap.c2, swap.r2)) : (Nowhere, Nowhere);
        for (var i = 0; showsSwaps && i + 1 < state.swapable.Count; i += 2)
        {
            var (one, other) = (Local(state.swapable[i]), Local(state.swapable[i + 1]));
            if ((one, other) != coming && (other, one) != coming) Board.Mark(one, other, isNext: false);
        }
        if (coming != (Nowhere, Nowhere)) Board.Mark(coming.Item1, coming.Item2, isNext: true);

        (int, int) Local((int Column, int Row) cell) => (cell.Column - state.Start.col, cell.Row - state.Start.row);
    }

    /// <summary>Two pieces on their way, and back again when the swap was refused. What moves nothing only takes its time.</summary>
    private sealed class Exchange(SceneObject? one, SceneObject? other, bool isRefused)
    {
        private readonly Vector3 from = one?.Transform.LocalPosition ?? default, to = other?.Transform.LocalPosition ?? default;
        private readonly float length = isRefused ? 2 * ExchangeTotalTime : ExchangeTotalTime;
        private float passed;

        public static Exchange Of(OperationItem done, ReplayBoard board)
        {
            if (done.OperType is OperationItem.Swap) return new(board.PieceAt(done.r1, done.c1), board.PieceAt(done.r2, done.c2), !done.success);
            if (done.OperType is OperationItem.Prop) board.ShowProp(done.r1, done.c1, done.propIdx);
            return new(null, null, false);
        }

        /// <summary>False when it is over.</summary>
        public bool Move(float milliseconds)
        {
            passed = MathF.Min(passed + milliseconds, length);
            Place(passed <= ExchangeTotalTime ? passed / ExchangeTotalTime : 2 - passed / ExchangeTotalTime);
            return passed < length;
        }

        public void Finish() => Place(isRefused ? 0 : 1);

        private void Place(float share)
        {
            if (one != null) one.Transform.LocalPosition = Vector3.Lerp(from, to, share).WithZ(from.Z);
            if (other != null) other.Transform.LocalPosition = Vector3.Lerp(to, from, share).WithZ(to.Z);
        }
    }
}
