/*
 * Rolls a ribbon up piece by piece. BlockCrush starts RollUp on a piece without knots that may go;
 * it animates the piece, hands on through PassOn and then removes it. A cut knot enters at PassOn
 * directly. Each piece needs its startDir before it is hit, as turns, edges and the path of the
 * roll follow from it.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>How a chain rolls up.</summary>
public sealed partial class Ribbon
{
    private const float PieceTime = 0.233f;

    private IEnumerator RollUp()
    {
        HidePicture();
        var isAlone = prevRibbon == null && nextRibbon == null;
        // A lone straight piece gets the end effect for 0.5 seconds and no moving roll.
        var (effect, seconds) = RibbonShape.IsStraight(curRibbonName) && isAlone
            ? (SpawnStringEffectType.RemoveRibbonEnd, 0.5f)
            : (RibbonShape.EffectOf(curRibbonName, startDir), PieceTime);
        ShowTurned(effect, RibbonShape.PieceTurn(curRibbonName, startDir), seconds);
        if (!isAlone) Roll(seconds);
        loopSound = SoundSFX.Play(SFXIndex.RibbonRoll, true, 0);
        yield return Wait.Seconds(seconds);
        loopSound?.Stop();
        if (RibbonShape.IsEnd(curRibbonName))
        {
            var roll = ShowTurned(SpawnStringEffectType.RemoveRibbonRollingEnd, RibbonShape.RollTurn(startDir), 0.5f);
            // The roll has crossed the piece, so it finishes at the edge opposite startDir.
            if (roll != null) roll.Transform.LocalPosition = -RibbonShape.EdgeOf(startDir);
        }
        else PassOn();
        RemoveCurrentRibbon();
    }

    private void PassOn()
    {
        foreach (var next in (Ribbon?[])[prevRibbon, nextRibbon])
        {
            // A piece that was already handed the rolling is passed over, so it does not run back.
            if (next == null || next.checkRemove) continue;
            // A piece at x = 2 seen from its neighbour at x = 3 gives 2 - 3 = -1, so the neighbour
            // rolls from its left.
            next.startDir = SideSeenFrom(next);
            if (BoardManager.CheckCanRemoveRibbonBlock(this)) next.CanRemoveRibbon = true;
            next.BlockCrush(-1, -1);
            next.checkRemove = true;
        }
    }

    /// <summary>Where this piece lies as another one sees it.</summary>
    private Side SideSeenFrom(Ribbon other) => (slot.x - other.slot.x, slot.y - other.slot.y) switch
    {
        ( > 0, _) => Side.Right,
        ( < 0, _) => Side.Left,
        (_, > 0) => Side.Top,
        _ => Side.Bottom,
    };

    /// <summary>Moves the roll over the piece: straight across, or around the corner that its two sides share.</summary>
    private void Roll(float seconds)
    {
        var start = RibbonShape.EdgeOf(startDir);
        if (ShowTurned(SpawnStringEffectType.RemoveRibbonRolling, RibbonShape.RollTurn(startDir), seconds) is not { } roll) return;
        if (!RibbonShape.IsCorner(curRibbonName))
        {
            roll.Transform.LocalPosition = start + OverChips;
            Tween.MoveLocal(roll.Transform, -start, seconds).Ease(Ease.Linear);
            return;
        }
        var corner = RibbonShape.CornerOf(curRibbonName);
        var pivot = new SceneObject("PivotParent");
        pivot.Transform.HangIn(slot.Transform, corner);
        // Less the corner, the offset puts the roll on the starting edge. For BL from the left,
        // with a half cell of 34, it hangs at (0, 34) from the corner (-34, -34); turning by -90
        // brings it to (34, 0), the middle of the bottom edge.
        roll.Transform.HangIn(pivot.Transform, start - corner + OverChips);
        Tween.RotateLocal(pivot.Transform, RibbonShape.TurnsLeft(curRibbonName, startDir) ? 90 : -90, seconds).Ease(Ease.Linear);
        World.Destroy(pivot, seconds);
    }
}
