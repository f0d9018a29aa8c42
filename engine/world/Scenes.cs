using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>
/// Scenes are built by C#, registered under their names in the order of their numbers. A scene that is loaded alone comes between two steps,
/// after the old one has gone with all its callbacks.
/// </summary>
public static class Scenes
{
    private static readonly List<(string Name, Action Build)> known = [];

    static Scenes() => World.OnReset(() => (Active, Kept) = (new Scene("") { IsLoaded = true }, new Scene("(kept)") { IsLoaded = true }));

    /// <summary>New root objects enter this scene.</summary>
    public static Scene Active { get; private set; } = new("") { IsLoaded = true };

    /// <summary>Roots that survive scene loads.</summary>
    internal static Scene Kept { get; private set; } = new("(kept)") { IsLoaded = true };

    /// <summary>Names a scene and the builder that makes its objects.</summary>
    public static void Register(string name, Action build) => known.Add((name, build));

    /// <summary>Lets a root object with all below it survive scene loads.</summary>
    public static void Keep(SceneObject item)
    {
        if (item == null) return;
        var root = item.Transform.Root.Owner;
        root.Transform.Detach();
        Kept.Enter(root);
    }

    internal static void FinishLoads() { }
}
