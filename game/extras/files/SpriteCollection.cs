namespace Velvet.Extras;

/// <summary>Pictures that are found by their name alone.</summary>
public sealed class SpriteCollection : DataAsset
{
    /// <summary>The paths of the pictures.</summary>
    [Names<Sprite>]
    public List<string> _sprites = [];

    /// <summary>By name; of two with the same name the later one.</summary>
    public Dictionary<string, Sprite> Sprites { get; set; } = [];

    protected override void OnEnabled()
    {
        foreach (var path in _sprites)
            if (Resources.Load<Sprite>(path) is { } sprite) Sprites[sprite.Name] = sprite;
    }
}
