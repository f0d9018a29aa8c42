using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Finds the built content: beside a packaged program, or in the build folder of the repository.</summary>
internal static class ContentFolder
{
    private const string Name = "content";

    public static void Find()
    {
        if (ProgramFolder.With(Name) is not { } folder) throw new StartException("The game's content is missing. ./play builds it.");
        Folders.Content = Path.Combine(folder, Name);
    }
}
