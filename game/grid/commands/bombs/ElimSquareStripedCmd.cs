/*
 * Sweeps three neighbouring rows and then three neighbouring columns through the first bomb's
 * cell, after a short merge. Update drives a chain of phases: Begin opens a sweep with fresh rays
 * and a clock at 0, Sweep moves it one cell outward on both sides, and Done follows the second
 * sweep. The phase also tells CellOf how a lane and a distance turn into a cell, so the same
 * stepping code serves rows and columns. A sweep ends when both sides have left the board, even if
 * its lanes were stopped earlier.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A cross bomb with a smaller one sweeps three rows, then three columns.</summary>
public sealed class ElimSquareStripedCmd : BaseCommand
{
    private const int Lanes = 3;
    private const float TimeBetweenSweeps = 0.6f;
    private const float CloseTime = 0.4f;

    /// <summary>The size at which the large line bombs appear, that at which they go off, and the seconds for which they are seen then.</summary>
    private const float FirstSize = 1.3f, FullSize = 2.4f, ExplodeTime = 0.4f;

    /// <summary>Seconds for which the cells in the middle take no new piece, since the columns pass them again.</summary>
    private const float CentreCloseTime = 0.7052631f;
    private const float ShakeSize = 0.2f;
    private const float ShakeTime = 0.2f;

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly Grid? gridView = GridView;
    private readonly Element? view1;
    private readonly Element? view2;
    private readonly CellModel? jamSourceCell;
    private readonly int row;
    private readonly int col;

    /// <summary>To lower and to higher rows or columns.</summary>
    private readonly BlastRay[] minus = new BlastRay[Lanes];
    private readonly BlastRay[] plus = new BlastRay[Lanes];

    private Phase phase = Phase.Merging;
    private float timeCount;
    private int elimStep;
    private bool isSwept;

    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
    {
        (view1, view2) = (gridView?.GetElement(element1), gridView?.GetElement(element2));
        (row, col, this.jamSourceCell) = (element1.row, element1.col, jamSourceCell);
    }

    private enum Phase
    {
        Merging,
        Rows,
        Columns,
    }

    public override void Start()
    {
        view1.RunActions(new JxScaleTo(GameConfig.SQUARE_STRIP_DELAY, 1.5f), new JxScaleTo(0, 0));
        view2.RunActions(new JxScaleTo(GameConfig.SQUARE_STRIP_DELAY, 0));
        Effects?.ShowCommonCombination(new(col, row, 0));
        Sound?.LargePlusSmallCombo();
        Announce(BombType.Horizontal, 0);
        // Starts later by the pause between the sweeps, so it goes off when the columns are due.
        Announce(BombType.Vertical, TimeBetweenSweeps);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        // Steps follow the clock and not the frames: at a speed of 20 cells a second, 0.12 seconds
        // make (int)2.4 + 1 = 3 steps due, and a slow frame catches up on all of them.
        timeCount += deltaTime;
        if (phase == Phase.Merging)
        {
            if (timeCount < GameConfig.SQUARE_STRIP_DELAY) return;
            Begin(Phase.Rows, Direction.Left, Direction.Right);
        }
        while (!isSwept && elimStep < (int)(timeCount * GameConfig.STRIPED_EXPLODE_SPEED) + 1) Sweep();
        if (!isSwept) return;
        if (phase == Phase.Rows && timeCount >= TimeBetweenSweeps) Begin(Phase.Columns, Direction.Down, Direction.Up);
        else if (phase == Phase.Columns && timeCount >= GameConfig.STRIPED_EXPLODE_TIME) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode += 2;
        gridView?.DestroyItem(view1, true);
        gridView?.DestroyItem(view2, true);
        base.Done();
    }

    /// <summary>A large line bomb swells in the middle before each sweep.</summary>
    private void Announce(BombType kind, float delay)
    {
        if (gridView is null || Effects is null || AssetUtility.CreateElement(ElementModel.CreateBomb(kind, ElementColor.None), false) is not { } bomb) return;
        bomb.Transform.HangIn(Effects.gridEffectsHolder, new(col, row, 0));
        bomb.Transform.LocalScale = Vector3.Zero;
        bomb.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        bomb.RunActions(
            new JxDelayTime(delay),
            new JxScaleTo(0, FirstSize),
            new JxScaleTo(GameConfig.SQUARE_STRIP_DELAY, FullSize),
            new JxCallFunc(() => bomb.ShowAnim("explode", loop: false)),
            new JxDelayTime(ExplodeTime),
            new JxCallFunc(() =>
            {
                bomb.SetSortingLayer("Default");
                gridView.DestroyItem(bomb, true);
            }));
    }

    private void Begin(Phase phase, Direction minus, Direction plus)
    {
        (this.phase, timeCount, elimStep, isSwept) = (phase, 0, 0, false);
        for (var lane = 0; lane < Lanes; lane++)
        {
            // CellOf reads the phase field, so that must be set before this loop. Lanes 0, 1 and 2
            // lie at -1, 0 and +1 from the centre: around row 4, column 4, lane 0 starts at row 3,
            // column 4 for the rows and at row 4, column 3 for the columns.
            var (row, col) = CellOf(lane, 0, 0);
            // A jam cell handed in serves all lanes; otherwise each lane starts from its own
            // middle cell.
            var jamSource = jamSourceCell is { hasJam: true } ? jamSourceCell : gridModel.GetCellAt(row, col);
            (this.minus[lane] = new(minus)).Begin(jamSource, true);
            (this.plus[lane] = new(plus)).Begin(jamSource, true);
            if (phase == Phase.Rows) Effects?.ShowHBombEffect(ElementColor.None, row, col);
            else Effects?.ShowVBombEffect(ElementColor.None, row, col);
        }
        Sound?.SquareStripedBombExplode();
    }

    /// <summary>The cell of a lane that lies this far from the centre.</summary>
    private (int Row, int Col) CellOf(int lane, int rowsAway, int colsAway) =>
        phase == Phase.Rows ? (row + lane - 1, col + colsAway) : (row + rowsAway, col + lane - 1);

    private void Sweep()
    {
        var isMinusOut = Advance(minus);
        // At step 0 both sides would hit the same middle cells, so only the minus rays do; for the
        // plus side just the borders are hit.
        var isPlusOut = elimStep > 0 ? Advance(plus) : HitCentreBorders();
        Engine.StartSideEliminate();
        Engine.StartSideShake();
        isSwept = isMinusOut && isPlusOut;
        elimStep++;
    }

    /// <summary>One more cell in each lane; whether all of them are off the board.</summary>
    private bool Advance(BlastRay[] rays)
    {
        var (rows, cols) = (rays[0].RowStep * elimStep, rays[0].ColStep * elimStep);
        // Only the middle lane is measured against the board. An outer lane may lie beside it;
        // HitCell then finds no active cell and lets the ray go on.
        if (!gridModel.activeRange.Contains(row + rows, col + cols)) return true;
        for (var lane = 0; lane < Lanes; lane++)
        {
            var ray = rays[lane];
            if (ray.IsDone) continue;
            var (row, col) = CellOf(lane, rows, cols);
            if (elimStep > 0) ray.MoveJamSource(gridModel.GetCellAt(row - ray.RowStep, col - ray.ColStep));
            ray.IsDone = !HitCell(row, col, lane, ray);
        }
        // Borders come after the cells of all three lanes, when it is known which rays were
        // stopped; the border behind a blocking cell is not hit.
        for (var lane = 0; lane < Lanes; lane++)
        {
            if (!rays[lane].IsDone) HitBorder(CellOf(lane, rows, cols), rays[lane].Side);
        }
        return false;
    }

    private bool HitCentreBorders()
    {
        for (var lane = 0; lane < Lanes; lane++)
        {
            if (!minus[lane].IsDone) HitBorder(CellOf(lane, 0, 0), plus[lane].Side);
        }
        return false;
    }

    /// <summary>Whether the lane goes on behind the cell.</summary>
    private bool HitCell(int row, int col, int lane, BlastRay ray)
    {
        // Outer lanes push away from the middle, across the sweep: lane 0 gives -1 and lane 2
        // gives +1.
        if (lane != 1) Engine.TryAddSideShake(new(row, col), [phase == Phase.Rows ? new(0, lane - 1) : new(lane - 1, 0)], ShakeSize, ShakeTime);
        if (gridModel.GetActiveCellAt(row, col) is not { } cell) return true;
        var blocks = cell.isBlockStripedBomb;
        Engine.EliminateCell(cell, ElimSource.Bomb, false, ray.JamSource, null);
        // Steps 0 and 1 of the row sweep cover the three by three middle. Its 0.705 seconds
        // outlast the 0.6 until the columns may start, where 0.4 would let pieces in between the
        // sweeps.
        Engine.SetCellRecvDelayTime(cell, phase == Phase.Rows && elimStep <= 1 ? CentreCloseTime : CloseTime);
        return !blocks;
    }

    private void HitBorder((int Row, int Col) cell, Direction side) => Engine.EliminateBorder(gridModel.GetBorder(cell.Row, cell.Col, side));
}
