namespace JxCore;

/// <summary>Remembers one scene component a type, for classes without a singleton base. It never creates one.</summary>
public static class SingleObject
{
    private static readonly Dictionary<Type, Component?> Objects = [];

    static SingleObject()
    {
        World.OnReset(Objects.Clear);
        // A screen that is gone would keep all of its pictures.
        Resources.OnFree(Objects.Clear);
    }

    public static T? Get<T>() where T : Component
    {
        var known = Objects.GetValueOrDefault(typeof(T));
        if (known == null) Objects[typeof(T)] = known = SceneSearch.First<T>(out _);
        return known as T;
    }
}
