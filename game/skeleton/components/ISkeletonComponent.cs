namespace Velvet.Skeletons;

/// <summary>A component that shows a skeleton.</summary>
public interface ISkeletonComponent
{
    SkeletonDataAsset? SkeletonDataAsset { get; }

    /// <summary>Makes the skeleton with the skin and animation it begins with, or makes it anew.</summary>
    void Initialize(bool overwrite);
}
