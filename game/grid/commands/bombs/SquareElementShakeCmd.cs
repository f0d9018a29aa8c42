using System;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Pieces wobble away from a blast, ring by ring. One blast at a time does it.</summary>
public sealed class SquareElementShakeCmd(GridPosition pos) : BaseCommand
{
    private const float StepInterval = 0.06f;
    private const float BasicMagnitude = 0.06f;

    /// <summary>Here the wobbling has faded.</summary>
    private const int FarthestRing = 9;

    private readonly GridRange _range = Controller.level.currGrid.activeRange;
    private int _step;
    private float _timeCount;

    public static bool isCommandActive { get; private set; }

    public static void Reset() => isCommandActive = false;

    public override void Start() => (isCommandActive, _timeCount) = (true, StepInterval);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_timeCount < StepInterval) return;
        _timeCount = 0;
        _step++;
        if (ShakeRing()) Engine.StartSideShake();
        else Done();
    }

    protected override void Done()
    {
        isCommandActive = false;
        base.Done();
    }

    /// <summary>Whether any side of the ring lies on the board.</summary>
    private bool ShakeRing()
    {
        var touches = pos.row - _step >= _range.minRow || pos.row + _step <= _range.maxRow
            || pos.col - _step >= _range.minCol || pos.col + _step <= _range.maxCol;
        if (!touches || GridView == null) return touches;
        for (var row = -_step; row <= _step; row++)
        {
            var apart = Math.Abs(row) == _step ? 1 : _step * 2;
            for (var col = -_step; col <= _step; col += apart) Shake(row, col);
        }
        return true;
    }

    private void Shake(int rowsAway, int colsAway)
    {
        var swing = new Vector2(colsAway, rowsAway).Normalized * (FarthestRing - _step) * BasicMagnitude;
        Engine.TryShakeElementOnCell(
            Controller.level.currGrid.GetActiveCellAt(pos.row + rowsAway, pos.col + colsAway),
            [new(swing, 0.2f), new(swing * -1.8f, 0.2f), new(swing * 1.3f, 0.2f), new(swing * -0.5f, 0.3f)]);
    }
}
