/*
 * Pulls the piece of the bursting cell into its own cell and replaces it with a line piece of the
 * ring's colour. Brust starts CoItemCombine, which waits for the drop, generates the line, marks
 * the cell for matching and removes the panel last.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Catches a piece of its colour and makes a line of it.</summary>
public sealed class RingPanel : Panel
{
    [Fresh] public ColorType m_Color { get; private set; }

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        m_Color = ColorOf(def);
        SetSprite((int)m_Color);
    }

    public override void Brust(Board? arroundRoot, Action<bool, Panel> Complete)
    {
        // The routine drops from arroundRoot, so it must not be null here. Complete follows at
        // once, without waiting for it.
        AbilityManager.Instance.Await(StartRoutine(CoItemCombine(arroundRoot!)));
        Complete(true, this);
    }

    private IEnumerator CoItemCombine(Board source)
    {
        var cell = m_Board;
        cell.m_ItemBrusting = true;
        cell.ItemDrop(source, side: false);
        while (cell.m_DropAnim) yield return null;
        m_EffectMgr.ItemChangeEffect(cell.GetBoardPos());
        Sound("tm");
        cell.GenItem(RandomSource.Range(0, 2) == 0 ? ItemType.Line_Y : ItemType.Line_X, m_Color);
        m_MatchMgr.ScoreTextShow(DestoryScore, cell, m_Color);
        cell.m_MatchingCheck = true;
        cell.m_ItemBrusting = false;
        cell.PanelDestroy(this);
    }
}
