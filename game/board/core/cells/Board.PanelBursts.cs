using System.Collections;

namespace Velvet.BoardCore;

/// <summary>How panels are hit, and what a burst scores.</summary>
public sealed partial class Board
{
    /// <summary>Seconds after a hit until the next one counts.</summary>
    private const float PanelPause = 0.15f;

    private bool scoreShowing;
    private int brustScore;
    private bool itemScoreDelay;
    private bool panelScoreDelay;

    /// <summary>Something on the cell would feel a blow.</summary>
    public bool CanBeHit => IsNowItemBrust || FindHitPanel(null) is not null;

    /// <summary>
    /// Hits the uppermost panel that is no jam; <paramref name="arroundRoot"/> is the neighbour whose burst does it, none for the cell's own.
    /// </summary>
    public void PanelBrust(Board? arroundRoot)
    {
        if (FindHitPanel(arroundRoot) is not { } panel) return;
        m_PanelBrusting = true;
        m_PanelBrusting_Ctn++;
        panelScoreDelay = true;
        ShowSore_Init(this, ColorType.None);
        panel.Brust(arroundRoot, (isbrust, hit) =>
        {
            if (isbrust) brustScore += hit.DestoryScore;
            panelScoreDelay = false;
            StartRoutine(CoPanelBrustComplete(hit, isbrust, isbrust && hit.Defence == 0));
        });
    }

    private Panel? FindHitPanel(Board? arroundRoot)
    {
        if (m_PanelBrusting || m_ListPanel.FindLast(static panel => panel.m_PanelType != PanelType.Jam) is not { PanelBrust: true, Defence: > 0 } panel)
            return null;
        if (arroundRoot is not null && !panel.ArountBrust) return null;
        return (int)panel.m_PanelType >= 1 && IsItemArountBrust ? null : panel;
    }

    /// <summary>Shows the score of a burst as one number, once piece and panel have told theirs.</summary>
    public void ShowSore_Init(Board db, ColorType color)
    {
        if (scoreShowing) return;
        scoreShowing = true;
        StartRoutine(CoShowScore(db, color));
    }

    private IEnumerator CoPanelBrustComplete(Panel panel, bool isbrust, bool destroy)
    {
        if (destroy) panel.SetVisible(false);
        if (isbrust) yield return Wait.Seconds(PanelPause);
        m_PanelBrusting = false;
        if (isbrust)
        {
            yield return Wait.Seconds(panel.PanelDestoryTime - PanelPause);
            panel.MissionApply();
            if (destroy) PanelDestroy(panel);
            m_MatchingCheck = true;
        }
        m_PanelBrusting_Ctn--;
        if (isbrust) MatchMgr.MatchAgain();
    }

    private IEnumerator CoShowScore(Board db, ColorType color)
    {
        while (itemScoreDelay || panelScoreDelay) yield return null;
        if (brustScore > 0) MatchMgr.ScoreTextShow(brustScore, db, color);
        brustScore = 0;
        scoreShowing = false;
    }

    private void ForgetScores() => (scoreShowing, brustScore, itemScoreDelay, panelScoreDelay) = (false, 0, false, false);
}
