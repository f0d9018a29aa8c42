/*
 * Plays its burst effect and sound, each behind its own flag, and reports completion in the same
 * call, without waiting for either to end.
 */
namespace Velvet.BoardCore;

/// <summary>Turns into something else when it bursts.</summary>
public sealed class MysteryItem : CountedItem<MysteryItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        if (m_BrustEffect) m_EffectMgr.BrustEffet_NotPiece(m_Board.GetBoardPos(), m_Color);
        if (m_BrustSound) Sound("combo1");
        Complete();
    }

    public override void CombineBrust(ItemType combinetype, Action Complete)
    {
        base.CombineBrust(combinetype, Complete);
        Complete();
    }
}
