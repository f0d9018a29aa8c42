namespace Velvet.BoardCore;

/// <summary>There is no move, and new colours have not brought one: the level ends, which costs the player nothing.</summary>
public sealed class FailStep : BaseStep
{
    public override void Step_Play()
    {
        MatchMgr.SetMatchState(MatchState.GameFail);
        LevelExit.LeaveStuckBoard(MatchMgr);
    }
}
