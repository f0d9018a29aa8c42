using MySkel;

namespace Velvet.Skeletons;

/// <summary>A component that plays the animations of its skeleton, in the world or in the interface.</summary>
public interface IPlayingSkeleton : ISkeletonComponent
{
    Skeleton? Skeleton { get; }
    AnimationState? AnimationState { get; }

    /// <summary>Moves the animations on and poses the skeleton.</summary>
    void Update(float deltaTime);

    /// <summary>Builds the mesh of the pose.</summary>
    void LateRefresh();
}
