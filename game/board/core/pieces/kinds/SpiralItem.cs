namespace Velvet.BoardCore;

/// <summary>An ordered piece without a colour that bursts when a neighbour does.</summary>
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
