using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A piece with a power. An effect plays in its place while it comes to be; then the piece shows itself.</summary>
public abstract class PowerChip : Chip
{
    private SceneObject? making;

    /// <summary>Seconds for which it cannot fall, and those after which it is seen.</summary>
    private protected virtual float HeldFor => GameMain.BlockDropDelayTime;
    private protected abstract float SeenAfter { get; }

    /// <summary>The effect's size below the piece.</summary>
    private protected virtual float MakingSize => 1;

    private protected abstract SceneObject? NewMaking();

    public override void ShowCreateEffect()
    {
        base.ShowCreateEffect();
        making = NewMaking();
        if (making is not null)
        {
            making.Transform.HangIn(Transform);
            making.Transform.LocalScale = new(MakingSize, MakingSize, MakingSize);
        }
        canMove = false;
        StartRoutine(ComeToBe());
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        EndMaking();
    }

    /// <summary>Moves as the scheduler of idle animations asks, for good or for a while.</summary>
    private protected void PlayIdle(AnimationProperty prop)
    {
        if (aniController == null) return;
        aniController.SetTrigger(AnimationController.IdleAnimationName);
        if (!prop.isLoop) CallLater(StopIdle, prop.time);
    }

    private void StopIdle() => aniController!.SetTrigger(AnimationController.IdleStopAnimationName);

    private IEnumerator ComeToBe()
    {
        if (HeldFor > 0) yield return Wait.Seconds(HeldFor);
        canMove = !destroying;
        yield return Wait.Seconds(SeenAfter - HeldFor);
        EndMaking();
        if (!destroying) Utils.EnableAllSpriteRenderer(Owner);
    }

    /// <summary>The effect lives below the piece and must not go into its pool with it.</summary>
    private protected void EndMaking()
    {
        SpawnPool.Despawn(making);
        making = null;
    }
}
