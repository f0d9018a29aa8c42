/*
 * Plays the ice cage's effect with the hits that are left, as DamagePanel lowers Defence before
 * ShowHit.
 */
namespace Velvet.BoardCore;

public sealed class IceCagePanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.IceCage);

    protected override void ShowHit()
    {
        m_EffectMgr.IceCageEffect(m_Board.GetBoardPos(), Defence);
        Sound("ice_crush");
    }
}
