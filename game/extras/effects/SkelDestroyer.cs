using MySkel;
using Velvet.Assets;
using Velvet.Skeletons;

namespace JxCore;

/// <summary>Plays an animation once, then lets its object go: back to its pool, or for good.</summary>
public sealed class SkelDestroyer : ReusedComponent
{
    [Names<Animation>]
    public string? animationName;

    private MySkeletonAnimation? anim;

    protected override void Begin()
    {
        anim = Owner.Get<MySkeletonAnimation>();
        if (anim == null || anim.state is not { } state || string.IsNullOrEmpty(animationName)) return;
        // It has to end out of sight, too.
        anim.CloseAutoCheck();
        state.ClearTracks();
        state.AddAnimation(0, animationName, false, 0).Complete += End;
    }

    private void End(TrackEntry entry) => AssetUtility.PoolDestroy(Owner);
}
