/*
 * Decides what a hit on a cell reaches, and passes it on. EliminateCell goes from the top down:
 * curtain, jam, obstacle, then the piece or, where there is none to take the hit, the addition.
 * CanBreakObstacle and CanEliminateElement judge by the source, and elimChecker holds back
 * repeated hits. A piece that passes these tests goes to EliminateElement, which also deals with
 * the addition under it. Methods that break or crush something change the model at once and leave
 * the showing to a command.
 */
namespace Velvet.GridCore;

/// <summary>Every hit on a cell, from its curtain down to what lies under its piece.</summary>
public sealed partial class Engine
{
    /// <summary>
    /// ColorBomb alone is not among them, so it does not depend on isElimByBomb.
    /// </summary>
    private const ElimSource Blasts = ElimSource.Bomb | ElimSource.FireWork | ElimSource.Umbrella;

    /// <summary>Hits the uppermost thing in a cell that this source reaches. Done silently, it shows nothing of its own.</summary>
    /// <param name="jamSourceCell">Jam spreads from here.</param>
    /// <param name="sideElimData">The piece beside it that went.</param>
    public int EliminateCell(CellModel? cell, ElimSource source, bool elimSilently, CellModel? jamSourceCell, SideElimData? sideElimData)
    {
        if (cell == null) return 0;
        currGridView?.ShakeCurtain(cell);
        // Comes before the obstacle is asked, so jam also spreads to cells whose obstacle stops
        // the hit.
        if (source.Has(ElimSource.Match) && jamSourceCell is { hasJam: true }) SprawlJam(cell, 0);
        // StopsHit does more than answer: it also breaks the obstacle where the source can.
        if (cell.obstacle is { } obstacle && StopsHit(cell, obstacle, source)) return 0;
        // A piece that refuses the hit still shields the addition. The other branch is for cells
        // without a piece and for pieces that a lawnmower drives over.
        if (cell.element is { } element && !PassesBelow(element, source)) HitElement(cell, element, source, elimSilently, jamSourceCell, sideElimData);
        else if (cell.addition is { } addition && (!source.Has(ElimSource.Bomb | ElimSource.Side | ElimSource.Umbrella) || addition.isElimByBomb))
            CrushAddition(addition, true);
        return 0;
    }

    /// <summary>Sources that are no blast, match or neighbour break everything.</summary>
    public bool CanBreakObstacle(ElimSource source, ObstacleModel obstacleModel) =>
        (!source.Has(ElimSource.Match) || obstacleModel.isElimByMatchElimDown)
        && (!source.Has(Blasts) || obstacleModel.isElimByBomb)
        && (!source.Has(ElimSource.Side) || obstacleModel.isSideElimByMatch);

    public bool CanEliminateElement(ElimSource source, ElementModel model, SideElimData? data)
    {
        // This wins over isElimByBomb: a piece with that flag off can still be open to fireworks.
        if (source.Has(ElimSource.FireWork) && model.isElimByFireWork) return true;
        if (source.Has(Blasts) && !model.isElimByBomb) return false;
        return !source.Has(ElimSource.Side) || model.isSideElimByMatch && TakesColor(model, data?.color ?? ElementColor.None);
    }

    public int BreakObstacle(ObstacleModel obstacle, bool isCollect)
    {
        if (obstacle.isDead || board.GetCellAt(obstacle.row, obstacle.col) is not { } cell) return 0;
        cell.BreakObstacle();
        if (obstacle.isDead && obstacle.type == ObstacleType.Pretzel && cell.HasRoadNode()) CheckFairy();
        // Each hit that lands counts toward the goal, not just the last one. With -1 it counts for
        // none.
        commander.AddCommand(new BreakObstacleCmd(obstacle, isCollect ? CountToward(ItemType_N.Obstacle, (int)obstacle.type) : -1));
        return 0;
    }

    public int CrushAddition(AdditionModel addition, bool isCollect)
    {
        // An ice layer stays whole while isFill holds for its cell.
        if (addition.isDead || board.GetCellAt(addition.row, addition.col) is not { } cell || addition.IsIceLayer && cell.isFill) return 0;
        cell.CrushAddition();
        if (addition.isDead && cell.HasRoadNode()) CheckFairy();
        commander.AddCommand(new CrushAdditionCmd(addition, isCollect ? CountToward(ItemType_N.Addition, (int)addition.type) : -1));
        return 0;
    }

