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

    // What is done with pieces that bear more than hits can do, as their kinds ask for it.

    internal static int Weaken(ElementModel piece)
    {
        piece.hp = 1;
        return Unlimited;
    }

    internal static int Expose(ElementModel piece)
    {
        piece.isInvincible = false;
        return Unlimited;
    }

    internal static int FillUmbrella(ElementModel umbrella)
    {
        umbrella.umbrellaColorsGot.AddRange(umbrella.umbrellaColorsToGet);
        umbrella.umbrellaColorsToGet.Clear();
        return Weaken(umbrella);
    }

    internal static int OpenDoor(ElementModel door)
    {
        Engine.Instance!.grid.UseSpoonOnDoor(door);
        return Weaken(door);
    }

    /// <summary>A full one drives by itself.</summary>
    internal static int FillLawnmower(ElementModel lawnmower)
    {
        Engine.Instance!.grid.UseSpoonOnLawnmower(lawnmower);
        if (LevelController.current?.currGridView?.GetElement(lawnmower) is ElementLawnmower view) view.FullProgressValue();
        lawnmower.isInvincible = true;
        return 0;
    }

    /// <summary>It hangs on its engine.</summary>
    internal static int CollectTrain(ElementModel carriage)
    {
        if (carriage.CanUseProp(PropsType.Spoon)) Engine.Instance!.CollectTrain();
        return 0;
    }
}
