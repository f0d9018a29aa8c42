/*
 * Turns each folder below the picture root into one atlas product. Build hands the build context
 * the paths that an atlas is made from, and Make does the work: it loads the folder's pictures,
 * adds those drawn by code, packs them into pages and has AtlasWriter write them.
 */
using System.IO;
using Velvet.Tools.Build;
using Velvet.Tools.Pictures.Kit;
using Velvet.Tools.Skeletons;

namespace Velvet.Tools.Pictures;

/// <summary>Makes an atlas of each folder of pictures, with the drawn pictures that belong to it.</summary>
public sealed class AtlasStep : IBuildStep
{
    /// <summary>Pictures that recipes draw, by atlas.</summary>
    private static readonly Dictionary<string, Func<IEnumerable<Picture>>> Drawn = new()
    {
        ["kit"] = KitPictures.Draw,
        ["icons"] = RewardIcons.Draw,
    };

    public void Build(BuildContext context)
    {
        foreach (var folder in Directory.EnumerateDirectories(PictureFolder.Root).Select(f => Path.GetFileName(f)!))
            context.Make(
                $"atlases/{folder}",
                [$"content/pictures/{folder}", "tools/pictures", "tools/skeletons/rewards", .. SharedBy(folder)],
                product => Make(product, folder));
    }

    /// <summary>
    /// An empty From adds no path, so only atlases with shared drawings list a folder of them.
    /// </summary>
    private static string[] SharedBy(string name) => new PictureFolder(name).Settings.From is { Length: > 0 } from ? [from] : [];

    private static void Make(Product product, string name)
    {
        var folder = new PictureFolder(name);
        var pictures = folder.Load().ToList();
        if (Drawn.TryGetValue(name, out var draw)) pictures.AddRange(draw());
        // Pack gets one picture per call here, so each page takes that picture's own size; a 128
        // by 100 picture ends on a page of 136 by 100.
        var pages = folder.Settings.Apart ? [.. pictures.SelectMany(p => AtlasPacker.Pack([p]))] : AtlasPacker.Pack(pictures);
        AtlasWriter.Write(product, $"atlases/{name}.atlas", pages);
    }
}
