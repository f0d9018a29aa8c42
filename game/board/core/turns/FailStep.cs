namespace Velvet.BoardCore;

/// <summary>Nothing can be moved.</summary>
public sealed class FailStep : BaseStep
{
    public override void Step_Play()
    {
        MatchMgr.SetMatchState(MatchState.GameFail);
        LevelExit.LeaveStuckBoard(MatchMgr);
    }
}
