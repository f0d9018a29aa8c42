/*
 * Records one attempt as a sequence of board snapshots and player operations that share a single
 * round counter. `StartTrackGamePlay` clears the former attempt and opens recording,
 * `TrackGridState` and the operation methods append to it, and `UploadGamePlayTrack` closes it and
 * sums it up in `target`. Operations are stored relative to the corner that the latest snapshot
 * set, so a board has to be tracked before the moves made on it.
 */
using JxCore;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>
/// Writes down the attempt at a level in memory, board by board, so that the replay can show it. There only is one when
/// the game was started for developers; whoever has something to tell asks for <see cref="Instance"/>.
/// </summary>
public sealed partial class GamePlayTracker : Component
{
    private readonly List<GridStateItem> gridStateList = [];
    private readonly List<OperationItem> operationList = [];
    /// <summary>
    /// Cells in the board's own coordinates, row as x and column as y. A successful swap adds two
    /// entries, `TrackExchangeRecord` one.
    /// </summary>
    private readonly List<Vector2> exchangeRecord = [];
    private int[,] eliminateRecord = new int[0, 0], sideEliminateRecord = new int[0, 0];
    /// <summary>
    /// `roundId` numbers boards and operations together: a board 1, a swap 2, the next board 3.
    /// `startRow` and `startCol` are the first cell of the active range in the latest snapshot.
    /// </summary>
    private int roundId, startRow, startCol;
    private int suffleNum, failedOperation, usePropsNum, movesMax;
    private long startTimeStamp;
    private bool tracking, useStartProp;

    public static GamePlayTracker? Instance => SingleObject.Get<GamePlayTracker>();

    /// <summary>Off, nothing is written down.</summary>
    public bool active { get; set; } = true;

    /// <summary>The level that was played.</summary>
    public int LevelId { get; private set; }
    public int groudId { get; private set; }
    public int seedId { get; private set; }

    /// <summary>The attempt in a line.</summary>
    public string target { get; private set; } = "";

    public int CurrentLevel => GameManager_N.Instance?.currLevel ?? 0;
    public int UserLevel => UserModel.Current?.CurrMaxLevel ?? 0;
    public IReadOnlyList<GridStateItem> ReplayDataGridState => gridStateList;
    public IReadOnlyList<OperationItem> ReplayDataOperation => operationList;
    public IReadOnlyList<Vector2> ExchangeRecord => exchangeRecord;
    public int GridRangeRow { get; private set; }
    public int GridRangeCol { get; private set; }
    public GameResult Result { get; private set; }

    /// <summary>
    /// `active` is the switch from outside; `tracking` holds only from the start of an attempt to
    /// its end.
    /// </summary>
    private bool IsWriting => active && tracking;

    public int GetShuffleNum() => suffleNum;
    public int GetFailedOperation() => failedOperation;
    public int GetUsePropsNum() => usePropsNum;
    public int GetMaxMoves() => movesMax;
    public bool GetUseStartProp() => useStartProp;
    /// <summary>
    /// Starting an attempt sets this back to false, so it must be called after the start to count.
    /// </summary>
    public void UseStartProp() => useStartProp = true;

    /// <summary>A new attempt takes the place of the one before.</summary>
    public void StartTrackGamePlay()
    {
        if (!active || LevelController.current is not { level: { } level }) return;
        // Until somebody ends it, it counts as left.
        (roundId, startTimeStamp, tracking, Result) = (0, Now, true, GameResult.Quit);
        // Emptied in place, so whoever holds one of the read-only views sees the new attempt in
        // it.
        gridStateList.Clear();
        operationList.Clear();
        exchangeRecord.Clear();
        (suffleNum, failedOperation, usePropsNum, useStartProp) = (0, 0, 0, false);
        (LevelId, groudId, movesMax) = (level.id, GameConfig.Instance?.groupID ?? 0, level.moves);
        (eliminateRecord, sideEliminateRecord) = (Count(level.currGrid), Count(level.currGrid));
    }

    public void TrackGridState(GridModel? grid, LevelModel? level)
    {
        if (!IsWriting || grid is null) return;
        var area = grid.activeRange;
        (startRow, startCol) = (area.minRow, area.minCol);
        (GridRangeRow, GridRangeCol) = (Math.Min(area.rowSpan, GridStateItem.MAX_ROW), Math.Min(area.colSpan, GridStateItem.MAX_COL));
        var state = new GridStateItem { roundId = ++roundId, time = GetGameTimeFromLevelBegin(), Start = new(startRow, startCol) };
        // The stride is `MAX_COL` even on narrower boards, so row 2, column 3 is always at 2 * 12
        // + 3 = 27. Cells that are not available are written like missing ones.
        for (var row = 0; row < GridRangeRow; row++)
            for (var col = 0; col < GridRangeCol; col++)
                state.State[row * GridStateItem.MAX_COL + col] = CellWord.Of(grid.GetCellAt(startRow + row, startCol + col) is { available: true } cell ? cell : null);
        state.collection.AddRange(grid.collections.Select(static toy => new CollectionItem(toy.row, toy.col, toy.rowSpan, toy.colSpan, (int)toy.type)));
        // The numbers are copied, so each snapshot keeps the progress of its own moment while the
        // goals go on counting.
        state.targets.AddRange((level?.targets ?? []).Select(static goal => new TargetItem(goal.TypeN, goal.subType, goal.color, goal.numReq, goal.numElim)));
        if (level is not null) seedId = level.seedId;
        // Active cell first, then passive, column before row: readers take the entries two by two.
        // Without an engine the list stays empty.
        foreach (var pair in Engine.Instance?.GetAllSwapablePairs(area) ?? [])
            state.swapable.AddRange([(pair.activeCell.col, pair.activeCell.row), (pair.passiveCell.col, pair.passiveCell.row)]);
        gridStateList.Add(state);
    }

