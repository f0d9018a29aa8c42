namespace Velvet.Skeletons;

/// <summary>A component that shows a skeleton.</summary>
public interface ISkeletonComponent
{
    SkeletonDataAsset? SkeletonDataAsset { get; }
}
