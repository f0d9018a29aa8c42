namespace VelvetEngine;

/// <summary>A path with a name that things of the scene can fly along. Names compare without letter case.</summary>
public sealed class ScenePath : Component
{
    private static readonly Dictionary<string, ScenePath> Named = new(StringComparer.OrdinalIgnoreCase);

    static ScenePath() => World.OnReset(Named.Clear);

    public string PathName { get; set; } = "";
    public List<Vector3> Points { get; } = [];

    /// <summary>A fresh copy of a path's points; none and a line in the log for an unknown name.</summary>
    public static Vector3[]? Find(string name)
    {
        if (Named.TryGetValue(name, out var path)) return [.. path.Points];
        Log.Warning($"There is no path \"{name.ToLowerInvariant()}\"");
        return null;
    }

    protected internal override void OnEnabled() => Named[PathName] = this;

    protected internal override void OnDisabled()
    {
        if (Named.TryGetValue(PathName, out var path) && ReferenceEquals(path, this)) Named.Remove(PathName);
    }
}
