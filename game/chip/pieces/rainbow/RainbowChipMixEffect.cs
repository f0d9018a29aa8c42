/*
 * Throws one comet after another at the pieces of a colour, and crushes each target's cell when
 * its comet lands. StartMixEffect starts MixEffect, which lights up, collects the targets and
 * calls Throw for them at a fixed pause. Throw only schedules the flight, the sound and the crush,
 * so several comets are in the air together.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A rainbow and a colour: a comet flies to each piece of the colour and crushes it.</summary>
public sealed class RainbowChipMixEffect : RainbowMixEffect
{
    private const float Pause = 0.1f;

    public override void StartMixEffect() => StartRoutine(MixEffect());

    private IEnumerator MixEffect()
    {
        // Without a cell there is nowhere to work from, so it goes straight back to its pool.
        if (parentSlot == null)
        {
            SpawnPool.Despawn(Owner);
            yield break;
        }
        var cell = parentSlot.slot;
        var paints = cell.IsPaintedJelly;
        Transform.Position = cell.Transform.Position;
        Light();
        yield return Wait.Seconds(Pause);
        var targets = RainbowTargets.Of<Chip>(targetId);
        GameMain.main.EventCounter();
        Hum();
        foreach (var target in targets)
        {
            // A piece that has gone before its turn gets no comet, though the pause still passes.
            if (target.chip is { } piece && piece != null) Throw(cell, target.slot, piece, paints);
            yield return Wait.Seconds(Pause);
        }
        yield return Wait.Seconds(1);
        EndHum();
        End(cell);
    }

    /// <summary>The farther it flies, the longer it takes and the larger it gets on its way.</summary>
    private void Throw(Slot from, Slot to, Chip piece, bool paints)
    {
        var distance = new Vector2(to.x - from.x, to.y - from.y).Length;
        // Distance counts in cells and stops mattering at 11. At 5.5 cells the share is 0.5,
        // giving 0.95 seconds of flight and a peak scale of 1.2; from 11 cells on it is 1.3
        // seconds and 1.8.
        var share = float.Min(distance / 11, 1);
        var time = 0.6f + 0.69999993f * share;
        if (SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.RainbowThrow).ShowAt(Transform.Position, time) is { } comet)
        {
            comet.Transform.LocalScale = baseScale;
            Tween.Move(comet.Transform, piece.Transform.Position, time).Ease(Ease.InOutCubic);
            Tween.Scale(comet.Transform, 0.6f + 1.1999999f * share, time / 2).Ease(Ease.InCubic);
            // Waits for the growing half to end, then shrinks back to 0.6 by the landing.
            Tween.Scale(comet.Transform, 0.6f, time / 2).Delay(time / 2);
        }
        SoundSFX.PlayCap(SFXIndex.RainbowBombThrowEffect);
        SoundSFX.PlayCapDelay(BoardManager.main, time, SFXIndex.RainbowBombDamagedBlock);
        var crush = new Crush(ScoreType.ChipCrushByItemBlock, targetId, DoPaintJelly: paints, Radius: true);
        // Runs on the board, since this effect may leave first: it ends about 1.1 seconds after
        // the last throw, while a far comet needs up to 1.3. The crush comes even if no comet
        // could be shown.
        BoardManager.main.StartRoutine(BoardManager.main.DelaySlotCrush(time, to.x, to.y, crush));
    }
}
