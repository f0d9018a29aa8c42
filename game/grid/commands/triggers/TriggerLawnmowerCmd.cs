using System;
using System.Collections.Generic;
using Velvet.Foundation;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A full lawnmower drives to the edge and clears its way. Nothing falls onto the cells just before it.</summary>
public sealed class TriggerLawnmowerCmd : BaseCommand
{
    /// <summary>Seconds.</summary>
    private const float CloseTime = 0.334f, FadeTime = 0.4f, CollectTime = 0.18f;

    private static readonly Curve MoveSpeedCurve = Curve.Through((0, 0), (0.2f, 0.08f), (1, 1));

    private readonly ElementModel _element;
    private readonly List<PathCellConfig> _path = [];
    private readonly Vector2 _way;
    private readonly float _moveTime;
    private readonly ElementLawnmower? _lawnmower;
    private readonly Vector3 _moveBeginLocalPos;

    /// <summary>Seconds until it leaves, and since then.</summary>
    private float _delay = ElementLawnmower.DELAY_TIME_BEFORE_RUN;
    private float _passTime;
    private bool isDriving;
    private bool _collected;

    public TriggerLawnmowerCmd(ElementModel lawnmower)
    {
        _element = lawnmower;
        FindPath();
        foreach (var part in _path.GetRange(0, Math.Min(_path.Count, ElementLawnmower.PRE_LOCK_CELL_MOVE_COUNT))) part.Lock();
        if (_path.Count > 0) (_way, _moveTime) = (DirectionUtil.dirToV2(lawnmower.direction) * _path.Count, TimeFor(_path.Count));
        _lawnmower = GridView?.GetElement(lawnmower) as ElementLawnmower;
        if (_lawnmower is null) return;
        GridView!.SetBetweenItemTopAndEffect(_lawnmower.Transform);
        _moveBeginLocalPos = _lawnmower.Transform.LocalPosition;
    }

    public override void Start() => _lawnmower?.ShowRunAnim();

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!isDriving)
        {
            _delay -= deltaTime;
            if (_delay > 0) return;
            isDriving = true;
            _lawnmower?.ShowRunEffect();
            return;
        }
        _passTime = Math.Min(_passTime + deltaTime, _moveTime);
        if (_moveTime > 0) Drive(MoveSpeedCurve.At(_passTime / _moveTime));
        if (_moveTime - _passTime < CollectTime) Collect();
        if (_passTime >= _moveTime) Done();
    }

    public override string ToString() => nameof(TriggerLawnmowerCmd);

    protected override void Done()
    {
        foreach (var part in _path) part.Unlock();
        if (_lawnmower != null) _lawnmower!.Over();
        base.Done();
    }

    private static float TimeFor(int cells) =>
        Math.Clamp(cells * ElementLawnmower.AVERAGE_TIME_ONE_CELL, ElementLawnmower.MIN_RUN_TIME, ElementLawnmower.MAX_RUN_TIME);

    /// <summary>All cells from the lawnmower to the edge; none when it faces no side.</summary>
    private void FindPath()
    {
        if (_element.direction is Direction.None or > Direction.Right)
        {
            JxDebug.LogError($"A lawnmower cannot drive this way: {_element.direction}");
            return;
        }
        var step = DirectionUtil.dirToV2(_element.direction);
        var (row, col, grid) = (_element.row + (int)step.Y, _element.col + (int)step.X, Engine.grid);
        for (; grid.IsValidCell(row, col); (row, col) = (row + (int)step.Y, col + (int)step.X)) _path.Add(new(grid.GetCellAt(row, col)));
        while (_path is [.., { Cell: null }]) _path.RemoveAt(_path.Count - 1);
    }

    private void Drive(float share)
    {
        var reach = (int)(_path.Count * share + ElementLawnmower.VACUUM_LEAD_CELLCOUND);
        var passed = (int)(_path.Count * share);
        for (var i = 0; i < _path.Count; i++)
        {
            if (i < passed + ElementLawnmower.PRE_LOCK_CELL_MOVE_COUNT) _path[i].Lock();
            if (i < passed) _path[i].Unlock();
            if (i < reach) Clear(_path[i]);
        }
        if (_lawnmower == null) return;
        _lawnmower.Transform.LocalPosition = _moveBeginLocalPos + (Vector3)_way * share;
        if (_moveTime - _passTime < FadeTime) _lawnmower.Owner.SetAlpha((_moveTime - _passTime) / FadeTime);
    }

    private void Clear(PathCellConfig part)
    {
        if (part.Cell is not { } cell || !part.TakeClearing()) return;
        if (cell.element is { isElimLocked: false } element) GridView?.GetElement(element)?.ShowMoveToLawnmowerAnim(_element.direction);
        Engine.ClearCell(cell, CloseTime);
    }

    /// <summary>Counts once, shortly before the end of the run.</summary>
    private void Collect()
    {
        if (_collected) return;
        _collected = true;
        var level = Controller.level;
        if (level.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)ElementType.Lawnmower, ElementColor.None) <= 0) return;
        var goal = level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Lawnmower, ElementColor.None);
        if (_lawnmower != null) _lawnmower.ShowCollectAnim(goal);
    }

    /// <summary>A cell on the way. It is closed once, opened once and cleared once.</summary>
    private sealed class PathCellConfig(CellModel? cell)
    {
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
