namespace Velvet.GridCore;

/// <summary>What a goal counts.</summary>
public enum ItemType_N
{
    None,
    Collection,
    Addition,
    Element,
    Obstacle,
    OutElement,
    Jam = 7,
}
