namespace Velvet.ChipCore;

/// <summary>A gingerman below the board, who stirs now and then until he is freed.</summary>
public sealed class AnimationGingermanUnderTile : AnimationObject
{
    private bool isFree;

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop)
    {
        if (!isFree) Stir(prop);
    }

    /// <summary>Jumps up and waves. One who lies gets up for it.</summary>
    public void Rise(bool lies)
    {
        isFree = true;
        StopAllRoutines();
        animator.SetTrigger(lies ? "Rotation" : "NoRotation");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aniType = AnimationController.IdleAnimationType.GingermanUnderTile;
    }
}
