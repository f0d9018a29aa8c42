namespace Velvet.Assets;

/// <summary>
/// A row in the table of a feature: what is seen under a resource path, what is heard with it, and how many lie ready.
/// The feature registers its rows itself, and the pools find them.
/// </summary>
public abstract class PooledTemplate(string path)
{
    private static readonly SortedDictionary<string, PooledTemplate> Registered = new(StringComparer.Ordinal);

    /// <summary>The rows of all features, in the order of their paths.</summary>
    public static IEnumerable<PooledTemplate> Rows => Registered.Values;

    [Names<SceneObject>]
    public string Path => path;

    /// <summary>How many lie ready; with 0 each is made when it is asked for.</summary>
    public int Ready { get; init; }

    /// <summary>Where they lie ready.</summary>
    public PoolPlace Place { get; init; } = PoolPlace.Level;

    /// <summary>Heard with each use.</summary>
    [Names<SoundClip>]
    public string Sound { get; init; } = "";

    protected string Name => path[(path.LastIndexOf('/') + 1)..];

    public static void Register(params ReadOnlySpan<PooledTemplate> table)
    {
        foreach (var row in table)
        {
            Registered.Add(row.Path, row);
            Templates.Register(row.Path, row.BuildPooled);
        }
    }

    /// <summary>What is seen.</summary>
    public abstract SceneObject Build();

    private SceneObject BuildPooled()
    {
        var item = Build();
        if (Sound != "") item.Add(new UseSound { Sound = Sound });
        item.Add(new PooledObj { place = Place });
        return item;
    }
}
