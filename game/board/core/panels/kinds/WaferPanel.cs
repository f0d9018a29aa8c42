/*
 * Picks the effect by the hits left: WaferEffect2 from 2 upwards, WaferEffect for 1 or 0.
 */
namespace Velvet.BoardCore;

public sealed class WaferPanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.Wafer, MissionKind.Wafer);

    protected override void ShowHit()
    {
        if (Defence < 2) m_EffectMgr.WaferEffect(m_Board.GetBoardPos(), Defence);
        else m_EffectMgr.WaferEffect2(m_Board.GetBoardPos(), Defence);
        Sound("w_crush");
    }
}
