using System;
using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>
/// Trees of objects that are built once by C# and then copied. No callback ever runs on a template;
/// its components can be read, and filled before it is copied.
/// </summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject>> builders = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, SceneObject> built = new(StringComparer.Ordinal);
    private static int building;

    static Templates() => World.OnReset(built.Clear);

    /// <summary>Objects made now belong to a template.</summary>
    internal static bool IsBuilding => building > 0;

    /// <summary>Names a builder under the resource path that game code asks for.</summary>
    public static void Register(string path, Func<SceneObject> build) => builders[path] = build;

    /// <summary>Runs a builder whose objects stay inert.</summary>
    public static SceneObject Build(Func<SceneObject> build)
    {
        building++;
        try
        {
            return build();
        }
        finally
        {
            building--;
        }
    }

    /// <summary>The template at a resource path; none and a line in the log when there is none.</summary>
    public static SceneObject? Find(string path)
    {
        if (built.TryGetValue(path, out var found)) return found;
        if (!builders.TryGetValue(path, out var build))
        {
            Log.Warning($"There is no template \"{path}\"");
            return null;
        }
        return built[path] = Build(build);
    }

    /// <summary>A deep copy that keeps the template's local placement below the parent.</summary>
    public static SceneObject Copy(SceneObject template, Transform? parent = null) => throw new NotImplementedException();

    /// <summary>A deep copy at a place in the world.</summary>
    public static SceneObject Copy(SceneObject template, Vector3 position, Quaternion? rotation = null, Transform? parent = null) => throw new NotImplementedException();
}
