/*
 * Fires a line of crushes to both sides of the piece's cell, one step at a time. ColorLineBomb
 * holds the whole sequence, while its two subclasses supply the chip type, the BlastLine and the
 * effects. DestroyChipFunction notes the cell and its jelly, shows the blast, takes the piece off
 * its cell, lets Run sweep the line, and finally scores the middle and despawns the piece.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Clears its row or column from the middle outwards.</summary>
public abstract class ColorLineBomb : PowerChip
{
    private const float StepTime = 0.04f;

    /// <summary>
    /// ComeToBe waits HeldFor first, which is BlockDropDelayTime here, so the piece is seen 0.3
    /// seconds after it may fall.
    /// </summary>
    private protected override float SeenAfter => GameMain.BlockDropDelayTime + 0.3f;

    private protected abstract ChipType Kind { get; }
    private protected abstract BlastLine Line { get; }
    private protected abstract SceneObject? NewBlast();

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = Kind;
        aniType = AnimationController.IdleAnimationType.ColorHVBomb;
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => Utils.PlayChildrenParticleSystem(Owner);

    public override IEnumerator DestroyChipFunction()
    {
        if (parentSlot == null) yield break;
        canMove = false;
        IsMatching = true;
        // Cell and jelly are noted now, because the piece leaves its cell before Run needs them.
        var middle = parentSlot.slot;
        var paints = middle.IsPaintedJelly;
        SoundSFX.PlayCap(SFXIndex.HVBombRemoveRand1of2);
        Burst(PowerEffects.BeamAfter);
        // A bomb without a colour has no blast to show and skips the wait for it too.
        if (id >= 0)
        {
            NewBlast().ShowAt(Transform.Position, 1.2f);
            yield return Wait.Seconds(0.2f);
        }
        EndMaking();
        ParentRemove();
        GlobalEventObserver.InvokeTriggerSpecialBombEvent(chipType);
        yield return Run(middle, paints);
        IsMatching = false;
        // Run starts one step away from the middle, so the bomb's own cell gets its hit only here.
        Blast.Score(middle, ScoreType.CrushItem4x1);
        SpawnPool.Despawn(Owner);
    }

    /// <summary>Jelly is carried along on each side from the first painted cell.</summary>
    private IEnumerator Run(Slot middle, bool paints)
    {
        var blast = new Blast(id);
        var (first, second) = (paints, paints);
        // Length - 1 steps reach the far end even from a cell at the edge. On a line of 9 cells
        // that is 8 steps, about 0.32 seconds; steps that leave the board on the nearer side crush
        // nothing.
        for (var steps = 1; steps < Line.Length; steps++)
        {
            Crush(blast, middle, Line.First, steps, ref first);
            Crush(blast, middle, Line.Second, steps, ref second);
            yield return Wait.Seconds(StepTime);
        }
    }

    private static void Crush(Blast blast, Slot middle, Side way, int steps, ref bool paints)
    {
        var (x, y) = BlastLine.Step(middle.x, middle.y, way, steps);
        // The flag belongs to the caller and is never lowered, so one painted cell makes the rest
        // of that side paint, while the other side keeps its own flag.
        paints |= Blast.IsPainted(x, y);
        blast.Crush(x, y, way, paints);
    }
}

/// <summary>Clears its row.</summary>
public sealed class ColorHBomb : ColorLineBomb
{
    private protected override ChipType Kind => ChipType.HBomb;
    private protected override BlastLine Line => BlastLine.Row;
    private protected override SceneObject? NewMaking() => SpawnStringBlock.GetSpawnBlockObjectHBombMake(id);
    private protected override SceneObject? NewBlast() => SpawnStringEffect.GetSpawnEffectObjectHBombCrush(id);
}

/// <summary>Clears its column.</summary>
public sealed class ColorVBomb : ColorLineBomb
{
    private protected override ChipType Kind => ChipType.VBomb;
    private protected override BlastLine Line => BlastLine.Column;
    private protected override SceneObject? NewMaking() => SpawnStringBlock.GetSpawnBlockObjectVBombMake(id);
    private protected override SceneObject? NewBlast() => SpawnStringEffect.GetSpawnEffectObjectVBombCrush(id);
}
