/*
 * Plays the clouds once for each call and passes their end on through Tell.
 */
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>Clouds that close between two maps.</summary>
[Plays("Map/Clouds", "in", "out")]
public sealed class MapSwitchAnim : LoadingAnimBase
{
    public required MySkeletonGraphic Anim { get; init; }

    public override LoadingType LoadingType => LoadingType.Icon;

    public override void Play(bool folding)
    {
        // Without an animation state nothing plays, and the callback is not told either.
        if (Anim.AnimationState is not { } state) return;
        state.SetAnimation(0, folding ? "in" : "out", false).Complete += _ => Tell(folding);
        Anim.Update(0);
    }
}
