namespace Velvet.BoardCore;

/// <summary>A piece to collect that has no colour and bursts when a neighbour does.</summary>
public sealed class SpiralItem : CountedItem<SpiralItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_EffectMgr.SpiralEffect(m_Board.GetBoardPos());
        Sound("spiral_destroy");
        Complete();
    }

    public override void MissionApply() => Report(MissionType.OrderN, MissionKind.Spiral);
}
