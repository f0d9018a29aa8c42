using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>An object that belongs to a pool, with the template whose state it gets back each time it is taken.</summary>
internal sealed class PooledObject
{
    private readonly List<(SceneObject Authored, SceneObject Copy)> objects = [];
    private readonly List<(Component Authored, Component Copy)> components = [];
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
        (IsSpawned, Taking) = (true, Taking + 1);
        Item.Active = true;
        Collect(Item);
        for (var i = 0; i < told.Count; i++) Tell(told[i], spawned: true);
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

    /// <summary>Lies ready without having been in use.</summary>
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

    private void Pair(SceneObject authored, SceneObject copy)
    {
        objects.Add((authored, copy));
        for (var i = 0; i < authored.Components.Count; i++) components.Add((authored.Components[i], copy.Components[i]));
        for (var i = 0; i < authored.Transform.ChildCount; i++) Pair(authored.Transform.GetChild(i).Owner, copy.Transform.GetChild(i).Owner);
    }

    /// <summary>Who hears that the object was taken also hears that it goes back.</summary>
    private void Collect(SceneObject at)
    {
        foreach (var component in at.Components)
            if (component is IPooled pooled && component is { IsCreated: true, Gone: false }) told.Add(pooled);
        foreach (var child in at.Transform.Children)
            if (child.Owner.Pooled is null) Collect(child.Owner);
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
