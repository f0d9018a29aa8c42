namespace VelvetEngine;

/// <summary>Finding things in all loaded scenes, surviving objects included. What is not there is none, without an error.</summary>
public static partial class World
{
    /// <summary>All components of a class, base class or interface on active objects, in order of creation.</summary>
    public static IEnumerable<T> All<T>(bool inactiveToo = false) where T : class
    {
        var items = Roll<T>.Typed.Items;
        for (var i = 0; i < items.Count; i++)
            if (IsFound(items[i], inactiveToo)) yield return items[i];
    }

    public static T? First<T>() where T : class
    {
        foreach (var item in Roll<T>.Typed.Items)
            if (IsFound(item, inactiveToo: false)) return item;
        return null;
    }

    public static int Count<T>() where T : class
    {
        var count = 0;
        foreach (var item in Roll<T>.Typed.Items)
            if (IsFound(item, inactiveToo: false)) count++;
        return count;
    }

    /// <summary>One of this class was destroyed and has not heard its last callback yet.</summary>
    public static bool IsEnding<T>() where T : class
    {
        foreach (var item in Roll<T>.Typed.Items)
            if ((Component)(object)item is { Gone: true, HasLeft: false }) return true;
        return false;
    }

    /// <summary>The first active object of a name, or at a path from a scene's root ("A/B/C", "/UI").</summary>
    public static SceneObject? Find(string name)
    {
        var slash = name.IndexOf('/');
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                var found = slash < 0 ? Named(root.Owner, name) : AtPath(root.Owner, name.TrimStart('/'));
                if (found is not null) return found;
            }
        }
        return null;
    }

    /// <summary>All active objects with a tag, in order of creation.</summary>
    public static List<SceneObject> Tagged(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) AddTagged(root.Owner, tag, found);
        found.Sort(static (a, b) => a.Id.CompareTo(b.Id));
        return found;
    }

    private static bool IsFound(object item, bool inactiveToo) =>
        (Component)item is { Gone: false } component && (inactiveToo || component.Owner.ActiveInScene);

    private static SceneObject? Named(SceneObject at, string name)
    {
        if (!at.ActiveInScene || at.Gone) return null;
        if (at.Name == name) return at;
        foreach (var child in at.Transform.Children)
            if (Named(child.Owner, name) is { } found) return found;
        return null;
    }

    private static SceneObject? AtPath(SceneObject at, ReadOnlySpan<char> path)
    {
        if (!at.ActiveInScene || at.Gone) return null;
        var slash = path.IndexOf('/');
        if (!path[..(slash < 0 ? path.Length : slash)].SequenceEqual(at.Name)) return null;
        if (slash < 0) return at;
        foreach (var child in at.Transform.Children)
            if (AtPath(child.Owner, path[(slash + 1)..]) is { } found) return found;
        return null;
    }

    private static void AddTagged(SceneObject at, string tag, List<SceneObject> found)
    {
        if (!at.ActiveInScene || at.Gone) return;
        if (at.Tag == tag) found.Add(at);
        foreach (var child in at.Transform.Children) AddTagged(child.Owner, tag, found);
    }
}
