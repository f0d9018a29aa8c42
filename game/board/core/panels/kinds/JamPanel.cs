namespace Velvet.BoardCore;

/// <summary>Jam stays where it has come.</summary>
public sealed class JamPanel : Panel
{
    public override void Create()
    {
        m_EffectMgr.JamEffect(m_Board.GetBoardPos());
        Sound("icecream_grows");
        MissionApply();
    }

    public override void MissionApply() => Report(MissionType.Jam, MissionKind.Jam);
}
