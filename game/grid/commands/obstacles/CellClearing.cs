namespace Velvet.GridCore;

/// <summary>
/// Takes from a cell what it holds at this moment, hit by hit: its obstacle, then its piece, then what lies under it. What falls in
/// meanwhile is safe.
/// </summary>
internal sealed class CellClearing
{
    private const int Unlimited = 999;

    /// <summary>How often these are hit, and what has to be done with them before.</summary>
    private static readonly Dictionary<ElementType, Func<ElementModel, int>> Preparations = new()
    {
        [ElementType.AntiqueBox] = static piece => Weaken(piece),
        [ElementType.MiceBox] = static piece => Weaken(piece),
        [ElementType.EndlessWell] = static _ => 1,
        [ElementType.Alternater] = static piece => Expose(piece),
        [ElementType.Telephone] = static piece => Expose(piece),
        [ElementType.Umbrella] = static piece => FillUmbrella(piece),
        [ElementType.Lamp] = static piece => piece.hp == 1 ? 0 : 1,
        [ElementType.Door] = static piece => OpenDoor(piece),
        [ElementType.Lawnmower] = static piece => FillLawnmower(piece),
        [ElementType.TrainCarriage] = static carriage => carriage.CanUseProp(PropsType.Spoon) ? CollectTrain() : 0,
    };

    private readonly CellModel cell;
    private readonly ElimSource source;
    private readonly ElementModel? element;
    private readonly ObstacleModel? obstacle;
    private readonly AdditionModel? addition;
    private int elementHits = Unlimited;
    private int obstacleHits = Unlimited;
    private int additionHits = Unlimited;

    public CellClearing(CellModel cell, ElimSource source)
    {
        (this.cell, this.source) = (cell, source);
        (element, obstacle, addition) = (cell.element, cell.obstacle, cell.addition);
        if (element == null) return;
        if (element is { isBomb: true, isColorBomb: true }) elementHits = 1;
        else if (Preparations.GetValueOrDefault(element.type) is { } prepare) elementHits = prepare(element);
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

    /// <summary>Lawnmowers drive over notes and colour bombs.</summary>
    private bool IsReached(ElementModel piece) => piece.CanUseProp(PropsType.Spoon)
        && (!source.Has(ElimSource.Lawnmower) || piece.type != ElementType.MusicNote && piece is not { isBomb: true, isColorBomb: true });

    private static int Weaken(ElementModel piece)
    {
        piece.hp = 1;
        return Unlimited;
    }

    private static int Expose(ElementModel piece)
    {
        piece.isInvincible = false;
        return Unlimited;
    }

    private static int FillUmbrella(ElementModel umbrella)
    {
        umbrella.umbrellaColorsGot.AddRange(umbrella.umbrellaColorsToGet);
        umbrella.umbrellaColorsToGet.Clear();
        return Weaken(umbrella);
    }

    private static int OpenDoor(ElementModel door)
    {
        Engine.Instance!.grid.UseSpoonOnDoor(door);
        return Weaken(door);
    }

    /// <summary>A full one drives by itself.</summary>
    private static int FillLawnmower(ElementModel lawnmower)
    {
        Engine.Instance!.grid.UseSpoonOnLawnmower(lawnmower);
        if (LevelController.current?.currGridView?.GetElement(lawnmower) is ElementLawnmower view) view.FullProgressValue();
        lawnmower.isInvincible = true;
        return 0;
    }

    /// <summary>It hangs on its engine.</summary>
    private static int CollectTrain()
    {
        Engine.Instance!.CollectTrain();
        return 0;
    }
}
