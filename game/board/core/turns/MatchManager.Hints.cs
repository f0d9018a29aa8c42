namespace Velvet.BoardCore;

/// <summary>Pieces that pulse: those of a move, for a player who does nothing, and those that a stage is about.</summary>
public sealed partial class MatchManager
{
    private const string Pulse = "pulse";

    private static readonly (SQR_DIR To, SQR_DIR Back)[] HintOrder =
        [(SQR_DIR.TOP, SQR_DIR.BOTTOM), (SQR_DIR.LEFT, SQR_DIR.RIGHT), (SQR_DIR.BOTTOM, SQR_DIR.TOP), (SQR_DIR.RIGHT, SQR_DIR.LEFT)];

    private readonly List<Item> listHintItem = [];
    private readonly List<Item> listFocusItem = [];

    public bool m_HintOffer => listHintItem.Count > 0;
    public bool m_IsFocus => listFocusItem.Count > 0;

    /// <summary>Lets a move wobble, as nothing else does on a board where all pieces are alive.</summary>
    public void HintOffer()
    {
        if (!m_HintOffer) Show(listHintItem, GetHintBoard(), static look => Tween.Sequence()
            .Append(Tween.Scale(look, 1.3f, 0.3f)).Append(Tween.RotateLocal(look, -15, 0.1f))
            .Append(Tween.RotateLocal(look, 15, 0.2f).Loop(8, backAndForth: true))
            .Append(Tween.RotateLocal(look, 0, 0.1f)).Append(Tween.Scale(look, 1, 0.3f)).Loop());
    }

    public void HintInit() => Calm(listHintItem);

    /// <summary>Shows the pieces that the stage is about.</summary>
    public void FocusShow() => Show(
        listFocusItem,
        m_CSD.focus.Select(index => m_ListBoard[index]),
        static look => Tween.Scale(look, 1.3f, 0.7f).Loop(backAndForth: true));

    public void FocusInit() => Calm(listFocusItem);

    public bool FocusContainsItem<T>() where T : Item => listFocusItem.Exists(static item => item is T);

    /// <summary>
    /// The piece to move with those that it would match, or the two of a combination; empty without a move. Of all matches it is one that the goals want most.
    /// </summary>
    public List<Board> GetHintBoard()
    {
        var (best, most) = (new List<Board>(), float.NegativeInfinity);
        for (var i = m_ListBoard.Count - 1; i >= 0; i--)
        {
            if (m_ListBoard[i] is not { IsNowItemSwitch: true, IsNowItemMatch: true } cell) continue;
            foreach (var (to, back) in HintOrder)
            {
                if (GetPossibleMatch(cell[to], cell.m_Item!.m_Color, back) is not { Count: > 0 } partners) continue;
                List<Board> match = [.. partners, cell];
                if (SensiblePlayer.WorthOf(cell, cell[to]!) is var worth && worth > most) (best, most) = (match, worth);
            }
        }
        if (best.Count > 0) return best;
        for (var i = m_ListBoard.Count - 1; i >= 0; i--)
        {
            foreach (var (to, _) in Neighbours)
            {
                if (IsPossibleCombin(m_ListBoard[i], m_ListBoard[i][to])) return [m_ListBoard[i], m_ListBoard[i][to]!];
            }
        }
        return [];
    }

    /// <summary>Pieces of a board that has gone would keep its pictures.</summary>
    protected override void ForgetPictures()
    {
        listHintItem.Clear();
        listFocusItem.Clear();
    }

    private void Show(List<Item> shown, IEnumerable<Board> cells, Func<Transform, Tween> motion)
    {
        foreach (var item in cells.Select(static cell => cell.m_Item).OfType<Item>())
        {
            shown.Add(item);
            motion(item.Look.Transform).On(item.Look.Transform).Named(Pulse);
        }
    }

    private static void Calm(List<Item> shown)
    {
        foreach (var item in shown)
        {
            if (item == null) continue;
            Tween.KillNamed(Pulse, item.Look.Transform);
            (item.Look.Transform.LocalScale, item.Look.Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
        }
        shown.Clear();
    }
}
