using MySkel;
using Velvet.Skeletons;
using VelvetEngine;

namespace JxCore;

/// <summary>Plays an animation once, then destroys its object.</summary>
public sealed class SkelDestroyer : Component
{
    public string? animationName;

    private MySkeletonAnimation? _anim;

    protected override void OnFirstFrame()
    {
        _anim = Owner.Get<MySkeletonAnimation>();
        if (_anim == null || _anim.state is not { } state || string.IsNullOrEmpty(animationName)) return;
        // Where nobody looks it has to end too.
        _anim.CloseAutoCheck();
        state.ClearTracks();
        state.AddAnimation(0, animationName, false, 0).Complete += End;
    }

    private void End(TrackEntry entry) => World.Destroy(Owner);
}
