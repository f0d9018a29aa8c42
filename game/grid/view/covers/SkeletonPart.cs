/*
 * Finds the skeleton below the object on first use, keeps it, and passes animations and skins on
 * to it.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Something on a board that is just its skeleton.</summary>
public abstract class SkeletonPart : Component
{
    private MySkeletonAnimation? played;

    public MySkeletonAnimation? anim => played ??= GetBelow<MySkeletonAnimation>(inactiveToo: true);

    public void ShowAnim([Names<MySkel.Animation>] string animName, bool loop, float startTime = 0)
    {
        // A name that the skeleton's data lacks is skipped, so the present animation goes on.
        if (anim?.Skeleton?.data.FindAnimation(animName) is not null) anim.Owner.ShowSkelAnim(animName, loop, startTime);
    }

    public void UpdateSkin(string skinName) => anim?.Owner.InitSkelAnim(skinName, null, loop: false);
}
