/*
 * Combines layers, curtain and enable flags into rules for swapping, matching, falling,
 * elimination and boosters. Each answer is worked out anew and changes nothing. The isElimBy and
 * isSideElimBy rules do not look at available, unlike swapable or matchable, so a caller that
 * cares must ask for it as well.
 */
namespace Velvet.GridCore;

/// <summary>What could happen here now.</summary>
public sealed partial class CellModel
{
    /// <summary>Always false: cells of one match are told apart by the matcher.</summary>
    public bool matched => false;

    public bool available => enable && !isShaft;
    /// <summary>
    /// Reads isEnabled where available reads enable: two separate flags, both true at the start.
    /// isSwappable needs both, since swapable already asks for enable.
    /// </summary>
    public bool isAvailable => isEnabled && !isShaft;

    public bool swapable => available && obstacle is null or { isSwappable: true } && element is { isSwappable: true } && IsReachable;
    public bool isSwappable => isEnabled && swapable;
    public bool explodeable => available && element is { isElimByBomb: true };
    /// <summary>
    /// HasStableElement is false without a piece, so element is not null in the last test. It also
    /// shuts out moving and locked pieces, which eliminateable still accepts.
    /// </summary>
    public bool matchable => available && HasStableElement && element!.isElimByMatch;
    public bool moveable => available && obstacle is null or { isMovable: true } && element is { isMovable: true, isMoving: false };
    public bool eliminateable => available && element is { isElimByMatch: true };
    public bool sideEliminateable => available && element is { isSideElimByMatch: true };
    public bool isEmpty => available && !HasObstacle() && !HasElement();
    public bool isCompletelyEmpty => isEmpty && !HasAddition();
    /// <summary>
    /// False for an empty cell, since a missing layer fails both patterns, so it is not the
    /// opposite of moveable.
    /// </summary>
    public bool isBlockMove => obstacle is { isMovable: false } || element is { isMovable: false };
    public bool isCrushable => available && HasAddition();

    public bool CanHoney => available && HasLooseElementOrNone && !HasAddition();
    public bool CanJam => available && HasLooseElementOrNone && !hasJam;
    public bool honeyJarTarget => !HasObstacle() && element is { isBomb: true } or { isJelly: true } or { isMarkedJelly: true };
    public bool flyMobTarget => honeyJarTarget;

    public bool isBlockConveyor =>
        element is { isBlockConveyor: true } || obstacle is { isBlockConveyor: true } || addition is { isBlockConveyor: true };

    public bool Reverse => obstacle is { isReverse: true };
    public bool CanBubbled => available && !IsGeneratorHead && !HasObstacle() && HasStableElement && element!.CanBubbleWrapped();
    public bool CanBreakBubble => IsGeneratorHead;

    public bool isElimByMatch => obstacle is null or { isCoverColor: false } && element is { isElimByMatch: true };

    public bool isSideElimByPoint =>
        obstacle is { isSideElimByPoint: true } || (PassesSideHits && element is { isSideElimByPoint: true });

    public bool isSideElimByMatch =>
        obstacle is { isSideElimByMatch: true } or { type: ObstacleType.Container } || (PassesSideHits && element is { isSideElimByMatch: true });

    public bool isBlockStripedBomb => TopPiece is { isBlockStripedBomb: true };
    /// <summary>
    /// Only the uppermost thing answers, in the order obstacle, piece, layer: an obstacle that
    /// bombs leave alone gives false even over a piece they would clear.
    /// </summary>
    public bool isElimByBomb => (TopPiece ?? addition) is { isElimByBomb: true };

    public bool CanHideMice => element is { type: ElementType.MiceBox, isDead: false };
    public bool CanHideNewMice => CanHideMice && !HasMice && MouseState is not MouseState.MouseMoving;

    public bool IsUnderClosedCurtain => Curtain is { isOpen: false };

    /// <summary>
    /// Refuses a piece only when it is steady and can be neither moved nor swapped; failing one of
    /// the three is enough to pass.
    /// </summary>
    private bool HasLooseElementOrNone => element is null or { isSteady: false } or { isMovable: true } or { isSwappable: true };
    private bool PassesSideHits => obstacle is null or { isElimBySideElimDown: true };
    private ItemModel? TopPiece => obstacle ?? (ItemModel?)element;

    /// <summary>Some shuffles also take what lies under closed curtains.</summary>
    private bool IsReachable => !IsUnderClosedCurtain || Engine.Instance?.roundInfo.shuffleType is ShuffleType.ContainCellsUnderCurtains;

    public bool CanShuffle() => !HasObstacle() && element is { isJelly: true } && IsReachable;

    public bool CanMatch(ElementType type, ElementColor color) =>
        matchable && !matched && color != ElementColor.None && element!.color == color;

    /// <summary>A special piece can come into being here.</summary>
    public bool CanCellFormComplex() => CanElimateToDead() && element is { isSquareBomb: false, isGift: false };
    public bool CanElimateToDead() => element is { hp: 1 } && obstacle is null or { isPassElim: true };
    /// <summary>
    /// Takes the square bombs that CanCellFormComplex turns away: with hp 1 such a bomb gives true
    /// here and false there, with hp 2 false in both.
    /// </summary>
    public bool CanDelayFormComplex() => CanElimateToDead() && element is { isSquareBomb: true };

    /// <summary>Whether a booster has something to do here.</summary>
    public bool CanUseProp(PropsType prop)
    {
        // Comes before the switch, so even Add5Moves, which asks nothing more of the cell, is
        // refused on a shaft or where no obstacle, piece or layer lies.
        if (!available || (!HasObstacle() && !HasElement() && !HasAddition())) return false;
        return prop switch
        {
            PropsType.Spoon => CanUseSpoon(),
            PropsType.Cross or PropsType.ColorBomb => isElimByMatch && element is { isBomb: false },
            PropsType.Add5Moves => true,
            _ => false,
        };
    }

    private bool CanUseSpoon()
    {
        if (IsUnderClosedCurtain) return false;
        // An obstacle answers alone; the piece and the layer beneath are asked only when there is
        // none.
        if (obstacle != null) return obstacle.CanUseProp(PropsType.Spoon);
        return element?.CanUseProp(PropsType.Spoon) == true || addition?.CanUseProp(PropsType.Spoon) == true;
    }
}
