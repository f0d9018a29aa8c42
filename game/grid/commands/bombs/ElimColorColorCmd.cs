using System;
using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>Two colour bombs, or the large one, clear the whole board in rings.</summary>
public sealed class ElimColorColorCmd : BaseCommand
{
    private const float TimeBeforeRings = 2.7f;
    private const float RingsPerSecond = 12;
    private const float ShortestSweep = 1.2f;

    private readonly GridModel _gridModel = Controller.level.currGrid;
    private readonly Grid? _gridView = GridView;
    private readonly Element? _colorView1;
    private readonly Element? _colorView2;
    private readonly CellModel? _jamSourceCell;
    private readonly float _centerRow;
    private readonly float _centerCol;
    private readonly int _elem1Row;
    private readonly int _elem1Col;

    private float _timeCount;
    private bool _isElimStart;
    private int _maxRange;
    private int _elimRange;

    public ElimColorColorCmd(ElementModel colorElem1, ElementModel colorElem2) : this(colorElem1)
    {
        _colorView2 = _gridView?.GetElement(colorElem2);
        (_centerRow, _centerCol) = ((colorElem1.row + colorElem2.row) / 2f, (colorElem1.col + colorElem2.col) / 2f);
        _jamSourceCell = _gridModel.GetCellAt(colorElem1.position);
    }

    /// <summary>The large bomb.</summary>
    public ElimColorColorCmd(ElementModel model)
    {
        _colorView1 = _gridView?.GetElement(model);
        (_elem1Row, _elem1Col) = (model.row, model.col);
        (_centerRow, _centerCol) = (model.row, model.col);
    }

    public override void Start()
    {
        Effects?.ShowColorWithColorCombination(new(_centerCol, _centerRow, 0));
        Effects?.ShowColorWithColorExplosion(new(_centerCol, _centerRow, 0));
        if (_colorView1 != null && _colorView2 != null)
        {
            _colorView1.RunActions(new JxSkelFadeOut(0.25f));
            _colorView2.RunActions(new JxSkelFadeOut(0.25f));
        }
        Sound?.ColorColorBombExplode();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (!_isElimStart)
        {
            if (_timeCount >= TimeBeforeRings) StartRings();
            return;
        }
        while (_elimRange <= _maxRange && _elimRange < (int)(_timeCount * RingsPerSecond) + 1) ElimRing(_elimRange++);
        if (_elimRange > _maxRange && _timeCount >= ShortestSweep) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode += 2;
        _gridView?.DestroyItem(_colorView1, true);
        _gridView?.DestroyItem(_colorView2, true);
        base.Done();
    }

    private void StartRings()
    {
        (_isElimStart, _timeCount) = (true, 0);
        var range = _gridModel.activeRange;
        _maxRange = Math.Max(
            Math.Max(_elem1Row - range.minRow, range.maxRow - _elem1Row),
            Math.Max(_elem1Col - range.minCol, range.maxCol - _elem1Col));
    }

    private void ElimRing(int ring)
    {
        for (var row = -ring; row <= ring; row++)
        {
            var apart = Math.Abs(row) == ring ? 1 : ring * 2;
            for (var col = -ring; col <= ring; col += apart) HitCell(_elem1Row + row, _elem1Col + col);
        }
        Engine.StartSideEliminate();
    }

    /// <summary>All cells open for new pieces together.</summary>
    private void HitCell(int row, int col)
    {
        if (_gridModel.GetActiveCellAt(row, col) is not { } cell) return;
        Engine.EliminateCell(cell, ElimSource.Bomb, false, _jamSourceCell, null);
        Engine.SetCellRecvDelayTime(cell, ShortestSweep - _timeCount);
    }
}
