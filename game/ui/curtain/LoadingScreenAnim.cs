using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>Clouds that stay before the screen until it is time to open it.</summary>
[Plays("Map/Clouds", "in", "still", "out")]
public sealed class LoadingScreenAnim : LoadingAnimBase
{
    public required MySkeletonGraphic loadingSkel { get; init; }

    public override void Play(bool folding)
    {
        if (loadingSkel.AnimationState is not { } state) return;
        state.SetAnimation(0, folding ? "in" : "out", false).Complete += _ => Finish(folding);
        loadingSkel.Update(0);
    }

    private void Finish(bool folding)
    {
        if (folding) loadingSkel.AnimationState?.SetAnimation(0, "still", true);
        Tell(folding);
    }
}
