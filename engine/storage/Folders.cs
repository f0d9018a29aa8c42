using System.IO;

namespace VelvetEngine;

/// <summary>Where the program finds and keeps its files; no path ends with a separator.</summary>
public static class Folders
{
    /// <summary>What the player has done. It is a folder within our own, since one save lies beside it.</summary>
    public static string PlayerData { get; set; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "velvet-parade", "data");

    /// <summary>Where that folder lies, with all else that a player takes along.</summary>
    public static string Saves => Path.GetDirectoryName(PlayerData)!;

    /// <summary>Packaged content, read in place: beside the program, or above it while it stands in its build folder.</summary>
    public static string Content { get; set; } = FindAbove(AppContext.BaseDirectory, "content");

    /// <summary>Packaged raw files: bundles and tables.</summary>
    public static string RawFiles => Path.Combine(Content, "raw");

    /// <summary>Bytes left on the drive with the player's data.</summary>
    public static long FreeSpace => new DriveInfo(PlayerData).AvailableFreeSpace;

    private static string FindAbove(string start, string name)
    {
        for (var folder = new DirectoryInfo(start); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, name))) return Path.Combine(folder.FullName, name);
        return Path.Combine(start, name);
    }
}
