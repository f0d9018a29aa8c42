namespace VelvetEngine;

/// <summary>Finding components and objects from here. A search tells what is there, never an item that was destroyed.</summary>
public sealed partial class SceneObject
{
    /// <summary>The first component of a class, base class or interface, in component order.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.Gone) return found;
        return null;
    }

    /// <summary>The first component of exactly this class; derived ones do not count.</summary>
    public T? GetExactly<T>() where T : Component
    {
        foreach (var component in components)
            if (component.GetType() == typeof(T) && !component.Gone) return (T)component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(found);
        return found;
    }

    /// <summary>The first component here or below, depth first. Inactive objects below count only when asked for.</summary>
    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (Gone) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.Children)
        {
            if (!inactiveToo && !child.Owner.CountsAsActive) continue;
            if (child.Owner.GetBelow<T>(inactiveToo) is { } found) return found;
        }
        return null;
    }

    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, inactiveToo);
        return found;
    }

    /// <summary>Adds all components here and below to a list of the caller's.</summary>
    public void GetAllBelow<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (Gone) return;
        Collect(found);
        foreach (var child in Transform.Children)
            if (inactiveToo || child.Owner.CountsAsActive) child.Owner.GetAllBelow(found, inactiveToo);
    }

    /// <summary>The nearest component on this object or an ancestor.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = Transform; at is not null; at = at.Parent)
            if (at.Owner.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>An object below by relative path ("Content/Image"), inactive ones included.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var next = at.Child(path.AsSpan()[part]);
            if (next is null) return null;
            at = next;
        }
        return at;
    }

    /// <summary>In a template, where nothing is active in a scene, the own flags tell.</summary>
    private bool CountsAsActive => IsInert ? active : ActiveInScene;

    private SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in Transform.Children)
            if (!child.Owner.Gone && name.SequenceEqual(child.Owner.Name)) return child.Owner;
        return null;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
            if (component is T match && !component.Gone) found.Add(match);
    }
}
