using System.IO;
using System.IO.Compression;

namespace VelvetEngine;

/// <summary>
/// A zip file or a folder of assets under their full paths, such as "Assets/Art/Balloon.png".
/// An empty file stands for a template or a scene that C# has registered under the same path without its ending.
/// </summary>
public sealed class Bundle
{
    private const string Root = "Assets/";
    private const string TemplateEnding = ".template";

    private static readonly Dictionary<string, Bundle> Opened = new(StringComparer.Ordinal);
    private static string? unpacked;

    private readonly string path;
    private readonly ResourceFiles files;
    private readonly Dictionary<(Type, string), object> loaded = [];

    static Bundle() => World.OnReset(Opened.Clear);

    private Bundle(string path, ResourceFiles files)
    {
        this.path = path;
        this.files = files;
    }

    /// <summary>The bundle in a file, read once while it stays open; none and a line in the log when it is missing or damaged.</summary>
    public static Bundle? Open(string path)
    {
        if (Opened.TryGetValue(path, out var known)) return known;
        try
        {
            return Opened[path] = new(path, new(Directory.Exists(path) ? path : Unpack(path)));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Cannot open the bundle {path}: {error.Message}");
            return null;
        }
    }

    public static ResourceRequest<Bundle> OpenLater(string path) => new(() => Open(path));

    /// <summary>Whether a path names an asset of a bundle instead of a packaged one.</summary>
    public static bool IsBundlePath(string path) => path.StartsWith(Root, StringComparison.OrdinalIgnoreCase);

    /// <summary>The full paths of all assets.</summary>
    public IReadOnlyCollection<string> Names => files.Names;

    public bool Has(string asset) => FindFile(asset) is not null;

    /// <summary>Where an asset lies on the disk; the ending of a template may be left out.</summary>
    public string? FindFile(string asset)
    {
        var exact = IsBundlePath(asset) ? Root + asset[Root.Length..] : asset;
        return files.Find(exact) ?? files.Find(exact + TemplateEnding);
    }

    public T? Load<T>(string asset) where T : class
    {
        if (loaded.TryGetValue((typeof(T), asset), out var known)) return (T)known;
        if (FindFile(asset) is not { } file)
        {
            Log.Warning($"There is no \"{asset}\" in the bundle {Path.GetFileName(path)}");
            return null;
        }
        var name = Path.ChangeExtension(Path.GetRelativePath(files.Root, file), null).Replace('\\', '/');
        if (Resources.Guard(asset, () => Resources.LoaderOf<T>().Read(name, file)) is not { } found) return null;
        loaded[(typeof(T), asset)] = found;
        return found;
    }

    public ResourceRequest<T> LoadLater<T>(string asset) where T : class => new(() => Load<T>(asset));

    /// <summary>Forgets the bundle. What was loaded from it lives on where it is still used.</summary>
    public void Close()
    {
        loaded.Clear();
        Opened.Remove(path);
    }

    private static string Unpack(string path)
    {
        if (unpacked is null)
        {
            unpacked = Directory.CreateTempSubdirectory("velvet-bundles-").FullName;
            AppDomain.CurrentDomain.ProcessExit += static (_, _) => Directory.Delete(unpacked, recursive: true);
        }
        var folder = Directory.CreateDirectory(Path.Combine(unpacked, Guid.NewGuid().ToString("N"))).FullName;
        ZipFile.ExtractToDirectory(path, folder);
        return folder;
    }
}
