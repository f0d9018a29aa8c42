/*
 * Numbers the gifts from 0 for Normal to 15 for Last, so a name inserted between shifts those
 * after it.
 */
namespace Velvet.BoardCore;

/// <summary>What a tree can give.</summary>
public enum S_TreeItemType
{
    Normal,
    Line_X,
    Line_Y,
    Line_C,
    Bomb,
    Rainbow,
    Donut,
    Spiral,
    JellyBear,
    TimeBomb,
    Mystery,
    Chameleon,
    JellyMon,
    Ghost,
    Key,
    Last,
}
