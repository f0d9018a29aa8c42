/*
 * Announces its burst to global observers before starting the row ability, then completes without
 * waiting for it.
 */
namespace Velvet.BoardCore;

public sealed class LineXItem : LineItem
{
    public override void Brust(Action Complete, ItemType type)
    {
        GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(ItemType.Line_X);
        m_AbilityMgr.Ability_LineX(m_Board, m_Color);
        Complete();
    }

    protected override void CarryByButterfly() => m_AbilityMgr.Ability_LineXButterfly();
}
