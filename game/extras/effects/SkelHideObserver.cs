using MySkel;
using Velvet.Skeletons;

namespace JxCore;

/// <summary>Shows its object for as long as an animation plays once.</summary>
public sealed class SkelHideObserver : Component
{
    [Names<Animation>]
    public string? animationName;

    private MySkeletonAnimation? anim;

    public void ShowAnimation([Names<Animation>] string? name)
    {
        // A hidden object was perhaps never awake.
        if (anim == null) anim = Owner.Get<MySkeletonAnimation>();
        if (anim == null || string.IsNullOrEmpty(name) || anim.Skeleton is null) return;
        var state = anim.state!;
        animationName = name;
        state.ClearTracks();
        state.AddAnimation(0, name, false, 0).Complete += End;
        Owner.Active = true;
    }

    /// <summary>Another animation that was set meanwhile keeps the object in sight.</summary>
    private void End(TrackEntry entry)
    {
        if (anim!.state!.GetCurrent(entry.TrackIndex)?.Animation.Name == animationName) Owner.Active = false;
    }
}
