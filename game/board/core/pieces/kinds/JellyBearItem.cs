namespace Velvet.BoardCore;

/// <summary>A bear that jumps upwards once a move and leaves the board at its top.</summary>
public sealed class JellyBearItem : CountedItem<JellyBearItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        m_EffectMgr.BrustEffet_NotPiece(m_Board.GetBoardPos(), m_Color);
        Sound("bear_destroy");
        Complete();
    }

    public override void MissionApply() => Report(MissionType.Bear, MissionKind.Bear);

    public void playAnim() => Look.Play("jump");
}
