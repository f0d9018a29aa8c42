namespace Velvet.Assets;

/// <summary>An open bundle and the tags of those who use it.</summary>
public sealed class LoadedAssetBundle
{
    private readonly HashSet<string> tags = [];

    public LoadedAssetBundle(string name, Bundle bundle, string? tag = null)
    {
        (this.name, this.bundle) = (name, bundle);
        AddTag(tag);
    }

    public string name { get; }
    public Bundle bundle { get; }

    /// <summary>Nobody uses the bundle any more.</summary>
    public bool unloadable => tags.Count == 0;

    public void AddTag(string? tag)
    {
        if (!string.IsNullOrEmpty(tag)) tags.Add(tag);
    }

    /// <summary>Whether the tag was there.</summary>
    public bool RemoveTag(string? tag) => !string.IsNullOrEmpty(tag) && tags.Remove(tag);
}
