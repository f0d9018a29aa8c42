/*
 * Gives DamagePanel the goal, effects and sounds of bread, with a separate effect and sound once
 * Defence is 0.
 */
namespace Velvet.BoardCore;

public sealed class BreadPanel : DamagePanel
{
    protected override (MissionType, MissionKind)? Goal => (MissionType.OrderN, MissionKind.Bread);

    protected override void ShowHit()
    {
        if (Defence == 0) m_EffectMgr.BreadEffect(m_Board.GetBoardPos(), Defence);
        else m_EffectMgr.BreadEffect2(m_Board.GetBoardPos(), Defence);
        Sound(Defence == 0 ? "defense_destroy2" : "defense_destroy");
    }
}
