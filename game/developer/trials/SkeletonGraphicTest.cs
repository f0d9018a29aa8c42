using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Tries a skeleton of the interface.</summary>
public sealed class SkeletonGraphicTest : SkeletonTest
{
    private MySkeletonGraphic? shown;

    protected override Skeleton? Skeleton => shown?.Skeleton;
    protected override AnimationState? State => shown?.state;

    protected override void OnCreate() => shown = Get<MySkeletonGraphic>();

    protected override void Redraw()
    {
        shown!.Update(0);
        shown.LateRefresh();
    }
}
