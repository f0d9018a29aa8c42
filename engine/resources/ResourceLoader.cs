using System.IO;

namespace VelvetEngine;

/// <summary>How assets of one type are found and made.</summary>
internal abstract class ResourceLoader;

internal abstract class ResourceLoader<T> : ResourceLoader where T : class
{
    /// <summary>The asset at a resource path; none when there is none.</summary>
    public abstract T? Load(string path);

    /// <summary>All paths that have such an asset.</summary>
    public abstract IEnumerable<string> Paths { get; }

    /// <summary>Makes an asset of a single file, as bundles hold them, from its path without ending; none when the type is not made of files.</summary>
    public virtual T? Read(string path, string file) => null;
}

/// <summary>Single files with certain endings below one folder of the content.</summary>
internal sealed class FileLoader<T>(string folder, string[] endings, Func<string, string, T?> read) : ResourceLoader<T> where T : class
{
    public override IEnumerable<string> Paths =>
        from name in Resources.Files.Names
        where name.StartsWith(folder + "/", StringComparison.Ordinal) && endings.Contains(Path.GetExtension(name))
        select Path.ChangeExtension(name[(folder.Length + 1)..], null);

    public override T? Load(string path)
    {
        foreach (var ending in endings)
            if (Resources.Files.Find($"{folder}/{path}{ending}") is { } file) return Read(path, file);
        return null;
    }

    public override T? Read(string path, string file) => read(Path.GetFileName(path), file);
}

/// <summary>Assets that a function of their own makes.</summary>
internal sealed class FreeLoader<T>(Func<string, T?> load) : ResourceLoader<T> where T : class
{
    public override IEnumerable<string> Paths => [];
    public override T? Load(string path) => load(path);
}

/// <summary>Templates, or the first component of a type on a template.</summary>
internal sealed class TemplateLoader<T> : ResourceLoader<T> where T : class
{
    public override IEnumerable<string> Paths => Templates.Paths;

    public override T? Load(string path)
    {
        if (!Templates.Paths.Contains(path)) return null;
        var template = Templates.Find(path)!;
        return template as T ?? template.Get<T>();
    }

    /// <summary>The file only says that the template belongs to the bundle.</summary>
    public override T? Read(string path, string file) => Load(path);
}
