namespace Velvet.BoardCore;

/// <summary>Each kind of achievement has steps in the table; the record knows how many of them are reached.</summary>
public sealed partial class GameManager
{
    /// <summary>There is no further step.</summary>
    private const int NoStep = -1;

    /// <summary>The player wanted to see the achievements, or the scores, and has to sign in first.</summary>
    [Fresh] public bool m_Achivementloginchk { get; set; }
    [Fresh] public bool m_LeadBoardloginchk { get; set; }

    /// <summary>From now on achievements count.</summary>
    public void NoteSignIn()
    {
        Log.Info("로그인!");
        m_GameData.LoginChk = true;
        SecurityPlayerPrefs.SetBool("Login", true);
    }

    public void EndSignIn() => m_Achivementloginchk = m_LeadBoardloginchk = false;

    /// <summary>The value that reaches a step of a kind, counted from 0.</summary>
    public static int GPGS_AchievemenetNextValue(AchievementType type, int index)
    {
        var steps = TableDataManager.Instance.m_achivement.FindAll(step => step.type == type);
        return index >= 0 && index < steps.Count ? steps[index].value : NoStep;
    }

    /// <summary>Goes on to the next step when a value has reached the current one; only for players who have signed in.</summary>
    public void GPGS_AchivenmentCompare(AchievementType type, int current)
    {
        if (!m_GameData.LoginChk) return;
        ref var reached = ref ReachedSteps(type);
        var next = GPGS_AchievemenetNextValue(type, reached);
        if (next == NoStep || current < next) return;
        reached++;
        SecurityPlayerPrefs.SetInt($"Acv{type}Index", reached);
    }

    private ref int ReachedSteps(AchievementType type)
    {
        switch (type)
        {
            case AchievementType.Stage: return ref m_GameData.AcvStageIndex;
            case AchievementType.Star: return ref m_GameData.AcvStarIndex;
            case AchievementType.Combo: return ref m_GameData.AcvComboIndex;
            default: return ref m_GameData.AcvScoreIndex;
        }
    }
}
