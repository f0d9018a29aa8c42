using JxCore;
using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Keeps one path that effects can fly along, from level to level.</summary>
public sealed class PathHolder : Singleton_N<PathHolder>
{
    private SceneObject? path;

    public void Init()
    {
        if (path != null || AssetUtility.InstantiatePrefab("Effects/Path/Path") is not { } made) return;
        path = made;
        made.Transform.SetParent(Transform, keepWorld: false);
    }
}
