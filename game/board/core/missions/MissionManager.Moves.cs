namespace Velvet.BoardCore;

/// <summary>Moves: taken one by one, given back by offers and continues.</summary>
public sealed partial class MissionManager
{
    /// <summary>How many moves a continue gives or fills up to. The bombs on the board get as many.</summary>
    private const int ContinueMoves = 5;

    /// <summary>Takes an accepted move.</summary>
    public void MoveLimitApply()
    {
        if (CSD.LimitMove <= 0) return;
        CSD.limit_Move--;
        var left = CSD.LimitMove;
        UI_ThreeMatch.Instance.MoveLimitSetting(left);
        if (left == FewMoves) UI_ThreeMatch.Instance.MoveWarning();
        if (left <= FewMoves) UIGamePlay.Instance.ShowArrows(MatchManager.Instance.m_StageIndex);
        GlobalEventObserver.InvokeM3MoveChangeEvent(left);
    }

    public void MoveAddCnt(MoveAddType type, int add)
    {
        m_MoveAddtype = type;
        CSD.limit_Move += add;
        UI_ThreeMatch.Instance.MoveLimitSetting(CSD.LimitMove);
    }

    /// <summary>The moves count at once, and the display counts up to them. When the level was lost, all bombs get moves too.</summary>
    public Routine? AD_MoveAddCnt(int add)
    {
        if (CheckMissionFail()) DefuseBombs(static left => left + ContinueMoves);
        CSD.limit_Move += add;
        var counting = StartRoutine(UI_ThreeMatch.Instance.CO_ADMoveLimitSetting(CSD.LimitMove, add));
        // While no moves were left, nobody looked whether the board still offers one.
        MatchManager.Instance.LookForMove();
        return counting;
    }

    /// <summary>Goes on after an offer was taken: 0 to 2 bring pieces along, 5 and 6 moves alone.</summary>
    public void ContinueBonus(int continueType)
    {
        var match = MatchManager.Instance;
        switch (continueType)
        {
            case 0 or 1 or 2:
                MoveAddCnt(MoveAddType.Continue, ContinueMoves);
                match.StartRoutine(match.Co_Continue_BonusItem(continueType, () => match.SetMatchState(MatchState.Playing)));
                DefuseBombs(static left => int.Max(left, ContinueMoves));
                break;
            case 5 or 6:
                if (continueType == 6) MoveAddCnt(MoveAddType.Continue, ContinueMoves);
                else if (CSD.LimitMove < ContinueMoves) MoveAddCnt(MoveAddType.Continue, ContinueMoves - CSD.LimitMove);
                DefuseBombs(static left => left + ContinueMoves);
                match.SetMatchState(MatchState.Playing);
                break;
        }
    }

    private void DefuseBombs(Func<int, int> movesOf)
    {
        (TimeBombOver, m_FailType) = (null, FailType.None);
        foreach (var cell in MatchManager.Instance.m_ListBoard)
        {
            if (cell.m_Item is TimeBombItem bomb && movesOf(bomb.m_TimeBombCnt) is var moves && moves != bomb.m_TimeBombCnt) bomb.m_TimeBombCnt = moves;
        }
    }
}
