using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>A firework sends its missiles to what is wanted most.</summary>
public sealed class ElimFireWorkCmd : ElimElementCmd
{
    public ElimFireWorkCmd(ElementModel element, int targetIndex, List<TargetFinder> finders) : base(element, targetIndex)
    {
    }

    public static int sharedElimCount { get; set; }

    /// <summary>Where a missile does something: an obstacle decides for what lies under it.</summary>
    public static bool VerifyFireWorkTargetFilter(CellModel cell)
    {
        if (cell.obstacle is { isDead: false } obstacle) return obstacle is { isElimByBomb: true, isInvincible: false };
        return cell.element is { isDead: false, isElimLocked: false, isReadyToTrigger: false, isInvincible: false } element
            && (element.isElimByBomb || element.isElimByFireWork);
    }

    public static void ClearMarkedCells()
    {
    }

    public override void Start() => Done();
}
