namespace Velvet.GridCore;

/// <summary>Wants pieces that are a goal. A marked jelly also serves a goal for plain ones.</summary>
public sealed class CollectElementFinder(LevelModel levelModel, bool dynamicPriority) : GoalFinder(levelModel, dynamicPriority)
{
    /// <summary>Notes have to leave the board.</summary>
    public static bool CanCollect(ElementType type) => type is not ElementType.MusicNote;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell)
    {
        if (cell is not { obstacle: null, element: { } element }) return NoTarget;
        var missing = Missing(ItemType_N.Element, (int)element.type, element.color);
        if (missing <= 0 && element.isMarkedJelly) missing = Missing(ItemType_N.Element, (int)ElementType.Jelly, element.color);
        return Rate(missing);
    }
}
