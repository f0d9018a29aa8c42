/*
 * Plays a skeleton animation on a child object scaled to LookParts.InCell, so the root that the
 * pool hands out keeps its own scale free.
 */
using MySkel;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A skeleton that plays once, at the size of the board's cells.</summary>
internal sealed class PooledFlight(string path, [Names<SkeletonDataAsset>] string skeleton, [Names<Animation>] string played) : PooledTemplate(path)
{
    public string Skin { get; init; } = "";

    public override SceneObject Build() => new(Name)
    {
        new SceneObject("Shown", new Transform { LocalScale = new(LookParts.InCell, LookParts.InCell, 1) })
        {
            // Sets no loop, unlike LookParts.NewSkeleton, and has no Fidgeting beside it.
            new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(skeleton), initialSkinName = Skin, AnimationName = played },
            new MeshRenderer { SortingOrder = 2 },
        },
    };
}
