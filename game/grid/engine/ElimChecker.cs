namespace Velvet.GridCore;

/// <summary>Lets matches, bombs and neighbours hit an item only once until everything has come to rest; large items once for each of their cells.</summary>
public sealed class ElimChecker
{
    private const ElimSource Limited = ElimSource.Match | ElimSource.Side | ElimSource.Bomb | ElimSource.ColorBomb;

    private readonly HashSet<(ItemModel Item, GridPosition Cell)> hits = [];

    public bool PassMultipleHit(ElimSource source, ItemModel item, GridPosition hitPos)
    {
        if (!source.Has(Limited)) return true;
        if (source.Has(ElimSource.Side) && !item.isDead && item is ElementModel { allowMultiSideElim: true }) return true;
        return hits.Add((item, item.isRanged ? hitPos : GridPosition.invalid));
    }

    public void Refresh() => hits.Clear();
}
