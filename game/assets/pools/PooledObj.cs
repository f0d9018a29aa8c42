using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>Marks an object for the pools by path: it tells where the object belongs, and starts what moves on it whenever it is taken.</summary>
public class PooledObj : Component, IPooled
{
    public PoolObjectResource resource;

    /// <summary>The places that a pool of this template serves; none means the place that the pool is made for.</summary>
    public PoolPlace place;

    /// <summary>Woken whenever the object is taken.</summary>
    public MySkeletonAnimation[] cachedSkelAnim = [];

    /// <summary>Played whenever the object is taken.</summary>
    public ParticleSystem[] cachedParticles = [];

    /// <summary>The template had no marker, and got one from the manager.</summary>
    public bool scriptIsDynamicAdded;

    /// <summary>It stands inside the template of another pooled object, and comes and goes with the whole.</summary>
    public bool isPart;

    /// <summary>Objects that go back together with this one.</summary>
    public readonly Stack<PooledObj> childPooledObj = new();

    /// <summary>The pool that the object goes back to; none once that pool is gone, and for objects that no pool made.</summary>
    public SceneObjectPool? pool => SpawnPool.Of(Owner) is { } copies && copies != null ? copies.Get<SceneObjectPool>() : null;

    /// <summary>It lies ready.</summary>
    public bool isInPool => Owner != null && SpawnPool.Of(Owner) is not null && !SpawnPool.IsSpawned(Owner);

    /// <summary>Counts how often the object was taken, so that a late return can tell whose it is.</summary>
    internal int Takings { get; private set; }

    /// <summary>It is given back on purpose, and what runs on it may still have something to do after that.</summary>
    internal bool IsReturning { get; set; }

    /// <summary>The last call of the manager that gave this object back.</summary>
    internal int ReturnedBy { get; set; }

    /// <summary>The object was taken: it stands as authored, and what was still running on it ends here.</summary>
    public virtual void Get()
    {
        Takings++;
        StopActions(Owner);
        SetAnimationsState(true);
        PlayParticles();
    }

    /// <summary>The object goes back.</summary>
    public virtual void Release() { }

    /// <summary>The object is about to be destroyed on purpose: returns that it still waits for are off.</summary>
    internal void CallOffReturns() => Takings++;

    public void SetAnimationsState(bool enable)
    {
        foreach (var animation in cachedSkelAnim) animation.Enabled = enable;
    }

    public void PlayParticles()
    {
        foreach (var particles in cachedParticles)
        {
            particles.Emits = true;
            particles.Play(below: false);
        }
    }

    /// <summary>Finds the skeletons and particles here and below.</summary>
    public void UpdateCache()
    {
        cachedSkelAnim = [.. GetAllBelow<MySkeletonAnimation>(inactiveToo: true)];
        cachedParticles = [.. GetAllBelow<ParticleSystem>(inactiveToo: true)];
    }

    void IPooled.OnSpawned() => Get();

    void IPooled.OnDespawned()
    {
        // What goes back with its tree must not take others along that belonged to its last user.
        childPooledObj.Clear();
        // Nor must callbacks come from what still runs on it, when the level that they belong to is gone.
        if (!IsReturning) StopActions(Owner);
        Release();
    }

    private static void StopActions(SceneObject item)
    {
        item.StopAllActions();
        foreach (var child in item.Transform.Children) StopActions(child.Owner);
    }
}
