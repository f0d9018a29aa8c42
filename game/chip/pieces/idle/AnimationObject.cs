using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Something on the board that can stir while the player thinks.</summary>
public abstract class AnimationObject : Component
{
    public AnimationController.IdleAnimationType aniType;

    /// <summary>What moves its look; none for what has none.</summary>
    [Fresh] public LookAnimator animator { get; private set; } = null!;

    public virtual void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) { }

    protected override void OnCreate() => animator = GetBelow<LookAnimator>(inactiveToo: true)!;

    /// <summary>What is not always in motion stays still until it is told to play.</summary>
    protected override void OnFirstFrame()
    {
        if (aniType != AnimationController.IdleAnimationType.None && AnimationController.Instance?.IsRegistedLoopAnimation(aniType) == false)
            HoldParticles(Owner);
    }

    protected static void HoldParticles(SceneObject item)
    {
        foreach (var particles in item.GetAllBelow<ParticleSystem>(inactiveToo: true))
        {
            particles.Stop(below: false);
            (particles.StartsByItself, particles.Loops) = (false, false);
        }
    }

    protected void PlayParticles()
    {
        foreach (var particles in Owner.GetAllBelow<ParticleSystem>()) particles.Play(below: false);
    }

    /// <summary>Stirs at once with all others of its kind, or those that were chosen one after another.</summary>
    protected void Stir(AnimationProperty prop)
    {
        if (animator == null) return;
        if (prop.numOfAniObj == -1) animator.SetTrigger(AnimationController.IdleAnimationName);
        else StartRoutine(StirInTurn(prop));
    }

    private IEnumerator StirInTurn(AnimationProperty prop)
    {
        for (var i = 0; i < prop.numOfAni; i++)
        {
            yield return Wait.Seconds(AnimationController.AnimationTerm * ++prop.aniCount);
            // The next time waits for the end of the one before, which would break off otherwise.
            while (animator.Plays(AnimationController.IdleAnimationName)) yield return null;
            animator.SetTrigger(AnimationController.IdleAnimationName);
        }
    }
}
