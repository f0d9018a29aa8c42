using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Finds what lies around the program, be it packaged or built in the repository.</summary>
internal static class ProgramFolder
{
    /// <summary>The nearest folder, from the program's own upwards, that holds a file or folder of that name.</summary>
    public static string? With(string name)
    {
        var folder = AppContext.BaseDirectory;
        while (folder is not null && !Path.Exists(Path.Combine(folder, name))) folder = Path.GetDirectoryName(folder);
        return folder;
    }
}
