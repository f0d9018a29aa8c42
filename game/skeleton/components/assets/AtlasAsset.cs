using System.IO;
using MySkel;

namespace Velvet.Skeletons;

/// <summary>The pictures of skeletons: an atlas text with a material for each of its pages.</summary>
[Shared]
public sealed class AtlasAsset(string name)
{
    /// <summary>Skeletons whose pictures share a page are drawn with one material, and so in one call.</summary>
    private static readonly Dictionary<string, WeakReference<Material>> Pages = [];

    /// <summary>A page whose things are also shown larger than they are stored: gifts that fill half the screen.</summary>
    private const string LargePage = "rewards";

    private Atlas? atlas;
    private bool failed;

    static AtlasAsset() => World.OnReset(Pages.Clear);

    public string Name => name;
    public TextAsset? atlasFile;
    public Material[]? materials;

    /// <summary>The atlas at a file's place, with its pages beside it.</summary>
    internal static AtlasAsset FromFile(string name, string file)
    {
        var asset = new AtlasAsset(name);
        if (!File.Exists(file)) return asset;
        asset.atlasFile = new(Path.GetFileName(file), File.ReadAllBytes(file));
        var folder = Path.GetDirectoryName(file)!;
        var pages = Atlas.PageNames(asset.atlasFile.Text).Select(page => PageMaterial(Path.GetFullPath(Path.Combine(folder, page)))).ToArray();
        // Of a wardrobe only those pages are read whose clothes are worn.
        if (pages is [var only]) only.MainTexture!.Prepare();
        asset.materials = pages;
        return asset;
    }

    /// <summary>The atlas, read when it is asked for first; none when it is damaged, which is told once.</summary>
    public Atlas? GetAtlas()
    {
        if (atlas is not null || failed) return atlas;
        failed = true;
        if (atlasFile is null) Log.Error($"Atlas file not set for atlas asset: {name}");
        else if (materials is not { Length: > 0 }) Log.Error($"Materials not set for atlas asset: {name}");
        else
        {
            try
            {
                atlas = new(atlasFile.Text, materials);
                failed = false;
            }
            catch (Exception error)
            {
                Log.Error($"Error reading atlas file for atlas asset: {name}\n{error.Message}\n{error.StackTrace}");
            }
        }
        return atlas;
    }

    /// <summary>Forgets what was read.</summary>
    public void Clear() => (atlas, failed) = (null, false);

    private static Material PageMaterial(string file)
    {
        if (Pages.TryGetValue(file, out var known) && known.TryGetTarget(out var material)) return material;
        var name = Path.ChangeExtension(Path.GetRelativePath(Folders.Content, file), null);
        var isAsShown = Path.GetFileNameWithoutExtension(file) != LargePage;
        // Without pixels the texture shows the mark for missing pictures.
        material = new(name) { MainTexture = Texture.Unread(name, file, isAsShown) ?? new(name, 64, 64) };
        Pages[file] = new(material);
        return material;
    }
}
