using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Tries a skeleton in the world.</summary>
public sealed class SkeletonAnimationTest : SkeletonTest
{
    private MySkeletonAnimation? shown;

    protected override Skeleton? Skeleton => shown?.Skeleton;
    protected override AnimationState? State => shown?.state;

    protected override void OnCreate() => shown = Get<MySkeletonAnimation>();

    protected override void Redraw()
    {
        shown!.Update(0);
        shown.LateRefresh();
    }
}
