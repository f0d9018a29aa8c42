using Velvet.Assets;

namespace Velvet.Extras;

/// <summary>Brings a second effect along, from a resource path.</summary>
public sealed class ParticleLoadSubset : Component, IPooled
{
    private SceneObject? effect;

    [Names<SceneObject>]
    public string _subPath = "";

    /// <summary>Where the effect hangs; none means the own object.</summary>
    public Transform? _parentTrans;

    private Transform Place => _parentTrans == null ? Transform : _parentTrans;

    /// <summary>The second effect goes back to a pool of its own with each use, and a new one comes with the next.</summary>
    void IPooled.OnSpawned()
    {
        if (effect == null || effect.Transform.Parent != Place) Load();
    }

    void IPooled.OnDespawned() { }

    protected override void OnCreate() => Load();

    private void Load()
    {
        effect = AssetUtility.InstantiatePrefab(_subPath, check: false);
        if (effect == null)
        {
            JxDebug.LogError("Subparticle is null.");
            return;
        }
        effect.Transform.HangIn(Place);
    }
}
