using Velvet.Skeletons;

namespace Velvet.People;

/// <summary>Everybody who talks, by the names that stories give them: "oma-pia-sad" is a person and a mood.</summary>
public static class Cast
{
    private static readonly Dictionary<string, Member> People = new()
    {
        ["nerys"] = new("Heroine"),
        ["kaya"] = new("Kaya"),
        ["tilda"] = new("Tilda"),
        ["oma-pia"] = new("Pia"),
        ["aurelio"] = new("Aurelio"),
        ["blanche"] = new("Blanche"),
        ["leon"] = new("Leon"),
        ["bodil"] = new("Bodil"),
        ["fenna"] = new("Fenna"),
        ["button"] = new("Button"),
    };

    /// <summary>What Nerys wears in the chapters of others.</summary>
    public static IReadOnlyList<string> NerysEveryday { get; } = ["dress-lemon", "hair-waves"];

    /// <summary>Somebody can wear something beside their usual clothes: "blanche+zip-sad".</summary>
    public static (string Name, string Mood, string[] Extras) Read(string avatar)
    {
        var dash = avatar.LastIndexOf('-');
        var (person, mood) = dash < 0 ? (avatar, "neutral") : (avatar[..dash], avatar[(dash + 1)..]);
        var parts = person.Split('+');
        return (parts[0], mood, parts[1..]);
    }

    /// <summary>Somebody whose name comes from a file. For a name that nobody in the cast has: none, and a line in the log.</summary>
    public static StoryPerson? Find(string name, RectTransform place)
    {
        if (People.ContainsKey(name)) return New(name, place);
        Log.Warning($"Nobody in the cast is called \"{name}\"");
        return null;
    }

    /// <summary>Nerys comes in what she has on, unless she is given something to wear.</summary>
    public static StoryPerson New(string name, RectTransform place) => new(People[name].Skeleton, place) { Figure = { IsNerys = name == "nerys" } };

    private sealed record Member([Names<SkeletonDataAsset>("Characters/")] string Skeleton);
}
