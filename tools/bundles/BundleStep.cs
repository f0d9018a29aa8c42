using System.IO;
using System.IO.Compression;
using System.Text.Json;
using System.Text.Json.Nodes;
using JxCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Bundles;

/// <summary>
/// Packs each folder of content/bundles into one archive for every asset policy, and writes the two index files of each policy.
/// A folder holds its assets under their full paths; needs.json names the bundles that must be open before another.
/// </summary>
public sealed class BundleStep : IBuildStep
{
    private const string Source = "content/bundles";
    private const string Target = "raw/AssetBundles/";

    /// <summary>"d" for most devices, "s" for small ones.</summary>
    private static readonly string[] Policies = ["d", "s"];

    private static string Folder => Path.Combine(Repository.Root, Source);

    public void Build(BuildContext context)
    {
        foreach (var policy in Policies) context.Make("bundles of policy " + policy, [Source, "tools/bundles"], product => Write(policy, product));
    }

    private static void Write(string policy, Product product)
    {
        var bundles = new JsonArray();
        var assets = new JsonObject();
        var scenes = new JsonObject();
        foreach (var folder in Directory.GetDirectories(Folder).Order(StringComparer.Ordinal))
        {
            var name = $"{policy}-{Path.GetFileName(folder)}";
            var file = product.Output(Target + name);
            foreach (var path in Pack(folder, file)) (path.EndsWith(".scene") ? scenes : assets)[path] = name;
            bundles.Add(new JsonObject
            {
                ["name"] = name,
                ["size"] = new FileInfo(file).Length,
                ["hash"] = JxSecurity.Md5File(file),
                ["pack"] = true,
            });
        }
        WriteIndex(product, policy + "-assets.json.txt", new() { ["assets"] = bundles });
        WriteIndex(product, policy + "-dependencies.json.txt", new() { ["bundles"] = Needs(policy), ["scenes"] = scenes, ["assets"] = assets });
    }

    /// <summary>Writes an archive that is the same for the same files, and tells the full paths in it.</summary>
    private static List<string> Pack(string folder, string file)
    {
        File.Delete(file);
        using var archive = ZipFile.Open(file, ZipArchiveMode.Create);
        var paths = new List<string>();
        foreach (var source in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var path = Repository.Relative(folder, source);
            var entry = archive.CreateEntry(path);
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(File.ReadAllBytes(source));
            paths.Add(path);
        }
        return paths;
    }

    private static JsonObject Needs(string policy)
    {
        var needs = JsonSerializer.Deserialize<Dictionary<string, string[]>>(File.ReadAllText(Path.Combine(Folder, "needs.json")))!;
        return new(needs.Select(entry =>
            KeyValuePair.Create($"{policy}-{entry.Key}", (JsonNode?)new JsonArray([.. entry.Value.Select(need => (JsonNode)$"{policy}-{need}")]))));
    }

    private static void WriteIndex(Product product, string name, JsonObject index) => File.WriteAllText(product.Output(Target + name), index.ToJsonString());
}
