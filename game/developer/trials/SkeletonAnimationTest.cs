using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Tries a skeleton in the world.</summary>
public sealed class SkeletonAnimationTest : SkeletonTest<MySkeletonAnimation>;
