namespace Velvet.BoardCore;

/// <summary>Covers a stele and uncovers it with its last hit.</summary>
public sealed class SteleHidePanel : DamagePanel
{
    protected override void ShowHit()
    {
        m_EffectMgr.SteleHideEffect(m_Board.GetBoardPos(), Defence);
        Sound("w_crush");
        if (Defence == 0) m_Board.GetPanel<StelePanel>()?.CheckSteleClear();
    }
}
