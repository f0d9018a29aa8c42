namespace Velvet.BoardCore;

/// <summary>Jam on the floor. It counts for its goal when it comes, and nothing takes it away again.</summary>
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
