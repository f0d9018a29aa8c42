namespace Velvet.GridCore;

/// <summary>Wants keys as long as a door waits for some.</summary>
public sealed class DoorKeyFinder : TargetFinder
{
    public DoorKeyFinder() => Priority = DOOR_KEY;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.element?.type is ElementType.Key && LevelController.Current?.level?.currGrid?.doorsSorted.Count > 0 ? Priority : NoTarget;
}
