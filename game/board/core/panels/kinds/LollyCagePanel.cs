/*
 * Plays the cage's effect and sound for each hit, with Defence already lowered.
 */
namespace Velvet.BoardCore;

public sealed class LollyCagePanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.LollyCage);

    protected override void ShowHit()
    {
        m_EffectMgr.LollyCageEffect(m_Board.GetBoardPos(), Defence);
        // A cage of 3 plays this extra effect on its first hit only.
        if (Defence == 2) m_EffectMgr.LollyCageEffect2(m_Board.GetBoardPos(), Defence);
        Sound("cage_destroy");
    }
}
