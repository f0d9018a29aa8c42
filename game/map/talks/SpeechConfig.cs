namespace Velvet.HomeMap;

/// <summary>Something that somebody says of a place, and how he feels. Without a place it is said anywhere.</summary>
public sealed record SpeechItem([property: NamesText] string id, string objectId, string area, FloatEmojiType mood);

/// <summary>What people say when nothing else happens.</summary>
public sealed class SpeechConfig : Singleton<SpeechConfig>
{
    private readonly List<SpeechItem> items = [];
    private SpeechItem? last;

    public static SpeechConfig Current => Instance;

    public void Init()
    {
        items.Clear();
        ConfigTable.Read("SpeechConfig", "[SpeechConfig] Init Config", (id, row) =>
            items.Add(new(id, row.GetString("obj", ""), row.GetString("area", ""), Enum.Parse<FloatEmojiType>(row.GetString("mood", "")))));
    }

    /// <summary>Another line than the last one, if there is any; for who is pleased no grumbling.</summary>
    public SpeechItem? Next(string character, string area, bool isPleased = false)
    {
        var fitting = items.FindAll(item => item.objectId == character && (item.area == area || item.area.Length == 0) && item != last
            && (!isPleased || item.mood is FloatEmojiType.Happy or FloatEmojiType.Surprise));
        return fitting.Count == 0 ? null : last = fitting[RandomSource.Range(0, fitting.Count)];
    }
}
