/*
 * Wraps questions about a cell in static tests that take the cell as their argument, so a search
 * can be handed one as a delegate; they change nothing and need a cell that is not null.
 */
namespace Velvet.GridCore;

/// <summary>Questions by which the engine looks for cells.</summary>
public sealed partial class CellModel
{
    public static bool VerifySwapable(CellModel cell) => cell.swapable;
    public static bool VerifyMatchable(CellModel cell) => cell.matchable;
    public static bool VerifyMoveable(CellModel cell) => cell.moveable;
    public static bool VerifyEliminateable(CellModel cell) => cell.eliminateable;
    public static bool VerifySideEliminateable(CellModel cell) => cell.sideEliminateable;
    /// <summary>
    /// True for a cell that could still be wrapped: one that already has a bubble fails, as
    /// CanBubbled refuses every obstacle.
    /// </summary>
    public static bool VerifyBubbleWrapped(CellModel cell) => cell.CanBubbled;
    public static bool VerifyHasDyeRug(CellModel cell) => cell.available && cell.HasDyeRug();
    public static bool VerifyHasConveyor(CellModel cell) => cell.available && cell.HasConveyor();

    /// <summary>A jelly that popcorn can take the place of.</summary>
    public static bool VerifySpawnPopcorn(CellModel cell) => cell.IsFree && cell.element is { isJelly: true, color: not ElementColor.Purple };

    public static bool VerifySpawnPopcornMarkedJelly(CellModel cell) =>
        cell.IsFree && cell.element is { isMarkedJelly: true, color: not ElementColor.Purple };

    /// <summary>
    /// Free of obstacles, not empty: both popcorn tests also need a piece here.
    /// </summary>
    private bool IsFree => available && !HasObstacle();
}
