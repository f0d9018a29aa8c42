namespace Velvet.ChipCore;

/// <summary>A gingerman below the board, who stirs now and then.</summary>
public sealed class AnimationGingermanUnderTile : AnimationObject
{
    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => Stir(prop);

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.GingermanUnderTile;
    }
}
