namespace Velvet.GridCore;

/// <summary>
/// Takes from a cell what it holds at this moment, hit by hit: its obstacle, then its piece, then what lies under it. What falls in
/// meanwhile is safe.
/// </summary>
internal sealed class CellClearing
{
    public const int Unlimited = 999;

    private readonly CellModel cell;
    private readonly ElimSource source;
    private readonly ElementModel? element;
    private readonly ObstacleModel? obstacle;
    private readonly AdditionModel? addition;
    private int elementHits;
    private int obstacleHits = Unlimited;
    private int additionHits = Unlimited;

    public CellClearing(CellModel cell, ElimSource source)
    {
        (this.cell, this.source) = (cell, source);
        (element, obstacle, addition) = (cell.element, cell.obstacle, cell.addition);
        elementHits = element?.kind.HitsToClear(element) ?? 0;
    }

    /// <summary>One hit; false when there is nothing left to hit.</summary>
    public bool HitOnce()
    {
        if (!HasTarget()) return false;
        var engine = Engine.Instance!;
        engine.EliminateCell(cell, source, false, null, null);
        engine.StartSideEliminate();
        return true;
    }

    private bool HasTarget() =>
        obstacle != null && cell.obstacle == obstacle && obstacle.CanUseProp(PropsType.Spoon) && obstacleHits-- > 0
        || element != null && cell.element == element && IsReached(element) && elementHits-- > 0
        || addition != null && cell.addition == addition && addition.CanUseProp(PropsType.Spoon) && additionHits-- > 0;

    private bool IsReached(ElementModel piece) => piece.CanUseProp(PropsType.Spoon) && !Engine.PassesBelow(piece, source);
}
