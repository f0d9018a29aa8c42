/*
 * Clears a square of cells around one bomb in a single step and then waits briefly before it ends.
 * The first Update after Start calls Bomb, which breaks the borders, clears the cells, shows the
 * blast and removes the bomb's view; later Updates only count time until Done. A subclass steers
 * it through _power and _cornerSize, which are not read before Bomb runs and so may still be
 * changed in its constructor, and it shares _timeCount.
 */
namespace Velvet.GridCore;

/// <summary>A bomb clears the square around it at once.</summary>
public class ElimSquareNoColorCmd : BaseCommand
{
    public const int EXTRA_LARGE_POWER = 3;

    private const float TimeAfterBlast = 0.334f;
    private const float LongCloseTime = 0.65f;

    protected readonly Grid? _gridView = GridView;
    protected readonly ElementModel _element;
    protected readonly Element? _view;

    /// <summary>How many cells it reaches to each side.</summary>
    protected int _power;

    /// <summary>How much of the square's corners is spared.</summary>
    protected int _cornerSize = 1;
    protected float _timeCount;

    private bool bombDone;

    public ElimSquareNoColorCmd(ElementModel element, int power)
    {
        (_element, _view) = (element, _gridView?.GetElement(element));
        // Reads _element through IsMadeCross, so it has to come after the assignment above. A
        // cross made by a colour bomb ignores the power passed in.
        _power = IsMadeCross ? 1 : power;
    }

    /// <summary>Crosses that a colour bomb made are many: they clear three by three cells.</summary>
    private bool IsMadeCross => _element is { isBomb: true, isCrossBomb: true, isMadeByRainbow: true };

    public override void Start() => (_timeCount, bombDone) = (0, false);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (!bombDone) Bomb();
        else if (_timeCount >= TimeAfterBlast) Done();
    }

    protected override void Done()
    {
        Controller.levelLog.bombExplode++;
        base.Done();
    }

    private void Bomb()
    {
        var (row, col) = (_element.row, _element.col);
        var grid = Controller.level.currGrid;
        foreach (var border in grid.GetRectBorders(row - _power, row + _power, col - _power, col + _power, true)) Engine.EliminateBorder(border);
        var centre = grid.GetCellAt(row, col);
        var closeTime = _power == EXTRA_LARGE_POWER ? LongCloseTime : GameConfig.SQUARE_EXPLODE_RECV_DELAY;
        foreach (var cell in Engine.GetAdjacentCells(row, col, _power, 0, null, true, IsMadeCross, _cornerSize))
        {
            Engine.EliminateCell(cell, ElimSource.Bomb, false, centre, null);
            Engine.SetCellRecvDelayTime(cell, closeTime);
        }
        Engine.StartSideEliminate();
        ShowBlast();
        (bombDone, _timeCount) = (true, 0);
        // The clock has just restarted with the blast, so Done comes at least 0.334 seconds after
        // it. The view goes now, while the model is still needed for its position.
        _gridView?.DestroyItem(_view, true);
        Engine.PlayShakeSquareEffect(_element.position);
    }

    private void ShowBlast()
    {
        // Power alone does not decide: a bomb of power 1 that is not a square bomb gets the effect
        // further down, in its own colour.
        if (_power == 1 && _element is { isBomb: true, isSquareBomb: true })
        {
            Effects?.ShowSBombEffect(ElementColor.Blue, _element.row, _element.col);
            Sound?.SquareBombExplode();
            return;
        }
        Effects?.ShowSquareWithSquare(new(_element.col, _element.row, 0), _element.color, _power);
        if (_power == EXTRA_LARGE_POWER) Sound?.ExtraLargeBombExplode();
        else Sound?.LargeBombExplode();
    }
}
