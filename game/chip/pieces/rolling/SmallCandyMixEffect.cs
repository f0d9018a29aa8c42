using System.Collections;

namespace Velvet.ChipCore;

/// <summary>
/// A sweet that rolls in a straight line and crushes each cell that it enters, until the board ends, a cell lets nobody in,
/// a pocket takes it or it meets another sweet.
/// </summary>
public partial class SmallCandyMixEffect : BombMixEffect
{
    /// <summary>Seconds for a cell, and for which a crossed cell takes nothing in.</summary>
    private const float RollingMoveDelay = 0.2f;
    private const float SlotDropLockTime = 0.2f;

    /// <summary>Rolls nearer to the viewer than what lies in the cells.</summary>
    private protected static readonly Vector3 Above = new(0, 0, -1);

    private Slot? startSlot;
    private Voice? rollingSound;
    private SceneObject? objRollingCandy;
    private SceneObject? objMixAddEffect;

    /// <summary>Jelly sticks to it from the first painted cell on.</summary>
    private bool isPaintedJelly;

    /// <summary>Where the roll ended.</summary>
    private protected Slot? lastPositionSlot;

    /// <summary>Starts from a swap, with what its power shows at first.</summary>
    public virtual void CreateMix(Side side) => StartRoutine(WaitCreateMix(0, side));

    /// <summary>Rolls off from its cell.</summary>
    public void Rolling(Side side)
    {
        if (parentSlot == null)
        {
            SpawnPool.Despawn(Owner);
            return;
        }
        startSlot = parentSlot.slot;
        LeaveStart(startSlot, side);
        ParentRemove();
        objRollingCandy = SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.SmallCandyRolling).ShowAt(Transform.Position + Above);
        AfterRollingObjectCreate();
        SoundSFX.PlayCap(SFXIndex.CandyBombStart);
        rollingSound = SoundSFX.PlayCap(SFXIndex.CandyBombRollingLoop);
        IsRolling = true;
        StartRoutine(RollingProcess(startSlot, side));
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        ClearRoll();
    }

    private protected override void Follow(Slot cell, Slot from, Side swapDirection)
    {
        ReleaseCells();
        Transform.Position = cell.Transform.Position;
        CreateMix(swapDirection);
    }

    private protected IEnumerator WaitCreateMix(float waitTime, Side side)
    {
        HoldsFalling = true;
        yield return Wait.Seconds(waitTime);
        HoldsFalling = false;
        Rolling(side);
    }

    /// <summary>Adds what the sweet carries, once it is seen.</summary>
    private protected virtual void AfterRollingObjectCreate() { }

    /// <summary>Hangs the trail of a power on the rolling sweet.</summary>
    private protected void Carry(SceneObject? effect, float depth)
    {
        objMixAddEffect = effect;
        if (effect is null || objRollingCandy is null) return;
        effect.Transform.HangIn(objRollingCandy.Transform, new(0, 0, depth));
    }

    /// <summary>The sweet bursts.</summary>
    private protected virtual void RemoveEffect()
    {
        if (objRollingCandy is not null)
            SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.CandyChipCrush).ShowAt(objRollingCandy.Transform.Position, 0.6f);
        ClearRoll();
    }

    private protected virtual void EndRolling()
    {
        ReleaseCells();
        SlotGravity.Reshading();
        SpawnPool.Despawn(Owner);
    }

    private void ClearRoll()
    {
        SpawnPool.Despawn(objMixAddEffect);
        SpawnPool.Despawn(objRollingCandy);
        objMixAddEffect = objRollingCandy = null;
        rollingSound?.Stop();
        rollingSound = null;
    }
}
