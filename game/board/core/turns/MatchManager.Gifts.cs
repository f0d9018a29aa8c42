using System.Collections;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Pieces from outside a turn: what was chosen before the level, what a continue brings, what an advert gives.</summary>
public sealed partial class MatchManager
{
    private const int MovesOfBooster = 3;

    /// <summary>Places what was chosen before the level. It ends when the moves have been counted, too.</summary>
    public IEnumerator PlaceHeadStartBooster()
    {
        Routine? counting = null;
        yield return Wait.Seconds(0.15f);
        if (HeadStartBooster[0] > 0)
        {
            SoundManager.PlayEffect("tm", false, 1);
            counting = MissionManager.Instance.AD_MoveAddCnt(MovesOfBooster);
        }
        if (HeadStartBooster[1] > 0) PlaceStart(RandomSource.Range(0, 2) == 0 ? ItemType.Line_Y : ItemType.Line_X);
        if (HeadStartBooster[2] > 0) PlaceStart(ItemType.Bomb);
        if (counting is not null) yield return counting;
    }

    public IEnumerator Co_Continue_BonusItem(int continueType, Action complete)
    {
        if (continueType >= 1 && GetNormalItemBoard() is { } bomb) yield return CoCreateSpecailItem(bomb, ItemType.Bomb, ColorType.Rnd);
        if (continueType >= 2 && GetNormalItemBoard() is { } rainbow) yield return CoCreateSpecailItem(rainbow, ItemType.Rainbow, ColorType.None);
        complete();
    }

    /// <summary>Gives pieces on cells that the stage does not need; <paramref name="complete"/> learns where, and the pieces come after the delay.</summary>
    public void AD_BonusItem(Action<List<Vector3>> complete, float delay, ItemType[] kinds, ColorType[] colors) =>
        StartRoutine(CoADBonusItem(complete, delay, kinds, colors));

    private IEnumerator CoADBonusItem(Action<List<Vector3>> complete, float delay, ItemType[] kinds, ColorType[] colors)
    {
        List<(Board Cell, int Request)> chosen = [];
        for (var i = 0; i < kinds.Length; i++)
        {
            var free = GiftSteps().Select(cells => cells.FindAll(cell => !m_CSD.focus.Contains(cell.Index) && !chosen.Exists(other => other.Cell == cell)))
                .FirstOrDefault(static cells => cells.Count > 0);
            if (free is null) JxDebug.LogError("GetItemBoard is NULL. Can NOT Add AdBonus.");
            else chosen.Add((free[RandomSource.Range(0, free.Count)], i));
        }
        complete([.. chosen.Select(static gift => gift.Cell.GetBoardPos())]);
        yield return Wait.Seconds(delay);
        foreach (var (cell, request) in chosen) yield return CoCreateSpecailItem(cell, kinds[request], colors[request]);
        SetStep(StepType.Matching);
    }

    /// <summary>What a gift may replace, the least dear first.</summary>
    private IEnumerable<List<Board>> GiftSteps()
    {
        yield return GetItemBoards<NormalItem>();
        yield return GetItemBoards<ChameleonItem>();
        yield return GetItemBoards<MysteryItem>();
        if (!MissionManager.Instance.List_MsInfo_PC.Exists(static goal => goal.kind == MissionKind.TimeBomb)) yield return GetItemBoards<TimeBombItem>();
    }

    private static IEnumerator CoCreateSpecailItem(Board board, ItemType type, ColorType color)
    {
        EffectManager.Instance.ItemChangeEffect(board.GetBoardPos());
        yield return Wait.Seconds(0.1f);
        SoundManager.PlayEffect("tm", false, 1);
        board.GenItem(type, color);
        board.m_MatchingCheck = true;
    }

    /// <summary>In a colour that lies on the board. Matches are looked for after the first move, so it makes none.</summary>
    private void PlaceStart(ItemType type)
    {
        var colors = GetItemBoards<NormalItem>().Select(static cell => cell.m_Item!.m_Color).Distinct().ToList();
        if (GetNormalItemBoard() is not { } cell) return;
        SoundManager.PlayEffect("tm", false, 1);
        colors.RandomShuffle();
        if (cell.GenItem(type, colors[0], scale: true) is { } special) RepaintWithoutMatch(special, colors);
        LookForMove();
    }
}