    /// <summary>Whether there was a wall to hit.</summary>
    public bool EliminateBorder(BorderModel? border)
    {
        if (border is null or { IsSteady: true }) return false;
        border.Hp--;
        if (border.CanRemove) board.RemoveBorder(border.key1, border.key2);
        commander.AddCommand(new ElimBorderCmd(border));
        return true;
    }

    /// <summary>Hits a cell until nothing is left in it.</summary>
    public void ClearCell(CellModel? cell, float recieveDelayTime)
    {
        // AddCommand starts the command within this call, since no delay is given.
        if (cell != null) commander.AddCommand(new ClearCellCmd(cell, recieveDelayTime));
    }

    /// <summary>The piece goes without counting and without hitting its neighbours.</summary>
    public void ElementDisappear(CellModel? cellModel)
    {
        if (cellModel?.element is not { } element) return;
        // The piece is held in a local before the cell lets go of it. Its hp is then set directly,
        // so none of the steps in EliminateElement run, and -1 gives the command no goal.
        cellModel.RemoveElement();
        element.hp = 0;
        commander.AddCommand(new ElimElementCmd(element, -1));
    }

    public void CheckFairy() => currGridView?.GetShip()?.OnRoadCleaned();

    /// <summary>The layer that breaks still keeps this hit from what it covers.</summary>
    private bool StopsHit(CellModel cell, ObstacleModel obstacle, ElimSource source)
    {
        // The order matters: PassMultipleHit records the hit, so a source that cannot break the
        // obstacle must not get that far and use up the hit of one that can.
        if (CanBreakObstacle(source, obstacle) && elimChecker.PassMultipleHit(source, obstacle, cell.pos)) BreakObstacle(obstacle, true);
        if (obstacle.isPassElim) return false;
        if (cell.element is not { isComplex: true } special) return true;
        if (source.Has(ElimSource.ColorBomb)) return false;
        if (special.color != ElementColor.MagicMirror || !source.Has(ElimSource.Match)) return true;
        // The match reaches the mirror through the obstacle, but EliminateElement then takes no
        // hit points from it.
        special.notElim = true;
        return false;
    }

    /// <summary>Lawnmowers drive over notes and colour bombs.</summary>
    internal static bool PassesBelow(ElementModel element, ElimSource source) =>
        source.Has(ElimSource.Lawnmower) && (element.type == ElementType.MusicNote || element.isBomb && element.isColorBomb);

    private static bool TakesColor(ElementModel element, ElementColor color) => element.type switch
    {
        ElementType.Umbrella => element.umbrellaColorsToGet.Contains(color),
        ElementType.Lock => element.color == color,
        _ => true,
    };

    private void HitElement(
        CellModel cell, ElementModel element, ElimSource source, bool silently, CellModel? jamSource, SideElimData? side)
    {
        if (element.isElimLocked) return;
        if (!CanEliminateElement(source, element, side))
        {
            // An umbrella that refuses a hit still shows that it was touched, except when the hit
            // came from the side.
            if (!source.Has(ElimSource.Side) && element.isUmbrella) currGridView?.GetElement(element)?.PlayAffectedAni();
        }
        else if (element.type == ElementType.ColorCopier && source.Has(ElimSource.Side))
        {
            // The copier takes the colour of the neighbour instead of damage. This is not entered
            // in elimChecker, so it does not use up a hit.
            if (side is { color: not ElementColor.None }) commander.AddCommand(new ConvertColorCopierCmd(cell, side.color));
        }
        else if (elimChecker.PassMultipleHit(source, element, cell.pos))
        {
            EliminateElement(cell, element, jamSource, silently, source, side);
        }
    }

    /// <summary>The goal that one more of these counts for; -1 when none needs it.</summary>
    private int CountToward(ItemType_N item, int subType, ElementColor color = ElementColor.None) =>
        level.CheckThenGetRemainNumOfTarget(item, subType, color) > 0 ? level.TryAddElimItemToTargets(item, subType, color) : -1;
}
