namespace Velvet.BoardCore;

/// <summary>Looks whether the level is won, lost or goes on.</summary>
public sealed class MissionStep : BaseStep
{
    public override void Step_Play()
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
        // While the settings are open a lost level waits for the player.
        else if (MatchMgr.m_MatchState == MatchState.Playing && MissionMgr.CheckMissionFail())
        {
            MissionMgr.MissionFailAnimation(OfferMoves);
        }
        else
        {
            MatchMgr.SetStep(StepType.Wait);
        }
    }

    private static void OfferMoves()
    {
        MatchMgr.SetStep(StepType.Wait);
        MatchMgr.ShowOutOfMoves();
        UIGamePlay.Instance.HideArrows();
    }
}
