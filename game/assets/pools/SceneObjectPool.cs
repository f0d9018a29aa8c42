namespace Velvet.Assets;

/// <summary>The copies of one template, kept below the pool's own object while nobody uses them.</summary>
public sealed class SceneObjectPool : Component
{
    private readonly SpawnPool copies = new();

    /// <summary>The resource path of the template, which the pool is asked for by.</summary>
    public required string path { get; init; }

    public required PooledObj prefab { get; init; }
    public required PoolPlace place { get; init; }

    /// <summary>Objects that this pool has created.</summary>
    public int countAll => copies.Made;

    public int countActive => copies.Taken;
    public int countInactive => copies.Ready(prefab.Owner);

    /// <summary>Makes further objects that lie ready, with everything created that their first use needs.</summary>
    public void PreLoad(int count)
    {
        copies.Register(prefab.Owner, countInactive + count);
        for (var i = Transform.ChildCount - count; i < Transform.ChildCount; i++)
        {
            var item = Transform.GetChild(i).Owner;
            item.Active = true;
            item.Active = false;
        }
    }

    /// <summary>Takes an object, a new one when none lies ready. It stays below the pool until it gets another parent.</summary>
    public PooledObj Get() => copies.Spawn(prefab.Owner).Get<PooledObj>()!;

    /// <summary>Parks an object. What cannot be parked is logged and left alone.</summary>
    public void Release(PooledObj? element)
    {
        if (element is null)
        {
            JxDebug.LogError("pool you want to release is null");
            return;
        }
        var item = element.Owner;
        if (item == null)
        {
            JxDebug.LogError("pool sceneobject you want to release is null:" + item!.Name);
            return;
        }
        if (element.isInPool)
        {
            JxDebug.LogError("SceneObject Pool Error. Trying to destroy object that is already released to pool"
                + "(This means you released the same pooled object more than one time!):" + element.Owner.Name);
            return;
        }
        element.IsReturning = true;
        SpawnPool.Despawn(element.Owner);
        element.IsReturning = false;
    }

    /// <summary>Parks what is in use but still hangs directly below the pool.</summary>
    public void RecycleActiveChild()
    {
        for (var i = Transform.ChildCount - 1; i >= 0; i--)
        {
            var child = Transform.GetChild(i).Owner;
            if (child != null && child.Active) Release(child.Get<PooledObj>());
        }
    }

    /// <summary>Keeps so many objects ready at most; with none the pool itself goes.</summary>
    public void CutOff(int count)
    {
        if (count <= 0) World.Destroy(Owner);
        else copies.Trim(prefab.Owner, count);
    }

    protected override void OnCreate() => Owner.Add(copies);
}
