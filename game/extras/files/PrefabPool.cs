namespace Velvet.Extras;

/// <summary>Copies of one template that are used in turn.</summary>
public sealed class PrefabPool
{
    /// <summary>The name of parked copies; the template's own when empty.</summary>
    public string name = "";
    public SceneObject? prefab;

    /// <summary>Copies that <see cref="PreCache"/> makes.</summary>
    public int prepoolCount;

    /// <summary>Copies in use, in the order in which they were handed out.</summary>
    public readonly Queue<SceneObject> activeQueue = new();
    public readonly Queue<SceneObject> inactiveQueue = new();

    /// <summary>Parks new copies below a parent.</summary>
    public void PreCache(Transform parent)
    {
        if (name.Length == 0) name = prefab!.Name;
        for (var i = 0; i < prepoolCount; i++)
        {
            var copy = Templates.Copy(prefab!, parent);
            copy.Name = name;
            copy.Active = false;
            inactiveQueue.Enqueue(copy);
        }
    }

    /// <summary>Hands out the copy that has been parked longest, or a new one.</summary>
    public SceneObject Get()
    {
        if (inactiveQueue.TryDequeue(out var copy)) copy.Active = true;
        else copy = Templates.Copy(prefab!);
        activeQueue.Enqueue(copy);
        return copy;
    }

    /// <summary>Parks a copy that was handed out; other objects are left alone.</summary>
    public void Despawn(SceneObject go)
    {
        for (var left = activeQueue.Count; left > 0; left--)
        {
            var copy = activeQueue.Dequeue();
            if (!ReferenceEquals(copy, go))
            {
                activeQueue.Enqueue(copy);
                continue;
            }
            copy.Active = false;
            inactiveQueue.Enqueue(copy);
        }
    }

    /// <summary>Destroys the parked copies; those in use stay with their users.</summary>
    public void Clear()
    {
        while (inactiveQueue.TryDequeue(out var copy)) World.Destroy(copy);
        activeQueue.Clear();
    }
}
