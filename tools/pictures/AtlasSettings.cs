using System.IO;
using System.Text.Json;

namespace Velvet.Tools.Pictures;

/// <summary>What a folder's `atlas.json` says about its pictures.</summary>
public sealed record AtlasSettings
{
    /// <summary>The longer side that pictures are stored with: the greatest size at which they are shown. 0 keeps their own.</summary>
    public int Size { get; init; }

    /// <summary>Darkness of the shadow below each picture, 0 to 1.</summary>
    public float Shadow { get; init; }

    /// <summary>Gives every picture a page of its own, so that only the one shown is loaded.</summary>
    public bool Apart { get; init; }

    /// <summary>What differs for single pictures, by name.</summary>
    public Dictionary<string, PictureSettings> Pictures { get; init; } = [];

    /// <summary>The folder of drawings that the atlas shares with others.</summary>
    public string From { get; init; } = "";

    /// <summary>The shared drawings by their names here. A star at the end stands for any one word.</summary>
    public Dictionary<string, string> Drawings { get; init; } = [];

    public static AtlasSettings Load(string folder)
    {
        var file = Path.Combine(folder, FileName);
        if (!File.Exists(file)) return new AtlasSettings();
        return JsonSerializer.Deserialize<AtlasSettings>(File.ReadAllText(file), JsonSerializerOptions.Web) ?? new AtlasSettings();
    }

    public const string FileName = "atlas.json";
}

/// <summary>One picture's own size, and its nine-slice borders: left, right, top, bottom.</summary>
public sealed record PictureSettings
{
    public int Size { get; init; }

    public int[]? Split { get; init; }
}
