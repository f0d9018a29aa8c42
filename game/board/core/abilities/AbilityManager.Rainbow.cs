/*
 * Plays what a rainbow does, alone or swapped with another piece. SweepColor clears one colour at
 * the pace of a Sweep, CoAbilityRainBowChangeItem turns the partner's colour into specials and
 * then bursts those, and CoAbilityRainbowRainbow hits the board ring by ring. Effects that depend
 * on the swap need Item.Swap_A and Item.Swap_B to be set. Sweeps start through Run and only mark
 * the board busy, while the others hold it still through RunAlone.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Rainbows: they clear a colour, or turn it into other specials.</summary>
public sealed partial class AbilityManager
{
    /// <summary>How a rainbow charges and sweeps: the piece on the board, and the booster.</summary>
    private readonly record struct Sweep(float Charge, float BurstDelay, float Flight, float Pause, float End, bool SkipsBursting);

    /// <summary>
    /// Times are in seconds. Ten matching pieces take 0.3 to charge, 10 x 0.035 to visit, 0.45 to
    /// end and 0.4 to fade, 1.5 in all. Pause and End together must outlast BurstDelay, or the
    /// rainbow would fade before the last piece goes off.
    /// </summary>
    private static readonly Sweep OfPiece = new(0.3f, 0.35f, 0.45f, 0.035f, 0.45f, SkipsBursting: true);
    /// <summary>
    /// Slower than the sweep of a piece, and it also sends sparks to cells whose piece is already
    /// bursting.
    /// </summary>
    private static readonly Sweep OfBooster = new(0.6f, 0.8f, 0.5f, 0.05f, 0.85f, SkipsBursting: false);

    public void Ability_Rainbow(Board board, Action? complete)
    {
        // The colour is drawn from those in m_AppearColor, which must hold at least one.
        var colors = MatchMgr.m_AppearColor;
        Run(SweepColor(board, board.m_Item!, colors[RandomSource.Range(0, colors.Count)], OfPiece, complete));
    }

    /// <summary>Clears the colour that the rainbow was swapped with.</summary>
    public void Ability_RainbowNormal(Board board, Action? complete) =>
        Run(SweepColor(board, board.m_Item!, PartnerOf(board).m_Item!.m_Color, OfPiece, complete));

    public void Ability_RainbowButterfly(Board board) => RunAlone(CoAbilityRainBowChangeItem(board, ItemType.Butterfly));
    public void Ability_RainbowLine(Board board) => RunAlone(CoAbilityRainBowChangeItem(board, ItemType.Line_X));
    public void Ability_RainbowCross(Board board) => RunAlone(CoAbilityRainBowChangeItem(board, ItemType.Line_C));
    public void Ability_RainbowBomb(Board board) => RunAlone(CoAbilityRainBowChangeItem(board, ItemType.Bomb));
    public void Ability_RainbowRainbow(Board board, Action? complete) => RunAlone(CoAbilityRainbowRainbow(board, complete));

    /// <summary>The other cell of the swap.</summary>
    private static Board PartnerOf(Board board) => board.Equals(Item.Swap_A!.m_Board) ? Item.Swap_B!.m_Board : Item.Swap_A.m_Board;

    /// <summary>A rainbow rises, sends a spark to each piece of a colour, and fades away.</summary>
    private static IEnumerator SweepColor(Board board, Item rainbow, ColorType color, Sweep sweep, Action? complete)
    {
        // Smaller z lies in front, so the swollen rainbow covers the pieces at rest.
        rainbow.Transform.Position += new Vector3(0, 0, -2);
        // Nothing waits for this swelling of 0.6 seconds. With OfPiece the first spark leaves
        // halfway through it, with OfBooster just at its end.
        Tween.Sequence()
            .Append(Tween.Scale(rainbow.Transform, 2.5f, 0.3f)).Append(Tween.Scale(rainbow.Transform, 2, 0.1f))
            .Append(Tween.Scale(rainbow.Transform, 3, 0.1f)).Append(Tween.Scale(rainbow.Transform, 2.5f, 0.1f)).On(rainbow);
        rainbow.Look.Play("charge");
        Sound("line_ready");
        yield return Wait.Seconds(sweep.Charge);
        foreach (var cell in MatchMgr.m_ListBoard)
        {
            // Each cell is judged when the sweep gets to it, so changes during the pauses count.
            // The && binds tighter than the ||, so a bursting cell is passed over only when
            // SkipsBursting is set.
            if (cell.m_Item is not { } item || item.m_Color != color || sweep.SkipsBursting && cell.m_ItemBrusting) continue;
            // The cell is marked as bursting at once and goes off when BurstDelay has passed, so
            // another sweep with SkipsBursting leaves it out.
            HitLater(cell, sweep.BurstDelay);
            Sound("lightning");
            EffectMgr.RainbowEffect(rainbow.Transform, item, sweep.Flight);
            yield return Wait.Seconds(sweep.Pause);
            if (board.m_IsJamBoard) cell.JamPanelCreate(0.15f);
        }
        yield return Wait.Seconds(sweep.End);
        yield return Tween.Sequence().Append(Tween.Scale(rainbow.Transform, 3, 0.2f)).Append(Tween.Scale(rainbow.Transform, 0, 0.2f)).On(rainbow);
        // The caller hears back only after the rainbow has shrunk to nothing, whereas two rainbows
        // report before they burst.
        complete?.Invoke();
    }

    /// <summary>Turns a colour into specials of a kind, then sets them off one after another.</summary>
    private static IEnumerator CoAbilityRainBowChangeItem(Board board, ItemType type)
    {
        var color = PartnerOf(board).m_Item!.m_Color;
        var isJam = Item.Swap_B!.m_Board.m_IsJamBoard;
        List<Item> changed = [];
        foreach (var cell in MatchMgr.m_ListBoard)
        {
            if (cell.m_ItemBrusting || cell.m_Item is not { } item || item.m_Color != color) continue;
            // Other specials of the colour stay as they are; only normal pieces and those already
            // of the wanted kind go on. Lines of both directions count as one kind, otherwise a
            // rainbow swapped with a Line_Y would leave its own partner out.
            if (item is not NormalItem && item.m_ItemType != type && !(type == ItemType.Line_X && item is LineItem)) continue;
            Sound("tm");
            // Line_X stands for lines in general here: a draw of 0 or 1 makes about half of them
            // Line_Y.
            var kind = type == ItemType.Line_X && RandomSource.Range(0, 2) == 0 ? ItemType.Line_Y : type;
            if (cell.GenItem(kind, color) is { } special) changed.Add(special);
            EffectMgr.ItemChangeEffect(cell.GetBoardPos());
            if (isJam) cell.JamPanelCreate();
            yield return Wait.Seconds(0.07f);
        }
        foreach (var item in changed) Tween.Scale(item.Transform, 1.3f, 0.4f).Loop(2, backAndForth: true);
        yield return Wait.Seconds(0.6f);
        // The loop marks all changed pieces as bursting together, but they go off 0.05 seconds
        // apart: the first at once, the eleventh after 0.5. The hold on the board ends with this
        // loop, before the later ones go off.
        for (var i = 0; i < changed.Count; i++) HitLater(changed[i].m_Board, 0.05f * i);
    }

    /// <summary>Two rainbows clear the board.</summary>
    private IEnumerator CoAbilityRainbowRainbow(Board board, Action? complete)
    {
        // The call may come from either cell of the swap, so the partner can be A or B, but the
        // rings always spread from B.
        var (partner, centre) = (PartnerOf(board), Item.Swap_B!.m_Board);
        yield return Swell(Item.Swap_A!);
        EffectMgr.BombBigEffect(partner.GetBoardPos());
        yield return Wait.Seconds(0.3f);
        EffectMgr.RainbowX2Effect(partner.GetBoardPos());
        complete?.Invoke();
        board.CombineBrust(ItemType.None);
        partner.CombineBrust(ItemType.None);
        // From a column at the edge the opposite one is MaxX - 1 cells away, so the rings span the
        // full width wherever the centre is.
        yield return HitRings(RingsAround(centre, MatchDefine.MaxX - 1), ItemType.None, centre.m_IsJamBoard, 0.1f);
    }

    /// <summary>A pair gathers its strength.</summary>
    private static IEnumerator Swell(Item item)
    {
        Sound("rainbow_rainbow");
        // Older tweens on the piece are stopped first, or they would work against the new scale.
        Tween.KillOf(item.Transform);
        item.Transform.Position += Nearer;
        Tween.Scale(item.Transform, 2.5f, 0.3f);
        yield return Wait.Seconds(0.3f);
        EffectMgr.SignEffect(item, 1, 0.5f);
        yield return Wait.Seconds(0.3f);
    }
}
