using System.IO;

namespace Velvet.Assets;

/// <summary>The two index files of an asset policy, as checked records. What does not fit throws <see cref="InvalidDataException"/>.</summary>
internal static class BundleIndex
{
    /// <summary>A bundle as the assets index lists it.</summary>
    public readonly record struct Entry(string Name, int Size, string Hash, bool IsPacked);

    public static List<Entry> ReadAssets(JxJSONObject json)
    {
        if (json.Get("assets")?.list is not { } assets) throw new InvalidDataException("the list \"assets\" is missing");
        var entries = new List<Entry>(assets.Count);
        var names = new HashSet<string>();
        foreach (var asset in assets)
        {
            var name = CheckedName(asset?.GetString("name"));
            if (!names.Add(name)) throw new InvalidDataException($"the bundle \"{name}\" is listed twice");
            if (asset!.Get("size")?.o is not (long size and >= 0 and <= int.MaxValue))
                throw new InvalidDataException($"the size of \"{name}\" is no number of bytes");
            var hash = asset.GetString("hash") ?? "";
            // The hash becomes part of the download's file name.
            if (!hash.All(char.IsAsciiHexDigit)) throw new InvalidDataException($"the hash of \"{name}\" has other characters than hexadecimal digits");
            entries.Add(new(name, (int)size, hash, asset.GetBool("pack")));
        }
        return entries;
    }

    /// <summary>Checks that every bundle named by the dependency index is a plain file name.</summary>
    public static JxJSONObject CheckDependencies(JxJSONObject json)
    {
        if (json.dict is null) throw new InvalidDataException("there is no table in it");
        foreach (var (name, needs) in json.Get("bundles")?.dict ?? [])
        {
            CheckedName(name);
            foreach (var need in needs?.list ?? []) CheckedName(need?.s);
        }
        foreach (var table in (ReadOnlySpan<string>)["scenes", "assets"])
            foreach (var (_, bundle) in json.Get(table)?.dict ?? []) CheckedName(bundle?.s);
        return json;
    }

    /// <summary>A bundle's name becomes part of a path: it must not lead out of its folder.</summary>
    private static string CheckedName(string? name)
    {
        if (string.IsNullOrEmpty(name) || name.Contains("..") || name.IndexOfAny(['/', '\\', ':']) >= 0)
            throw new InvalidDataException($"\"{name}\" is no name of a bundle");
        return name;
    }
}
