namespace Velvet.GridCore;

/// <summary>Lets matches, bombs and neighbours hit an item only once until everything has come to rest; large items once for each of their cells.</summary>
public sealed class ElimChecker
{
    private const ElimSource Limited = ElimSource.Match | ElimSource.Side | ElimSource.Bomb | ElimSource.ColorBomb;

    /// <summary>Sources share tracks, each of which remembers its own hits; one without a track hits as often as it likes.</summary>
    public const int TrackUnlimit = -1, TrackCommon = 0, TrackMax = 1;

    private readonly HashSet<(ItemModel Item, GridPosition Cell)>[] hits = [.. Enumerable.Range(0, TrackMax).Select(static _ => new HashSet<(ItemModel, GridPosition)>())];

    public bool PassMultipleHit(ElimSource source, ItemModel item, GridPosition hitPos)
    {
        if (TrackOf(source) is var track && track == TrackUnlimit) return true;
        if (source.Has(ElimSource.Side) && !item.isDead && item is ElementModel { allowMultiSideElim: true }) return true;
        return hits[track].Add((item, item.isRanged ? hitPos : GridPosition.invalid));
    }

    public void Refresh()
    {
        foreach (var track in hits) track.Clear();
    }

    private static int TrackOf(ElimSource source) => source.Has(Limited) ? TrackCommon : TrackUnlimit;
}
