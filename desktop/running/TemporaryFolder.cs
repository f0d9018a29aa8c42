using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Finds a place for what only lasts while the program runs, its <see cref="Doorbell"/> among it.</summary>
internal static class TemporaryFolder
{
    /// <summary>A socket has a path of 108 letters at most, and the doorbell's name needs 41.</summary>
    private const int Longest = 66;

    /// <summary>Where the folder that was asked for is missing, or lies too deep, the system's own does.</summary>
    public static void Find()
    {
        var folder = Path.GetTempPath();
        if (!Directory.Exists(folder) || folder.Length > Longest) Environment.SetEnvironmentVariable("TMPDIR", null);
    }
}
