namespace Velvet.BoardCore;

/// <summary>All goals are reached. Cascades of bonus time end here again.</summary>
public sealed class ClearStep : BaseStep
{
    public override void Step_Play()
    {
        if (MatchMgr.m_MatchState == MatchState.Playing) MatchMgr.SetMatchState(MatchState.BonusTime);
    }
}
