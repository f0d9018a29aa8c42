using System.Collections;

namespace Velvet.BoardCore;

/// <summary>How jam spreads.</summary>
public sealed partial class Board
{
    /// <summary>Jam has no hits to take.</summary>
    private const int JamDefence = -1;

    public void JamPanelCreate(float delay = 0)
    {
        if (!m_IsJamBoard) StartRoutine(CoJamPanelCreate(delay));
    }

    /// <summary>Lets a shot that comes from jam leave some here; true while it can carry it on.</summary>
    public bool JamPanelCreateCountinue(bool jam)
    {
        if (!jam) return false;
        var possible = IsJamPanelPossible;
        if (possible) JamPanelCreate();
        return possible || IsPanelNeverMission;
    }

    private IEnumerator CoJamPanelCreate(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (m_IsJamBoard || !IsJamPanelPossible) yield break;
        GenPanel(PanelType.Jam, JamDefence, 0, null);
        GetPanel(PanelType.Jam)?.Create();
    }
}
