namespace Velvet.BoardCore;

/// <summary>A piece to collect that has no colour and bursts when a neighbour does.</summary>
public sealed class DonutItem : CountedItem<DonutItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_EffectMgr.DonutEffect(m_Board.GetBoardPos());
        if (type != ItemType.None) m_EffectMgr.LineBombEffect(m_Board.GetBoardPos(), ColorType.None);
        Sound("holycup_destroy");
        Complete();
    }

    public override void MissionApply() => Report(MissionType.OrderN, MissionKind.Donut);
}
