/*
 * Sends a blast outwards along three parallel lines, all at the same pace. The base class runs the
 * whole course, and its two subclasses only supply the direction of the lines and the picture to
 * show. The effect keeps its cell until the end, when Leave clears the lock and lets it be
 * removed.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A bomb and a line bomb: three lines go from the middle outwards.</summary>
public abstract class SimpleLineMixEffect : BombMixEffect
{
    private protected abstract BlastLine Line { get; }
    private protected abstract SceneObject? NewBlast();

    public override void StartMixEffect() => StartRoutine(MixEffect());

    private IEnumerator MixEffect()
    {
        while (parentSlot == null) yield return null;
        var middle = Arrive();
        var paints = middle.IsPaintedJelly;
        if (id >= 0) NewBlast().ShowAt(Transform.Position, 1.6f);
        SoundSFX.Play(SFXIndex.HVBombSimpleBombMix, false, 0);
        yield return Wait.Seconds(0.3f);
        var blast = new Blast(id, subId);
        // Here step 0 counts too, since the two outer lines start in the cells beside the middle.
        // The wait comes after each step, whether or not it hit anything.
        for (var steps = 0; steps < Line.Length; steps++)
        {
            for (var line = -1; line <= 1; line++) Crush(blast, middle, line, steps, paints);
            yield return Wait.Seconds(0.05f);
        }
        IsMatching = false;
        Blast.Score(middle, ScoreType.MixItem4x1to3x3);
        Leave();
    }

    private void Crush(Blast blast, Slot middle, int line, int steps, bool paints)
    {
        var (x, y) = Line.Beside(middle.x, middle.y, line);
        // At step 0 both ways point to the same cell, so only the first one crushes it, and the
        // middle line skips it because the effect stands there. That makes 2 crushes at step 0 and
        // 6 at each later one.
        if (steps > 0 || line != 0) CrushAt(Line.First);
        if (steps > 0) CrushAt(Line.Second);

        void CrushAt(Side way)
        {
            var (atX, atY) = BlastLine.Step(x, y, way, steps);
            blast.Crush(atX, atY, way, paints);
        }
    }
}

/// <summary>Three rows.</summary>
public sealed class SimpleHBombMixEffect : SimpleLineMixEffect
{
    private protected override BlastLine Line => BlastLine.Row;
    private protected override SceneObject? NewBlast() => SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.HBombBombMixCrush);
}

/// <summary>Three columns.</summary>
public sealed class SimpleVBombMixEffect : SimpleLineMixEffect
{
    private protected override BlastLine Line => BlastLine.Column;
    private protected override SceneObject? NewBlast() => SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.VBombBombMixCrush);
}
