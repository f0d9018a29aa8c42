using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>Something on the board that can stir while the player thinks.</summary>
public abstract class AnimationObject : Component
{
    public AnimationController.IdleAnimationType aniType;

    /// <summary>What moves its look; none for what has none.</summary>
    [Fresh] public LookAnimator animator { get; private set; } = null!;

    public virtual void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) { }

    protected override void OnCreate() => animator = GetBelow<LookAnimator>(inactiveToo: true)!;
}
