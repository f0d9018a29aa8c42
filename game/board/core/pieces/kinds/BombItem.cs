/*
 * Clears an area around its cell, or starts a joint effect with its partner. The ability receives
 * the completion callback except with a butterfly, where the base class calls it.
 */
namespace Velvet.BoardCore;

/// <summary>Clears the cells around it.</summary>
public sealed class BombItem : SpecialItem
{
    private const int Range = 1;
    private const int RangeOfTwo = 2;

    protected override ItemType[] Partners { get; } = [ItemType.Butterfly, ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C, ItemType.Bomb];
    protected override MissionKind Kind => MissionKind.Bomb;

    public override void Brust(Action Complete, ItemType type) => m_AbilityMgr.Ability_Bomb(m_Board, this, Range, Complete);

    protected override bool GoOffWith(ItemType partner, Action complete)
    {
        switch (partner)
        {
            case ItemType.Line_X or ItemType.Line_Y: m_AbilityMgr.Ability_BombLine(m_Color, complete); return true;
            case ItemType.Line_C: m_AbilityMgr.Ability_BombCross(m_Color, complete); return true;
            // Two bombs reach two cells instead of one.
            case ItemType.Bomb: m_AbilityMgr.Ability_BombBomb(m_Board, RangeOfTwo, complete); return true;
            // Butterfly is the one listed partner left for this case. False makes CombineBrust
            // call complete, as the ability is not given it.
            default: m_AbilityMgr.Ability_BombButterfly(m_Board); return false;
        }
    }
}
