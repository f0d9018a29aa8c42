namespace Velvet.Foundation;

/// <summary>How managers find themselves among the loaded scenes, or make the object they live on.</summary>
internal static class SceneSearch
{
    /// <summary>The first active component of a type, and how many there are.</summary>
    public static T? First<T>(out int count) where T : Component
    {
        T? first = null;
        count = 0;
        foreach (var found in World.All<T>())
        {
            first ??= found;
            count++;
        }
        return first;
    }

    /// <summary>A new object that survives scene loads, with the component on it.</summary>
    public static T CreateLasting<T>(string name) where T : Component, new() => Templates.InWorld(() =>
    {
        var home = new SceneObject(name);
        var component = home.Add<T>();
        Scenes.Keep(home);
        return component;
    });
}
