using System;
using System.IO;

namespace VelvetEngine;

/// <summary>Where the program finds and keeps its files; no path ends with a separator.</summary>
public static class Folders
{
    /// <summary>What the player has done: a folder of our own, since one save lies beside it.</summary>
    public static string PlayerData { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "velvet-parade", "data");

    /// <summary>Packaged content, read in place.</summary>
    public static string Content { get; set; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Packaged raw files: bundles and tables.</summary>
    public static string RawFiles => Path.Combine(Content, "raw");
}
