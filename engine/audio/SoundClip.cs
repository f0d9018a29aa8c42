using System.IO;

namespace VelvetEngine;

/// <summary>A sound or a piece of music of the content. It can be a key: the same name gives the same clip.</summary>
public sealed class SoundClip(string name, string file)
{
    private float? length;

    static SoundClip() => Resources.AddLoader(new SoundLoader());

    public string Name { get; } = name;

    /// <summary>What its variants have in common: the name without a number at its end.</summary>
    public string Group { get; } = name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9').TrimEnd('_', ' ');

    /// <summary>Seconds; 0 when the file is damaged.</summary>
    public float Length => length ??= ReadLength();

    /// <summary>False for the further names that code uses for the same file.</summary>
    public bool HasNameOfFile => Path.GetFileNameWithoutExtension(File) == Name;

    internal string File { get; } = file;

    /// <summary>A clip by its name; an ending that code still says is left out.</summary>
    public static SoundClip? Find(string name) =>
        Resources.Load<SoundClip>(Path.GetExtension(name) is ".wav" or ".mp3" or ".ogg" ? Path.ChangeExtension(name, null) : name);

    /// <summary>Decodes the sound ahead, so that its first start comes without delay. A silent game needs none.</summary>
    public void LoadAhead()
    {
        if (Audio.IsOpen) _ = Samples.Of(this);
    }

    private float ReadLength()
    {
        try
        {
            return OggFile.ReadLength(File);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The sound {Name} is damaged: {error.Message}");
            return 0;
        }
    }
}

/// <summary>Sounds lie in "sounds" and "music". The file "sounds/names.txt" gives them further names, a line for each: <c>name = file</c>.</summary>
internal sealed class SoundLoader : ResourceLoader<SoundClip>
{
    private static readonly string[] Folders = ["sounds/", "music/"];

    private Dictionary<string, string> names = [];
    private ResourceFiles? read;

    public override IEnumerable<string> Paths => Names.Keys;

    private Dictionary<string, string> Names
    {
        get
        {
            if (read != Resources.Files) names = ReadNames(read = Resources.Files);
            return names;
        }
    }

    public override SoundClip? Load(string path) => Names.TryGetValue(path, out var file) ? new(path, file) : null;

    public override SoundClip Read(string path, string file) => new(Path.GetFileName(path), file);

    private static Dictionary<string, string> ReadNames(ResourceFiles files)
    {
        var names = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in files.Names.Where(file => file.EndsWith(".ogg", StringComparison.Ordinal)))
            if (Folders.FirstOrDefault(folder => file.StartsWith(folder, StringComparison.Ordinal)) is { } folder)
                names[file[folder.Length..^4]] = files.Find(file)!;
        if (files.Find("sounds/names.txt") is not { } list) return names;
        foreach (var line in File.ReadLines(list))
            if (line.Split(" = ") is [var name, var file] && names.TryGetValue(file.Trim(), out var found)) names.TryAdd(name.Trim(), found);
        return names;
    }
}
