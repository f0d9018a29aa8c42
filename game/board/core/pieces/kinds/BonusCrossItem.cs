namespace Velvet.BoardCore;

/// <summary>A cross that bonus time puts on the board.</summary>
public sealed class BonusCrossItem : Item
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_BonusCross(m_Board);
        Complete();
    }
}
