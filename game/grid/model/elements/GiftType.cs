namespace Velvet.GridCore;

/// <summary>What a gift holds. Levels are stored with these numbers and names.</summary>
public enum GiftType
{
    None,
    Item,
    Bobm,
    Fish,
}
