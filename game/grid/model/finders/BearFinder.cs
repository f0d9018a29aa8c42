namespace Velvet.GridCore;

/// <summary>Wants boxes with an antique in them, first those that are about to open.</summary>
public sealed class BearFinder : TargetFinder
{
    public BearFinder() => Priority = FIND_TOYS;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell is not { element: { isAntiqueBox: true } box, collectionModel.type: CollectionType.Antique } ? NoTarget : box.hp == 1 ? Priority : Priority - 1;
}
