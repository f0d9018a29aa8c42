using gemRound;

namespace Velvet.BoardCore;

/// <summary>The player's turn. After a while it shows a move.</summary>
public sealed class WaitStep : BaseStep
{
    private const float HintAfter = 5;

    private bool focuscheck;
    private float hinttime;

    public override void Step_Init() => focuscheck = true;

    public override void Step_Play()
    {
        hinttime = 0;
        // A player without moves left is offered some first.
        if (!MissionMgr.CheckMissionFail() && MatchMgr.ShufflingCheck())
        {
            MatchMgr.SetStep(StepType.Shuffling);
            return;
        }
        if (!focuscheck) return;
        focuscheck = false;
        MatchMgr.FocusShow();
    }

    public override void Step_Process()
    {
        if (MatchMgr.m_IsFocus) return;
        hinttime += Clock.Delta;
        // Until two pieces that were swapped in vain are back, the cells hold them the wrong way round: no hint then.
        if (hinttime <= HintAfter || !MatchMgr.TakesTouches) return;
        hinttime = 0;
        if (!KanvuiTutorialManager.Instance.inTutorial) MatchMgr.HintOffer();
    }
}
