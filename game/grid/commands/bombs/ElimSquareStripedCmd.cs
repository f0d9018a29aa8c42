using Velvet.Actions;
using Velvet.Foundation;

namespace Velvet.GridCore;

/// <summary>A cross bomb with a smaller one sweeps three rows, then three columns.</summary>
public sealed class ElimSquareStripedCmd : BaseCommand
{
    private const int Lanes = 3;
    private const float MergeTime = 0.2f;
    private const float TimeBetweenSweeps = 0.6f;
    private const float ShortestSweep = 0.4f;
    private const float CloseTime = 0.4f;

    /// <summary>The columns pass these cells again.</summary>
    private const float CentreCloseTime = 0.7052631f;
    private const float ShakeSize = 0.2f;
    private const float ShakeTime = 0.2f;

    private readonly GridModel _gridModel = Controller.level.currGrid;
    private readonly Grid? _gridView = GridView;
    private readonly Element? _view1;
    private readonly Element? _view2;
    private readonly CellModel? _jamSourceCell;
    private readonly int _row;
    private readonly int _col;

    /// <summary>To lower and to higher rows or columns.</summary>
    private readonly BlastRay[] _minus = new BlastRay[Lanes];
    private readonly BlastRay[] _plus = new BlastRay[Lanes];

    private Phase _phase = Phase.Merging;
    private float _timeCount;
    private int _elimStep;
    private bool _isSwept;

    public ElimSquareStripedCmd(ElementModel element1, ElementModel element2, CellModel? jamSourceCell)
    {
        (_view1, _view2) = (_gridView?.GetElement(element1), _gridView?.GetElement(element2));
        (_row, _col, _jamSourceCell) = (element1.row, element1.col, jamSourceCell);
    }

    private enum Phase
    {
        Merging,
        Rows,
        Columns,
    }

    public override void Start()
    {
        _view1.RunActions(new JxScaleTo(MergeTime, 1.5f), new JxScaleTo(0, 0));
        _view2.RunActions(new JxScaleTo(MergeTime, 0));
        Effects?.ShowCommonCombination(new(_col, _row, 0));
        Sound?.LargePlusSmallCombo();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_phase == Phase.Merging)
        {
            if (_timeCount < MergeTime) return;
            Begin(Phase.Rows, Direction.Left, Direction.Right);
        }
        while (!_isSwept && _elimStep < (int)(_timeCount * ElimStripedCmd.Speed) + 1) Sweep();
        if (!_isSwept) return;
        if (_phase == Phase.Rows && _timeCount >= TimeBetweenSweeps) Begin(Phase.Columns, Direction.Down, Direction.Up);
        else if (_phase == Phase.Columns && _timeCount >= ShortestSweep) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode += 2;
        _gridView?.DestroyItem(_view1, true);
        _gridView?.DestroyItem(_view2, true);
        base.Done();
    }

    private void Begin(Phase phase, Direction minus, Direction plus)
    {
        (_phase, _timeCount, _elimStep, _isSwept) = (phase, 0, 0, false);
        for (var lane = 0; lane < Lanes; lane++)
        {
            var (row, col) = CellOf(lane, 0, 0);
            var jamSource = _jamSourceCell is { hasJam: true } ? _jamSourceCell : _gridModel.GetCellAt(row, col);
            (_minus[lane] = new(minus)).Begin(jamSource, true);
            (_plus[lane] = new(plus)).Begin(jamSource, true);
            if (phase == Phase.Rows) Effects?.ShowHBombEffect(ElementColor.None, row, col);
            else Effects?.ShowVBombEffect(ElementColor.None, row, col);
        }
        Sound?.SquareStripedBombExplode();
    }

    /// <summary>The cell of a lane that lies this far from the centre.</summary>
    private (int Row, int Col) CellOf(int lane, int rowsAway, int colsAway) =>
        _phase == Phase.Rows ? (_row + lane - 1, _col + colsAway) : (_row + rowsAway, _col + lane - 1);

    private void Sweep()
    {
        var isMinusOut = Advance(_minus);
        var isPlusOut = _elimStep > 0 ? Advance(_plus) : HitCentreBorders();
        Engine.StartSideEliminate();
        Engine.StartSideShake();
        _isSwept = isMinusOut && isPlusOut;
        _elimStep++;
    }

    /// <summary>One more cell in each lane; whether all of them are off the board.</summary>
    private bool Advance(BlastRay[] rays)
    {
        var (rows, cols) = (rays[0].RowStep * _elimStep, rays[0].ColStep * _elimStep);
        if (!_gridModel.activeRange.Contains(_row + rows, _col + cols)) return true;
        for (var lane = 0; lane < Lanes; lane++)
        {
            var ray = rays[lane];
            if (ray.IsDone) continue;
            var (row, col) = CellOf(lane, rows, cols);
            if (_elimStep > 0) ray.MoveJamSource(_gridModel.GetCellAt(row - ray.RowStep, col - ray.ColStep));
            ray.IsDone = !HitCell(row, col, lane, ray);
        }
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
            if (!_minus[lane].IsDone) HitBorder(CellOf(lane, 0, 0), _plus[lane].Side);
        }
        return false;
    }

    /// <summary>Whether the lane goes on behind the cell.</summary>
    private bool HitCell(int row, int col, int lane, BlastRay ray)
    {
        if (lane != 1) Engine.TryAddSideShake(new(row, col), [_phase == Phase.Rows ? new(0, lane - 1) : new(lane - 1, 0)], ShakeSize, ShakeTime);
        if (_gridModel.GetActiveCellAt(row, col) is not { } cell) return true;
        var blocks = cell.isBlockStripedBomb;
        Engine.EliminateCell(cell, ElimSource.Bomb, false, ray.JamSource, null);
        Engine.SetCellRecvDelayTime(cell, _phase == Phase.Rows && _elimStep <= 1 ? CentreCloseTime : CloseTime);
        return !blocks;
    }

    private void HitBorder((int Row, int Col) cell, Direction side) => Engine.EliminateBorder(_gridModel.GetBorder(cell.Row, cell.Col, side));
}
