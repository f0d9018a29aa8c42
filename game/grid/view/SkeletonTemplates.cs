/*
 * Registers, as the module is initialised, one template for each skeleton path, from which objects
 * with an animation, a renderer and a PooledObj are built.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Objects that show the skeleton of their own path and begin with "still".</summary>
internal static class SkeletonTemplates
{
    private static readonly (string Path, string Skin)[] Skeletons =
    [
        ("Level/Elements/SkelBrick", "brick1_0"),
        ("Effects/Skel/Gold", ""),
        ("Effects/Skel/Gold2", ""),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (path, skin) in Skeletons)
        {
            // The skeleton is loaded only when the template is built, not at registration. The
            // object is named after the last slash: "Level/Elements/SkelBrick" becomes
            // "SkelBrick".
            Templates.Register(path, () => new SceneObject(path[(path.LastIndexOf('/') + 1)..])
            {
                new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path), initialSkinName = skin, AnimationName = "still", loop = true },
                new MeshRenderer(),
                new PooledObj(),
            });
        }
    }
}
