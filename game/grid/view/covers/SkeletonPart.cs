using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Something on a board that is just its skeleton.</summary>
public abstract class SkeletonPart : Component
{
    private MySkeletonAnimation? _anim;

    public MySkeletonAnimation? anim => _anim ??= GetBelow<MySkeletonAnimation>(inactiveToo: true);

    public void ShowAnim([Names<MySkel.Animation>] string animName, bool loop, float startTime = 0)
    {
        if (anim?.Skeleton?.data.FindAnimation(animName) is not null) anim.Owner.ShowSkelAnim(animName, loop, startTime);
    }

    public void UpdateSkin(string skinName) => anim?.Owner.InitSkelAnim(skinName, null, loop: false);
}
