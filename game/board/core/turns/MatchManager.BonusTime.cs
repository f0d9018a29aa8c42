using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>The moves that are left become bombs and crosses, and every special on the board goes off.</summary>
public sealed partial class MatchManager
{
    /// <summary>In units a second.</summary>
    private const float HopSpeed = 7;

    private Routine? startBonusTime;

    /// <summary>The player has skipped the rest, so the result comes without a last look at the board.</summary>
    private bool isSkipped;

    /// <summary>Bonus pieces on their way.</summary>
    private int createCnt;

    /// <summary>Begins when <see cref="PopupGameComplete"/> leaves.</summary>
    public void BonusTime()
    {
        GameManager.RemainingMove = m_CSD.LimitMove;
        createCnt = 0;
        startBonusTime = StartRoutine(CoBonusTime());
    }

    /// <summary>Skips the rest; what it would have brought is paid all the same.</summary>
    public void StopBonusTime()
    {
        StopRoutine(startBonusTime);
        isSkipped = true;
        SetMatchState(MatchState.GameClear);
    }

    private IEnumerator CoBonusTime()
    {
        if (IsShowComboText) yield return Wait.Seconds(0.5f);
        var remain = m_CSD.LimitMove;
        if (remain < 1)
        {
            yield return Wait.Seconds(1);
        }
        else
        {
            yield return Wait.Seconds(0.5f);
            yield return Celebrate();
        }
        while (remain > 0 && (GetNormalItemBoard() ?? GetSpecialItem()) is not null)
        {
            if (GetNormalItemBoard() is { } cell)
            {
                UI_ThreeMatch.Instance.MoveLimitSetting(--remain);
                StartRoutine(CreateBonusItem(cell));
                yield return Wait.Seconds(0.15f);
            }
            else
            {
                yield return CoAllBrustSpecialPiece();
            }
        }
        yield return CoAllBrustSpecialPiece();
        SetMatchState(MatchState.GameClear);
    }

    /// <summary>A wave runs down the board, and the music changes.</summary>
    private IEnumerator Celebrate()
    {
        SoundManager.PlayEffect("bonus_time", false, 1);
        SoundManager.StopBGM(useFade: true, fadetime: 0.3f);
        foreach (var row in m_ListBoard.Chunk(MatchDefine.MaxX))
        {
            foreach (var item in row.Select(static cell => cell.m_Item).OfType<Item>())
                Tween.Scale(item.Look.Transform, 1.5f, 0.1f).Loop(2, backAndForth: true);
            yield return Wait.Seconds(0.05f);
        }
        yield return Wait.Seconds(0.6f);
        SoundManager.PlayBGM("clear_bgm", loop: true, useFade: true, volume: 1);
    }

    /// <summary>A hop runs across the board.</summary>
    private IEnumerator Hop()
    {
        for (var x = 0; x < MatchDefine.MaxX; x++)
        {
            for (var y = 0; y < MatchDefine.MaxY; y++) GetBoard(x, y)?.m_Item?.Look.Push(new(0, HopSpeed));
            yield return Wait.Seconds(0.04f);
        }
    }

    private IEnumerator CreateBonusItem(Board board)
    {
        createCnt++;
        SoundManager.PlayEffect("move_make", false, 1);
        yield return UI_ThreeMatch.Instance.Co_BonusTimeEffect(board, false);
        EffectManager.Instance.ItemChangeEffect(board.GetBoardPos());
        EffectManager.Instance.PounderEffect(board.GetBoardPos(), ColorType.None);
        yield return Wait.Seconds(0.1f);
        board.GenItem(RandomSource.Range(0, 10) < 3 ? ItemType.BonusBomb : ItemType.BonusCross, score: true);
        createCnt--;
    }

    private IEnumerator CoAllBrustSpecialPiece()
    {
        while (createCnt > 0) yield return null;
        while (GetSpecialItem() is { } cell)
        {
            cell.Brust(false, 0, true, true, ItemType.None);
            SetStep(StepType.Matching);
            yield return Wait.Seconds(0.15f);
            if (GetSpecialItem() is not null) continue;
            // The cascade may leave new ones behind.
            while (m_StepType != StepType.Clear) yield return null;
        }
    }

    private Board? GetSpecialItem() => m_ListBoard.Find(static cell =>
        Counts(cell) && !cell.m_ItemBrusting && cell.m_Item is (SpecialItem or ButterFlyItem or BonusCrossItem or BonusBombItem));

    /// <summary>A cell with an ordinary piece, by chance.</summary>
    public Board? GetNormalItemBoard()
    {
        var cells = GetItemBoards<NormalItem>();
        return cells.Count == 0 ? null : cells[RandomSource.Range(0, cells.Count)];
    }

    /// <summary>Several such cells where nothing is under way.</summary>
    public List<Board> GetNormalItemBoards(int cnt)
    {
        var cells = GetItemBoards<NormalItem>().FindAll(static cell => !cell.m_ItemBrusting && !cell.m_DropAnim);
        cells.RandomShuffle();
        return [.. cells.Take(cnt)];
    }

    public List<Board> GetItemBoards<T>() where T : Item => m_ListBoard.FindAll(static cell => cell.m_Item is T && Counts(cell));

    private static bool Counts(Board cell) => cell is { IsItemExist: true, IsPanelItemExist: true, IsPanelItemBrust: true };
}
