using System.IO;

namespace VelvetEngine;

/// <summary>
/// The files below a folder, listed once: names are compared exactly, also where the disk does not,
/// and nothing outside the folder can be named.
/// </summary>
internal sealed class ResourceFiles
{
    private readonly HashSet<string> names = new(StringComparer.Ordinal);

    public ResourceFiles(string root)
    {
        Root = root;
        if (!Directory.Exists(root)) return;
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
            names.Add(file[(root.Length + 1)..].Replace('\\', '/'));
    }

    public string Root { get; }
    public IReadOnlyCollection<string> Names => names;

    /// <summary>Where a file lies on the disk; none when it is not there.</summary>
    public string? Find(string name) => names.Contains(name) ? Path.Combine(Root, name) : null;
}
