using System.IO;

namespace VelvetEngine;

/// <summary>Sprites lie in atlases: "kit/card" is a picture of the atlas "kit".</summary>
internal sealed class SpriteLoader : ResourceLoader<Sprite>
{
    private const string Folder = "atlases/";
    private const string Ending = ".atlas";

    private readonly Dictionary<string, Atlas?> atlases = new(StringComparer.Ordinal);

    public override IEnumerable<string> Paths =>
        from name in Resources.Files.Names
        where name.StartsWith(Folder, StringComparison.Ordinal) && name.EndsWith(Ending, StringComparison.Ordinal)
        from path in Open(name)?.Names ?? []
        select path;

    public override Sprite? Load(string path) => Open($"{Folder}{path.Split('/')[0]}{Ending}")?.Find(path);

    public override Sprite? Read(string path, string file) =>
        Texture.FromFile(Path.GetFileName(path), file) is { } texture ? new(texture.Name, texture, new(0, 0, texture.Width, texture.Height)) : null;

    /// <summary>The atlas in a file of the content, read once; a damaged one is told once and has no pictures.</summary>
    private Atlas? Open(string name)
    {
        if (Resources.Files.Find(name) is not { } file) return null;
        if (atlases.TryGetValue(file, out var known)) return known;
        try
        {
            return atlases[file] = Atlas.Read(File.ReadAllText(file), Path.GetDirectoryName(file)!);
        }
        catch (Exception error)
        {
            Log.Error($"The atlas {name} is damaged: {error.Message}");
            return atlases[file] = null;
        }
    }
}
