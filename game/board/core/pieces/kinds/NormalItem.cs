/*
 * Bursts with optional effect and sound, completes in the same call, and counts towards the order
 * goal of its colour.
 */
namespace Velvet.BoardCore;

/// <summary>A plain coloured piece.</summary>
public sealed class NormalItem : Item
{
    /// <summary>
    /// With a DestoryScore of 10 and a ComboCnt of 3, a combo gives 30, otherwise 10.
    /// </summary>
    public override int GetDestoryScore(bool combo) => !m_BrustScore ? 0 : combo ? DestoryScore * m_MatchMgr.ComboCnt : DestoryScore;

    public override void Brust(Action Complete, ItemType type)
    {
        if (m_BrustEffect)
        {
            m_EffectMgr.PieceEffect(m_Board.GetBoardPos(), m_Color);
            if (type != ItemType.None) m_EffectMgr.LineBombEffect(m_Board.GetBoardPos(), m_Color);
        }
        if (m_BrustSound) Sound("combo1");
        Complete();
    }

    public override void CombineBrust(ItemType combinetype, Action Complete)
    {
        base.CombineBrust(combinetype, Complete);
        Complete();
    }

    public override void MissionApply()
    {
        // The cast needs both enums to number the colours alike.
        if (m_Color != ColorType.None) Report(MissionType.OrderN, (MissionKind)m_Color);
    }
}
