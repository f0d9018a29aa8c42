namespace VelvetEngine;

/// <summary>
/// Trees of objects that are built once by C# and then copied. No callback ever runs on a template;
/// its components can be read, and filled before it is copied.
/// </summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject>> Builders = new(StringComparer.Ordinal);
    private static readonly Dictionary<string, SceneObject> Built = new(StringComparer.Ordinal);

    /// <summary>All that were ever built: whoever still holds one, as pools do, goes on with the same.</summary>
    private static readonly Dictionary<string, WeakReference<SceneObject>> Known = new(StringComparer.Ordinal);
    private static int building;

    /// <summary>The objects of the scene that is being built; none while a template is.</summary>
    private static List<SceneObject>? parts;

    static Templates() => World.OnReset(static () =>
    {
        Built.Clear();
        Known.Clear();
    });

    /// <summary>Objects made now belong to a template.</summary>
    internal static bool IsBuilding => building > 0;

    /// <summary>Names a builder under the resource path that game code asks for.</summary>
    public static void Register(string path, Func<SceneObject> build) => Builders[path] = build;

    /// <summary>All registered resource paths.</summary>
    public static Dictionary<string, Func<SceneObject>>.KeyCollection Paths => Builders.Keys;

    /// <summary>Runs a builder whose objects stay inert.</summary>
    public static SceneObject Build(Func<SceneObject> build) => Build(build, null, static build => build());

    /// <summary>What this makes lives in the world, also while a template or scene is being built: managers that come with their first use.</summary>
    public static T InWorld<T>(Func<T> make)
    {
        var (outer, depth) = (parts, building);
        (parts, building) = (null, 0);
        try
        {
            return make();
        }
        finally
        {
            (parts, building) = (outer, depth);
        }
    }

    /// <summary>Runs a scene's builder and gives the roots that it made, still inert.</summary>
    internal static List<SceneObject> BuildRoots(Action build)
    {
        var made = new List<SceneObject>();
        Build(build, made, static build =>
        {
            build();
            return true;
        });
        made.RemoveAll(static part => part.Transform.Parent is not null || part.Gone);
        return made;
    }

    internal static void Note(SceneObject part) => parts?.Add(part);

    /// <summary>The template at a resource path; none and a line in the log when there is none.</summary>
    public static SceneObject? Find(string path)
    {
        if (Built.TryGetValue(path, out var found)) return found;
        if (Known.TryGetValue(path, out var known) && known.TryGetTarget(out found)) return Built[path] = found;
        if (!Builders.TryGetValue(path, out var build))
        {
            Log.Warning($"There is no template \"{path}\"");
            return null;
        }
        found = Built[path] = Build(build);
        Known[path] = new(found);
        return found;
    }

    /// <summary>Templates that nobody holds are built anew when they are asked for again; until then their pictures take no memory.</summary>
    internal static void LetGo() => Built.Clear();

    /// <summary>A deep copy with the template's local placement, at the root of the active scene or below a parent.</summary>
    public static SceneObject Copy(SceneObject template, Transform? parent = null, Placement placement = Placement.Local)
    {
        var copy = Build(template, parts, Copying.Copy);
        var transform = copy.Transform;
        var (position, rotation, scale) = (transform.LocalPosition, transform.LocalRotation, transform.LocalScale);
        if (parent is not null) transform.Link(parent);
        if (placement == Placement.World) (transform.Position, transform.Rotation, transform.Scale) = (position, rotation, scale);
        if (placement == Placement.Reset)
            (transform.LocalPosition, transform.LocalRotation, transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        return Enter(copy, template);
    }

    /// <summary>A copy of the template at a resource path; none when there is none.</summary>
    public static SceneObject? Copy(string path, Transform? parent = null, Placement placement = Placement.Local) =>
        Find(path) is { } template ? Copy(template, parent, placement) : null;

    /// <summary>A deep copy at a place in the world, turned as the template is unless told.</summary>
    public static SceneObject Copy(SceneObject template, Vector3 position, Quaternion? rotation = null, Transform? parent = null)
    {
        var copy = Build(template, parts, Copying.Copy);
        if (parent is not null) copy.Transform.Link(parent);
        copy.Transform.Position = position;
        if (rotation is { } turned) copy.Transform.Rotation = turned;
        return Enter(copy, template);
    }

    /// <summary>Copies the object of a component and gives the component's counterpart.</summary>
    public static T Copy<T>(T part, Transform? parent = null, Placement placement = Placement.Local) where T : Component
    {
        var index = 0;
        while (!ReferenceEquals(part.Owner.Components[index], part)) index++;
        return (T)Copy(part.Owner, parent, placement).Components[index];
    }

    /// <summary>A copy that is switched off from the start: its creation comes when it is activated.</summary>
    internal static SceneObject CopyInactive(SceneObject template, Transform parent)
    {
        var copy = Build(template, parts, Copying.Copy);
        copy.Active = false;
        copy.Transform.Link(parent);
        return Enter(copy, template);
    }

    private static TResult Build<T, TResult>(T from, List<SceneObject>? into, Func<T, TResult> build)
    {
        var outer = parts;
        parts = into;
        building++;
        try
        {
            return build(from);
        }
        finally
        {
            building--;
            parts = outer;
        }
    }

    /// <summary>Brings a copy to life, unless it becomes part of another template.</summary>
    private static SceneObject Enter(SceneObject copy, SceneObject template)
    {
        if (IsBuilding) return copy;
        copy.Name = template.Name + "(Clone)";
        copy.ComeToLife();
        return copy;
    }
}

/// <summary>Where a copy stands below its parent.</summary>
public enum Placement
{
    /// <summary>The template's local values below the parent.</summary>
    Local,

    /// <summary>The template's values in the world.</summary>
    World,

    /// <summary>At the parent's own place, unrotated, with scale 1.</summary>
    Reset,
}
