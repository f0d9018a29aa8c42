/*
 * Hands its burst to the LineY ability with its own colour, then completes at once.
 */
namespace Velvet.BoardCore;

public sealed class LineYItem : LineItem
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_LineY(m_Board, m_Color);
        Complete();
    }

    protected override void CarryByButterfly() => m_AbilityMgr.Ability_LineYButterfly();
}
