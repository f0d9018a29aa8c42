/*
 * Loads one shared table on first use, drops it when the world resets, and turns its rows into a
 * lookup by id.
 */
namespace Velvet.Ui;

/// <summary>Which clip belongs to which sound.</summary>
public sealed class AudioClipTable : DataAsset
{
    private static AudioClipTable? instance;

    public AudioClipWithKey[] data = [];

    static AudioClipTable() => World.OnReset(static () => instance = null);

    /// <summary>
    /// A null result is not kept; the next access loads again.
    /// </summary>
    public static AudioClipTable? Instance => instance ??= Resources.Load<AudioClipTable>("AudioTable");

    public Dictionary<AudioClipId, string> GetDictionary()
    {
        var clips = new Dictionary<AudioClipId, string>();
        // Of rows with the same key, the last wins.
        foreach (var row in data) clips[row.key] = row.clip;
        return clips;
    }
}

/// <summary>A sound and the path of its clip.</summary>
public sealed class AudioClipWithKey
{
    public AudioClipId key;
    [Names<SoundClip>] public string clip = "";
}
