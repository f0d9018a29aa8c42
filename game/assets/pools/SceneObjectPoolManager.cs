using System.Collections;

namespace Velvet.Assets;

/// <summary>
/// The pools by resource path that boards, effects and fly items come from. Each serves the map, the levels or both; whoever enters a place
/// waits until <see cref="preloadProgress"/> is 1. A scene brings the manager along, and it stays from then on.
/// </summary>
public partial class SceneObjectPoolManager : Component
{
    private static SceneObjectPoolManager? manager;

    private readonly Dictionary<PoolPlace, SceneObject> holders = [];
    private readonly Dictionary<string, SceneObjectPool> pools = new(StringComparer.Ordinal);
    private PoolPlace curPlace;

    /// <summary>Scene loads since the manager was created.</summary>
    private int sceneChangeCount;

    static SceneObjectPoolManager() => World.OnReset(() => manager = null);

    /// <summary>The manager; none until a scene has brought one.</summary>
    public static SceneObjectPoolManager? instance
    {
        get
        {
            if (manager == null) manager = World.First<SceneObjectPoolManager>();
            return manager;
        }
    }

    /// <summary>From 0 to 1 while the pools of a place are filled.</summary>
    public float preloadProgress { get; private set; }

    /// <summary>All living pools.</summary>
    public IEnumerable<SceneObjectPool> Pools => pools.Values;

    /// <summary>Drops the pools that a place does not need and fills its own, one a step.</summary>
    public void OnSceneLoad(PoolPlace place, List<PoolObjConfig>? neadAdded)
    {
        AddPoolConfig(place, neadAdded);
        StopAllRoutines();
        ReleaseAllDelayed();
        var isFilled = place == curPlace && preloadProgress == 1;
        if (isFilled && !ForceRefreshReloadCurScene()) return;
        preloadProgress = 0;
        curPlace = place;
        DynamicConfigPool();
        DropPools(pool => (pool.place & place) == 0);
        StartRoutine(Fill(place));
    }

    /// <summary>Takes an object of a path; none when there is no such pool.</summary>
    public PooledObj? Get(string path) => pools.TryGetValue(path, out var pool) ? pool.Get() : null;

    public void ClearExceptGlobal()
    {
        StopAllRoutines();
        DropPools(static pool => pool.place != PoolPlace.Global);
        preloadProgress = 1;
        curPlace = PoolPlace.None;
    }

    /// <summary>Says that a place is filled anew although it is the present one.</summary>
    protected virtual bool ForceRefreshReloadCurScene() => false;

    /// <summary>Comes before a place is filled: the last chance to say how many objects it needs.</summary>
    protected virtual void DynamicConfigPool() { }

    protected override void OnCreate()
    {
        if (manager != null && manager != this)
        {
            World.Destroy(Owner);
            return;
        }
        manager = this;
        Scenes.Keep(Owner);
        foreach (var place in Places)
        {
            var holder = new SceneObject($"{place} pool{place}");
            Owner.Add(holder);
            holder.Transform.Position = Vector3.Zero;
            holders[place] = holder;
        }
        foreach (var config in GetConfig(PoolPlace.Global))
        {
            config.countReal = config.countConfig;
            Prepare(PoolPlace.Global, config);
        }
    }

    protected override void OnSceneLoaded(Scene scene, bool alone) => sceneChangeCount++;

    private IEnumerator Fill(PoolPlace place)
    {
        var configs = GetConfig(place);
        for (var i = 0; i < configs.Length; i++)
        {
            Prepare(place, configs[i]);
            preloadProgress = (i + 1f) / configs.Length;
            yield return null;
        }
        preloadProgress = 1;
    }

    /// <summary>Makes or adjusts one pool. The loading screens wait for the last one, so a template that fails must not end the filling.</summary>
    private void Prepare(PoolPlace place, PoolObjConfig config)
    {
        try
        {
            if (pools.TryGetValue(config.path, out var pool)) Adjust(pool, place, config.countReal);
            else if (config.countReal > 0) Make(place, config);
        }
        catch (Exception error)
        {
            JxDebug.LogError($"The pool of \"{config.path}\" could not be filled: {error}");
        }
    }

    private void Adjust(SceneObjectPool pool, PoolPlace place, int count)
    {
        pool.CutOff(count);
        if (count <= 0)
        {
            pools.Remove(pool.path);
            return;
        }
        pool.Transform.SetParent(holders[place].Transform);
        if (count > pool.countInactive) pool.PreLoad(count - pool.countInactive);
    }

    private void Make(PoolPlace place, PoolObjConfig config)
    {
        var template = config.resource == PoolObjectResource.AssetsBundle
            ? AssetBundleManager.Instance?.LoadAsset<SceneObject>(config.path)
            : Resources.Load<SceneObject>(config.path);
        if (template is null) return;
        var prefab = template.Get<PooledObj>() ?? MarkedCopy(template, place, config);
        prefab.UpdateCache();
        foreach (var marker in prefab.GetAllBelow<PooledObj>(inactiveToo: true)) marker.isPart = marker != prefab;
        var pool = new SceneObjectPool { path = config.path, prefab = prefab, place = prefab.place == PoolPlace.None ? place : prefab.place };
        var home = new SceneObject(config.path);
        holders[place].Add(home);
        home.Add(pool);
        pools.Add(config.path, pool);
        pool.PreLoad(config.countReal);
    }

    /// <summary>A template of the pool's own, with the marker that the packaged one lacks.</summary>
    private static PooledObj MarkedCopy(SceneObject template, PoolPlace place, PoolObjConfig config)
    {
        JxDebug.LogError($"[Quillon]pooled obj not contain pooledObj script:{config.path} {template.Name}");
        var marker = new PooledObj { place = place, resource = config.resource, scriptIsDynamicAdded = true };
        Templates.Build(() =>
        {
            var copy = Templates.Copy(template);
            copy.Add(marker);
            return copy;
        });
        return marker;
    }

    private void DropPools(Predicate<SceneObjectPool> isDropped)
    {
        foreach (var (path, pool) in pools)
        {
            if (!isDropped(pool)) continue;
            World.Destroy(pool.Owner);
            pools.Remove(path);
        }
    }
}
