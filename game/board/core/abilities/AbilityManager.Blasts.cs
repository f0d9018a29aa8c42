/*
 * Runs area bursts as routines that show an effect, wait briefly and then hit cells around a
 * centre. Bomb and cake spread ring by ring through HitRings, the jelly monster goes through its
 * rings without waiting, and the bonus bomb hits just the four direct neighbours. The callbacks
 * come at different moments, so a caller must not take them for the end of the burst.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Specials that burst what lies around them.</summary>
public sealed partial class AbilityManager
{
    private const int CakeRange = 7;

    public void Ability_Bomb(Board board, Item item, int range, Action? complete) => Run(CoAbilityBomb(board, item, range, complete));

    public void Ability_BonusBomb(Board board, int range) => Run(CoAbilityBonusBomb(board));

    /// <summary>A full jelly monster lands.</summary>
    public void Ability_JellyMon(Board board, int range, Action? complete) => RunAlone(CoAbilityJellyMon(board, range, complete));

    /// <summary>A cake is finished: the whole board bursts from it outwards. <paramref name="board"/> is its upper left cell.</summary>
    public void Ability_CakePanel(Board board, Action? complete) => RunAlone(CoAbilityCakePanel(board, complete));

    private IEnumerator CoAbilityBomb(Board board, Item item, int range, Action? complete)
    {
        var color = item.m_Color;
        EffectMgr.SignEffect(item, 1, 0.3f);
        yield return Wait.Seconds(0.2f);
        EffectMgr.BombEffect(board.GetBoardPos(), color);
        yield return Wait.Seconds(0.2f);
        // Comes after 0.4 seconds and before the rings: a butterfly carrying a bomb frees and hits
        // its target here and is destroyed.
        complete?.Invoke();
        Shake(0.05f);
        Sound("bomb");
        yield return HitRings(RingsAround(board, range), ItemType.Bomb, board.m_IsJamBoard, SerialBrustDelay);
    }

    private IEnumerator CoAbilityBonusBomb(Board board)
    {
        EffectMgr.BonusBombEffect(board.GetBoardPos(), ColorType.None);
        yield return Wait.Seconds(0.3f);
        Shake(0.03f);
        Sound("bomb");
        foreach (var side in new[] { board.Top, board.Bottom, board.Left, board.Right })
        {
            if (side is not null) Hit(side, ItemType.BonusBomb);
        }
    }

    private IEnumerator CoAbilityJellyMon(Board board, int range, Action? complete)
    {
        EffectMgr.SmokeEffect(board.GetBoardPos());
        Shake(0.05f);
        Sound("bomb");
        // Asked once, before the callback or the hit can change the piece, so that both branches
        // below agree.
        var becomesOther = board.IsItemHaveNextItem;
        if (becomesOther) complete?.Invoke();
        else Hit(board, ItemType.None);
        foreach (var cell in RingsAround(board, range).SelectMany(static ring => ring))
        {
            Hit(cell, ItemType.None);
            if (board.m_IsJamBoard) cell.JamPanelCreate();
        }
        // Without a next item, the callback has to wait until the monster's own cell has finished
        // bursting.
        if (!becomesOther)
        {
            while (board.m_ItemBrusting) yield return null;
            complete?.Invoke();
        }
        MatchMgr.MatchAgain();
    }

    private static IEnumerator CoAbilityCakePanel(Board board, Action? complete)
    {
        // From the upper left cell, half a cell right and half a cell down is the middle of the
        // 2x2 cake.
        EffectMgr.BombBigEffect(board.GetBoardPos() + new Vector3(MatchDefine.BoardWidth / 2, -MatchDefine.BoardHeight / 2, 0));
        yield return Wait.Seconds(0.3f);
        complete?.Invoke();
        // Set only after the callback has run, and held over several frames while the rings are
        // hit.
        CakePanel.IsCakeAbility = true;
        // Other cakes are spared.
        var rings = Enumerable.Range(1, CakeRange)
            .Select(r => board.GetBoardAround2X2(r, onlyboundary: true).FindAll(static cell => !cell.m_IsCakeBoard)).ToList();
        yield return HitRings(rings, ItemType.None, board.m_IsJamBoard, 0.15f);
        CakePanel.IsCakeAbility = false;
    }
}
