using System.IO;

namespace Velvet.Tools.Build;

/// <summary>Everything that the game reads as it stands: all of content/ but the folders that other steps build from.</summary>
public sealed class CopyStep : IBuildStep
{
    /// <summary>Of the files beside the folders only this one is for the game.</summary>
    private const string WindowIcon = "icon.png";

    private static readonly string[] BuiltFolders = ["pictures", "skeletons", "bundles", "texts", "tables", "stages", "trays", "grids", "bonus", "beach"];

    public void Build(BuildContext context)
    {
        context.Copy(Path.Combine(Repository.Content, WindowIcon), WindowIcon);
        foreach (var folder in new DirectoryInfo(Repository.Content).EnumerateDirectories())
        {
            if (BuiltFolders.Contains(folder.Name)) continue;
            foreach (var file in folder.EnumerateFiles("*", SearchOption.AllDirectories))
                if (!file.Name.StartsWith('.')) context.Copy(file.FullName, Repository.Relative(Repository.Content, file.FullName));
        }
    }
}
