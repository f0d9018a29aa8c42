using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Lets a level stand still while something is open over it, and go on afterwards, if it did stand still for that.</summary>
internal sealed class HeldLevel
{
    private bool isHeld;

    public void Hold()
    {
        if (isHeld || MatchManager.Instance is not { m_MatchState: MatchState.Playing } match) return;
        isHeld = true;
        match.SetMatchState(MatchState.PrepareGame);
    }

    /// <summary>From now on other code sees to it that the level goes on.</summary>
    public void HandOver() => isHeld = false;

    public void Release()
    {
        if (!isHeld) return;
        isHeld = false;
        if (MatchManager.Instance.m_MatchState == MatchState.PrepareGame) MatchManager.Instance.SetMatchState(MatchState.Playing);
    }
}
