/*
 * Numbers the kinds of chips from 0 upwards, so an unset field holds None, not Empty, which is 15.
 */
namespace Velvet.GoodsCore;

/// <summary>The kinds of chips.</summary>
public enum ChipType
{
    None,
    SimpleChip,
    BringDown,
    SimpleBomb,
    RainbowBomb,
    CrossBomb,
    HBomb,
    VBomb,
    DiagonalRBomb,
    DiagonalLBomb,
    MouseChip,
    CandyChip,
    ChamelonChip,
    CreamCracker,
    NumberChocolate,
    Empty,
}
