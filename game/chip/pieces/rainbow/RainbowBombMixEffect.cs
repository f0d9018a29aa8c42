/*
 * Turns the chips of one colour into powers one by one and then sets them off in the same rhythm.
 * StartMixEffect starts MixEffect, which waits until it has a cell, lights up and gathers its
 * cells. Turn replaces a chip, Fire destroys what a cell then holds, and End leaves the board. The
 * list holds cells and not pieces, because Turn changes the piece in them. Falling is held from
 * Light until End, so the cells keep their places meanwhile.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A rainbow and a power: each chip of the colour turns into that power, then all powers of the kind fire.</summary>
public sealed class RainbowBombMixEffect : RainbowMixEffect
{
    private const float Pause = 0.1f;

    private static readonly Dictionary<Powerup, ChipType[]> Kinds = new()
    {
        [Powerup.SimpleBomb] = [ChipType.SimpleBomb],
        [Powerup.ColorHBomb] = [ChipType.HBomb, ChipType.VBomb],
        [Powerup.ColorVBomb] = [ChipType.HBomb, ChipType.VBomb],
        [Powerup.CandyChip] = [ChipType.CandyChip],
    };

    /// <summary>What the chips turn into; of the line bombs either one.</summary>
    public Powerup targetBomb;

    public override void StartMixEffect() => StartRoutine(MixEffect());

    private IEnumerator MixEffect()
    {
        while (parentSlot == null) yield return null;
        var cell = Arrive();
        var paints = cell.IsPaintedJelly;
        Light();
        Hum();
        var targets = RainbowTargets.Of<SimpleChip>(targetId);
        // Gathered before the first chip turns; otherwise the new powers would be found here and
        // then added a second time below.
        var powers = FindPowers();
        foreach (var target in targets)
        {
            Turn(target);
            powers.Add(target);
            yield return Wait.Seconds(Pause);
        }
        yield return Wait.Seconds(0.3f);
        GameMain.main.EventCounter();
        foreach (var power in powers)
        {
            // The piece is looked up only now: an earlier blast may have emptied the cell or be
            // destroying its piece already. Such a cell is skipped without a pause.
            if (power.chip is not { destroying: false } piece || piece == null) continue;
            Fire(power.slot, piece, paints);
            yield return Wait.Seconds(Pause);
        }
        yield return Wait.Seconds(Pause);
        IsMatching = false;
        EndHum();
        End(cell);
    }

    /// <summary>The cells of all pieces that have this power already.</summary>
    private List<SlotForChip> FindPowers()
    {
        if (!Kinds.TryGetValue(targetBomb, out var kinds)) return [];
        var pieces = BoardManager.main.Chips();
        return [.. pieces.Where(piece => kinds.Contains(piece.chipType) && RainbowTargets.IsWithinReach(piece)).Select(static piece => piece.parentSlot!)];
    }

    private void Turn(SlotForChip target)
    {
        // Drawn anew for each chip, so one mix leaves rows and columns side by side. Overwriting
        // the field does no harm to FindPowers, as Kinds lists the same types for both.
        if (targetBomb is Powerup.ColorHBomb or Powerup.ColorVBomb) targetBomb = RandomSource.Range(0, 2) == 0 ? Powerup.ColorHBomb : Powerup.ColorVBomb;
        if (BoardManager.main.AddPowerup(target.slot.x, target.slot.y, targetBomb, -1) is { } piece) target.SetChip(piece);
        SoundSFX.PlayCap(SFXIndex.Fusion);
    }

    private static void Fire(Slot cell, Chip piece, bool paints)
    {
        // Only a rainbow that stood on jelly spreads it; the cell is painted before its block and
        // piece are hit.
        if (paints) cell.PaintJelly(true);
        if (cell.block != null) cell.block.BlockCrush(-1, -1);
        piece.DestroyChip(-1, Side.Null, false);
    }
}