    public void TrackExchangeOperation(int r1, int c1, int r2, int c2, bool success)
    {
        if (!IsWriting) return;
        // With the corner at (1, 2), a swap at (3, 5) is stored as (2, 3). Failed swaps are listed
        // too and take a round number, but only successful ones reach `exchangeRecord`.
        operationList.Add(NewOperation(OperationItem.Swap) with { r1 = r1 - startRow, c1 = c1 - startCol, r2 = r2 - startRow, c2 = c2 - startCol, success = success });
        if (success) exchangeRecord.AddRange([new(r1, c1), new(r2, c2)]);
        else failedOperation++;
    }

    /// <summary>
    /// Asks only for `active`, so it also adds cells outside a running attempt; the next start
    /// clears them.
    /// </summary>
    public void TrackExchangeRecord(int row, int col)
    {
        if (active) exchangeRecord.Add(new(row, col));
    }

    /// <summary>
    /// Only the first cell of the operation is filled, relative to the corner like a swap.
    /// </summary>
    public void TrackUsePropOperation(PropsType type, int row, int col)
    {
        if (!IsWriting) return;
        operationList.Add(NewOperation(OperationItem.Prop) with { propIdx = type, r1 = row - startRow, c1 = col - startCol });
        usePropsNum++;
    }

    public void TrackShuffle()
    {
        if (!IsWriting) return;
        operationList.Add(NewOperation(OperationItem.Shuffle));
        suffleNum++;
    }

    /// <summary>
    /// These take the board's own coordinates; the corner is not subtracted, because the counts
    /// span the whole grid.
    /// </summary>
    public void TrackEliminate(int row, int col) => Count(eliminateRecord, row, col);
    public void TrackSideEliminate(int row, int col) => Count(sideEliminateRecord, row, col);

    /// <summary>The attempt is over.</summary>
    public void UploadGamePlayTrack(GameResult result)
    {
        // A second call finds `tracking` off and does nothing, so the first result stands.
        if (!IsWriting) return;
        (tracking, Result) = (false, result);
        if (gridStateList is not [.., var last]) return;
        // A failed attempt with goals at 12 of 20 and 5 of 5 and one shuffle gives "0(12/20 ; 5/5
        // ; )(1)".
        var goals = string.Concat(last.targets.Select(static goal => $"{goal.numElim}/{goal.numReq} ; "));
        target = $"{(result is GameResult.Pass ? 1 : 0)}({goals})({suffleNum})";
    }

    /// <summary>When a round began, in milliseconds since the level did.</summary>
    public long GetRoundTimeStamp(int round) =>
        gridStateList.Find(state => state.roundId == round)?.time ?? operationList.Find(operation => operation.roundId == round).time;

    /// <summary>
    /// The shared numbering lets this subtract neighbours of either kind, a board from a swap or
    /// the reverse. Round 1 has none before it and gives 0.
    /// </summary>
    public long GetRoundTime(int round) => round < 2 ? 0 : GetRoundTimeStamp(round) - GetRoundTimeStamp(round - 1);
    public long GetGameTimeFromLevelBegin() => Now - startTimeStamp;

    /// <summary>
    /// Clock seconds to whole milliseconds, cut and not rounded: 12.3456 becomes 12345.
    /// </summary>
    private static long Now => (long)(Clock.Now * 1000.0);

    /// <summary>
    /// Each call uses up a round number, so callers test `IsWriting` first and call it once for an
    /// operation.
    /// </summary>
    private OperationItem NewOperation(int type) => new(type, ++roundId, GetGameTimeFromLevelBegin());

    /// <summary>
    /// Cells that are missing or not enabled start at -1, which tells them apart from enabled ones
    /// that were not hit yet.
    /// </summary>
    private static int[,] Count(GridModel grid)
    {
        var counts = new int[grid.rowSpan, grid.colSpan];
        for (var row = 0; row < grid.rowSpan; row++)
            for (var col = 0; col < grid.colSpan; col++) counts[row, col] = grid.GetCellAt(row, col) is { enable: true } ? 0 : -1;
        return counts;
    }

    private void Count(int[,] counts, int row, int col)
    {
        // Places outside the table are ignored. Before the first attempt the tables are 0 by 0, so
        // nothing is counted.
        if (active && row >= 0 && col >= 0 && row < counts.GetLength(0) && col < counts.GetLength(1)) counts[row, col]++;
    }
}
