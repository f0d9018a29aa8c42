namespace Velvet.ChipCore;

/// <summary>Light that runs over the frame of the board now and then, by itself.</summary>
public sealed class AnimationBoardLine : AnimationObject
{
    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => PlayParticles();

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.BoardLine;
    }
}
