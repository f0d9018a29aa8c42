using System.Diagnostics.CodeAnalysis;

namespace Velvet.BoardCore;

/// <summary>
/// Hands out copies of templates: the first that is switched off, a new one when all are on. A copy comes as it was left; who takes it sets it up.
/// </summary>
public sealed class ObjectPool : Component
{
    private readonly Dictionary<SceneObject, List<SceneObject>> objectPools = [];

    public static ObjectPool Instance { get; private set; } = null!;

    /// <summary>Holds copies ready; false without a template, or when it has some already.</summary>
    public bool CreatePool(SceneObject? objToPool, int initialPoolSize)
    {
        if (objToPool == null || objectPools.ContainsKey(objToPool)) return false;
        var copies = objectPools[objToPool] = new(initialPoolSize);
        for (var i = 0; i < initialPoolSize; i++)
        {
            var copy = Templates.Copy(objToPool, Transform);
            copy.Active = false;
            copies.Add(copy);
        }
        return true;
    }

    /// <summary>None without a template.</summary>
    [return: NotNullIfNotNull(nameof(objToPool))]
    public SceneObject? GetObject(SceneObject? objToPool, Transform parent)
    {
        if (objToPool == null) return null;
        if (!objectPools.TryGetValue(objToPool, out var copies)) objectPools[objToPool] = copies = [];
        copies.RemoveAll(static copy => copy == null);
        if (copies.Find(static copy => !copy.Active) is { } free)
        {
            free.Transform.SetParent(parent);
            free.Active = true;
            return free;
        }
        var made = Templates.Copy(objToPool, parent);
        made.Active = true;
        copies.Add(made);
        return made;
    }

    [return: NotNullIfNotNull(nameof(objToPool))]
    public T? GetObject<T>(SceneObject? objToPool, Transform parent) where T : Component => GetObject(objToPool, parent)?.Get<T>();

    /// <summary>Switches an object off and keeps it here until it is needed again. What still moved it stops.</summary>
    public void Restore(SceneObject? item)
    {
        if (item == null) return;
        Tween.KillOf(item.Transform);
        item.Active = false;
        item.Transform.SetParent(Transform);
    }

    /// <summary>Takes back all copies of a template.</summary>
    public void Restore_Obj(SceneObject objToPool)
    {
        if (!objectPools.TryGetValue(objToPool, out var copies)) return;
        foreach (var copy in copies) Restore(copy);
    }

    protected override void OnCreate() => Instance = this;

    protected override void ForgetPictures() => objectPools.Clear();
}
