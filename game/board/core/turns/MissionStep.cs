namespace Velvet.BoardCore;

/// <summary>
/// Looks whether the level is won, lost or goes on. The last pieces may fall while the player is in the shop or watches an advert for more moves:
/// then the level is judged when the player is back.
/// </summary>
public sealed class MissionStep : BaseStep
{
    private bool isWaiting;

    public override void Step_Process()
    {
        if (isWaiting) Step_Play();
    }

    public override void Step_Play()
    {
        // The win counts at once; only its celebration waits for a player who is elsewhere.
        if (MissionMgr.CheckMissionClear()) LevelDeal.Win();
        isWaiting = Attention.IsElsewhere;
        if (!isWaiting) Judge();
    }

    private static void Judge()
    {
        isItemStep = false;
        if (MatchMgr.m_ListBoard.Exists(static cell => cell.m_MatchingCheck))
        {
            MatchMgr.SetStep(StepType.Matching);
        }
        else if (MissionMgr.CheckMissionClear())
        {
            MatchMgr.SetStep(StepType.Clear);
            UIGamePlay.Instance.HideArrows();
        }
        // While a popup is still closing the level stands still, and the turn begins anew once it has gone.
        else if (MatchMgr.m_MatchState == MatchState.Playing && MissionMgr.CheckMissionFail())
        {
            MissionMgr.MissionFailAnimation(static () => Attention.WhenFree(MatchMgr, OfferMoves));
        }
        else
        {
            MatchMgr.SetStep(StepType.Wait);
        }
    }

    /// <summary>Moves may have come while the bomb exploded.</summary>
    private static void OfferMoves()
    {
        MatchMgr.SetStep(StepType.Wait);
        UIGamePlay.Instance.HideArrows();
        if (MatchMgr.m_MatchState == MatchState.Playing && MissionMgr.CheckMissionFail()) MatchMgr.ShowOutOfMoves();
    }
}
