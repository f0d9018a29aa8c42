namespace Velvet.BoardCore;

/// <summary>No move is left: the pieces change their colours until there is one.</summary>
public sealed class ShufflingStep : BaseStep
{
    public override void Step_Play() => MatchMgr.SetMatchState(MatchState.Shuffling);
}
