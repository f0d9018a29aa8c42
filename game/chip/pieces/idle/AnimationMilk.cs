namespace Velvet.ChipCore;

/// <summary>Milk on the floor, on which light can play.</summary>
public sealed class AnimationMilk : AnimationObject
{
    /// <summary>What is switched on with the milk.</summary>
    public required SceneObject milk { get; init; }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => PlayParticles();

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.MIlk;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        HoldParticles(milk);
    }
}
