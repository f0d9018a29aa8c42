/*
 * Blows up 13 cells at once: the middle, four straight arms of two cells and the four slanted
 * neighbours. DestroyChipFunction notes the cell and its jelly, leaves the cell, waits a frame,
 * then shows the blast and lets CrushDiamond go through Arms. Each hit gets its direction from
 * FindRollingDirection. The piece is despawned right after the blast, but the routine runs on for
 * Aftermath.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Crushes the diamond of cells around it.</summary>
public sealed class SimpleBomb : PowerChip
{
    /// <summary>Seconds after its blast in which the board settles, for whoever waits for it.</summary>
    private const float Aftermath = 0.8f;

    /// <summary>The diamond from the middle outwards. Jelly is carried along each arm.</summary>
    private static readonly (int X, int Y)[][] Arms =
    [
        [(0, 0)],
        [(1, 0), (2, 0)], [(-1, 0), (-2, 0)], [(0, 1), (0, 2)], [(0, -1), (0, -2)],
        [(1, 1)], [(1, -1)], [(-1, 1)], [(-1, -1)],
    ];

    /// <summary>
    /// With zero, ComeToBe skips its first wait and the bomb may fall at once, before its picture
    /// is shown.
    /// </summary>
    private protected override float HeldFor => 0;
    private protected override float SeenAfter => 0.5f;
    /// <summary>
    /// The effect hangs below the piece and shrinks with it; this cancels the piece's scale. At a
    /// base scale of 0.8 it is 1.25, and 0.8 * 1.25 gives 1.
    /// </summary>
    private protected override float MakingSize => 1 / baseScale.X;

    private protected override SceneObject? NewMaking() => SpawnStringBlock.GetSpawnBlockObjectBombMake(id);

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = ChipType.SimpleBomb;
        aniType = AnimationController.IdleAnimationType.SimpleBomb;
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => Utils.PlayChildrenParticleSystem(Owner);

    /// <summary>Where a blast goes that reaches an offset from its middle; slanted ones go either way.</summary>
    public static Side FindRollingDirection(int x, int y)
    {
        var across = x > 0 ? Side.Right : x < 0 ? Side.Left : Side.Null;
        var along = y > 0 ? Side.Top : y < 0 ? Side.Bottom : Side.Null;
        var (width, height) = (int.Abs(x), int.Abs(y));
        // (1, -1) goes right or down by chance. The middle (0, 0) lands here as well, but both
        // choices are Null for it.
        if (width == height) return RandomSource.Range(0, 2) == 0 ? across : along;
        return width > height ? across : along;
    }

    public override IEnumerator DestroyChipFunction()
    {
        if (parentSlot == null) yield break;
        canMove = false;
        IsMatching = true;
        var middle = parentSlot.slot;
        var carriesJelly = middle.IsPaintedJelly;
        // The bomb leaves before the blast, whose first arm is this very cell.
        ParentRemove();
        yield return null;
        SoundSFX.PlayCap(SFXIndex.SimpleBombRemove);
        Utils.DisableAllSpriteRenderer(Owner);
        ShowBlast();
        GlobalEventObserver.InvokeTriggerSpecialBombEvent(chipType);
        CrushDiamond(middle, carriesJelly);
        // A second hit on the middle, after the one from the diamond, and this one spares any
        // piece.
        Blast.Score(middle, ScoreType.CrushItem5x1);
        SpawnPool.Despawn(Owner);
        yield return Wait.Seconds(Aftermath);
    }

    private void ShowBlast()
    {
        if (id < 0) return;
        SpawnStringEffect.GetSpawnEffectObjectSimpleBombCrush(id).ShowAt(Transform.Position, 1);
        if (isCandyMix) SpawnStringEffect.GetSpawnEffectObjectSmallCandyBombMixRemove(id).ShowAt(Transform.Position, 1);
    }

    private void CrushDiamond(Slot middle, bool carriesJelly)
    {
        var blast = new Blast(id);
        foreach (var arm in Arms)
        {
            // Starts afresh for each arm: jelly found at (1, 0) is carried to (2, 0), but not to
            // (0, 1) or (1, 1).
            var paints = carriesJelly;
            foreach (var (x, y) in arm)
            {
                // Read before the crush, so a painted cell is itself already crushed with paint.
                paints |= Blast.IsPainted(middle.x + x, middle.y + y);
                blast.Crush(middle.x + x, middle.y + y, FindRollingDirection(x, y), paints);
            }
        }
    }
}
