using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>Shows the skeleton of the same path, which moves as in its animation "still".</summary>
public sealed class PooledSkeleton(string path) : PooledTemplate(path)
{
    /// <summary>The skin that it begins with.</summary>
    public string Skin { get; init; } = "";

    public override SceneObject Build() => new(Name)
    {
        new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(Path), initialSkinName = Skin, AnimationName = "still", loop = true },
        new MeshRenderer(),
        new Blinking(),
    };
}
