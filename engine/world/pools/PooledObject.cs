namespace VelvetEngine;

/// <summary>An object that belongs to a pool, with the template whose state it gets back each time it is taken.</summary>
internal sealed class PooledObject
{
    private readonly List<(SceneObject Authored, SceneObject Copy)> objects = [];
    private readonly List<(Component Authored, Component Copy)> components = [];

    /// <summary>Who heard that the object was taken also hears that it goes back.</summary>
    private readonly List<IPooled> told = [];

    private readonly Stack<PooledObject> free;

    /// <summary>It counts as taken until it is put among the free ones.</summary>
    public PooledObject(SpawnPool pool, SceneObject template, SceneObject item, Stack<PooledObject> free)
    {
        (Pool, Item, this.free) = (pool, item, free);
        item.Pooled = this;
        Pair(template, item);
    }

    public SpawnPool Pool { get; }
    public SceneObject Item { get; }
    public bool IsSpawned { get; private set; } = true;

    /// <summary>Counts the takings: a delayed return belongs to one of them.</summary>
    public int Taking { get; private set; }

    public void Spawn()
    {
        Restore();
        var taking = ++Taking;
        IsSpawned = true;
        Item.Active = true;
        using var hearers = Rented<IPooled>.List();
        Collect(Item, hearers.Items);
        foreach (var component in hearers.Items)
        {
            // What woke, or one of those told, may have given the object back, and somebody may have taken it again.
            if (!IsSpawned || Taking != taking) return;
            told.Add(component);
            Tell(component, spawned: true);
        }
    }

    public void Despawn()
    {
        if (!IsSpawned) return;
        IsSpawned = false;
        foreach (var component in told) Tell(component, spawned: false);
        told.Clear();
        Quiet(Item);
        Item.Active = false;
        Item.Transform.SetParent(Pool.Transform, keepWorld: false);
        free.Push(this);
    }

    /// <summary>Puts it among the free ones without having been in use.</summary>
    public void Shelve()
    {
        IsSpawned = false;
        free.Push(this);
    }

    private void Restore()
    {
        foreach (var (authored, copy) in objects)
        {
            if (copy.Gone) continue;
            copy.RenderLayer = authored.RenderLayer;
            if (!ReferenceEquals(copy, Item)) copy.Active = authored.Active;
        }
        foreach (var (authored, copy) in components)
        {
            if (copy.Gone) continue;
            copy.Enabled = authored.Enabled;
            copy.Kind.Restore(authored, copy);
        }
    }

    /// <summary>Pairs the parts of an object with those of its template. One that was made elsewhere may lack some.</summary>
    private void Pair(SceneObject authored, SceneObject copy)
    {
        objects.Add((authored, copy));
        foreach (var (from, to) in authored.Components.Zip(copy.Components))
            if (from.Kind == to.Kind) components.Add((from, to));
        foreach (var (from, to) in authored.Transform.Children.Zip(copy.Transform.Children)) Pair(from.Owner, to.Owner);
    }

    private static void Collect(SceneObject at, List<IPooled> hearers)
    {
        foreach (var component in at.Components)
            if (component is IPooled pooled && component is { IsCreated: true, Gone: false }) hearers.Add(pooled);
        foreach (var child in at.Transform.Children)
            if (child.Owner.Pooled is null) Collect(child.Owner, hearers);
    }

    private static void Tell(IPooled component, bool spawned)
    {
        if (((Component)component).HasLeft) return;
        try
        {
            if (spawned) component.OnSpawned();
            else component.OnDespawned();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Ends tweens and delayed calls of the subtree.</summary>
    private static void Quiet(SceneObject at)
    {
        SpawnPool.KillTweens?.Invoke(at);
        foreach (var component in at.Components) DelayedCalls.Cancel(component, null);
        foreach (var child in at.Transform.Children)
            if (child.Owner.Pooled is null) Quiet(child.Owner);
    }
}
