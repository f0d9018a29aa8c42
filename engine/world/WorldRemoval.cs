using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Destroying: at once for every comparison and search, at the end of the step for the tree.</summary>
public static partial class World
{
    private static readonly List<WorldItem> dying = [];
    private static readonly List<(WorldItem Item, double Due)> doomed = [];

    /// <summary>Destroys an object with its subtree, or one component.</summary>
    public static void Destroy(WorldItem? item)
    {
        if (item is null || item.Gone) return;
        if (item is SceneObject target) target.MarkGone();
        else item.Gone = true;
        dying.Add(item);
    }

    /// <summary>Destroys after scaled seconds.</summary>
    public static void Destroy(WorldItem? item, float seconds)
    {
        if (item is not null) doomed.Add((item, Clock.ExactNow + seconds));
    }

    /// <summary>Destroys and removes from the tree inside the call.</summary>
    public static void DestroyNow(WorldItem? item)
    {
        if (item is null || item.Gone) return;
        Destroy(item);
        dying.Remove(item);
        Remove(item);
    }

    private static void RemoveDestroyed()
    {
        for (var i = doomed.Count - 1; i >= 0; i--)
        {
            if (doomed[i].Due > Clock.ExactNow) continue;
            Destroy(doomed[i].Item);
            doomed.RemoveAt(i);
        }
        for (var i = 0; i < dying.Count; i++) Remove(dying[i]);
        dying.Clear();
        CloseHoles();
    }

    private static void Remove(WorldItem item)
    {
        if (item is SceneObject target)
        {
            target.Leave();
            target.Transform.Detach();
        }
        else if (item is Component component)
        {
            component.Leave();
            component.Owner.Remove(component);
            Leave(component);
        }
    }
}
