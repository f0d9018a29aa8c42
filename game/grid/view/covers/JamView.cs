using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Jam on a cell.</summary>
public sealed class JamView : Component
{
    [Fresh] public CellModel? model;

    public MySkeletonAnimation? anim => null;

    public void ShowAnim(string animName, bool loop, float startTime) { }
    public void UpdateSkin(string skinName) { }
    public void UpdateAnim() { }
}
