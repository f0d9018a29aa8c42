using System.IO;

namespace Velvet.Tools;

/// <summary>Where the project's files lie, found from where this program was built.</summary>
public static class Repository
{
    public static string Root { get; set; } = FindRoot();

    /// <summary>What people make: the inputs of the build.</summary>
    public static string Content => Path.Combine(Root, "content");

    /// <summary>What the game reads: made by the build, never edited.</summary>
    public static string Built => Path.Combine(Root, ".build", "content");

    /// <summary>The path below the root, with forward slashes.</summary>
    public static string Relative(string path) => Relative(Root, path);

    /// <summary>The path as seen from a folder, with forward slashes.</summary>
    public static string Relative(string folder, string path) => Path.GetRelativePath(folder, path).Replace('\\', '/');

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "velvet.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException($"No velvet.slnx above {AppContext.BaseDirectory}");
    }
}
