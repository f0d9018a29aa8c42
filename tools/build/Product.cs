using System.Collections.Concurrent;
using System.IO;

namespace Velvet.Tools.Build;

/// <summary>Something that is built as a whole, such as an atlas with its pages.</summary>
public sealed class Product(string name, IReadOnlyList<string> inputs, Action<Product> make)
{
    private readonly ConcurrentBag<string> files = [];

    public string Name => name;

    /// <summary>Files and folders, below the repository, that it is made of.</summary>
    public IReadOnlyList<string> Inputs => inputs;

    /// <summary>The files it wrote, below the built content.</summary>
    public IReadOnlyCollection<string> Files => files;

    /// <summary>The full path of a file to write, such as `atlases/kit.atlas`; its folder exists.</summary>
    public string Output(string file)
    {
        files.Add(file);
        var path = Path.Combine(Repository.Built, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    public void Make() => make(this);
}
