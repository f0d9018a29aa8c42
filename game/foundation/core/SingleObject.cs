using Velvet.Popups;

namespace JxCore;

/// <summary>Remembers one scene component a type, for classes without a singleton base. It never creates one.</summary>
public static class SingleObject
{
    private static readonly Dictionary<Type, Component?> _objects = [];

    static SingleObject() => World.OnReset(_objects.Clear);

    public static T? Get<T>() where T : Component
    {
        var known = _objects.GetValueOrDefault(typeof(T));
        if (known == null) _objects[typeof(T)] = known = SceneSearch.First<T>(out _);
        return known as T;
    }
}
