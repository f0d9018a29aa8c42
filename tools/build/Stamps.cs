using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace Velvet.Tools.Build;

/// <summary>Remembers from which inputs each product was last made, and the files it wrote; or what each check last found to be without a fault.</summary>
public sealed class Stamps
{
    private readonly string stampFile;

    // What was read is kept, since many products name the same folder of recipes.
    private static readonly ConcurrentDictionary<(string Path, DateTime Written, long Length), string> Contents = [];

    private readonly ConcurrentDictionary<string, Entry> entries = [];

    private Stamps(string kind) => stampFile = Path.Combine(Repository.Root, ".build", kind + ".stamps");

    /// <summary>All files written by the products that are remembered.</summary>
    public IEnumerable<string> Files => entries.Values.SelectMany(e => e.Files);

    /// <summary>The paths and contents of all files in the inputs, as one short text; it is the same in every copy of the repository.</summary>
    public static string Of(IEnumerable<string> inputs)
    {
        var text = new StringBuilder();
        foreach (var file in inputs.SelectMany(FilesOf).OrderBy(f => f.FullName, StringComparer.Ordinal))
            text.Append(Repository.Relative(file.FullName))
                .Append(' ').Append(Contents.GetOrAdd(
                    (file.FullName, file.LastWriteTimeUtc, file.Length), static file => ContentOf(file.Path))).Append('\n');
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    public static Stamps Load(string kind)
    {
        var stamps = new Stamps(kind);
        if (!File.Exists(stamps.stampFile)) return stamps;
        foreach (var line in File.ReadLines(stamps.stampFile))
            if (line.Split('\t') is [var name, var stamp, .. var files]) stamps.entries[name] = new Entry(stamp, files);
        return stamps;
    }

    public bool IsCurrent(string name, string stamp) =>
        entries.TryGetValue(name, out var entry) && entry.Stamp == stamp
        && entry.Files.All(f => File.Exists(Path.Combine(Repository.Built, f)));

    public void Set(string name, string stamp, IEnumerable<string> files) => entries[name] = new Entry(stamp, [.. files]);

    public void KeepOnly(IEnumerable<string> names)
    {
        foreach (var gone in entries.Keys.Except(names)) entries.TryRemove(gone, out _);
    }

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(stampFile)!);
        var half = stampFile + ".new";
        File.WriteAllLines(half, entries.OrderBy(e => e.Key, StringComparer.Ordinal)
            .Select(e => string.Join('\t', [e.Key, e.Value.Stamp, .. e.Value.Files])));
        File.Move(half, stampFile, overwrite: true);
    }

    private static string ContentOf(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexString(SHA256.HashData(file));
    }

    private static IEnumerable<FileInfo> FilesOf(string input)
    {
        var path = Path.Combine(Repository.Root, input);
        if (Directory.Exists(path)) return new DirectoryInfo(path).EnumerateFiles("*", SearchOption.AllDirectories);
        if (File.Exists(path)) return [new FileInfo(path)];
        throw new FileNotFoundException($"{input} is missing");
    }

    private readonly record struct Entry(string Stamp, string[] Files);
}
