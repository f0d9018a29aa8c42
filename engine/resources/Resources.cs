using System.IO;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace VelvetEngine;

/// <summary>
/// Packaged content by path without ending and by type: <c>Resources.Load&lt;Sprite&gt;("kit/card")</c>. Names are compared exactly.
/// What is missing gives none and a line in the log.
/// </summary>
public static class Resources
{
    private static readonly Dictionary<Type, ResourceLoader> Loaders = [];
    private static readonly Dictionary<(Type Type, string Path), Func<object>> Makers = [];
    private static readonly Dictionary<(Type, string), object?> Loaded = [];
    private static readonly List<Action> Forgetting = [];
    private static ResourceFiles? files;

    static Resources()
    {
        World.OnReset(Loaded.Clear);
        AddLoader(new SpriteLoader());
        AddLoader(new TextureLoader());
        AddFiles("data", [".txt", ".json", ".xml", ".csv", ".bytes"], TextAsset.FromFile);
    }

    /// <summary>The built content as it lies on the disk.</summary>
    internal static ResourceFiles Files => files?.Root == Folders.Content ? files : files = new ResourceFiles(Folders.Content);

    public static T? Load<T>([NamesResult] string path) where T : class =>
        (T?)(Loaded.TryGetValue((typeof(T), path), out var known) ? known : LoadFirst<T>(path));

    /// <summary>The same for what need not be there: nothing is logged when it is missing.</summary>
    public static T? Find<T>(string path) where T : class
    {
        if (Loaded.GetValueOrDefault((typeof(T), path)) is T known) return known;
        if (Makers.ContainsKey((typeof(T), path))) return Load<T>(path);
        if (Guard(path, () => LoaderOf<T>().Load(path), isOptional: true) is not { } found) return null;
        Loaded[(typeof(T), path)] = found;
        return found;
    }

    /// <summary>Loads between two steps.</summary>
    public static ResourceRequest<T> LoadLater<T>([NamesResult] string path) where T : class => new(() => Load<T>(path));

    /// <summary>The picture at a path, or the mark that shows that it is missing: for what has to be seen.</summary>
    public static Sprite Picture([Names<Sprite>] string path) => Load<Sprite>(path) ?? MissingMark.Sprite;

    /// <summary>What <see cref="Picture"/> is asked for to show it again.</summary>
    public static string PathOf(Sprite picture) => picture.Path;

    /// <summary>All assets of a type below a path, "" meaning everything, in a fixed order.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string path) where T : class =>
        [.. LoaderOf<T>().Paths.Concat(Makers.Keys.Where(key => key.Type == typeof(T)).Select(key => key.Path))
            .Where(found => IsBelow(found, path)).Distinct().Order(StringComparer.Ordinal).Select(Load<T>).OfType<T>()];

    /// <summary>Names an asset that C# makes when it is asked for first, such as a material.</summary>
    public static void Add<T>(string path, Func<T> make) where T : class => Makers[(typeof(T), path)] = make;

    /// <summary>Teaches the loader a type: how an asset is made of the file at a path. None when there is no such file.</summary>
    public static void AddLoader<T>(Func<string, T?> load) where T : class => AddLoader(new FreeLoader<T>(load));

    /// <summary>
    /// Teaches the loader a type that is made of single files with one of these endings, in a folder of the content:
    /// from its name and its file on the disk. Call it in the type's static constructor.
    /// </summary>
    public static void AddFiles<T>(string folder, string[] endings, Func<string, string, T?> read) where T : class =>
        AddLoader(new FileLoader<T>(folder, endings, read));

    /// <summary>Whoever keeps pictures or sounds ready names here how they are let go when memory is freed.</summary>
    public static void OnFree(Action forget) => Forgetting.Add(forget);

    /// <summary>Forgets all assets that nothing uses any more and gives their memory back.</summary>
    public static void FreeUnused()
    {
        LetGo();
        Collect();
    }

    /// <summary>The same over two frames: in the first, what is still shown is drawn anew, such as each letter; the second waits for the collection.</summary>
    public static System.Collections.IEnumerator FreeUnusedStepwise()
    {
        LetGo();
        yield return null;
        Collect();
    }

    /// <summary>Collects the youngest garbage now, so that it does not happen by itself in the middle of something larger.</summary>
    public static void CollectLatest() => GC.Collect(0, GCCollectionMode.Forced, blocking: true);

    private static void LetGo()
    {
        foreach (var forget in Forgetting) forget();
        Templates.LetGo();
        RenderTexture.ForgetSpare();
    }

    private static void Collect()
    {
        var released = Release();
        // This is the only full collection in a change of scene, and it also gives the freed memory back to the system.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        foreach (var held in released)
            if (held.Asset.Target is { } alive) Loaded[held.Key] = alive;
        SystemMemory.GiveBackSoon();
    }

    /// <summary>Memory is still on its way back: the graphics device frees textures a few frames after they were given up.</summary>
    public static bool IsFreeing => SystemMemory.IsGivingBack;

    private static T? LoadFirst<T>(string path) where T : class
    {
        var found = Guard(path, () => Makers.TryGetValue((typeof(T), path), out var make) ? (T)make() : LoaderOf<T>().Load(path));
        Loaded[(typeof(T), path)] = found;
        return found;
    }

    /// <summary>Tells in one line what is missing or damaged.</summary>
    internal static T? Guard<T>(string path, Func<T?> load, bool isOptional = false) where T : class
    {
        try
        {
            if (load() is { } found) return found;
            if (!isOptional) Log.Warning($"There is no {typeof(T).Name} \"{path}\"");
        }
        catch (Exception error)
        {
            // A damaged file is told in one line, a mistake in a builder with its place.
            var isFile = error is IOException or InvalidDataException or FormatException or JsonException or UnauthorizedAccessException;
            Log.Error($"The {typeof(T).Name} \"{path}\" is damaged: {(isFile ? error.Message : error)}");
        }
        return null;
    }

    /// <summary>Teaches the loader a type by a class of its own.</summary>
    internal static void AddLoader<T>(ResourceLoader<T> loader) where T : class => Loaders[typeof(T)] = loader;

    internal static ResourceLoader<T> LoaderOf<T>() where T : class
    {
        if (Loaders.TryGetValue(typeof(T), out var known)) return (ResourceLoader<T>)known;
        RuntimeHelpers.RunClassConstructor(typeof(T).TypeHandle);
        if (!Loaders.TryGetValue(typeof(T), out known)) Loaders[typeof(T)] = known = DefaultLoader<T>();
        return (ResourceLoader<T>)known;
    }

    private static ResourceLoader<T> DefaultLoader<T>() where T : class
    {
        if (typeof(T).IsAssignableTo(typeof(DataAsset))) return new FileLoader<T>("data", [".json"], DataAsset.FromFile<T>);
        if (typeof(T).IsInterface || typeof(T).IsAssignableTo(typeof(WorldItem))) return new TemplateLoader<T>();
        return new FreeLoader<T>(_ => null);
    }

    // Apart from its caller, so that no reference is left on the stack while memory is collected.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static List<Released> Release()
    {
        List<Released> released = [];
        foreach (var (key, asset) in Loaded)
            if (asset is not null) released.Add(new(key, new(asset)));
        foreach (var held in released) Loaded.Remove(held.Key);
        return released;
    }

    private sealed record Released((Type, string) Key, WeakReference Asset);

    private static bool IsBelow(string found, string path) =>
        path.Length == 0 || found.StartsWith(path, StringComparison.Ordinal) && (found.Length == path.Length || found[path.Length] == '/' || path[^1] == '/');
}
