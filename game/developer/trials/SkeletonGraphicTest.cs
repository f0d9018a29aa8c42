using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Tries a skeleton of the interface.</summary>
public sealed class SkeletonGraphicTest : SkeletonTest<MySkeletonGraphic>;
