/*
 * Bursts with an optional effect and sound, then passes itself to each listed bottle before
 * completing.
 */
namespace Velvet.BoardCore;

/// <summary>Opens the bottles of the board.</summary>
public sealed class KeyItem : CountedItem<KeyItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        if (m_BrustEffect) m_EffectMgr.BrustEffect(m_Board.GetBoardPos(), m_Color);
        if (m_BrustSound) Sound("combo1");
        // Runs backwards so that a bottle can remove itself from the list without another being
        // skipped.
        for (var i = Board.m_ListBottlePanel.Count - 1; i >= 0; i--) Board.m_ListBottlePanel[i].BottleBrust(this);
        Complete();
    }
}
