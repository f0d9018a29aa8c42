/*
 * Sends a blast along the row and the column of its cell, each in a routine of its own. MixEffect
 * arrives, gives up its place in the cell, starts Remove for both lines and waits for the two
 * before it scores and despawns itself.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Two line bombs: a row and a column go at the same time.</summary>
public sealed class HVBombMixEffect : BombMixEffect
{
    public override void StartMixEffect() => StartRoutine(MixEffect());

    private IEnumerator MixEffect()
    {
        while (parentSlot == null) yield return null;
        var middle = Arrive();
        var paints = middle.IsPaintedJelly;
        if (id >= 0) NewBlast().ShowAt(Transform.Position, 1.5f);
        SoundSFX.Play(SFXIndex.HVBombMix, false, 0);
        // The cell is empty after the next line, so it stays held, or a piece could fall into the
        // middle of the blast.
        Hold(middle);
        ParentRemove();
        yield return Wait.Seconds(0.15f);
        var row = StartRoutine(Remove(BlastLine.Row, middle, paints));
        var column = StartRoutine(Remove(BlastLine.Column, middle, paints));
        // Both routines are running already, so waiting for one after the other takes only as long
        // as the slower one.
        yield return row;
        yield return column;
        yield return Wait.Seconds(0.12f);
        IsMatching = false;
        Blast.Score(middle, ScoreType.MixItem4x1to4x1);
        SpawnPool.Despawn(Owner);
    }

    private SceneObject? NewBlast() => isCandyMix
        ? SpawnStringEffect.GetSpawnEffectObjectSmallCandyHVMixRemove(id)
        : SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.HVBombMixCrush);

    /// <summary>Once both sides have left the board no time passes any more.</summary>
    private IEnumerator Remove(BlastLine line, Slot middle, bool paints)
    {
        var blast = new Blast(id, subId);
        // Steps begin at 1, which leaves out the middle. The single bar matters: it crushes on
        // both sides, where a double one would skip the second side whenever the first returned
        // true.
        for (var steps = 1; steps < line.Length; steps++)
            if (Crush(line.First, steps) | Crush(line.Second, steps)) yield return Wait.Seconds(0.04f);

        bool Crush(Side way, int steps)
        {
            var (x, y) = BlastLine.Step(middle.x, middle.y, way, steps);
            return blast.Crush(x, y, way, paints);
        }
    }
}
