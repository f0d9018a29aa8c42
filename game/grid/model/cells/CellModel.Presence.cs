/*
 * Answers what lies in the cell by reading its layers at the moment of the call, so a changed
 * layer shows at once. The property patterns are false for a missing layer, so callers need no
 * null check first. Rules about what could happen build on these answers, as matchable does on
 * HasStableElement.
 */
namespace Velvet.GridCore;

/// <summary>What the cell holds.</summary>
public sealed partial class CellModel
{
    public bool HasGenerator => generatorId != -1;
    public bool HasCurtain => Curtain != null;
    public bool HasBackground() => HasConveyor() || HasDyeRug();
    public bool HasBubble => obstacle is { type: ObstacleType.Bubble };
    public bool HasChain => obstacle is { type: ObstacleType.Chain };
    public bool HasMice => collectionModel is { type: CollectionType.Mice };

    public bool isTeleporter => teleporterId > 0;
    public bool isInTeleporter => isTeleporter && teleporterId % 2 == 1;
    /// <summary>
    /// Id 0 is even too, so isTeleporter must keep it from passing as an exit: 3 is an entrance, 4
    /// an exit, 0 neither.
    /// </summary>
    public bool isOutTeleporter => isTeleporter && teleporterId % 2 == 0;

    /// <summary>The curtain hangs from here.</summary>
    public bool isCellInCurtainLeftCornor => Curtain != null && Curtain.position == pos;

    public bool HasStableElement => element is { isMoving: false, isElimLocked: false };

    /// <summary>A bomb that a tap can set off.</summary>
    public bool HasTriggerableBomb => element is { isBomb: true } bomb && (bomb.isSquareBomb || bomb.isCrossBomb || bomb.isStripedBomb);

    /// <summary>New pieces come in here, and none from another cell.</summary>
    public bool IsGeneratorHead => prev is null && HasGenerator && generatorEnable;

    public bool HasElement() => element != null;
    public bool HasObstacle() => obstacle != null;
    public bool HasAddition() => addition != null;
    public bool HasCollection() => collectionModel != null;
    public bool HasConveyor() => conveyor != null;
    public bool HasRoadNode() => roadNodeModel != null;
    public bool HasDyeRug() => dyeRug != null;
    public bool HasComplexElement() => element is { isComplex: true };

    /// <summary>
    /// A ranged piece has one position, which marks its anchor. With position (2,3), a cell (2,4)
    /// that holds it answers true here, and cell (2,3) answers true below.
    /// </summary>
    public bool HasBigElementCellAndNotAnchor() => element is { isRanged: true } big && big.position != pos;
    public bool IsBigElementCellAnchor() => element is { isRanged: true } big && big.position == pos;
}
