namespace Velvet.ChipCore;

/// <summary>The glass at the end of a road, which can sway.</summary>
public sealed class AnimationLanternwayExit : AnimationObject
{
    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) =>
        animator?.SetTrigger(AnimationController.IdleAnimationName);

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.LanternwayExit;
    }
}
