namespace Velvet.Levels;

/// <summary>
/// The pictures of goals by their names. A picture whose name ends with the id of the player's <see cref="JewelPack"/> is preferred to the usual one.
/// </summary>
public sealed class CollectIconTable : DataAsset
{
    private static CollectIconTable? instance;
    private readonly Dictionary<string, string> dictionary = [];

    public Element[] elements = [];

    static CollectIconTable() => World.OnReset(static () => instance = null);

    public static CollectIconTable? Instance => instance ??= Resources.Load<CollectIconTable>("CollectIconTable");

    /// <summary>None for a name that is not there.</summary>
    public Sprite? GetSprite(string name) =>
        dictionary.TryGetValue($"{name}_{PlayerData.current?.match3Data.jewelPackId}", out var picture) || dictionary.TryGetValue(name, out picture)
            ? Resources.Picture(picture)
            : null;

    protected override void OnEnabled()
    {
        foreach (var element in elements)
        {
            if (!dictionary.TryAdd(element.id, element.sprite)) JxDebug.LogError("Duplicate collect icon ID: " + element.id);
        }
    }

    public sealed class Element
    {
        public string id = "";

        /// <summary>The path of its picture.</summary>
        [Names<Sprite>] public string sprite = "";
    }
}
