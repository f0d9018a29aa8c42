using System.IO;
using System.Linq;
using Velvet.Tools.Build;

namespace Velvet.Tools.Pictures;

/// <summary>Makes an atlas of each folder of pictures, with the drawn pictures that belong to it.</summary>
public sealed class AtlasStep : IBuildStep
{
    public void Build(BuildContext context)
    {
        foreach (var folder in Directory.EnumerateDirectories(PictureFolder.Root).Select(f => Path.GetFileName(f)!))
            context.Make($"atlases/{folder}", [$"content/pictures/{folder}", "tools/pictures"], product => Make(product, folder));
    }

    private static void Make(Product product, string name)
    {
        var folder = new PictureFolder(name);
        var pictures = folder.Load().ToArray();
        var pages = folder.Settings.Apart ? [.. pictures.SelectMany(p => AtlasPacker.Pack([p]))] : AtlasPacker.Pack(pictures);
        AtlasWriter.Write(product, $"atlases/{name}.atlas", pages);
    }
}
