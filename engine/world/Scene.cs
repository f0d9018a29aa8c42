namespace VelvetEngine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene(string name)
{
    private readonly List<Transform> roots = [];

    public string Name { get; } = name;

    /// <summary>Root transforms in order, inactive ones included.</summary>
    public Listing<Transform> Roots => new(roots);

    public bool IsLoaded { get; internal set; } = true;

    internal List<Transform> RootList => roots;

    internal void Enter(SceneObject root)
    {
        roots.Add(root.Transform);
        root.SetScene(this, inert: false);
        World.TreeChanged();
    }

    internal void Leave(SceneObject root) => roots.Remove(root.Transform);

    /// <summary>Objects that were built apart come to life together: first all fields, then every creation callback, then every enabled one.</summary>
    internal void ComeToLife(List<SceneObject> built)
    {
        foreach (var root in built) (root.Scene ?? this).Enter(root);
        SceneObject.RefreshActivity(built);
    }

    public override string ToString() => Name;
}
