using JxCore;
using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>
/// The entry through which actions and boards give objects back. Beside it, copies of single templates that survive scene loads
/// can be kept ready here.
/// </summary>
public sealed class ObjectPool_N : Singleton_N<ObjectPool_N>
{
    /// <summary>How many copies of a path <see cref="RefillPool"/> keeps ready.</summary>
    [Names<SceneObject>]
    private readonly Dictionary<string, int> prefabNum = [];
    private SpawnPool copies = new();

    /// <summary>Gives an object back to the pool it came from, or destroys it. The sorting layer changes nothing.</summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0, string sortingLayer = "") => AssetUtility.PoolDestroy(obj, delay, true);

    /// <summary>Keeps copies of a path ready. The first count of a path holds.</summary>
    public static void Preload([Names<SceneObject>] string path, int count)
    {
        if (Instance is { } pool && pool.prefabNum.TryAdd(path, count)) pool.Fill(path, count);
    }

    /// <summary>Takes a copy, or makes one unless only ready ones are wanted. It stays below the pool until it gets another parent.</summary>
    public static SceneObject? GetSceneObject([Names<SceneObject>] string path, bool onlyPooled)
    {
        if (Instance is not { } pool || Resources.Load<SceneObject>(path) is not { } template) return null;
        if (onlyPooled && pool.copies.Ready(template) == 0) return null;
        var item = pool.copies.Spawn(template);
        item.Transform.LocalPosition = Vector3.Zero;
        foreach (var skeleton in item.GetAllBelow<MySkeletonAnimation>()) skeleton.Enabled = true;
        return item;
    }

    /// <summary>Makes up for the copies that were taken.</summary>
    public static void RefillPool() => Instance?.InstanceRefill();

    public void InstanceRefill()
    {
        foreach (var (path, count) in prefabNum) Fill(path, count);
    }

    /// <summary>Forgets everything and destroys the copies that lie ready.</summary>
    public static void Reset()
    {
        if (Instance is not { } pool) return;
        foreach (var path in pool.prefabNum.Keys)
            if (Resources.Load<SceneObject>(path) is { } template) pool.copies.Trim(template, 0);
        pool.prefabNum.Clear();
        World.Destroy(pool.copies);
        pool.Owner.Add(pool.copies = new());
    }

    protected override void OnCreate() => Owner.Add(copies);

    private void Fill([Names<SceneObject>] string path, int count)
    {
        if (Resources.Load<SceneObject>(path) is { } template) copies.Register(template, count);
        else JxDebug.LogError("DoLoad a null prefab: " + path);
    }
}
