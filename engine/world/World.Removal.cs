namespace VelvetEngine;

/// <summary>Destroying: at once for every comparison and search, at the end of the step for the tree.</summary>
public static partial class World
{
    private static readonly List<WorldItem> Dying = [];
    private static readonly PriorityQueue<WorldItem, double> Doomed = new();

    /// <summary>Destroys an object with its subtree, or one component.</summary>
    public static void Destroy(WorldItem? item)
    {
        if (Condemn(item)) Dying.Add(item!);
    }

    /// <summary>Destroys after scaled seconds.</summary>
    public static void Destroy(WorldItem? item, float seconds)
    {
        if (item != null) Doomed.Enqueue(item, Clock.ExactNow + seconds - Clock.Hair);
    }

    /// <summary>Destroys and removes from the tree inside the call.</summary>
    public static void DestroyNow(WorldItem? item)
    {
        if (Condemn(item)) Remove(item!);
    }

    /// <summary>Removes all trees of a scene: everything is disabled before anything hears that it is destroyed.</summary>
    internal static void DestroyNow(ReadOnlySpan<Transform> roots)
    {
        using var leaving = Rented<Component>.List();
        foreach (var root in roots) SpawnPool.Despawn(root.Owner);
        foreach (var root in roots)
        {
            if (root.Parent is not null) continue;
            Condemn(root.Owner);
            root.Owner.CollectAll(leaving.Items);
            root.Detach();
        }
        Leave(leaving.Items);
        foreach (var component in leaving.Items) component.ForgetPictures();
    }

    private static bool Condemn(WorldItem? item)
    {
        if (item is null || item.Gone) return false;
        if (item is Transform)
        {
            Log.Error($"\"{item}\" cannot lose its place; destroy the object");
            return false;
        }
        if (item is SceneObject target)
        {
            SpawnPool.RescueBelow(target);
            target.MarkGone();
        }
        else
        {
            ((Component)item).MarkGone();
        }
        return true;
    }

    /// <summary>Takes what was destroyed out of the tree; between two steps only.</summary>
    internal static void RemoveDestroyed()
    {
        while (Doomed.TryPeek(out _, out var due) && due <= Clock.ExactNow) Destroy(Doomed.Dequeue());
        for (var i = 0; i < Dying.Count; i++) Remove(Dying[i]);
        Dying.Clear();
        Roll.CloseHoles();
    }

    private static void Remove(WorldItem item)
    {
        using var leaving = Rented<Component>.List();
        if (item is SceneObject target)
        {
            target.CollectAll(leaving.Items);
            Leave(leaving.Items);
            target.Transform.Detach();
        }
        else if (item is Component component)
        {
            leaving.Items.Add(component);
            Leave(leaving.Items);
            component.Owner.Remove(component);
        }
    }

    private static void Leave(List<Component> leaving)
    {
        foreach (var component in leaving) component.SwitchOff();
        foreach (var component in leaving) component.Leave();
        foreach (var component in leaving)
        {
            component.Kind.LetGo(component);
            (component as Transform)?.TakeApart();
        }
    }
}
