using MySkel;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A thing on the board: the skeleton of its path, which comes to rest and fidgets.</summary>
internal sealed class PooledPiece(string path) : PooledTemplate(path)
{
    /// <summary>The skin that it begins with.</summary>
    public string Skin { get; init; } = "";

    /// <summary>What it plays while nobody asks for anything else.</summary>
    [Names<Animation>]
    public string Rest { get; init; } = "still";

    public override SceneObject Build() => NewSkeleton(Name, Path, Skin, Rest);

    /// <summary>A skeleton by itself, also as a part of a larger piece.</summary>
    public static SceneObject NewSkeleton(string name, [Names<SkeletonDataAsset>] string skeleton, string skin = "", [Names<Animation>] string rest = "still") => new(name)
    {
        new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(skeleton), initialSkinName = skin, AnimationName = rest, loop = true },
        new MeshRenderer(),
        new Blinking(),
        new Fidgeting(),
    };
}
