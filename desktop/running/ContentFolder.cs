using System;
using System.IO;
using VelvetEngine;

namespace Velvet.Desktop.Running;

/// <summary>Finds the built content: beside a packaged program, or in the build folder of the repository.</summary>
internal static class ContentFolder
{
    private const string Name = "content";

    public static void Find()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
        {
            var content = Path.Combine(folder, Name);
            if (!Directory.Exists(content)) continue;
            Folders.Content = content;
            return;
        }
        throw new StartException("The game's content is missing. ./play builds it.");
    }
}
