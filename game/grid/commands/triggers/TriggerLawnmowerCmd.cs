/*
 * Drives a full lawnmower in a straight line to the last cell ahead of it and clears what it
 * passes. The constructor finds the path, closes its first cells to falling pieces and fetches the
 * view. Commander then calls Start and, in each tick, Update, which waits out the delay before it
 * moves. From then on passTime gives the share of the way covered, and Drive works out from that
 * share which cells to close, open and clear. PathCellConfig remembers what has happened to a
 * cell, so Drive can go over the whole path in each tick.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A full lawnmower drives to the edge and clears its way. Nothing falls onto the cells just in front of it.</summary>
public sealed class TriggerLawnmowerCmd : BaseCommand
{
    /// <summary>Seconds.</summary>
    private const float CloseTime = 0.334f, FadeTime = 0.4f, CollectTime = 0.18f;

    private static readonly Curve MoveSpeedCurve = Curve.Through((0, 0), (0.2f, 0.08f), (1, 1));

    private readonly ElementModel element;
    private readonly List<PathCellConfig> path = [];
    private readonly Vector2 way;
    private readonly float moveTime;
    private readonly ElementLawnmower? lawnmower;
    private readonly Vector3 moveBeginLocalPos;

    /// <summary>Seconds until it leaves, and since then.</summary>
    private float delay = ElementLawnmower.DELAY_TIME_BEFORE_RUN;
    private float passTime;
    private bool isDriving;
    private bool collected;

    public TriggerLawnmowerCmd(ElementModel lawnmower)
    {
        element = lawnmower;
        FindPath();
        // These cells close here and not in Drive, because pieces could otherwise fall into them
        // during the delay. A path shorter than the count is closed whole.
        foreach (var part in path.GetRange(0, Math.Min(path.Count, ElementLawnmower.PRE_LOCK_CELL_MOVE_COUNT))) part.Lock();
        // With an empty path both stay zero, and Update then ends the command without driving.
        if (path.Count > 0) (way, moveTime) = (DirectionUtil.dirToV2(lawnmower.direction) * path.Count, TimeFor(path.Count));
        this.lawnmower = GridView?.GetElement(lawnmower) as ElementLawnmower;
        if (this.lawnmower is null) return;
        GridView!.SetBetweenItemTopAndEffect(this.lawnmower.Transform);
        moveBeginLocalPos = this.lawnmower.Transform.LocalPosition;
    }

    public override void Start() => lawnmower?.ShowRunAnim();

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!isDriving)
        {
            delay -= deltaTime;
            if (delay > 0) return;
            isDriving = true;
            lawnmower?.ShowRunEffect();
            return;
        }
        // Held at moveTime, so that the curve is read at exactly 1 in the last tick, whatever its
        // length.
        passTime = Math.Min(passTime + deltaTime, moveTime);
        // moveTime is zero without a path and must not be divided by.
        if (moveTime > 0) Drive(MoveSpeedCurve.At(passTime / moveTime));
        if (moveTime - passTime < CollectTime) Collect();
        if (passTime >= moveTime) Done();
    }

    public override string ToString() => nameof(TriggerLawnmowerCmd);

    protected override void Done()
    {
        foreach (var part in path) part.Unlock();
        if (lawnmower != null) lawnmower!.Over();
        base.Done();
    }

    private static float TimeFor(int cells) =>
        Math.Clamp(cells * ElementLawnmower.AVERAGE_TIME_ONE_CELL, ElementLawnmower.MIN_RUN_TIME, ElementLawnmower.MAX_RUN_TIME);

    /// <summary>All cells from the lawnmower to the edge; none when it faces no side.</summary>
    private void FindPath()
    {
        if (element.direction is Direction.None or > Direction.Right)
        {
            JxDebug.LogError($"A lawnmower cannot drive this way: {element.direction}");
            return;
        }
        var step = DirectionUtil.dirToV2(element.direction);
        var (row, col, grid) = (element.row + (int)step.Y, element.col + (int)step.X, Engine.grid);
        // Gaps inside the grid stay in the path as null cells and count toward its length, while
        // those at its end are trimmed below. Cells at steps 1, 2 and 4 of five give a path of
        // four.
        for (; grid.IsValidCell(row, col); (row, col) = (row + (int)step.Y, col + (int)step.X)) path.Add(new(grid.GetCellAt(row, col)));
        while (path is [.., { Cell: null }]) path.RemoveAt(path.Count - 1);
    }

    private void Drive(float share)
    {
        var reach = (int)(path.Count * share + ElementLawnmower.VACUUM_LEAD_CELLCOUND);
        var passed = (int)(path.Count * share);
        for (var i = 0; i < path.Count; i++)
        {
            // Lock must come before Unlock: a long tick can pass a cell that was not closed yet,
            // and Unlock does nothing to such a cell. With ten cells and a share of 0.35, passed
            // is 3, so cells 0 to 2 are opened.
            if (i < passed + ElementLawnmower.PRE_LOCK_CELL_MOVE_COUNT) path[i].Lock();
            if (i < passed) path[i].Unlock();
            if (i < reach) Clear(path[i]);
        }
        if (lawnmower == null) return;
        lawnmower.Transform.LocalPosition = moveBeginLocalPos + (Vector3)way * share;
        // Falls from 1 to 0 over the last 0.4 seconds; 0.1 seconds before the end it is 0.25.
        if (moveTime - passTime < FadeTime) lawnmower.Owner.SetAlpha((moveTime - passTime) / FadeTime);
    }

    private void Clear(PathCellConfig part)
    {
        if (part.Cell is not { } cell || !part.TakeClearing()) return;
        if (cell.element is { isElimLocked: false } element) GridView?.GetElement(element)?.ShowMoveToLawnmowerAnim(this.element.direction);
        Engine.ClearCell(cell, CloseTime);
    }

    /// <summary>Counts once, shortly before the end of the run.</summary>
    private void Collect()
    {
        if (collected) return;
        collected = true;
        var level = Controller.level;
        if (level.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)ElementType.Lawnmower, ElementColor.None) <= 0) return;
        var goal = level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Lawnmower, ElementColor.None);
        if (lawnmower != null) lawnmower.ShowCollectAnim(goal);
    }

    /// <summary>A cell on the way. It is closed once, opened once and cleared once.</summary>
    private sealed class PathCellConfig(CellModel? cell)
    {
        /// <summary>
        /// Moves one way from None to Unlocked, so a cell that was opened is not closed again by a
        /// later tick, and its lockers come off once.
        /// </summary>
        private CellLockState cellLockState;
        private bool eliminated;

        private enum CellLockState { None, Locked, Unlocked }

        public CellModel? Cell => cell;

        public void Lock()
        {
            if (cellLockState != CellLockState.None) return;
            cellLockState = CellLockState.Locked;
            cell?.AddOneRecieveLocker();
            cell?.AddOneDropLocker();
        }

        public void Unlock()
        {
            if (cellLockState != CellLockState.Locked) return;
            cellLockState = CellLockState.Unlocked;
            cell?.RemoveOneRecieveLocker();
            cell?.RemoveOneDropLocker();
        }

        /// <summary>True the first time.</summary>
        public bool TakeClearing() => !eliminated && (eliminated = true);
    }
}
