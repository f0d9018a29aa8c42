namespace Velvet.BoardCore;

/// <summary>Takes another colour after each move.</summary>
public sealed class ChameleonItem : CountedItem<ChameleonItem>
{
    public override void Brust(Action Complete, ItemType type)
    {
        if (m_BrustEffect)
        {
            m_EffectMgr.ChameleonEffect(Transform.Position);
            if (type != ItemType.None) m_EffectMgr.LineBombEffect(m_Board.GetBoardPos(), ColorType.None);
        }
        Complete();
    }

    /// <summary>Plays how it changes; answers how long that takes.</summary>
    public float Animation_Change()
    {
        Sound("magicbook_color_change");
        return Look.Play("change");
    }
}
