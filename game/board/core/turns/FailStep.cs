namespace Velvet.BoardCore;

public sealed class FailStep : BaseStep
{
    public override void Step_Play()
    {
        MatchMgr.SetMatchState(MatchState.GameFail);
        Attention.WhenFree(MatchMgr, MatchMgr.ShowLoss);
    }
}
