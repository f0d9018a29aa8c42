using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Whether there is a move, and what happens when there is none.</summary>
public sealed partial class MatchManager
{
    private const int MostShuffles = 999;
    private const float ShuffleTime = 0.5f;

    private static readonly (SQR_DIR To, SQR_DIR Back)[] Neighbours =
        [(SQR_DIR.TOP, SQR_DIR.BOTTOM), (SQR_DIR.BOTTOM, SQR_DIR.TOP), (SQR_DIR.LEFT, SQR_DIR.RIGHT), (SQR_DIR.RIGHT, SQR_DIR.LEFT)];

    private readonly List<Board> liBoardX = [];
    private readonly List<Board> liBoardY = [];

    /// <summary>True when no move exists.</summary>
    public bool ShufflingCheck() => !m_ListBoard.Exists(cell => GetCanSwitching(cell).Count > 0);

    /// <summary>Something has changed in the player's turn, which may have taken the last move away.</summary>
    public void LookForMove()
    {
        if (m_StepType == StepType.Wait && m_MatchState == MatchState.Playing) SetStep(StepType.Wait);
    }

    /// <summary>The neighbours with which a cell makes a match or, without one, a combination.</summary>
    public List<Board> GetCanSwitching(Board bd)
    {
        if (!bd.IsNowItemSwitch) return [];
        List<Board> moves = [];
        if (bd.IsNowItemMatch)
            moves.AddRange(Neighbours.Where(side => IsPossibleMatch(bd[side.To], bd.m_Item!.m_Color, side.Back)).Select(side => bd[side.To]!));
        if (moves.Count == 0) moves.AddRange(Neighbours.Where(side => IsPossibleCombin(bd, bd[side.To])).Select(side => bd[side.To]!));
        return moves;
    }

    /// <summary>Whether a piece of a colour that comes from one side would match here.</summary>
    public bool IsPossibleMatch(Board? bd, ColorType color, SQR_DIR exception) => GetPossibleMatch(bd, color, exception).Count > 0;

    public static bool IsPossibleCombin(Board? a, Board? b) =>
        a is { IsNowItemSwitch: true } && b is { IsNowItemSwitch: true }
            && (a.m_Item!.CheckCombine(b.m_Item!.m_ItemType) || b.m_Item.CheckCombine(a.m_Item.m_ItemType));

    /// <summary>The cells that such a piece would match with. The list is used again by the next call.</summary>
    private List<Board> GetPossibleMatch(Board? bd, ColorType color, SQR_DIR exception)
    {
        liBoardX.Clear();
        liBoardY.Clear();
        if (bd is not { IsNowItemSwitch: true }) return liBoardX;
        Look(liBoardX, SQR_DIR.LEFT, SQR_DIR.RIGHT);
        Look(liBoardY, SQR_DIR.TOP, SQR_DIR.BOTTOM);
        liBoardX.AddRange(liBoardY);
        return liBoardX;

        void Look(List<Board> line, SQR_DIR one, SQR_DIR other)
        {
            if (one != exception) bd.FindMatches_Dir_Recursive(color, line, one);
            if (other != exception) bd.FindMatches_Dir_Recursive(color, line, other);
            if (line.Count < 2) line.Clear();
        }
    }

    /// <summary>Makes sure that a fresh board has a move.</summary>
    private void StartShuffling()
    {
        if (!RepaintUntilMove()) FailShuffling();
    }

    private IEnumerator CoShuffling()
    {
        UI_ThreeMatch.Instance.ShufflingText();
        foreach (var item in PlainItems()) Tween.Scale(item.Transform, 0, ShuffleTime);
        SoundManager.PlayEffect("shuffle", false, 1);
        yield return Wait.Seconds(ShuffleTime);
        var found = RepaintUntilMove();
        foreach (var item in PlainItems()) Tween.Scale(item.Transform, 1, ShuffleTime);
        yield return Wait.Seconds(ShuffleTime);
        if (found) SetMatchState(MatchState.Playing);
        else FailShuffling();
    }

    private void FailShuffling()
    {
        MissionManager.Instance.m_FailType = FailType.ShufflingOver;
        SetStep(StepType.Fail);
    }

    private bool RepaintUntilMove()
    {
        for (var i = 0; i < MostShuffles; i++)
        {
            if (!ShufflingCheck()) return true;
            foreach (var item in PlainItems()) RepaintWithoutMatch(item, DrawEachColor());
        }
        return !ShufflingCheck();
    }

    private IEnumerable<Item> PlainItems() => m_ListBoard.Select(static cell => cell.m_Item).OfType<NormalItem>();
}
