namespace Velvet.ChipCore;

/// <summary>A portal of a rail, or a hoop, that can sparkle.</summary>
public sealed class AnimationRailPortal : AnimationObject
{
    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => PlayParticles();

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.RailPortal;
    }
}
