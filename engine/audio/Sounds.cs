namespace VelvetEngine;

/// <summary>Effects by the names of their clips. What is missing is silent and told once in the log.</summary>
public static class Sounds
{
    private const int MostAlike = 3;
    private const float LeastPause = 0.05f;

    private static readonly List<Voice> Running = [];
    private static readonly Dictionary<string, Limit> Limits = new(StringComparer.Ordinal);

    static Sounds() => World.OnReset(() =>
    {
        Running.Clear();
        Limits.Clear();
        AreOff = false;
    });

    /// <summary>Starts nothing while it is set; what already runs goes on.</summary>
    public static bool AreOff { get; set; }

    public static Voice? Play([Names<SoundClip>] string name, float volume = 1, float pitch = 1, bool loop = false, float delay = 0)
    {
        if (AreOff || Audio.Play(SoundClip.Find(name), volume, pitch, loop, delay) is not { } voice) return null;
        Running.RemoveAll(static other => !other.IsPlaying);
        Running.Add(voice);
        return voice;
    }

    /// <summary>Plays a clip unless three sounds of the same limit run, or one began just now. Without a name the clip's group is the limit.</summary>
    public static Voice? PlayLimited([Names<SoundClip>] string name, string limitName = "", float volume = 1)
    {
        if (SoundClip.Find(name) is not { } clip) return null;
        var key = limitName.Length > 0 ? limitName : clip.Group;
        if (!Limits.TryGetValue(key, out var limit)) Limits[key] = limit = new();
        if (!limit.Allows || Play(name, volume) is not { } voice) return null;
        limit.Add(voice);
        return voice;
    }

    /// <summary>Stops the effects that were started here; music and the sources of objects go on.</summary>
    public static void StopAll()
    {
        foreach (var voice in Running) voice.Stop();
        Running.Clear();
    }

    private sealed class Limit
    {
        private readonly List<Voice> voices = new(MostAlike);
        private float last = float.NegativeInfinity;

        public bool Allows
        {
            get
            {
                voices.RemoveAll(static voice => !voice.IsPlaying);
                return voices.Count < MostAlike && Clock.UnscaledNow - last >= LeastPause;
            }
        }

        public void Add(Voice voice)
        {
            voices.Add(voice);
            last = Clock.UnscaledNow;
        }
    }
}
