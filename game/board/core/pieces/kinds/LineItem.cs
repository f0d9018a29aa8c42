using System;
using Velvet.Foundation;

namespace Velvet.BoardCore;

/// <summary>Clears a row or a column.</summary>
public abstract class LineItem : SpecialItem
{
    protected override ItemType[] Partners { get; } = [ItemType.Butterfly, ItemType.Line_X, ItemType.Line_Y];
    protected override MissionKind Kind => MissionKind.Line;

    protected override bool GoOffWith(ItemType partner, Action complete)
    {
        if (partner == ItemType.Butterfly)
        {
            CarryByButterfly();
            return false;
        }
        m_AbilityMgr.Ability_LineLine();
        return CompleteNextStep(complete);
    }

    protected abstract void CarryByButterfly();
}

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

public sealed class LineYItem : LineItem
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_AbilityMgr.Ability_LineY(m_Board, m_Color);
        Complete();
    }

    protected override void CarryByButterfly() => m_AbilityMgr.Ability_LineYButterfly();
}
