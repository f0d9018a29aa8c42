/*
 * Gives a cell the one fixed priority when it meets the condition of every set that was passed,
 * and NoTarget otherwise. With no sets at all, any cell qualifies; an empty set, unlike a null
 * one, lets none through.
 */
namespace Velvet.GridCore;

/// <summary>Wants cells by what lies on them. A set that is none sets no condition.</summary>
public sealed class CertainItemsFinder : TargetFinder
{
    private readonly HashSet<ObstacleType>? obTypes;
    private readonly HashSet<ElementType>? elemTypes;
    private readonly HashSet<AdditionType>? adiTypes;
    private readonly HashSet<CollectionType>? collecTypes;

    /// <summary>
    /// The sets are kept, not copied, so a later change to one changes what is wanted.
    /// </summary>
    public CertainItemsFinder(
        HashSet<ObstacleType>? obTypes, HashSet<ElementType>? elemTypes, HashSet<AdditionType>? adiTypes, HashSet<CollectionType>? collecTypes)
    {
        (this.obTypes, this.elemTypes, this.adiTypes, this.collecTypes) = (obTypes, elemTypes, adiTypes, collecTypes);
        Priority = DEFAULT_CERTAIN_ITEMS;
    }

    /// <summary>One type of each kind at most.</summary>
    public CertainItemsFinder(
        ElementType eType = ElementType.None, ObstacleType oType = ObstacleType.None,
        AdditionType aType = AdditionType.None, CollectionType cType = CollectionType.None)
        : this(Only(oType), Only(eType), Only(aType), Only(cType)) { }

    /// <summary>
    /// A cell without an obstacle counts as ObstacleType.None, while the other sets need an item to
    /// be there. Obstacles {None} with elements {Jelly} finds only uncovered jellies.
    /// </summary>
    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        (obTypes is null || obTypes.Contains(cell.obstacle?.type ?? ObstacleType.None))
        && (elemTypes is null || cell.element is { } element && elemTypes.Contains(element.type))
        && (adiTypes is null || cell.addition is { } addition && adiTypes.Contains(addition.type))
        && (collecTypes is null || cell.collectionModel is { } collection && collecTypes.Contains(collection.type))
            ? Priority
            : NoTarget;

    /// <summary>
    /// The enum's zero value becomes null, that is, no condition.
    /// </summary>
    private static HashSet<T>? Only<T>(T type) where T : struct, System.Enum => EqualityComparer<T>.Default.Equals(type, default) ? null : [type];
}
