/*
 * Counts a cage down by keys instead of bursts. BottleBrust starts a routine for each key, which
 * flies a copy of it to the cage and only then lowers Defence, so several keys may be under way at
 * once. For that reason removeChek counts departures and Defence counts arrivals. The static list
 * Board.m_ListBottlePanel is shared by the cages, and once it is empty the last steps also turn
 * leftover keys into normal pieces.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Opens only for keys: each key that bursts flies to every bottle.</summary>
public sealed class BottleCagePanel : Panel
{
    /// <summary>Keys that are still to set out for it.</summary>
    private int removeChek;

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
        // Starts level with Defence, so both counts reach 0 after the same number of keys.
        removeChek = Defence;
    }

    public void BottleBrust(KeyItem key) => AbilityManager.Instance.Await(StartRoutine(CoBottleBrust(key.m_Color, key.m_Board)));

    public override void MissionApply() => Report(MissionType.OrderN, MissionKind.Bottle);

    private IEnumerator CoBottleBrust(ColorType color, Board board)
    {
        m_Board.m_PanelBrusting_Ctn++;
        // With 2 hits left, the second key takes the cage off the list as it departs, while
        // Defence is still above 0.
        if (--removeChek == 0) Board.m_ListBottlePanel.Remove(this);
        yield return FlyKey(color, board);

        Defence--;
        SetSprite(Defence);
        ShowHit();
        Sound("cage_destroy");
        m_MatchMgr.ScoreTextShow(DestoryScore, m_Board, ColorType.None);
        MissionApply();
        m_Board.m_PanelBrusting_Ctn--;
        if (Defence >= 1) yield break;
        m_Board.m_MatchingCheck = true;
        if (Board.m_ListBottlePanel.Count == 0) ForgetKeys();
        m_Board.PanelDestroy(this);
    }

    private IEnumerator FlyKey(ColorType color, Board from)
    {
        // If no key can be made, the flight is skipped and the hit counts at once.
        if (from.CreateItem(ItemType.Key, color) is not { } key) yield break;
        var shine = m_EffectMgr.BottleShine(from.GetBoardPos(), color);
        shine.Transform.SetParent(key.Transform);
        key.Transform.Position += new Vector3(0, 0, -1);
        yield return Tween.Sequence()
            .Insert(0, Tween.Scale(key.Transform, 1.5f, 0.35f).Ease(Ease.OutCubic))
            .Insert(0.35f, Tween.Scale(key.Transform, 0.9f, 0.35f).Ease(Ease.InCubic))
            .Insert(0, Tween.Move(key.Transform, m_Board.GetBoardPos() + new Vector3(0, 0, -1), 0.7f).Ease(Ease.Linear));
        // The light outlives the key, and goes out by itself.
        shine.Transform.SetParent(m_MatchMgr.GameField.Transform);
        key.Destroy();
    }

    private void ShowHit()
    {
        // Defence is already lowered here, so a cage of 6 starts with case 5.
        var at = m_Board.GetBoardPos();
        switch (Defence)
        {
            case 0 or 1: m_EffectMgr.BottleEffect(at, Defence); break;
            case 2: m_EffectMgr.BottleEffect2(at, Defence); break;
            case 3 or 4 or 5: m_EffectMgr.BottleEffect3(at, Defence); break;
        }
    }

    /// <summary>Nothing is left to open: keys become ordinary pieces.</summary>
    private static void ForgetKeys()
    {
        foreach (var cell in m_MatchMgr.m_ListBoard)
        {
            if (cell.m_Item is KeyItem key) cell.GenItem(ItemType.Normal, key.m_Color);
        }
    }
}
