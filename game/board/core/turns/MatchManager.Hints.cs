using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Pieces that pulse: a move for who rests, and what a stage is about.</summary>
public sealed partial class MatchManager
{
    private const string Pulse = "pulse";

    private static readonly (SQR_DIR To, SQR_DIR Back)[] HintOrder =
        [(SQR_DIR.TOP, SQR_DIR.BOTTOM), (SQR_DIR.LEFT, SQR_DIR.RIGHT), (SQR_DIR.BOTTOM, SQR_DIR.TOP), (SQR_DIR.RIGHT, SQR_DIR.LEFT)];

    private readonly List<Item> listHintItem = [];
    private readonly List<Item> listFocusItem = [];

    public bool m_HintOffer => listHintItem.Count > 0;
    public bool m_IsFocus => listFocusItem.Count > 0;

    /// <summary>Shows a move, the best that is found.</summary>
    public void HintOffer()
    {
        if (!m_HintOffer) ShowPulsing(listHintItem, GetHintBoard(), 1.12f, 0.4f);
    }

    public void HintInit() => Calm(listHintItem);

    /// <summary>Shows the pieces that the stage is about.</summary>
    public void FocusShow() => ShowPulsing(listFocusItem, m_CSD.focus.Select(index => m_ListBoard[index]), 1.3f, 0.7f);

    public void FocusInit() => Calm(listFocusItem);

    public bool FocusContainsItem<T>() where T : Item => listFocusItem.Exists(static item => item is T);

    /// <summary>The piece to move with those that it would match, or the two of a combination; empty without a move.</summary>
    public List<Board> GetHintBoard()
    {
        for (var i = m_ListBoard.Count - 1; i >= 0; i--)
        {
            if (m_ListBoard[i] is not { IsNowItemSwitch: true, IsNowItemMatch: true } cell) continue;
            foreach (var (to, back) in HintOrder)
            {
                if (GetPossibleMatch(cell[to], cell.m_Item!.m_Color, back) is { Count: > 0 } partners) return [.. partners, cell];
            }
        }
        for (var i = m_ListBoard.Count - 1; i >= 0; i--)
        {
            foreach (var (to, _) in Neighbours)
            {
                if (IsPossibleCombin(m_ListBoard[i], m_ListBoard[i][to])) return [m_ListBoard[i], m_ListBoard[i][to]!];
            }
        }
        return [];
    }

    private void ShowPulsing(List<Item> shown, IEnumerable<Board> cells, float size, float seconds)
    {
        foreach (var item in cells.Select(static cell => cell.m_Item).OfType<Item>())
        {
            shown.Add(item);
            Tween.Scale(item.Look.Transform, size, seconds).Loop(backAndForth: true).Named(Pulse);
        }
        if (shown.Count > 0) StartRoutine(CalmAfterTurn(shown));
    }

    private IEnumerator CalmAfterTurn(List<Item> shown)
    {
        while (m_StepType == StepType.Wait) yield return null;
        Calm(shown);
    }

    private static void Calm(List<Item> shown)
    {
        foreach (var item in shown)
        {
            if (item == null) continue;
            Tween.KillNamed(Pulse, item.Look.Transform);
            item.Look.Transform.LocalScale = Vector3.One;
        }
        shown.Clear();
    }
}
