using Velvet.Assets;
using VelvetEngine;

namespace Velvet.Foundation;

/// <summary>Brings a second effect along, from a resource path.</summary>
public sealed class ParticleLoadSubset : Component
{
    [Names<SceneObject>]
    public string _subPath = "";

    /// <summary>Where the effect hangs; none means the own object.</summary>
    public Transform? _parentTrans;

    protected override void OnCreate()
    {
        if (AssetUtility.InstantiatePrefab(_subPath, check: false) is not { } effect)
        {
            JxDebug.LogError("Subparticle is null.");
            return;
        }
        effect.Transform.SetParent(_parentTrans == null ? Transform : _parentTrans, keepWorld: false);
        effect.Transform.LocalPosition = Vector3.Zero;
    }
}
