using System;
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
    public static string Relative(string path) => Path.GetRelativePath(Root, path).Replace('\\', '/');

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "velvet.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException($"No velvet.slnx above {AppContext.BaseDirectory}");
    }
}
