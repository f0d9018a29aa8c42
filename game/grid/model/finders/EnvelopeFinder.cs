namespace Velvet.GridCore;

/// <summary>Wants ice with a letter under it, where a blast reaches it.</summary>
public sealed class EnvelopeFinder : TargetFinder
{
    public EnvelopeFinder() => Priority = FIND_TOYS;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell is { addition.IsIceLayer: true, collectionModel.type: CollectionType.ToyUnicorn, element.isElimByBomb: true }
        && cell.obstacle?.isElimByBomb != false
            ? Priority
            : NoTarget;
}
