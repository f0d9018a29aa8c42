using System.IO;

namespace VelvetEngine;

/// <summary>
/// Settings and tables with a class of their own: the public fields of a JSON file in the content's "data" folder.
/// </summary>
[Shared]
public abstract class DataAsset
{
    /// <summary>The last part of its path.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>Comes once, when the asset has been loaded.</summary>
    protected internal virtual void OnEnabled() { }

    internal static T? FromFile<T>(string name, string file) where T : class
    {
        var asset = PlainJson.Read<T>(File.ReadAllText(file));
        if (asset is not DataAsset data) return null;
        data.Name = name;
        data.OnEnabled();
        return asset;
    }
}
