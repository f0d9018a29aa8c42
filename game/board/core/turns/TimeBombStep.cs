namespace Velvet.BoardCore;

/// <summary>The first step after the matching: without a move of the player the obstacles rest.</summary>
public sealed class TimeBombStep : BaseStep
{
    public override void Step_Play()
    {
        if (!isItemStep)
        {
            MatchMgr.SetStep(StepType.Mission);
            return;
        }
        MissionMgr.TimeBombOver = MatchMgr.m_ListBoard.Find(static cell => cell.m_Item is TimeBombItem { m_Value: < 1 })?.m_Item;
        MatchMgr.SetStep(StepType.IceCream);
    }
}
