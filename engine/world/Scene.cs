using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>A tree of objects that is loaded and unloaded as one.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    /// <summary>Root transforms in order, inactive ones included.</summary>
    public List<Transform> Roots { get; } = [];

    public bool IsLoaded { get; internal set; }

    internal void Enter(SceneObject root)
    {
        Roots.Add(root.Transform);
        root.SetScene(this, inert: false);
    }

    internal void Leave(SceneObject root) => Roots.Remove(root.Transform);

    public override string ToString() => Name;
}
