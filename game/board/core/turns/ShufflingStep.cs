namespace Velvet.BoardCore;

/// <summary>No move is left: the pieces change their colours.</summary>
public sealed class ShufflingStep : BaseStep
{
    public override void Step_Play() => MatchMgr.SetMatchState(MatchState.Shuffling);
}
